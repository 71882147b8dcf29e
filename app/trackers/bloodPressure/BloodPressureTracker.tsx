/*
 * Shows the blood pressure records up to the chosen day as a chart and a card. One query, keyed by
 * tracker and day, feeds both: the chart gets all its records, the card only the last of them. The
 * button opens the form for a new record with the day that `dayNow` gives at the moment of the
 * press.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { TRACKER_IDS } from '../../core/store/records';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { getBloodPressureData, trackerKeys } from '../api';
import { LineGraph } from '../charts/Graphs';
import { TrackerScreen } from '../parts/TrackerScreen';
import { readingsChart } from '../readings/dailyReadings';
import { ReadingsCard } from '../readings/ReadingsCard';
import { bloodPressureTips } from '../tips';
import { calculateAvgBloodPressure } from '../units';
import { useShownDay } from '../useShownDay';

/**
 * The names must equal the value keys of the points built below, since the chart looks up each
 * value by its series' name. Being constants, they also keep the chart's memo from running anew on
 * each render.
 */
const lines = [
  { name: 'systolic', color: 'blue' },
  { name: 'diastolic', color: 'red' },
];
/**
 * Derived from `lines` to keep the same order, because the chart pairs legend and series by index.
 */
const legends = lines.map((line) => ({ ...line, width: 8, height: 8 }));

/** The newest blood pressure until a day, and how it went. */
export function BloodPressureTracker() {
  const navigation = useNavigation();
  const shownDay = useShownDay();
  const { day, dayNow } = shownDay;
  // The day is part of the key, so each day has its own cached answer and choosing another one
  // loads anew.
  const query = useQuery({
    queryKey: trackerKeys.data(TRACKER_IDS.BLOOD_PRESSURE, day),
    queryFn: () => getBloodPressureData(day),
  });
  useFreshQuery(query);
  const { data, error, isPending } = query;
  // Relies on the records coming oldest first. Without any it is undefined, which leaves the
  // card's values empty and makes its button say "Add" instead of "Update".
  const latest = data?.records.at(-1);
  const points = useMemo(
    () =>
      readingsChart(
        (data?.records ?? []).map(({ date, systolic, diastolic }) => ({
          date,
          systolic,
          diastolic,
        })),
        day,
      ),
    [data, day],
  );
  // A failed reload does not hide what was loaded before: the retry line shows only when there is
  // an error and no data.
  return (
    <TrackerScreen
      title="Blood Pressure"
      shownDay={shownDay}
      tracker={TRACKER_IDS.BLOOD_PRESSURE}
      reminder={{ trackerName: 'bloodPressure' }}
      tips={bloodPressureTips}
      picture={require('../../images/trackers/sphygmomanometerBloodPressure.png')}
      isLoading={isPending}
      chart={
        <LineGraph
          data={points}
          max={180}
          graphTitle="Your Blood Pressure Journey"
          graphLegends={legends}
          lines={lines}
        />
      }
    >
      <ReadingsCard
        readings={[
          { label: 'Diastolic', value: latest?.diastolic },
          {
            label: '(Mean Arterial Pressure)',
            value: calculateAvgBloodPressure(latest?.diastolic, latest?.systolic),
          },
          { label: 'Systolic', value: latest?.systolic },
        ]}
        unit="mmHg"
        lastCheckDate={data?.last_updated?.date}
        isLoading={isPending}
        failure={error && !data && <RetryLine error={error} retry={() => void query.refetch()} />}
        picture={require('../../images/trackers/personCheckingBP.png')}
        buttonText={latest ? 'Update Blood Pressure' : 'Add Blood Pressure'}
        onPress={() => navigation.navigate('AddNewRecord', { dateISO: dayNow() })}
      />
    </TrackerScreen>
  );
}
