import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { isAfterSession, messageOf } from '../../../core/http/errors';
import { showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { useTask } from '../../../ui/useTask';
import { useUnsaved } from '../../../ui/useUnsaved';
import { ehrKeys, getClientServices } from '../api';
import {
  addClient,
  bodyOf,
  duplicateIn,
  emptyClient,
  isEmpty,
  isReady,
  type NewClient,
} from './newClients';

const FAILED = 'Failed to add client';

/** One new client, or several at once. Both forms keep what they hold while the other one shows. */
export function useAddClients() {
  const queries = useQueryClient();
  const leave = useLeave();
  const { run, doing } = useTask(FAILED);
  const [mode, setMode] = useState<'single' | 'multiple'>('single');
  const [single, setSingle] = useState(emptyClient);
  const [isDetailed, setDetailed] = useState(false);
  const [address, setAddress] = useState({ country: '', street: '' });
  const [batch, setBatch] = useState(() => [emptyClient()]);
  const [chosenService, setService] = useState<number>();

  const services = useQuery({
    queryKey: ehrKeys.providerServices,
    queryFn: () => getClientServices(),
  });
  const only = services.data?.length === 1 ? services.data[0] : undefined;
  const serviceId = chosenService ?? only?.id;

  const hasClients = ![single, ...batch].every(isEmpty);
  useUnsaved(hasClients || address.street !== '');

  const reload = () => queries.invalidateQueries({ queryKey: ehrKeys.clients });
  const clients = mode === 'single' ? [single] : batch;
  const canSend = serviceId !== undefined && clients.length > 0 && clients.every(isReady);

  const send = () => {
    if (!canSend) return;
    const duplicate = mode === 'multiple' && duplicateIn(batch);
    if (duplicate) showSnackbar(duplicate);
    else if (mode === 'single') adding.mutate(bodyOf(single, serviceId, address));
    else run('Saving', () => saveBatch(serviceId));
  };

  const adding = useChange({
    lost: 'The client was not added',
    mutationFn: addClient,
    onSuccess: () => {
      showSnackbar('Client added successfully');
      // Nobody waits for a list on a bad connection, as if the client were not saved yet.
      void reload();
      leave();
    },
    onError: (error) => isAfterSession(error) || showSnackbar(messageOf(error, FAILED)),
  });

  async function saveBatch(service: number) {
    const failed: NewClient[] = [];
    for (const client of batch) {
      try {
        await addClient(bodyOf(client, service));
      } catch (error) {
        if (isAfterSession(error)) throw error;
        const refusal = messageOf(error, FAILED);
        showSnackbar(`${client.firstName}: ${refusal}`);
        failed.push({ ...client, refusal });
      }
    }
    // Whoever is saved would be entered twice by the next try.
    if (failed.length > 0) setBatch(failed);
    const saved = batch.length - failed.length;
    if (saved > 0) {
      showSnackbar(`${saved} client(s) added successfully`);
      void reload();
    }
    if (failed.length === 0) leave();
  }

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
    isSaving: doing !== undefined || adding.isPending,
    send,
  };
}

export type AddClients = ReturnType<typeof useAddClients>;
