/*
 * Shows the requests in three tabs that share one set of answers: useAnswers is called once here
 * and its result is spread into each list. A successful answer is first settled in the lists and
 * then announced, while a failed one makes the shown list load again.
 */
import { useState } from 'react';
import { readAgain } from '../../../core/http/readAgain';
import { Page } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { TopTabs } from '../../../ui/TopTabs';
import { type RequestKind, requestsKey } from './api';
import { settleInLists } from './lists';
import { RequestList } from './RequestList';
import { useAnswers } from './useAnswers';

/**
 * The key names the tab, tells its list which requests to show and, through requestsKey, picks the
 * query to read again after a failure.
 */
const TABS: { key: RequestKind; title: string }[] = [
  { key: 'all', title: 'All' },
  { key: 'pending', title: 'Pending' },
  { key: 'accepted', title: 'Accepted' },
];

/** The clients who have asked for this expert, and what became of it. */
export function ClientRequests() {
  const [tab, setTab] = useState<RequestKind>('all');
  const answers = useAnswers({
    onAnswered: (ID, answer) => {
      settleInLists(ID, answer);
      showSnackbar(
        answer === 'accepted' ? 'Successfully accepted' : 'Successfully rejected the request.',
      );
    },
    onFailed: () => void readAgain(requestsKey(tab)),
  });
  return (
    <Page isWide title="Client Requests" size={24}>
      <TopTabs
        scrolls
        tabs={TABS.map(({ key, title }) => ({
          key,
          title,
          pane: <RequestList kind={key} isOpen={key === tab} {...answers} />,
        }))}
        shown={tab}
        onChange={(key) => setTab(key as RequestKind)}
      />
    </Page>
  );
}
