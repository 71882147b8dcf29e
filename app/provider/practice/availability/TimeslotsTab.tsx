import { useNavigation } from '@react-navigation/native';
import { EntriesTab } from './EntriesTab';
import { weeklyHours } from './lists';
import { hoursIn } from './weeklyHours';

/** The hours of the week in which clients can book, on the clocks of a zone. */
export function TimeslotsTab({ currentTZ }: { currentTZ: string }) {
  const navigation = useNavigation();
  return (
    <EntriesTab
      list={weeklyHours}
      groupsOf={(slots) => hoursIn(currentTZ, slots)}
      icon="time-outline"
      empty="No slots found"
      add={{ label: 'Add Time Slots', onPress: () => navigation.navigate('AddTimeslot') }}
    />
  );
}
