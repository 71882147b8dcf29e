/*
 * Shows a day's water with its chart and goal, and counts glasses on it. Taps go to the store
 * glasses, which gives back the count with what is still unsent, so the screen need not wait for
 * the server. Days and goal are separate queries that can load or fail independently; the card
 * gets one loading state and one failure made of both. The goal is edited in a sheet at the
 * bottom.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { TRACKER_IDS } from '../../core/store/records';
import { BottomSheet } from '../../ui/BottomSheet';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { COLORS } from '../../ui/theme';
import { formatTrackerData } from '../charts/formatTrackerData';
import { BarGraph } from '../charts/Graphs';
import { TrackerScreen } from '../parts/TrackerScreen';
import { waterTips } from '../tips';
import { useUnsent } from '../unsent/useUnsent';
import { useFailure } from '../useFailure';
import { useShownDay } from '../useShownDay';
import { useTarget } from '../useTarget';
import { EditWaterTarget, useSentTarget } from './EditWaterTarget';
import { GlassCard } from './GlassCard';
import { glasses, MOST_GLASSES, waterDays, withCount } from './water';

const { WATER } = TRACKER_IDS;
/**
 * Stands in while the goal is not known, and also for a goal of 0, by which the card could not
 * divide.
 */
const DEFAULT_TARGET = 10;

export function WaterTracker() {
  const navigation = useNavigation();
  const shownDay = useShownDay();
  const { day, dayNow } = shownDay;
  const [isEditing, setEditing] = useState(false);

  const days = useQuery(waterDays(day));
  const goal = useTarget(WATER, day);
  const reload = () => void Promise.all([days.refetch(), goal.refetch()]);
  useFreshQuery(days);
  // Before there is a first glass.
  useEffect(() => void glasses.follow(day), [day]);

  const failure = useFailure(days, day);
  const goalFailure = useFailure(goal, day);
  // Until the day is known it counts from 0, and what the server has comes on top.
  const count = useUnsent(glasses, day, 0) ?? 0;
  const isKnown = glasses.shown(day) !== undefined;
  // A goal on its way comes first, or the old one would show until the server has answered.
  const target = useSentTarget(day) || goal.data || DEFAULT_TARGET;

  const add = (change: 1 | -1) => {
    // Taps come faster than the screen is drawn, and midnight may just have passed.
    const on = dayNow();
    // Asked of the store and not taken from count, which is as old as the last drawing and may
    // belong to yesterday. A tap just after midnight goes to the new day and starts from that
    // day's figure.
    const before = glasses.shown(on, 0) ?? 0;
    const after = before + change;
    // A day that lies outside, by an entry made elsewhere, can still be brought back.
    if (change > 0 ? before >= MOST_GLASSES : before <= 0) return;
    glasses.change(on, change);
    // Only the step that reaches the goal celebrates: with a goal of 10 that is 9 to 10, not 10 to
    // 11. Without the day's figure or the goal from the server, the crossing could be a false one.
    if (isKnown && goal.data !== undefined && before < target && after >= target) {
      const subtitle = `You've completed your ${target} glasses water target! 💧`;
      navigation.navigate('Celebration', { subtitle });
    }
  };

  const chart = useMemo(
    () => formatTrackerData({ data: withCount(days.data ?? [], day, count), date: day }),
    [days.data, day, count],
  );

  return (
    <>
      <TrackerScreen
        title="Water"
        shownDay={shownDay}
        tracker={WATER}
        reminder={{ trackerName: 'water', target }}
        tips={waterTips}
        picture={require('../../images/trackers/waterGlass.png')}
        isLoading={days.isPending && !failure}
        chart={
          <BarGraph
            data={chart}
            max={target}
            graphTitle="Your Water Intake"
            graphLegends={legends}
            bars={bars}
          />
        }
      >
        <GlassCard
          count={count}
          isKnown={isKnown}
          target={target}
          isLoading={!failure && (!isKnown || (goal.isPending && !goalFailure))}
          failure={
            (failure || goalFailure) && <RetryLine error={failure ?? goalFailure} retry={reload} />
          }
          onAdd={add}
          onEdit={() => setEditing(true)}
        />
      </TrackerScreen>
      <BottomSheet isOpen={isEditing} onClose={() => setEditing(false)} snapPoints={['30%']}>
        <EditWaterTarget target={target} day={day} closeBottomSheet={() => setEditing(false)} />
      </BottomSheet>
    </>
  );
}

/**
 * Outside the component, so that the graph is given the same arrays at every drawing.
 */
const bars = [{ name: 'total', color: COLORS.cyanBlue }];
const legends = [{ name: 'Water Intake (Glasses)', color: COLORS.cyanBlue, width: 16, height: 16 }];
