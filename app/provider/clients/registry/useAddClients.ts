import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import {
  ConnectivityError,
  isAfterSession,
  mayHaveArrived,
  messageOf,
} from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { useUnsaved } from '../../../ui/useUnsaved';
import { ehrKeys, getClientServices, saveClient } from '../api';
import { bodyOf, duplicateIn, emptyClient, isEmpty, isReady, type NewClient } from './newClients';

const FAILED = 'Failed to add client';

/** One new client, or several at once. Both forms keep what they hold while the other one shows. */
export function useAddClients() {
  const leave = useLeave();
  const [mode, setMode] = useState<'single' | 'multiple'>('single');
  const [single, setSingle] = useState(emptyClient);
  const [isDetailed, setDetailed] = useState(false);
  const [address, setAddress] = useState({ country: '', street: '' });
  const [batch, setBatch] = useState(() => [emptyClient()]);
  const [saved] = useState(() => new Set<number>());
  const [chosenService, setService] = useState<number>();

  const services = useQuery({
    queryKey: ehrKeys.providerServices,
    queryFn: () => getClientServices(),
  });
  const only = services.data?.length === 1 ? services.data[0] : undefined;
  // The only one is what the form shows, also when another was chosen before the list changed.
  const serviceId = only?.id ?? chosenService ?? 0;

  const hasClients = ![single, ...batch].every(isEmpty);
  useUnsaved(hasClients || address.street !== '');

  const reload = () => queryClient.invalidateQueries({ queryKey: ehrKeys.clients });
  const clients = mode === 'single' ? [single] : batch;
  const canSend = serviceId !== 0 && clients.length > 0 && clients.every(isReady);

  const send = () => {
    if (!canSend) return;
    const duplicate = mode === 'multiple' && duplicateIn(batch);
    if (duplicate) showSnackbar(duplicate);
    else if (mode === 'single') adding.mutate();
    else addingAll.mutate();
  };

  const adding = useChange({
    lost: 'The client was not added',
    mutationFn: () => saveClient(bodyOf(single, serviceId, address)),
    onSuccess: () => {
      showSnackbar('Client added successfully');
      // Nobody waits for a list on a bad connection, as if the client were not saved yet.
      void reload();
      leave();
    },
    onError: (error) => {
      showFailure(messageOf(error, FAILED));
      // The client may be there all the same, which the list then shows.
      if (mayHaveArrived(error)) void reload();
    },
  });

  const addingAll = useChange({
    lost: 'Some clients were not added',
    mutationFn: async () => {
      // Leaves out clients that an earlier try has saved.
      const missing = batch.filter(({ id }) => !saved.has(id));
      const failed: NewClient[] = [];
      const refusals: string[] = [];
      let isDoubtful = false;
      for (const [at, client] of missing.entries()) {
        try {
          await saveClient(bodyOf(client, serviceId));
          saved.add(client.id);
        } catch (error) {
          if (isAfterSession(error)) throw error;
          isDoubtful ||= mayHaveArrived(error);
          const refusal = messageOf(error, FAILED);
          refusals.push(`${client.firstName}: ${refusal}`);
          showFailure(`${client.firstName}: ${refusal}`);
          failed.push({ ...client, refusal });
          if (!(error instanceof ConnectivityError)) continue;
          // On a dead line the others would only take as long.
          failed.push(...missing.slice(at + 1));
          break;
        }
      }
      const count = missing.length - failed.length;
      if (count > 0) showSnackbar(`${count} client(s) added successfully`);
      if (count > 0 || isDoubtful) void reload();
      if (failed.length === 0) return;
      setBatch(failed);
      // The kind of error decides whether the offer after leaving says "may not have been added".
      throw new (isDoubtful ? ConnectivityError : Error)(refusals.join('\n'));
    },
    onSuccess: () => leave(),
    // Each has been told already, and stands beside its client.
    onError: () => {},
  });

  return {
    mode,
    setMode,
    single,
    setSingle,
    isDetailed,
    setDetailed,
    address,
    setAddress,
    batch,
    setBatch,
    services,
    only,
    serviceId,
    setService,
    canSend,
    isSaving: adding.isPending || addingAll.isPending,
    send,
  };
}

export type AddClients = ReturnType<typeof useAddClients>;
