/*
 * Draws a heading with a greeting for the hour and the client's first name, above a line that
 * calls navToDietician when pressed.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { typedUseSelector } from '../../core/store';
import { greetingAt } from '../../homes';
import { Press } from '../../ui/Press';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useClock } from '../../ui/useClock';

/**
 * Keyed by what greetingAt returns: a key without a text here would show as undefined in the
 * heading.
 */
const GREETINGS = {
  'head-greet-morning': 'Good morning,',
  'head-greet-afternoon': 'Good afternoon,',
  'head-greet-evening': 'Good evening,',
  hi: 'Hey,',
};

/** Greets the client, and leads to the dietitian. */
export function UserName({ navToDietician }: { navToDietician: () => void }) {
  const greeting = GREETINGS[useClock(() => greetingAt(new Date().getHours()))];
  // The heading takes what stands before the first space, so 'Asha Rao' is greeted as 'Asha'.
  // Without a user the name is empty and the greeting stands alone.
  const name = typedUseSelector((state) => state.user?.name) ?? '';
  return (
    <View style={styles.bar}>
      <BoldText size={20} color={PALETTE.slate[700]} accessibilityRole="header" numberOfLines={2}>
        {`${greeting} ${name.split(' ')[0]}`}
      </BoldText>
      <Press onPress={navToDietician} style={styles.line}>
        <Small poppins color={PALETTE.gray[500]}>
          Need help? Chat with our Dietitian!
        </Small>
        <Ionicons name="chatbox-ellipses-outline" size={16} color={PALETTE.gray[500]} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.lg },
  line: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
