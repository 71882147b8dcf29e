import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, type ReactNode, useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { useFreshQuery } from '../../ui/Loaded';
import { getTrackerReminder, type Tracker, trackerKeys } from '../api';
import { getRandomTip } from '../tips';
import { DatedScreen } from './DatedScreen';
import { ReminderTab, Tips } from './info';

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
  const query = useQuery({
    queryKey: trackerKeys.reminder(tracker),
    queryFn: () => getTrackerReminder(tracker),
  });
  useFreshQuery(query);
  const { darkMode, shownDay } = screen;
  return (
    <DatedScreen {...screen}>
      {children}
      <ReminderTab
        darkMode={darkMode}
        isReminderEnabled={query.data?.is_enabled === true}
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
      {chart}
    </DatedScreen>
  );
}

/** Each day has a tip of its own. */
function TipOfDay({
  tips,
  ...card
}: Omit<ComponentProps<typeof Tips>, 'text'> & Pick<Props, 'tips'>) {
  const [text] = useState(() => getRandomTip(tips));
  return <Tips {...card} text={text} />;
}
