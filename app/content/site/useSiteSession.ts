import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { messageOf } from '../../core/http/errors';
import type { WebTarget } from '../../core/platform/web/webView';
import { typedUseSelector } from '../../core/store';
import { showFailure } from '../../ui/snackbar';
import { fetchCode } from './api';
import { isVerifyPage, verifyAddress, wantsSession } from './siteAddresses';
import { setSiteLanguage } from './siteLanguage';

/**
 * What a view of the content sites loads, with the user signed in to them: once for each opening, and
 * again when the sites have forgotten who it is.
 */
export function useSiteSession(start: string) {
  const navigation = useNavigation();
  const language = typedUseSelector((state) => state.language.prefix);
  const [target, setTarget] = useState<WebTarget>();
  const [isSigningIn, setSigningIn] = useState(false);
  const isSignedIn = useRef(false);
  const ownToken = useRef<string>(undefined);
  /** The page that a running sign-in is for. A later wish takes its place, as a token works once. */
  const wanted = useRef<string>(undefined);
  const lastPage = useRef<string>(undefined);

  async function signIn(page: string) {
    const isRunning = wanted.current !== undefined;
    wanted.current = page;
    if (isRunning) return;
    setSigningIn(true);
    try {
      const { token } = await fetchCode();
      isSignedIn.current = true;
      ownToken.current = token;
      setTarget({ uri: verifyAddress(token, wanted.current), isNext: true });
    } catch (error) {
      const isOnShow = navigation.isFocused();
      if (isOnShow) showFailure(messageOf(error));
      // A page on show stays. Without one the screen is of no use, unless nothing lies beneath it.
      if (lastPage.current === undefined) {
        if (isOnShow && navigation.canGoBack()) navigation.goBack();
        else setTarget({ uri: wanted.current });
      }
    }
    wanted.current = undefined;
    setSigningIn(false);
  }

  function open(page: string) {
    if (wantsSession(page) && !isSignedIn.current) void signIn(page);
    else setTarget({ uri: page });
  }

  const begin = useEffectEvent(() => target ?? open(start));
  useEffect(() => {
    void setSiteLanguage(start, language).then(begin, begin);
  }, [start, language]);

  return {
    target,
    isSigningIn,
    open,
    signIn,
    isSignedIn: () => isSignedIn.current,
    /** A page that leads to a sign-in of its own would have the user write into somebody else's account. */
    isSignInOfOthers: (url: string) =>
      isVerifyPage(url) && new URL(url).searchParams.get('token') !== ownToken.current,
    hasPage: () => lastPage.current !== undefined,
    /** Back to the page on which the session was lost. */
    signInAgain() {
      isSignedIn.current = false;
      open(lastPage.current ?? start);
    },
    /** A page has come. By a redirect that may be one that wants a session after all. */
    arrive(page: string) {
      lastPage.current = page;
      if (wantsSession(page) && !isSignedIn.current) void signIn(page);
    },
  };
}
