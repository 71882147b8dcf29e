/*
 * Reads the clients of one tab in pages and draws them under a heading that sticks. The tab picks
 * both the request and the filter: onboarding is narrowed by the server, status here among the
 * rows already read. Inviting and sending again are set up once for the whole list and reach the
 * rows through one shared object.
 */
import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { readSoon } from '../../../core/http/readAgain';
import { PagedList } from '../../../ui/PagedList';
import { showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { usePages } from '../../../ui/usePages';
import {
  ehrKeys,
  getInvitedClients,
  getJoinedClients,
  inviteClient,
  sendClientEmail,
} from '../api';
import type { Filters } from './ClientFilterModal';
import { ClientRow, TableHead } from './ClientRow';
import { type Client, hasStatus, ONBOARDING, type Tab, withKey } from './rows';

/**
 * Used for the request, the query key and the numbering of rows, which have to agree.
 */
const PAGE = 10;
/**
 * Stands outside the component, so the memoised rows get the same function at each drawing.
 */
const reload = () => readSoon(ehrKeys.clients);

/** A letter may have left though its answer got lost, so the list is read again in any case. */
const letter = (send: (ehrClientId: number) => Promise<unknown>, done: string) => ({
  mutationFn: send,
  // The message waits for the reading, so it comes after the list was asked for again. A failed
  // letter gets the reading but no message from here.
  onSettled: async (_: unknown, error: Error | null) => {
    await reload();
    if (!error) showSnackbar(done);
  },
});

interface Props {
  tab: Tab;
  search: string;
  filters: Filters;
}

/** The clients of one tab that match, page by page. Nothing in it is drawn again while somebody types. */
export const ClientTable = memo(({ tab, search, filters }: Props) => {
  // An onboarding choice is translated into the value the server is asked with, while a status is
  // used as it stands.
  const filter = tab === 'invited' ? ONBOARDING[filters.onboarding] : filters.status;
  const query = usePages<Client>({
    queryKey: [...ehrKeys.clients, tab, search, PAGE, filter],
    // Places count from 0 and the server's pages from 1. Place 2 asks for page 3, and the first
    // row there is given the index 2 * 10 + 0 = 20, so the numbering runs on across pages.
    read: async (place) => {
      const input = [place + 1, PAGE, search, 'All'] as const;
      const { data, pagination } = await (tab === 'invited'
        ? getInvitedClients(...input, filter)
        : getJoinedClients(...input, 'All'));
      const rows = data.map((row, i) => withKey(row, place * PAGE + i));
      return { rows, isLast: !pagination.hasNextPage };
    },
  });
  // The server does not narrow who has joined by status.
  const isShown = (client: Client) =>
    tab === 'invited' || filter === 'All' || hasStatus(client, filter);

  const { mutate: invite, isPending: isInviting } = useChange(
    letter(inviteClient, 'Client invited successfully'),
  );
  const { mutate: resend, isPending: isResending } = useChange(
    letter(sendClientEmail, 'Email sent successfully'),
  );
  // Without the memo each drawing would make a new object and every row would be drawn again with
  // it.
  const invitations = useMemo(
    () => ({ invite, isInviting, resend, isResending }),
    [invite, isInviting, resend, isResending],
  );

  // Counts rows that are shown, not rows that were read: ten joined clients of whom none has the
  // chosen status leave no heading. The sticky index 0 is meant for the heading, so both hang on
  // this one value.
  const hasRows = query.data?.pages.some(({ rows }) => rows.some(isShown));
  return (
    <PagedList
      query={query}
      keyOf={({ key }) => key}
      isShown={isShown}
      empty="No clients found"
      ListHeaderComponent={hasRows ? <TableHead tab={tab} /> : undefined}
      stickyHeaderIndices={hasRows ? [0] : undefined}
      renderItem={({ item }) => (
        <ClientRow client={item} tab={tab} invitations={invitations} onChanged={reload} />
      )}
      style={styles.list}
    />
  );
});

const styles = StyleSheet.create({ list: { flex: 1 } });
