import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';
import { CompactHeader } from '../../ui/CompactHeader';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { SPACE, TOUCH } from '../../ui/theme';

interface Props {
  /** The day as the bar names it. */
  DateSelected: string;
  isOpen: boolean;
  onClick: () => void;
}

/** The bar of the meal trackers: the way back, and the day, which opens the strip of days. */
export const MLheader = ({ DateSelected, isOpen, onClick }: Props) => (
  <CompactHeader iconColor="white" style={styles.bar} childStyle={styles.middle}>
    <Press
      accessibilityLabel={`${DateSelected}, choose a day`}
      aria-expanded={isOpen}
      onPress={onClick}
      style={styles.day}
    >
      <DefaultText size={16} color="white">
        {DateSelected}
      </DefaultText>
      <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color="white" />
    </Press>
  </CompactHeader>
);

const styles = StyleSheet.create({
  bar: { minHeight: 48 },
  // As far as the arrow is wide, so that the day stands in the middle.
  middle: { paddingRight: 48 },
  day: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
});
