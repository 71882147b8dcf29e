/*
 * Fetches a magic link, opens it outside the app and then leaves the screen. The fetch only stores
 * the link; the focus effect uses it up, at once or when the user comes back. A failure of either
 * step replaces the loader with a notice whose retry fetches a new link.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { messageOf } from '../../core/http/errors';
import { get_magic_link } from '../../core/links/magicLink';
import { openAddress } from '../../core/links/openAddress';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { LoadingFullScreen } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { Screen } from '../../ui/Screen';
import { useLeave } from '../../ui/useGoBack';

/** Leads on to the healthcare page of the web app, in the system's browser. */
export function AHC() {
  const leave = useLeave();
  const [link, setLink] = useState<string>();
  const [failure, setFailure] = useState('');

  const fetchLink = useCallback(() => {
    setFailure('');
    const otherwise = 'Something went wrong while fetching the magic link.';
    // An answer without a link is stored as an empty string, since undefined would keep the effect
    // below from running and the loader would stay.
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
      // Cleared before opening, so that a later focus does not open the same link twice.
      setLink(undefined);
      void openAddress(link).then((isOpen) =>
        isOpen ? leave() : setFailure("Can't open the provided link."),
      );
    }, [link, leave]),
  );

  return (
    <Screen>
      <DefaultHeader />
      {failure ? (
        <Notice tone="error" title={failure} action={{ label: 'Retry', onPress: fetchLink }} />
      ) : (
        <LoadingFullScreen text="Loading..." />
      )}
    </Screen>
  );
}
