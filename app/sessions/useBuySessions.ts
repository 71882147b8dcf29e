import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { useMagicLink } from '../core/links/magicLink';
import { useRefetchOnFocus } from '../ui/useRefetchOnFocus';

/**
 * Opens the plans in the web app. Who comes back may have bought some: what the chats know of the plan
 * is read again then, or somebody would pay twice. `onReturn` is for the screen's own figures.
 */
export function useBuySessions(onReturn?: () => void) {
  const queries = useQueryClient();
  const magicLink = useMagicLink();
  const isAway = useRef(false);
  useRefetchOnFocus(() => {
    if (!isAway.current) return;
    isAway.current = false;
    void queries.invalidateQueries({ queryKey: ['allotment'] });
    onReturn?.();
  });
  const buy = () => {
    // Before the answer: by then the app may lie behind the browser, and sleep.
    isAway.current = true;
    magicLink.mutate('/plans/all', {
      onError: () => {
        isAway.current = false;
      },
    });
  };
  return { buy, isBusy: magicLink.isPending };
}
