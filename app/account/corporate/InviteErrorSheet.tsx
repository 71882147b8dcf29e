/*
 * A bottom sheet with the heading and message of a refused invite code, and a button to a help
 * page in the WebView screen for the errors that have `show_troubleshoot` set. It holds no state
 * of its own: the caller opens it by passing an error and has to clear that error in `onClose`,
 * otherwise `isOpen` stays true.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { sites } from '../../core/config/servers';
import { BottomSheet } from '../../ui/BottomSheet';
import { FormButton } from '../../ui/FormButton';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import type { InviteError } from './inviteErrors';

/** Explains why a code was refused, while there is something to explain. */
export function InviteErrorSheet({ error, onClose }: { error?: InviteError; onClose: () => void }) {
  const navigation = useNavigation();
  // Without an error the sheet is still rendered, only closed, so each read of `error` below has
  // to bear undefined.
  return (
    <BottomSheet isOpen={error !== undefined} onClose={onClose} snapPoints={['40%']}>
      <View style={styles.content}>
        <BoldText size={18} accessibilityRole="header" style={styles.heading}>
          {error?.heading}
        </BoldText>
        <DefaultText size={15} style={styles.message}>
          {error?.message}
        </DefaultText>
        {error?.show_troubleshoot && (
          <FormButton
            label="Troubleshoot"
            onPress={() =>
              navigation.navigate('WebView', {
                url: `${sites.content}/corporate-invite-troubleshoot`,
              })
            }
            style={styles.button}
          />
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, gap: SPACE.md, padding: SPACE.xl, paddingTop: SPACE.sm },
  heading: { textAlign: 'center' },
  message: { lineHeight: 23 },
  button: { marginTop: 'auto' },
});
