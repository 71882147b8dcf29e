import { type ReactElement, useState } from 'react';
import { ConnectivityError, FetchError, messageOf } from '../../core/http/errors';
import { tellFailure } from '../../core/http/queryClient';
import { showFailure } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { type Conflict, conflictOf, TrackerDataDeleteWarning } from './TrackerDataDeleteWarning';

/**
 * For the two requests that may find stored data in their way: a sync that starts, and another source
 * app. `meet` takes their failure; `warning` asks, and then has the same done by `force`, which deletes
 * what was stored. Before that, what never reached the server is not spoken of.
 */
export function useSourceConflict(dataName: string, force: () => Promise<unknown>) {
  const [conflict, setConflict] = useState<Conflict>();
  const meet = (error: unknown) => {
    if (!(error instanceof FetchError)) return;
    const found = conflictOf(error.body);
    if (found) setConflict(found);
    else showFailure(messageOf(error));
  };
  const { mutate } = useChange({
    final: 'Replacing your earlier data…',
    mutationFn: force,
    onError: (error) => (error instanceof ConnectivityError ? tellFailure(error) : meet(error)),
  });
  const close = () => setConflict(undefined);
  const warning: ReactElement | undefined = conflict && (
    <TrackerDataDeleteWarning
      {...conflict}
      data_item_name={dataName}
      on_dismiss={close}
      handle_confirm={() => {
        close();
        mutate();
      }}
    />
  );
  return { meet, warning };
}
