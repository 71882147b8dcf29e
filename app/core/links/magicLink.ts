import { useNavigation } from '@react-navigation/native';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { call } from '../http/call';
import { query } from '../http/path';
import { appState } from '../platform/appState';
import { signal } from '../platform/signal';
import { openAddress } from './openAddress';

/** A one-time address that opens the web app at this path, signed in as the current user. */
export const get_magic_link = (path?: string) =>
  call<{ magic_link: string }>(`/auth/magic-link${query({ redirect_url: path })}`);

/** The user is back from the web app, where plans are bought. */
export const backFromWebApp = signal();

/** For screens: opens a path of the web app in the system's browser, signed in. */
export function useMagicLink() {
  const navigation = useNavigation();
  return useChange({
    mutationFn: (path?: string) => get_magic_link(path),
    onSuccess: async ({ magic_link }) => {
      // No browser opens over another screen to which the user has gone on.
      if (!navigation.isFocused()) return;
      // Before it opens: by then the app may lie behind the browser, and sleep.
      const stop = appState.onChange((state) => {
        if (state !== 'active') return;
        stop();
        backFromWebApp.tell();
      });
      if (await openAddress(magic_link)) return;
      stop();
      showSnackbar("Can't open the link");
    },
  });
}
