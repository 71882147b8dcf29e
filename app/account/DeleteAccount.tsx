/*
 * Warns that the account will be deleted, offers the support address as a mail link inside the
 * same sentence, and ends in two buttons. Cancel goes back; continue runs `leave`, which
 * `useAccountDeletion` builds around `closeAccount`. On mounting, the screen also calls
 * `noteOpposite` once, because its dangerous button sits where the finger has just been.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeAccount } from '../auth';
import { supportEmail } from '../core/config/editions';
import { usePageTexts } from '../core/i18n/useTranslate';
import { openAddress } from '../core/links/openAddress';
import { ButtonPair } from '../ui/ButtonPair';
import { ScrollableScreen } from '../ui/Screen';
import { BoldText, DefaultText } from '../ui/text';
import { COLORS, SPACE } from '../ui/theme';
import { useGoBack } from '../ui/useGoBack';
import { noteOpposite } from '../ui/useOwnTap';
import { deleteAccountTexts } from './texts';
import { useAccountDeletion } from './useAccountDeletion';

/** Asks before it deletes the account for good. */
export function DeleteAccount() {
  const t = usePageTexts(deleteAccountTexts);
  const goBack = useGoBack();
  // `closeAccount` is only handed over here, not called: rendering the screen deletes nothing, and
  // the work waits for the press on continue.
  const { leave } = useAccountDeletion(closeAccount);
  // "Continue" lies where "Delete" led here.
  useEffect(noteOpposite, []);

  return (
    <ScrollableScreen>
      <View style={styles.content}>
        <BoldText size={20} accessibilityRole="header" style={styles.heading}>
          {t['delete-account']}
        </BoldText>
        <DefaultText size={15} style={styles.text}>
          {`${t['delete-text'].trimEnd()} `}
          <DefaultText
            size={15}
            color={COLORS.blueDark}
            accessibilityRole="link"
            onPress={() => void openAddress(`mailto:${supportEmail}`)}
          >
            {supportEmail}
          </DefaultText>
        </DefaultText>
        <View style={styles.foot}>
          <ButtonPair
            no={{ label: t.cancel, onPress: goBack }}
            yes={{ label: t.continue, tone: 'danger', onPress: leave }}
          />
        </View>
      </View>
    </ScrollableScreen>
  );
}

/**
 * `flexGrow` lets short content fill the screen, so that the foot's automatic margin pushes the
 * buttons to the bottom. Longer text makes the content grow and scroll instead.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: SPACE.xl, padding: SPACE.xl },
  heading: { marginTop: SPACE.xl, textAlign: 'center' },
  text: { lineHeight: 24 },
  foot: { marginTop: 'auto', alignItems: 'center' },
});
