import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useDeferredValue, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { FILL, SPACE } from '../../ui/theme';
import type { Tracker } from '../api';
import { useReminder } from '../reminder/useReminder';
import { getRandomTip } from '../tips';
import { Card } from './Card';
import { DatedScreen } from './DatedScreen';
import { ReminderTab, SkeletonLoader, Tips } from './info';

type Reminder = ReactNavigation.RootParamList['ReminderScreen'];

interface Props extends Omit<ComponentProps<typeof DatedScreen>, 'children'> {
  tracker: Tracker;
  /** How the tracker's reminder is named, and the goal that it speaks of. */
  reminder: Omit<Reminder, 'trackerId'>;
  tips: readonly string[];
  /** Stands beside the tip. */
  picture: ImageSourcePropType;
  /** The day's figures are not there yet. */
  isLoading: boolean;
  chart: ReactNode;
  /** The cards with what the tracker is about. */
  children: ReactNode;
}

/** What all trackers' screens have in common: below their own cards the reminder, a tip and the chart. */
export function TrackerScreen({
  tracker,
  reminder,
  tips,
  picture,
  isLoading,
  chart,
  children,
  ...screen
}: Props) {
  const navigation = useNavigation();
  const { data } = useReminder(reminder.trackerName);
  const { darkMode, shownDay } = screen;
  // A tap shows at once what it counts; the chart follows.
  const drawnChart = useDeferredValue(chart);
  return (
    <DatedScreen {...screen}>
      {children}
      <ReminderTab
        darkMode={darkMode}
        isReminderEnabled={data?.is_enabled === true}
        handleChange={() =>
          navigation.navigate('ReminderScreen', { ...reminder, trackerId: tracker })
        }
      />
      <TipOfDay
        key={shownDay.day}
        tips={tips}
        image={picture}
        darkMode={darkMode}
        showSkeletonLoader={isLoading}
      />
      <View>
        {/* It keeps the week that it shows while another day loads. */}
        {drawnChart}
        {isLoading && <ChartLoads darkMode={darkMode} />}
      </View>
    </DatedScreen>
  );
}

const ChartLoads = ({ darkMode }: { darkMode?: boolean }) => (
  <Card darkMode={darkMode} style={styles.cover}>
    <SkeletonLoader darkMode={darkMode} customStyles={styles.title} />
    <SkeletonLoader darkMode={darkMode} customStyles={styles.plot} />
  </Card>
);

/** Each day has a tip of its own. */
function TipOfDay({
  tips,
  ...card
}: Omit<ComponentProps<typeof Tips>, 'text'> & Pick<Props, 'tips'>) {
  const [text] = useState(() => getRandomTip(tips));
  return <Tips {...card} text={text} />;
}

const styles = StyleSheet.create({
  cover: { ...FILL, gap: SPACE.xl },
  title: { width: 160, height: 20 },
  plot: { flex: 1 },
});
