/*
 * Shows a search field over a single list that holds search results, frequent foods and a way to
 * describe a food of one's own. The text and its results come from useFoodSearch, the frequent
 * foods from a query that the caller supplies, so the same screen serves different sources. A
 * chosen food clears the text and goes to the caller, as does the typed name when nothing fits.
 * What the caller puts in as children stays below the list.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { QueryKey } from '@tanstack/react-query';
import { useQuery } from '@tanstack/react-query';
import { memo, type ReactNode, useCallback, useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { isAfterSession } from '../../core/http/errors';
import { LoadingIconScreen } from '../../ui/iconLoaders';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { HomeBarGap } from '../../ui/Screen';
import { SearchField } from '../../ui/selects/SearchField';
import { showSnackbar } from '../../ui/snackbar';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { FoodHit } from '../records';
import { SearchHeading } from './SearchHeading';
import { type FoodSource, useFoodSearch } from './useFoodSearch';

/**
 * Headings, foods and the custom entry share one flat list, which draws only the rows near the
 * visible part.
 */
type Row = { heading: string } | { food: FoodHit } | 'custom';

/**
 * No foods, no heading: an empty section vanishes altogether.
 */
const section = (heading: string, foods: FoodHit[]): Row[] =>
  foods.length > 0 ? [{ heading }, ...foods.map((food) => ({ food }))] : [];
const CUSTOM: Row[] = [{ heading: 'Custom Meal' }, 'custom'];

interface Props {
  source: FoodSource;
  /**
   * Spread into useQuery as it is, so the caller's key decides whose frequent foods are cached.
   */
  frequent: { queryKey: QueryKey; queryFn: () => Promise<FoodHit[]> };
  onChoose: (food: FoodHit) => void;
  /** None of them is it: the user describes the food. */
  onDescribe: (name: string) => void;
  /** The foods chosen so far, at the foot. */
  children: ReactNode;
}

/** Finds a food by a few letters, or among those that are eaten often. */
export function FoodSearch({ source, frequent, onChoose, onDescribe, children }: Props) {
  const search = useFoodSearch(source);
  const { text, found, isNotFound, change } = search;
  // People eat the same things: the list is there without a connection, too.
  const often = useQuery({ ...frequent, gcTime: Number.POSITIVE_INFINITY });
  useFreshQuery(often);
  // A failed refetch is passed over while an earlier list is there to show.
  const error = often.data ? null : often.error;
  useEffect(() => {
    // Bound to the error object, so typing does not bring the message up again. Errors that
    // isAfterSession picks out are passed over.
    if (error && !isAfterSession(error)) showSnackbar('ERROR AT GETTING FREQUENT MEALS');
  }, [error]);

  // Two hits give five rows: a heading, the two foods, then the custom heading and its entry. A
  // search without hits puts the custom pair first, and three frequent foods with their heading
  // make it six. Hits and frequent foods are never listed together, so one food cannot bring the
  // same key from both sections.
  const rows = [
    ...(isNotFound ? CUSTOM : []),
    ...section('Searches', found),
    ...(found.length > 0 ? CUSTOM : section('Frequent Searches', often.data ?? [])),
  ];
  // The same at every letter: a thousand foods are not drawn anew while somebody types.
  const choose = useCallback(
    (food: FoodHit) => {
      // Emptied first, so whoever comes back for the next food finds the frequent ones and not the
      // old search.
      change('');
      onChoose(food);
    },
    [change, onChoose],
  );

  return (
    <Page
      isWhite
      title={
        <SearchField
          autoFocus
          isSearching={search.isSearching}
          placeholder="Search for food"
          value={text}
          onChangeText={change}
          style={styles.fill}
        />
      }
    >
      <View style={styles.fill}>
        {search.error && <RetryLine error={search.error} retry={search.retry} />}
        {error && !text && !often.isFetching && (
          <RetryLine error={error} retry={() => void often.refetch()} />
        )}
        <FlatList
          data={rows}
          keyExtractor={(row, index) =>
            typeof row === 'object' && 'food' in row ? `${row.food.id}` : `at ${index}`
          }
          keyboardDismissMode="on-drag"
          contentContainerStyle={styles.list}
          renderItem={({ item }) => {
            // Has to be tested before the others, as `in` throws on a string. The text goes along
            // as typed and is not cleared here.
            if (item === 'custom') return <OwnFoodRow onPress={() => onDescribe(text)} />;
            if ('heading' in item) return <SearchHeading heading={item.heading} />;
            // The row objects are made anew at each render, but `food` is still the object from
            // the query, so the memo below holds.
            return <FoodRow food={item.food} onChoose={choose} />;
          }}
        />
        {often.isLoading && !text && <LoadingIconScreen />}
      </View>
      {children}
      <HomeBarGap />
    </Page>
  );
}

interface FoodRowProps {
  food: FoodHit;
  onChoose: (food: FoodHit) => void;
}

/**
 * Draws again only when `food` or `onChoose` is another object, which is why `choose` above must
 * keep its identity between letters.
 */
const FoodRow = memo(({ food, onChoose }: FoodRowProps) => (
  <Press isRow accessibilityLabel={food.name} onPress={() => onChoose(food)} style={styles.row}>
    <DefaultText size={15} color={COLORS.textColorMid} numberOfLines={1} style={styles.name}>
      {food.name}
    </DefaultText>
    <Ionicons name="add-circle-outline" size={24} color={COLORS.blueDark} />
  </Press>
));

const QUESTION = "Couldn't find what you were looking for?";

/**
 * Not memoised, as its onPress carries the current text and is new at every render anyway.
 */
const OwnFoodRow = ({ onPress }: { onPress: () => void }) => (
  <Press isRow accessibilityLabel={QUESTION} onPress={onPress} style={styles.row}>
    <DefaultText size={15} color={COLORS.textColorMid} style={styles.name}>
      {QUESTION}
    </DefaultText>
    <Ionicons name="arrow-forward-circle-outline" size={24} color={COLORS.blueDark} />
  </Press>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  row: {
    minHeight: 52,
    paddingVertical: SPACE.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
  },
  name: { flex: 1 },
});
