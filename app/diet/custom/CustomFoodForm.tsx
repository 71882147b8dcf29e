/*
 * Collects a food in three steps, all held in one form object, stores it through storeFood and
 * hands its id and name to the caller. The button runs goOn, which checks the current step and
 * then moves on, sends the form or opens the food that is already stored. Every change builds a
 * new form object, so comparing it by identity with the one last sent tells whether anything was
 * edited since. The form closes itself once the store's untracked meals contain the stored food.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { api } from '../../core/config/servers';
import { queryClient, tellRefusal } from '../../core/http/queryClient';
import { typedUseSelector } from '../../core/store';
import { CompactHeader } from '../../ui/CompactHeader';
import { FormButton } from '../../ui/FormButton';
import { InputNumber } from '../../ui/inputs/InputNumber';
import { InputText } from '../../ui/inputs/InputText';
import { useRising } from '../../ui/motion';
import { RevealingPage } from '../../ui/RevealingPage';
import { Screen } from '../../ui/Screen';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText } from '../../ui/text';
import { CLEAR, COLORS, COLUMN, FILL, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useInFront, useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { mealKeys } from '../api';
import type { CustomFood, FoodHit } from '../records';
import { emptyForm, lackOf, sentForm } from './form';
import { storeFood } from './storeFood';

/**
 * Each key names a field of the form and is also what the check is asked about, so a new figure
 * needs a field of the same name in CustomFood.
 */
type Figure = 'calories' | 'fat' | 'protein' | 'carbs' | 'fiber';
const FIGURES: { key: Figure; title: string; unit: string; example: string }[] = [
  { key: 'calories', title: 'Calories', unit: 'kcal', example: 'e.g. 250' },
  { key: 'fat', title: 'Fat', unit: 'g', example: 'e.g. 10' },
  { key: 'protein', title: 'Protein', unit: 'g', example: 'e.g. 15' },
  { key: 'carbs', title: 'Carbs', unit: 'g', example: 'e.g. 30' },
  { key: 'fiber', title: 'Fiber', unit: 'g', example: 'e.g. 5' },
];

/**
 * onStored can be called more than once for one food: after storing it, and again whenever Add is
 * pressed while the form is unchanged.
 */
interface Props {
  /** What was searched for in vain. */
  mealName: string | undefined;
  /** The client for whom a dietitian describes the food. */
  client?: number;
  /** Opens the details of the food, which the server has by now. */
  onStored: (food: FoodHit) => void;
}

/** A food that no search finds: its name, what it holds, and how much of it is a serving. */
export function CustomFoodForm({ mealName, client, onStored }: Props) {
  const inFront = useInFront();
  const leave = useLeave();
  // The initializer runs on the first render only, so a later change of mealName does not
  // overwrite what has been typed.
  const [form, setForm] = useState(() => emptyForm(mealName));
  const entrance = useRising(100);
  const [step, setStep] = useState(1);
  // Opens its details again, unless the form was changed since.
  const [stored, setStored] = useState<{ form: CustomFood; food: FoodHit }>();
  // Merging into the latest state keeps two changes made before the next render. The new object
  // also ends the match with stored.form, even if the same text is typed again.
  const change = (part: Partial<CustomFood>) => setForm((now) => ({ ...now, ...part }));
  // The first step does not count as unsaved. After storing, both forms are the same object and
  // nothing is unsaved, until the next edit makes them differ.
  useUnsaved(step > 1 && stored?.form !== form);
  // Once it has been added the form is done with: the search beneath shows what was chosen.
  const isAdded = typedUseSelector(({ mealTracker }) =>
    mealTracker.untracked.some(({ food_id }) => food_id === stored?.food.id),
  );
  // Before anything is stored, the id compared above is undefined and matches no meal, so this
  // cannot leave early.
  useEffect(() => {
    if (isAdded) leave();
  }, [isAdded, leave]);

  const adding = useChange({
    lost: 'Your food was not added',
    mutationFn: async () => {
      // sentForm makes what goes to the server; the form itself stays as typed, because that very
      // object is compared later.
      const id = await storeFood({ food: sentForm(form), client });
      // This is the form as it was when sent. If the weight goes from 200 to 250 during the
      // request, stored keeps the form with 200, and the next Add sends the new one.
      return { form, food: { id, name: form.name } };
    },
    onSuccess: (sent) => {
      // Without this, isAdded could not recognise the food, and pressing Add again would store it
      // a second time.
      setStored(sent);
      // The search beneath has looked for it in vain.
      void queryClient.invalidateQueries({ queryKey: mealKeys.searches });
      inFront(() => onStored(sent.food));
    },
    onError: tellRefusal('ERROR AT POSTING CUSTOM MEAL'),
  });

  // Looks at the current step only; earlier ones had to pass before the step number rose.
  const check = useCheck(lackOf(step, form));
  // Steps 1 and 2 lead to 2 and 3. On step 3 an unchanged stored form opens its food without a
  // request, and any other form is sent.
  const goOn = () => {
    if (!check.passes()) return;
    if (step < 3) setStep(step + 1);
    else if (stored?.form === form) onStored(stored.food);
    else adding.mutate();
  };

  // The inputs take text, so a figure that is held as a number shows as an empty field.
  const typed = (value: string | number) => (typeof value === 'string' ? value : '');
  return (
    <View style={styles.fill}>
      <ServerPicture
        uri={`${api}/static/images/customMeal.png`}
        own={require('../../images/diet/customMeal.png')}
        position="top"
        style={FILL}
      />
      <Screen style={CLEAR}>
        <CompactHeader />
        <RevealingPage style={styles.fill} contentContainerStyle={styles.content} bottomOffset={96}>
          <Animated.View style={[styles.panel, entrance]}>
            <BoldText size={22} numberOfLines={1} accessibilityRole="header">
              {step === 1 ? 'Custom Meal' : form.name}
            </BoldText>
            <View accessible accessibilityLabel={`Step ${step} of 3`} style={styles.steps}>
              {[1, 2, 3].map((one) => (
                <View key={one} style={[styles.step, one <= step && styles.reached]} />
              ))}
            </View>
            {step === 1 && (
              <InputText
                label="Dish Name"
                wrong={check.wrong('name')}
                placeholder="Enter meal name"
                value={form.name}
                onChangeText={(name) => change({ name })}
                onSubmitEditing={goOn}
              />
            )}
            {step === 2 && (
              <View style={styles.figures}>
                {FIGURES.map(({ key, title, unit, example }) => (
                  <InputNumber
                    key={key}
                    label={`${title} (${unit})`}
                    wrong={check.wrong(key)}
                    placeholder={example}
                    value={typed(form[key])}
                    onChangeText={(text) => change({ [key]: text })}
                    viewStyle={styles.figure}
                  />
                ))}
              </View>
            )}
            {step === 3 && (
              <>
                <InputText
                  label="Serving Type"
                  wrong={check.wrong('serving')}
                  placeholder="1 Plate"
                  value={form.serving}
                  onChangeText={(serving) => change({ serving })}
                />
                <InputNumber
                  label="Weight"
                  wrong={check.wrong('weight')}
                  placeholder="in grams"
                  decimals
                  value={typed(form.weight)}
                  onChangeText={(weight) => change({ weight })}
                />
              </>
            )}
            <FormButton
              label={step < 3 ? 'Next' : 'Add'}
              isBusy={adding.isPending}
              onPress={goOn}
            />
          </Animated.View>
        </RevealingPage>
      </Screen>
    </View>
  );
}

/**
 * Two figures of 46% and a gap of 8% fill a row exactly, so the five figures take three rows, with
 * the last one alone.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'flex-end' },
  panel: {
    ...COLUMN,
    gap: SPACE.lg,
    padding: SPACE.xl,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  steps: { flexDirection: 'row', gap: SPACE.sm },
  step: { width: 40, height: 5, borderRadius: 3, backgroundColor: PALETTE.gray[200] },
  reached: { backgroundColor: COLORS.accentOrange },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '8%', rowGap: SPACE.lg },
  figure: { width: '46%' },
});
