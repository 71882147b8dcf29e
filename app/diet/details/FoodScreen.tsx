import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { CompactHeader } from '../../ui/CompactHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { NotLoaded, useFreshQuery } from '../../ui/Loaded';
import { Screen } from '../../ui/Screen';
import type { FoodDetails } from '../records';
import { FoodPortion, type Portion } from './FoodPortion';

interface Props {
  name: string;
  food: UseQueryResult<FoodDetails>;
  /** The address of the food's picture, if there is one. */
  picture?: string;
  isAdding: boolean;
  onAdd: (portion: Portion) => void;
}

/** A food's details, as soon as they are there. */
export function FoodScreen({ name, food, ...adding }: Props) {
  useFreshQuery(food);
  const [first, ...more] = food.data?.servings ?? [];
  if (food.data && first) {
    return (
      <FoodPortion
        {...adding}
        name={name}
        details={food.data.details}
        servings={[first, ...more]}
      />
    );
  }
  return (
    <Screen>
      {food.data ? (
        <ErrorFallback
          message={`No servings of ${name} are known.`}
          action={{ action: () => void food.refetch() }}
        />
      ) : (
        <NotLoaded query={food} />
      )}
      {/* Over the loader, whose ground is that of the whole screen. */}
      <CompactHeader style={styles.bar} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0 },
});
