/*
 * Lists the password rules and marks each one by testing the current password on every render.
 * Rule names and tests come from validatePassword, the wording from the caller, and the two meet
 * by rule name. With no state of its own, the list follows the typing as the caller passes in new
 * text.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { meets, passwordRules } from './validatePassword';

interface Props {
  password: string;
  texts: { passwordRuleLength: string; passwordRuleNumber: string; passwordRuleCase: string };
}

/** The rules for a new password, each ticked off while it is typed. */
export function PasswordChecklist({ password, texts }: Props) {
  // The keys have to match the names that passwordRules returns, or a row would have no text.
  const labels = {
    length: texts.passwordRuleLength,
    number: texts.passwordRuleNumber,
    case: texts.passwordRuleCase,
  };
  return (
    <View style={styles.list}>
      {passwordRules().map((rule) => {
        // Decides icon, colour and checked state together, so what is seen and what is announced
        // agree.
        const isMet = meets(rule, password);
        const color = isMet ? PALETTE.green[700] : PALETTE.gray[600];
        // Has the role of a checkbox to report its state, but takes no press.
        return (
          <View
            key={rule}
            accessible
            accessibilityRole="checkbox"
            aria-checked={isMet}
            accessibilityLabel={labels[rule]}
            style={styles.rule}
          >
            <Ionicons
              name={isMet ? 'checkmark-circle' : 'ellipse-outline'}
              size={16}
              color={color}
            />
            <Small poppins color={color} style={styles.text}>
              {labels[rule]}
            </Small>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.xs, marginTop: SPACE.sm },
  rule: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  text: { flex: 1 },
});
