import { useNavigation } from '@react-navigation/native';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { emitter } from '../flow/emitter';
import { call } from '../http/call';
import { query } from '../http/path';
import { filled, needed, record } from '../kinds';
import { appState } from '../platform/appState';
import { inSight, openAddress } from './openAddress';

const link = record({ magic_link: needed(filled) });
/** A one-time address that opens the web app at this path, signed in as the current user. */
export const get_magic_link = async (path?: string): Promise<{ magic_link: string }> =>
  link(await call(`/auth/magic-link${query({ redirect_url: path })}`));

/** The user is back, perhaps from the web app, where plans are bought. */
export const backFromWebApp = emitter();

let isWatching = false;

/** From the first page on for good: it stays open in the browser, to which the user can return. */
function watchReturns(): void {
  if (isWatching) return;
  isWatching = true;
  appState.onChange((state) => state === 'active' && backFromWebApp.tell());
}

/** Opens a page of the web app in the system's browser. */
export function openWebApp(address: string | undefined): Promise<boolean> {
  // Before it opens: by then the app may lie behind the browser, and sleep.
  watchReturns();
  return openAddress(address);
}

/** For screens: opens a path of the web app in the system's browser, signed in. `onOpen` is told before. */
export function useMagicLink(onOpen?: () => void) {
  const navigation = useNavigation();
  return useChange({
    mutationFn: (path?: string) => get_magic_link(path),
    onSuccess: async ({ magic_link }) => {
      await inSight();
      // No browser opens over another screen to which the user has gone on.
      if (!navigation.isFocused()) return;
      onOpen?.();
      if (!(await openWebApp(magic_link))) showSnackbar("Can't open the link");
    },
  });
}
