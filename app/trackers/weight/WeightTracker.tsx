/*
 * Shows the weight of a day with a chart of the days before it, and changes it one kilogram at a
 * time. The chart's records come from a query, while the weight itself comes from the unsent
 * changes, so a tap shows before the server has it. Weights outside the allowed range are held in
 * this screen's state and not sent. All arithmetic is in kilograms; the unit matters only for
 * texts and the chart.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Day } from '../../core/dates/day';
import { TRACKER_IDS } from '../../core/store/records';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { showSnackbar } from '../../ui/snackbar';
import { COLORS } from '../../ui/theme';
import { LineGraph } from '../charts/Graphs';
import { TrackerScreen } from '../parts/TrackerScreen';
import { readingsChart } from '../readings/dailyReadings';
import { weightTips } from '../tips';
import { useUnsent } from '../unsent/useUnsent';
import { useFailure } from '../useFailure';
import { useShownDay } from '../useShownDay';
import { useTarget } from '../useTarget';
import { WeightCard } from './WeightCard';
import {
  FIRST_TARGET,
  FIRST_WEIGHT,
  inUnit,
  isPossible,
  limitText,
  rangeText,
  short,
  stepped,
  unitName,
  weightDays,
  weights,
  weightText,
} from './weight';

const { WEIGHT } = TRACKER_IDS;

/**
 * Outside the component, so each render passes the same array.
 */
const lines = [{ name: 'value', color: COLORS.royalBlue }];

/** The weight of a day, changed in steps, and how it went. */
export function WeightTracker() {
  const navigation = useNavigation();
  const shownDay = useShownDay();
  const { day, dayNow } = shownDay;
  const [isKg, setKg] = useState(true);
  const [error, setError] = useState('');
  /** A weight that nobody has, on the way to one that can be sent. */
  const [odd, setOdd] = useState<{ day: Day; weight: number }>();

  const days = useQuery(weightDays(day));
  const goal = useTarget(WEIGHT, day);
  useFreshQuery(days);

  const held = useUnsent(weights, day);
  // The held weight counts only once the query has data; until then the card shows that it is
  // loading.
  const known = days.data && held;
  // An odd weight holds for its own day only, so it disappears when another day is shown.
  const weight = odd?.day === day ? odd.weight : known;
  const hasNoTarget = useFailure(goal, day) !== undefined;
  // A target of 0 means that none was set and gives 60. Undefined stays undefined, so the card can
  // tell loading from loaded.
  const target = goal.data === undefined ? undefined : goal.data || FIRST_TARGET;

  const refuse = (text: string) => {
    setError(text);
    showSnackbar(text);
  };
  const change = (step: 1 | -1) => {
    // Taps come faster than the screen is drawn. Just after midnight the weight of the day before holds.
    const on = dayNow();
    // Asks the unsent changes directly, since the weight of the last render may be several taps
    // old. The drawn weight is only the fallback.
    const before = odd?.day === on ? odd.weight : (weights.shown(on) ?? weight);
    // Without a known weight there is nothing to step from, and the tap is ignored.
    if (before === undefined) return;
    const limit = limitText(before, step, isKg);
    if (limit) return refuse(limit);
    const next = stepped(before, step);
    // A weight of 1 steps up to 2, which is kept here and refused with the range. The next tap
    // gives 3, which is possible and goes out.
    if (!isPossible(next)) {
      setOdd({ day: on, weight: next });
      return refuse(rangeText(isKg));
    }
    // A weight that can be sent replaces the odd one, which would otherwise go on hiding it.
    setOdd(undefined);
    setError('');
    weights.change(on, next);
    // Celebrates only the step that lands on the target: 61 to 60 does for a target of 60, 60.5 to
    // 59.5 does not. The step is already rounded to two decimals, so the target is rounded
    // likewise.
    if (target !== undefined && short(before) !== short(target) && next === short(target)) {
      const reached = isKg ? `${short(target)} Kg` : weightText(target, isKg);
      const subtitle = `You've achieved your target weight of ${reached}! 🎯`;
      navigation.navigate('Celebration', { subtitle });
    }
  };

  // Values are converted before the chart is built, so the points have the same unit as its
  // maximum and its legend.
  const points = useMemo(() => {
    const records = days.data?.records ?? [];
    return readingsChart(
      records.map(({ date, value }) => ({ date, value: inUnit(value, isKg) })),
      day,
    );
  }, [days.data, day, isKg]);
  const legends = useMemo(
    () => [{ name: `Weight (${unitName(isKg)})`, color: COLORS.royalBlue, width: 16 }],
    [isKg],
  );

  // The hint for a first weight needs both no records and the starting 65, so it goes with the
  // first step to 66 or 64. The retry line waits until fetching has ended without data, and then
  // reads weights and target again.
  return (
    <TrackerScreen
      title="Weight"
      shownDay={shownDay}
      tracker={WEIGHT}
      reminder={{ trackerName: 'weight', target: target && short(target) }}
      tips={weightTips}
      picture={require('../../images/trackers/weightMachine.png')}
      isLoading={days.isPending}
      chart={
        <LineGraph
          data={points}
          max={inUnit(Math.max(weight ?? 0, target ?? FIRST_TARGET), isKg) + 10}
          graphTitle="Your Weight Journey"
          graphLegends={legends}
          lines={lines}
        />
      }
    >
      <WeightCard
        weight={weight}
        target={target}
        hasNoTarget={hasNoTarget}
        isKg={isKg}
        error={error}
        isFirst={days.data?.records.length === 0 && weight === FIRST_WEIGHT}
        failure={
          !days.data &&
          days.error &&
          !days.isFetching && (
            <RetryLine
              error={days.error}
              retry={() => void Promise.all([days.refetch(), goal.refetch()])}
            />
          )
        }
        toggleUnit={() => setKg(!isKg)}
        decrementWeight={() => change(-1)}
        incrementWeight={() => change(1)}
        onEdit={() =>
          navigation.navigate('SetNewTarget', {
            dateISO: dayNow(),
            lastUpdatedDateISO: days.data?.last_updated,
          })
        }
      />
    </TrackerScreen>
  );
}
