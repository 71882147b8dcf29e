import { useRef } from 'react';
import { useRefetchOnFocus } from '../../ui/useRefetchOnFocus';
import { openWebApp, useMagicLink } from './magicLink';

/**
 * For a screen that offers plans: opens the web app, where they are bought. `onReturn` reads again what the
 * screen says, or somebody who has bought one by then would pay twice.
 */
export function useBuying(onReturn: () => void) {
  const isAway = useRef(false);
  // Before the browser opens: by then the app may lie behind it, and sleep.
  const go = () => {
    isAway.current = true;
  };
  const magicLink = useMagicLink(go);
  useRefetchOnFocus(() => {
    if (!isAway.current) return;
    isAway.current = false;
    onReturn();
  });
  /** Without an address of its own it leads to all plans. */
  const buy = (address?: string) => {
    if (!address) return magicLink.mutate('/plans/all');
    go();
    void openWebApp(address).then((isOpen) => {
      isAway.current &&= isOpen;
    });
  };
  return { buy, isBusy: magicLink.isPending };
}
