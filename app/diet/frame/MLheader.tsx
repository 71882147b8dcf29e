import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';

interface Props {
  /** The day as the bar names it. */
  DateSelected: string;
  isOpen: boolean;
  onClick: () => void;
}

/** The dark bar of the meal trackers: the way back, and the day, which opens the strip of days. */
export function MLheader({ DateSelected, isOpen, onClick }: Props) {
  const goBack = useGoBack();
  return (
    <View style={styles.bar}>
      <ToolButton label="Back" onPress={goBack}>
        <Ionicons name="arrow-back" size={24} color="white" />
      </ToolButton>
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
      <View style={styles.end} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: SPACE.xs,
    backgroundColor: COLORS.blueDark,
  },
  day: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
  // As wide as the arrow, so that the day stands in the middle.
  end: { width: TOUCH },
});
