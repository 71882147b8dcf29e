/*
 * Lists the user's challenges for one period at a time, with a button that leads on to the list of
 * challenges to join. The period picked in ChoicePop is part of both the query key and the
 * request, so each period has its own cached pages. PagedList shows those pages, and a tap on an
 * item opens that challenge by its id.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { ChoicePop } from '../../ui/MenuPop';
import { Notice } from '../../ui/Notice';
import { PagedList } from '../../ui/PagedList';
import { RowGap } from '../../ui/RowGap';
import { SPACE } from '../../ui/theme';
import { usePages } from '../../ui/usePages';
import { CHALLENGE_PAGE, type ChallengePeriod, challengeKeys, getUserChallengeList } from '../api';
import type { ChallengeRecord } from '../records';
import { ChallengeItem } from '../widgets/ChallengeItem';

/**
 * The values go into the request and the query key; the labels are only shown.
 */
const PERIODS: { label: string; value: ChallengePeriod }[] = [
  { label: 'Future', value: 'future' },
  { label: 'Current', value: 'current' },
  { label: 'Past', value: 'past' },
];

/** The challenges that the user takes part in. */
export function JoinedChallenges() {
  const navigation = useNavigation();
  const [period, setPeriod] = useState<ChallengePeriod>('current');
  const query = usePages({
    queryKey: challengeKeys.joined(period),
    // The page number is raised by one for the request: page 0 is asked for as 1, page 1 as 2.
    read: (page) => getUserChallengeList(page + 1, CHALLENGE_PAGE, period),
  });
  // Stays the same function while navigation does, so items are not handed a new onClick at every
  // render.
  const open = useCallback(
    ({ id }: ChallengeRecord) => navigation.navigate('Challenge', { id }),
    [navigation],
  );
  return (
    <View style={styles.tab}>
      <View style={styles.period}>
        <ChoicePop
          placeholder="Select period"
          value={period}
          options={PERIODS}
          onChange={setPeriod}
        />
      </View>
      <PagedList
        // Another period starts at its top.
        key={period}
        query={query}
        keyOf={({ id }) => id}
        renderItem={({ item }) => <ChallengeItem item={item} onClick={open} />}
        ItemSeparatorComponent={RowGap}
        empty={<Notice title="No Challenges found" />}
        canPull
        contentContainerStyle={styles.list}
      />
      <KeyboardFoot>
        <FormButton
          label="Create / Join Challenge"
          onPress={() => navigation.navigate('ChallengeList')}
        />
      </KeyboardFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  period: { flexDirection: 'row', padding: SPACE.lg, paddingBottom: SPACE.sm },
  list: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
});
