/*
 * Lets an expert edit a client's record, with one tab for the client's details and one for
 * billing. The form's state, the check and the saving live above both tabs, and the details tab
 * only shows values and reports changes. A submit runs the check first, then merges the changed
 * fields into the newest record from the server and sends the whole. After that the cached list
 * and record are read again.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { today } from '../../../core/dates/day';
import { readAgain, readSoon } from '../../../core/http/readAgain';
import { saveOver } from '../../../core/http/saveOver';
import { useParams } from '../../../core/navigation/useParams';
import { NotLoaded, useFreshQuery } from '../../../ui/Loaded';
import { Page, SkeletonPage } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { TabBar } from '../../../ui/TabBar';
import { COLUMN } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useCheck } from '../../../ui/useCheck';
import { useRecordForm } from '../../../ui/useRecordForm';
import { useUnsaved } from '../../../ui/useUnsaved';
import { ehrKeys, getWholeClient, updateClient } from '../api';
import type { EhrClient } from '../ehrRecords';
import { BillingTab } from './BillingTab';
import { ClientInfoTab } from './ClientInfoTab';
import { problemOf } from './clientChecks';
import { clientQuery, wholeClientQuery } from './queries';

/**
 * The state below starts with the key 'info'. Only 'billing' is compared by name, so any other key
 * shows the details.
 */
const TABS = [
  { key: 'info', title: 'Client Info' },
  { key: 'billing', title: 'Billing' },
];

/** An expert's record of a client. */
export function ClientInfo() {
  const { clientId } = useParams<'EHRClientInfo'>();
  return (
    <Page isWide title="Edit Client">
      <Tabs key={clientId} clientId={clientId} />
    </Page>
  );
}

/**
 * Stands in while the client loads. Being one constant, it is the same object on every render,
 * where a literal in the component would be a new one each time.
 */
const NONE: Partial<EhrClient> = {};

function Tabs({ clientId }: { clientId: number }) {
  const [tab, setTab] = useState('info');
  // The form, the save and the reading afterwards share this key, so all three speak of the same
  // cached record.
  const query = wholeClientQuery(clientId);
  const client = useQuery(clientQuery(clientId));
  useFreshQuery(client);
  // Here, and not in its tab, so that a look at the other one costs nothing.
  const form = useRecordForm(client.data ?? NONE, query.queryKey);
  // Tied to the form and not to a tab, so unsaved changes count while the billing tab is open as
  // well.
  useUnsaved(form.hasChanges);
  // Sends a whole client, though the form gives only its changes. Spread over the newest record,
  // they win for edited fields and leave the others as the server has them: { a: 1, b: 2 } with
  // the change { b: 3 } is sent as { a: 1, b: 3 }.
  const update = useChange({
    lost: 'The client was not updated',
    mutationFn: form.saving((changes) =>
      saveOver(
        { key: query.queryKey, read: () => getWholeClient(clientId) },
        (newest) => ({ ...newest, ...changes }),
        (client) => updateClient(clientId, client),
      ),
    ),
    // The list of clients is read again without waiting, while the promise for this client's own
    // record is returned to the caller.
    onSuccess: () => {
      showSnackbar('Client updated successfully');
      void readAgain(ehrKeys.clients);
      return readSoon(query.queryKey);
    },
  });
  // Worked out on each render from the current values and today's date. The details tab gets the
  // problems through check.wrong, and passes() must be true before anything is sent.
  const check = useCheck(problemOf(form.values, today()));

  // With no record at all, the tab bar is left out too. A failed repeat with data in hand changes
  // nothing on screen, so entries are not lost.
  if (client.isError && !client.data)
    return <NotLoaded query={client} waiting={<SkeletonPage />} />;
  // While the client is still loading, the bar is there already and the billing tab can be opened;
  // only the details wait with a skeleton.
  return (
    <>
      <TabBar tabs={TABS} chosen={tab} onChoose={(key) => setTab(String(key))} />
      <View style={styles.pane}>
        {tab === 'billing' ? (
          <BillingTab clientId={clientId} />
        ) : client.data ? (
          <ClientInfoTab
            clientInfo={form.values}
            onChange={form.change}
            wrong={check.wrong}
            onSubmit={() => check.passes() && update.mutate()}
            isLoading={update.isPending}
          />
        ) : (
          <NotLoaded query={client} waiting={<SkeletonPage />} />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ pane: { flex: 1, ...COLUMN } });
