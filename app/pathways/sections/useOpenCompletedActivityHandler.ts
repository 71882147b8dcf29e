/*
 * Leads from an entry of the history to an outside address or to a screen of the app, and tells
 * the user when that does not work. The handler stays the same until the texts change, which lets
 * memoised rows keep it.
 */
import { useCallback } from 'react';
import { openAddress } from '../../core/links/openAddress';
import { openFromOutside } from '../../core/navigation/navigationRef';
import { share } from '../../core/platform/share';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { plainDestinationOf } from '../activities/destination';
import type { UserActivity } from '../records';
import type { PathwayTexts } from '../texts';

/** Opens an activity of the history once more. It stays as it is. */
export const useOpenCompletedActivityHandler = (t: PathwayTexts) =>
  useCallback(
    async ({ activity }: UserActivity) => {
      const destination = plainDestinationOf(activity);
      if (!destination) return;
      // A destination without a screen carries an address instead.
      if (destination.screen === undefined) {
        const { address } = destination;
        if (await openAddress(address)) return;
        showSnackbar(t['copy-url-open-browser'], {
          action: {
            label: t['open-url'],
            // The catch keeps a share that fails from ending as an unhandled rejection.
            onPress: () => void share(address, address).catch(() => {}),
          },
        });
      } else if (!openFromOutside(destination.screen, destination.params)) {
        showFailure(t['something-went-wrong-try-again']);
      }
    },
    [t],
  );
