import { useMutation } from '@tanstack/react-query';
import { showSnackbar } from '../../ui/snackbar';
import { call } from '../http/call';
import { messageOf } from '../http/errors';
import { query } from '../http/path';
import { openAddress } from './openAddress';

/** A one-time address that opens the web app at this path, signed in as the current user. */
export const get_magic_link = (path?: string) =>
  call<{ magic_link: string }>(`/auth/magic-link${query({ redirect_url: path })}`);

/** For screens: opens a path of the web app in the system's browser, signed in. */
export const useMagicLink = () =>
  useMutation({
    mutationFn: (path?: string) => get_magic_link(path),
    onError: (error) => showSnackbar(messageOf(error)),
    onSuccess: async ({ magic_link }) => {
      if (!(await openAddress(magic_link))) showSnackbar("Can't open the link");
    },
  });
