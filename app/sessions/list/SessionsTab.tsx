/*
 * Lists held sessions for one tab, where the tab decides which state is asked for and what stands
 * above the cards. The state joins the filter from the screen, and the pages read with it go to
 * the card list. For an expert looking at one client and one service, a link below leads to adding
 * a session.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { usePages } from '../../ui/usePages';
import { type Filter, getSessions, type RowFilter, sessionKeys } from '../sessionApi';
import { CardList } from './CardList';
import { FootLink, failedList, Heading } from './ListParts';
import { Legend, SessionListItem } from './SessionListItem';

interface Content {
  state?: RowFilter['state'];
  above?: ReactElement;
}
/**
 * The keys are the tabs that the component accepts, so a new entry here is a new allowed tab.
 * 'All' names no state and thus does not narrow the rows.
 */
const CONTENTS = {
  Pending: {
    state: 'pending',
    above: <Heading text="Sessions not yet approved by client" />,
  },
  Done: { state: 'valid' },
  Invalid: { state: 'invalid' },
  All: { above: <Legend /> },
} as const satisfies Record<string, Content>;

interface Props {
  filter: Filter;
  tab: keyof typeof CONTENTS;
}

/** Sessions that were held, page by page. */
export function SessionsTab({ filter, tab }: Props) {
  const { state, above }: Content = CONTENTS[tab];
  const navigation = useNavigation();
  // The same object makes the cache key and the request; if they differed, pages of one state
  // could turn up under another.
  const rowFilter = { ...filter, state };
  const query = usePages({
    queryKey: sessionKeys.rows(rowFilter),
    read: (page) => getSessions(rowFilter, page),
  });
  // Adding a session needs both ids, and service 0 is no particular service: user 12 with service
  // 0 gets no link, with service 5 it does.
  const { serviceId, userId } = filter;

  return (
    <>
      <CardList
        // Another list begins at its top.
        key={serviceId}
        query={query}
        above={above}
        none="No Session found"
        renderItem={({ item }) => <SessionListItem session={item} />}
        failed={failedList}
      />
      {userId !== undefined && serviceId !== 0 && (
        <FootLink
          icon="plus"
          text="Did we miss any session?"
          onPress={() =>
            navigation.navigate('AddSession', { user_id: userId, service_id: serviceId })
          }
        />
      )}
    </>
  );
}
