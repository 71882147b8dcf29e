/*
 * Lets the user correct what was recognized in a photo and then stores it as a meal. The analysis
 * itself is never changed: portions, removed places and meal type are kept as state, and the
 * items, the totals and what is saved are derived from them on each render. A successful save
 * refreshes the meals and leaves the screen.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellRefusal } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { BottomSheet } from '../../ui/BottomSheet';
import { FormButton } from '../../ui/FormButton';
import { Select } from '../../ui/selects/Select';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { useStill } from '../../ui/useStill';
import { refreshMeals, saveAnalyzedMeal } from '../api';
import { Counter } from '../frame/Counter';
import { MEAL_TYPES, recordType } from '../mealTypes';
import type { MealAnalysis } from '../records';
import { MACROS, Macro } from './Macro';
import { MealItem } from './MealItem';
import { portionsOf, totalOf } from './portions';

/**
 * The display name is also the value; recordType turns it into lower case only when the meal is
 * saved.
 */
const TYPES = MEAL_TYPES.map(({ name }) => ({ label: name, value: name }));

/** The foods of a photo: how many portions, without those that are not there, and of which meal. */
export function SeenMeal({ analysis }: { analysis: MealAnalysis }) {
  // With skipSave the sheet offers "Done", which just goes back, and nothing is stored.
  const { mealType = 'Other', dateSelected, skipSave } = useParams<'MealAnalysis'>();
  const goBack = useGoBack();
  const leave = useLeave();
  // The route gives only the starting value; from then on the selection decides.
  const [type, setType] = useState(mealType);
  const [portions, setPortions] = useState(1);
  // Two items may have the same name: each goes by its place.
  const [removed, setRemoved] = useState<number[]>([]);
  // This scales the quantity but not the weight: 0.5 of a serving for 3 portions becomes 1.5. That
  // is why totalOf gets the portions as well: 200 kcal per 100 g at 150 g is 300, and 600.00 for 2
  // portions.
  const items = portionsOf(analysis.items, portions, dateSelected);
  // Places refer to the full list, which never shrinks. Filtering the list itself would shift the
  // places and make earlier removals hit other items.
  const left = items.filter((_, place) => !removed.includes(place));
  const saving = useChange({
    lost: 'Your meal was not saved',
    // Sends the scaled and dated items without the removed ones, under the type selected now.
    mutationFn: () => saveAnalyzedMeal({ meals: left, type_id: recordType(type) }),
    // The refresh is started but not waited for, so the screen closes at once.
    onSuccess: () => {
      void refreshMeals();
      leave();
    },
    onError: tellRefusal('Failed to save meal'),
  });
  const still = useStill(saving.isPending);

  // Once the last item is removed, the content and the footer both go, so an empty meal cannot be
  // saved.
  const isLeft = left.length > 0;
  // Disabled while a save is pending, so that a second press does not store the meal twice.
  const button = skipSave ? (
    <FormButton label="Done" onPress={goBack} style={styles.button} />
  ) : (
    <FormButton
      label={saving.isPending ? 'Saving...' : 'Add'}
      disabled={saving.isPending}
      onPress={() => saving.mutate()}
      style={styles.button}
    />
  );
  // The rows are mapped from all items, not from those left, so that each place stays valid both
  // as key and for removal.
  return (
    <BottomSheet isOpen snapPoints={['30%', '70%']} footer={isLeft && button}>
      {isLeft && (
        <View style={[styles.meal, still]}>
          <Select label="Meal" options={TYPES} value={type} onChange={setType} />
          <View style={styles.line}>
            <BoldText size={18} accessibilityRole="header" style={styles.fill}>
              {analysis.meal_name || 'Your meal'}
            </BoldText>
            <Counter label="portions" count={portions} onChange={setPortions} />
          </View>
          <View style={styles.line}>
            <Ionicons name="flame" size={22} color={PALETTE.orange[500]} />
            <DefaultText size={15} style={styles.fill}>
              Calories
            </DefaultText>
            <BoldText size={18}>{totalOf(left, 'calories', portions)}</BoldText>
          </View>
          <View style={styles.macros}>
            {MACROS.map((macro) => (
              <Macro key={macro.key} macro={macro} total={totalOf(left, macro.key, portions)} />
            ))}
          </View>
          <View>
            {items.map(
              (item, place) =>
                !removed.includes(place) && (
                  <MealItem
                    // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike, and none changes its place
                    key={place}
                    item={item}
                    onDelete={() => setRemoved((all) => [...all, place])}
                  />
                ),
            )}
          </View>
        </View>
      )}
    </BottomSheet>
  );
}

/**
 * The text with fill takes the free width of its line and pushes the counter or the calories to
 * the right edge.
 */
const styles = StyleSheet.create({
  button: { marginHorizontal: SPACE.lg, marginVertical: SPACE.md },
  meal: { gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  fill: { flex: 1 },
  macros: { flexDirection: 'row', gap: SPACE.sm },
});
