import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { call } from '../http/call';
import { query } from '../http/path';
import { openAddress } from './openAddress';

/** A one-time address that opens the web app at this path, signed in as the current user. */
export const get_magic_link = (path?: string) =>
  call<{ magic_link: string }>(`/auth/magic-link${query({ redirect_url: path })}`);

/** For screens: opens a path of the web app in the system's browser, signed in. */
export const useMagicLink = () =>
  useChange({
    mutationFn: (path?: string) => get_magic_link(path),
    onSuccess: async ({ magic_link }) => {
      if (!(await openAddress(magic_link))) showSnackbar("Can't open the link");
    },
  });
