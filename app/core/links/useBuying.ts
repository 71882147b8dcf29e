import { useRef } from 'react';
import { useRefetchOnFocus } from '../../ui/useRefetchOnFocus';
import { openWebApp, useMagicLink } from './magicLink';

/**
 * For a screen that offers plans: opens the web app, where they are bought. Who is back may have one by
 * then, and should not pay twice: `onReturn` takes away what is no longer true.
 */
export function useBuying(onReturn: () => void) {
  const magicLink = useMagicLink();
  const isAway = useRef(false);
  useRefetchOnFocus(() => {
    if (!isAway.current) return;
    isAway.current = false;
    onReturn();
  });
  const stay = () => {
    isAway.current = false;
  };
  /** Without an address of its own it leads to all plans. */
  const buy = (address?: string) => {
    // Before the answer: by then the app may lie behind the browser, and sleep.
    isAway.current = true;
    if (address) void openWebApp(address).then((isOpen) => isOpen || stay());
    else magicLink.mutate('/plans/all', { onError: stay });
  };
  return { buy, isBusy: magicLink.isPending };
}
