import { useNavigation } from '@react-navigation/native';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { call } from '../http/call';
import { query } from '../http/path';
import { openAddress } from './openAddress';

/** A one-time address that opens the web app at this path, signed in as the current user. */
export const get_magic_link = (path?: string) =>
  call<{ magic_link: string }>(`/auth/magic-link${query({ redirect_url: path })}`);

/** For screens: opens a path of the web app in the system's browser, signed in. */
export function useMagicLink() {
  const navigation = useNavigation();
  return useChange({
    mutationFn: (path?: string) => get_magic_link(path),
    onSuccess: async ({ magic_link }) => {
      // No browser opens over another screen to which the user has gone on.
      if (!navigation.isFocused()) return;
      if (!(await openAddress(magic_link))) showSnackbar("Can't open the link");
    },
  });
}
