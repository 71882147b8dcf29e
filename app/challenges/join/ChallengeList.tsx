/*
 * Lets the user search the challenges of one group and open one to join. A first query brings the
 * group types; Search then holds the typed text and the chosen group, and Results reads the
 * matching pages. The text passes through a debounce before it reaches Results, so the field
 * follows the keys at once while the requests wait.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { Page, SkeletonPage } from '../../ui/Page';
import { PagedList } from '../../ui/PagedList';
import { RowGap } from '../../ui/RowGap';
import { SearchField } from '../../ui/selects/SearchField';
import { Select } from '../../ui/selects/Select';
import { SPACE, TOUCH } from '../../ui/theme';
import { useDebounced } from '../../ui/useDebounced';
import { usePages } from '../../ui/usePages';
import { useScreensAhead } from '../../ui/useScreensAhead';
import { CHALLENGE_PAGE, challengeKeys, getChallengeList, getChallengeListInit } from '../api';
import type { ChallengeRecord } from '../records';
import { ChallengeItem } from '../widgets/ChallengeItem';

/** The challenges that the user could join. */
export function ChallengeList() {
  const navigation = useNavigation();
  useScreensAhead('JoinChallenge');
  const query = useQuery({ queryKey: challengeKeys.listInit(), queryFn: getChallengeListInit });
  return (
    <Page
      title="Challenges"
      choice={
        <FormButton
          isOutlined
          icon="add"
          label="Create"
          onPress={() => navigation.navigate('CreateChallenge')}
          style={styles.create}
        />
      }
    >
      <Loaded query={query} waiting={<SkeletonPage />}>
        {({ group_types }) => <Search types={group_types} />}
      </Loaded>
    </Page>
  );
}

function Search({ types }: { types: string[] }) {
  const [text, setText] = useState('');
  // Trimmed before the delay: 'run' and 'run ' give the same search, so a trailing space neither
  // starts a request nor rebuilds the list.
  const search = useDebounced(text.trim());
  // Undefined until the user picks one, which leaves the first type in use. With no types at all,
  // type is undefined and no results are rendered.
  const [chosen, setChosen] = useState<string>();
  // A choice holds as long as there is such a group.
  const type = types.find((one) => one === chosen) ?? types[0];
  return (
    <>
      <View style={styles.tools}>
        <SearchField placeholder="Search here" value={text} onChangeText={setText} />
        {types.length > 1 && (
          <Select
            label="Group"
            value={type}
            options={types.map((value) => ({ label: capitalized(value), value }))}
            onChange={setChosen}
          />
        )}
      </View>
      {type && <Results key={`${type} ${search}`} search={search} type={type} />}
    </>
  );
}

/**
 * For the label only: 'public' is shown as 'Public', while the option keeps the raw value for the
 * request.
 */
const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/**
 * Mounted anew for another type or search, since both are in its key, so the list starts again
 * from its top.
 */
function Results({ search, type }: { search: string; type: string }) {
  const navigation = useNavigation();
  const query = usePages({
    queryKey: challengeKeys.list(search, type),
    // An empty search is sent as undefined, not as an empty text. Page 0 is asked for as 1.
    read: (page) => getChallengeList(page + 1, CHALLENGE_PAGE, search || undefined, type),
  });
  const open = useCallback(
    ({ id }: ChallengeRecord) => navigation.navigate('JoinChallenge', { challengeId: id }),
    [navigation],
  );
  return (
    <PagedList
      query={query}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <ChallengeItem item={item} onClick={open} />}
      ItemSeparatorComponent={RowGap}
      empty={<Notice title="No Challenges found" />}
      canPull
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  create: { minHeight: TOUCH, paddingHorizontal: SPACE.md },
  tools: { gap: SPACE.md, padding: SPACE.lg },
  list: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
});
