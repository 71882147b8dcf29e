/*
 * Fetches a sign-in link for the healthcare page, hands it to openAddress and leaves this screen
 * once that has worked. The work has two steps joined by the link state: the fetch stores the
 * link, and a focus effect uses it up, so a link that arrives while another screen is in front
 * waits until the user returns. A failure in either step replaces the spinner with a message and a
 * retry, which starts again from the fetch.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { messageOf } from '../../core/http/errors';
import { get_magic_link } from '../../core/links/magicLink';
import { openAddress } from '../../core/links/openAddress';
import { ButtonText } from '../../ui/buttons';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { Spinner } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';

/** Leads on to the healthcare page of the web app, in the system's browser. */
export function AHC() {
  const leave = useLeave();
  // Undefined means that no link is waiting to be opened.
  const [link, setLink] = useState<string>();
  const [failure, setFailure] = useState('');

  // Clearing the failure first brings the spinner back during a retry. An answer without a link is
  // stored as an empty string and not as undefined, so the next step still runs and the screen
  // does not wait for ever. The empty dependency list keeps the function the same, so the effect
  // below fetches once per mount.
  const fetchLink = useCallback(() => {
    setFailure('');
    const otherwise = 'Something went wrong while fetching the magic link.';
    get_magic_link('/healthcare').then(
      (answer) => setLink(answer?.magic_link ?? ''),
      (error) => setFailure(messageOf(error, otherwise)),
    );
  }, []);
  useEffect(fetchLink, [fetchLink]);

  // No browser opens over another screen to which the user has gone on.
  useFocusEffect(
    useCallback(() => {
      if (link === undefined) return;
      // Cleared before opening, so that the same link is not opened again when the screen regains
      // focus. The change runs this effect once more, which then stops at the check above.
      setLink(undefined);
      void openAddress(link).then((isOpen) =>
        isOpen ? leave() : setFailure("Can't open the provided link."),
      );
    }, [link, leave]),
  );

  return (
    <Screen style={styles.screen}>
      <DefaultHeader bgColor="white" iconColor="black" />
      <View style={styles.content}>
        {failure ? (
          <>
            <BoldText
              size={16}
              color={PALETTE.red[600]}
              accessibilityRole="alert"
              style={styles.text}
            >
              {failure}
            </BoldText>
            <ButtonText text="Retry" handleChange={fetchLink} />
          </>
        ) : (
          <>
            <Spinner size={50} />
            <DefaultText size={16} color={COLORS.textColorMid}>
              Loading...
            </DefaultText>
          </>
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
  },
  text: { textAlign: 'center' },
});
