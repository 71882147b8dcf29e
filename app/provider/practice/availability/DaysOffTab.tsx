import { useNavigation } from '@react-navigation/native';
import { today } from '../../../core/dates/day';
import { useClock } from '../../../ui/useClock';
import { daysOffIn } from './daysOff';
import { EntriesTab } from './EntriesTab';
import { daysOff } from './lists';

/** The days on which nobody can book, on the calendar of a zone. */
export function DaysOffTab({ currentTZ }: { currentTZ: string }) {
  const navigation = useNavigation();
  // Yearly ones move on when they are over.
  useClock(today);
  return (
    <EntriesTab
      list={daysOff}
      groupsOf={(entries) => daysOffIn(currentTZ, entries)}
      icon="calendar-outline"
      add={{ label: 'Add Day Off', onPress: () => navigation.navigate('AddDayOff') }}
    />
  );
}
