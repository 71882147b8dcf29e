import Ionicons from '@expo/vector-icons/Ionicons';
import type { QueryKey } from '@tanstack/react-query';
import { useQuery } from '@tanstack/react-query';
import { memo, type ReactNode, useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { isAfterSession } from '../../core/http/errors';
import { LoadingIconScreen } from '../../ui/iconLoaders';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { showSnackbar } from '../../ui/snackbar';
import { TitleBar } from '../../ui/TitleBar';
import { DefaultText } from '../../ui/text';
import { SHADOW, SPACE } from '../../ui/theme';
import type { FoodHit } from '../records';
import { SearchBox } from './SearchBox';
import { SearchHeading } from './SearchHeading';
import type { useFoodSearch } from './useFoodSearch';

type Row = { heading: string } | { food: FoodHit } | 'custom';

const section = (heading: string, foods: FoodHit[]): Row[] =>
  foods.length > 0 ? [{ heading }, ...foods.map((food) => ({ food }))] : [];
const CUSTOM: Row[] = [{ heading: 'Custom Meal' }, 'custom'];

interface Props {
  search: ReturnType<typeof useFoodSearch>;
  frequent: { queryKey: QueryKey; queryFn: () => Promise<FoodHit[]> };
  onChoose: (food: FoodHit) => void;
  /** None of them is it: the user describes the food. */
  onDescribe: (name: string) => void;
  /** The foods chosen so far, at the foot. */
  children: ReactNode;
}

/** Finds a food by a few letters, or among those that are eaten often. */
export function FoodSearch({ search, frequent, onChoose, onDescribe, children }: Props) {
  const { text, found, isNotFound, change } = search;
  // People eat the same things: the list is there without a connection, too.
  const often = useQuery({ ...frequent, gcTime: Number.POSITIVE_INFINITY });
  useFreshQuery(often);
  const error = often.data ? null : often.error;
  useEffect(() => {
    if (error && !isAfterSession(error)) showSnackbar('ERROR AT GETTING FREQUENT MEALS');
  }, [error]);

  const rows = [
    ...(isNotFound ? CUSTOM : []),
    ...section('Searches', found),
    ...(found.length > 0 ? CUSTOM : section('Frequent Searches', often.data ?? [])),
  ];
  const choose = (food: FoodHit) => {
    change('');
    onChoose(food);
  };

  return (
    <Screen style={styles.screen}>
      <View style={styles.bar}>
        <TitleBar bgColor="white" title={<SearchBox value={text} onChange={change} />} />
      </View>
      <View style={styles.fill}>
        {search.error && <RetryLine error={search.error} retry={search.retry} />}
        <FlatList
          data={rows}
          keyExtractor={(row, index) =>
            typeof row === 'object' && 'food' in row ? `${row.food.id}` : `at ${index}`
          }
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={styles.list}
          ListHeaderComponent={search.isSearching ? <Spinner style={styles.wait} /> : undefined}
          renderItem={({ item }) => {
            if (item === 'custom') {
              return (
                <FoodRow
                  name="Couldn't find what you were looking for?"
                  icon="arrow-forward-circle-outline"
                  onPress={() => onDescribe(text)}
                />
              );
            }
            if ('heading' in item) return <SearchHeading heading={item.heading} />;
            return (
              <FoodRow
                name={item.food.name}
                icon="add-circle-outline"
                onPress={() => choose(item.food)}
              />
            );
          }}
        />
        {often.isLoading && !text && <LoadingIconScreen />}
      </View>
      {children}
    </Screen>
  );
}

interface FoodRowProps {
  name: string;
  icon: 'add-circle-outline' | 'arrow-forward-circle-outline';
  onPress: () => void;
}

const FoodRow = memo(({ name, icon, onPress }: FoodRowProps) => (
  <Press isRow accessibilityLabel={name} onPress={onPress} style={styles.row}>
    <DefaultText
      size={15}
      color={COLORS.textColorMid}
      // A food may be cut short; the way to another one is read whole.
      numberOfLines={icon === 'add-circle-outline' ? 1 : undefined}
      style={styles.name}
    >
      {name}
    </DefaultText>
    <Ionicons name={icon} size={24} color={COLORS.blueDark} />
  </Press>
));

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  fill: { flex: 1 },
  bar: { zIndex: 1, paddingVertical: SPACE.xs, backgroundColor: 'white', ...SHADOW.card },
  list: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  wait: { paddingTop: SPACE.md },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
  },
  name: { flex: 1 },
});
