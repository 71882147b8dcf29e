import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { readAgain } from '../../../core/http/readAgain';
import { Screen } from '../../../ui/Screen';
import { showSnackbar } from '../../../ui/snackbar';
import { TitleBar } from '../../../ui/TitleBar';
import { TopTabs } from '../../../ui/TopTabs';
import { COLORS } from '../../../ui/theme';
import { type RequestKind, requestsKey } from './api';
import { settleInLists } from './lists';
import { RequestList } from './RequestList';
import { useAnswers } from './useAnswers';

const TABS: { key: RequestKind; title: string }[] = [
  { key: 'all', title: 'All' },
  { key: 'pending', title: 'Pending' },
  { key: 'accepted', title: 'Accepted' },
];

/** Who has asked for this expert, and what became of it. */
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
    <Screen style={styles.screen}>
      <TitleBar title="Client Requests" size={24} />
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
    </Screen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: COLORS.screenBg } });
