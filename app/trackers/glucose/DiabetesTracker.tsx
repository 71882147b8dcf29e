/*
 * Shows the blood glucose records fetched for the shown day, as a chart and as the dashboard's
 * latest reading. The day comes from `useShownDay` and goes into both the query key and the
 * request, so choosing another day asks for other data. The chosen unit is held here because chart
 * and dashboard must agree on it. The chart's points are converted in this component, while the
 * dashboard gets the reading as it came together with the flag.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { TRACKER_IDS } from '../../core/store/records';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { COLORS } from '../../ui/theme';
import { getDiabetesData, trackerKeys } from '../api';
import { LineGraph } from '../charts/Graphs';
import { RED } from '../parts/look';
import { TrackerScreen } from '../parts/TrackerScreen';
import { dailyReadings, readingsChart } from '../readings/dailyReadings';
import { diabetesTips } from '../tips';
import { useShownDay } from '../useShownDay';
import { Dashboard } from './Dashboard';
import { shownGlucose } from './glucose';

/**
 * Each `name` is a key of the points built in the component below; renaming one side alone leaves
 * a line without values.
 */
const lines = [
  { name: 'before_meal', color: COLORS.skyBlue },
  { name: 'after_meal', color: COLORS.navyBlue },
  { name: 'fasting', color: RED },
];
/**
 * Paired with `lines` by position, so both lists must keep the same order: 'Fasting' is at index 2
 * and takes the red of `fasting`.
 */
const legends = ['Before meal', 'After meal', 'Fasting'].map((name, index) => ({
  name,
  color: lines[index]?.color ?? '',
  width: 8,
  height: 8,
}));

/** The newest blood glucose until a day, and how it went. */
export function DiabetesTracker() {
  const navigation = useNavigation();
  const shownDay = useShownDay();
  const { day, dayNow } = shownDay;
  // Starts in mmol/L, which is also the unit of the records. Switching changes only what is drawn;
  // the query does not depend on it.
  const [isUnitMmol, setUnitMmol] = useState(true);
  const query = useQuery({
    queryKey: trackerKeys.data(TRACKER_IDS.DIABETES, day),
    queryFn: () => getDiabetesData(day),
  });
  useFreshQuery(query);
  const { data, error, isPending } = query;
  // The unit is among the dependencies, so a switch rebuilds the points from the same records: a
  // stored 5.5 is drawn as 5.5 or as 99.
  const points = useMemo(() => {
    // As on the card, where a tapped point is looked up.
    const shown = (mmol?: number) => mmol && shownGlucose(mmol, isUnitMmol);
    // No data yet, or none after a failure, counts as an empty list, so the chart can be built in
    // any case.
    const records = data?.records ?? [];
    return readingsChart(
      records.map(({ date, before_meal, after_meal, fasting }) => ({
        date,
        before_meal: shown(before_meal),
        after_meal: shown(after_meal),
        fasting: shown(fasting),
      })),
      day,
    );
  }, [data, day, isUnitMmol]);
  // The chart's top follows the unit, but the two tops are not the same level: 9 mmol/L reaches
  // 60% of 15, and as 162 mg/dl 54% of 300. The retry line needs an error and no data, so a failed
  // refresh leaves the figures that are already there.
  return (
    <TrackerScreen
      title="Diabetes"
      shownDay={shownDay}
      tracker={TRACKER_IDS.DIABETES}
      reminder={{ trackerName: 'diabetes' }}
      tips={diabetesTips}
      picture={require('../../images/trackers/glucoseMeter.png')}
      isLoading={isPending}
      chart={
        <LineGraph
          data={points}
          max={isUnitMmol ? 15 : 300}
          graphTitle="Your diabetes journey"
          graphLegends={legends}
          lines={lines}
        />
      }
    >
      <Dashboard
        readings={dailyReadings(data?.records ?? []).at(-1)}
        isUnitMmol={isUnitMmol}
        lastCheckDate={data?.last_updated?.date}
        isLoading={isPending}
        failure={error && !data && <RetryLine error={error} retry={() => void query.refetch()} />}
        toggleUnit={() => setUnitMmol(!isUnitMmol)}
        navigateToAddNewReadings={() =>
          navigation.navigate('AddNewReadings', {
            dateISO: dayNow(),
            lastUpdatedDateISO: data?.last_updated?.date,
          })
        }
      />
    </TrackerScreen>
  );
}
