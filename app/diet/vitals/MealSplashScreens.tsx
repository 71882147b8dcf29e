/*
 * Leads through five questions, from weight to activity, and sends the answers together at the
 * end. The stored record fills a form, each input puts its change into that form, and `goOn` lets
 * the user pass once the current answer is plausible. After the last question the changes are laid
 * over the newest record and sent, the stored vitals are fetched again, and the tracker opens.
 * `STEPS` and the inputs in the markup are tied by position alone, so they have to keep the same
 * order.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';
import { queryClient, tellRefusal } from '../../core/http/queryClient';
import { saveOver } from '../../core/http/saveOver';
import { typedUseSelector } from '../../core/store';
import { CompactHeader } from '../../ui/CompactHeader';
import { LoadingFullScreen } from '../../ui/loaders';
import { useRising } from '../../ui/motion';
import { Press } from '../../ui/Press';
import { HomeBarGap, Screen } from '../../ui/Screen';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import { useRecordForm } from '../../ui/useRecordForm';
import { useUnsaved } from '../../ui/useUnsaved';
import { getVitals, mealKeys, sendVitals } from '../api';
import { type Vitals, vitals } from '../records';
import { InputCategory } from './InputCategory';
import { AGE, HEIGHT, WEIGHT } from './units';

/**
 * What differs between the questions outside their inputs. The inputs themselves stand in the
 * markup of `MealSplashScreens`.
 */
interface Step {
  heading: string;
  picture: number;
  /** What a refusal asks for. */
  word: string;
  /**
   * True for an answer not given yet as well as for one too small to be real. It keeps the user on
   * the question.
   */
  isMissing: (vitals: Vitals) => boolean;
}
/**
 * The type promises a first element, so `STEPS[0]` can serve as a fallback without a check. A step
 * added or moved here needs the same change in the `at(0)` to `at(2)` and `index === 3` and `index
 * === 4` of the markup.
 */
const STEPS: [Step, ...Step[]] = [
  {
    heading: 'Enter Your Weight',
    picture: require('../../images/diet/weight.png'),
    word: 'Weight',
    // In kilograms, whichever unit is shown: 9 is refused, 10 passes. The upper end is kept by the
    // input's own range.
    isMissing: ({ weight }) => weight <= 9,
  },
  {
    heading: 'Enter Your Height',
    picture: require('../../images/diet/height.png'),
    word: 'Height',
    // In centimetres: 30 is refused, 31 passes. A height typed as feet without inches reads as 0
    // and is held back here too.
    isMissing: ({ height }) => height <= 30,
  },
  {
    heading: 'Enter Your Age',
    picture: require('../../images/diet/age.png'),
    word: 'Age',
    // In years: 5 is refused, 6 passes.
    isMissing: ({ age }) => age <= 5,
  },
  {
    heading: 'Select Your Gender',
    picture: require('../../images/diet/gender.png'),
    word: 'Gender',
    // Blank text counts as no choice, and so do mere spaces.
    isMissing: ({ sex }) => !sex.trim(),
  },
  {
    heading: 'Select Your Weekly Activity Level',
    picture: require('../../images/diet/activity.png'),
    word: 'Activity',
    isMissing: ({ activity }) => !activity.trim(),
  },
];

const vitalsQuery = { queryKey: mealKeys.vitals, queryFn: getVitals };
/**
 * The server's answer is a list, of which the first record counts. Both an empty list and
 * `undefined`, as before the query has data, give the record of `vitals.otherwise()`, so the form
 * has values to show from the first render.
 */
const formOf = ([stored = vitals.otherwise()]: Vitals[] = []): Vitals => stored;

/** Asks for what a day's calorie goal follows from, one thing at a time. */
export function MealSplashScreens() {
  const navigation = useNavigation();
  const inFront = useInFront();
  const name = typedUseSelector((state) => state.user?.name);
  // On a window lower than 640 points the picture shrinks from 200 to 96, which leaves more room
  // for the question.
  const isShort = useWindowDimensions().height < 640;
  const entrance = useRising(1000);
  const [index, setIndex] = useState(0);
  // `index` stays between 0 and 4, since `goOn` stops at the last step and the back button is
  // disabled at the first. The fallback satisfies the type.
  const step = STEPS[index] ?? STEPS[0];

  const stored = useQuery(vitalsQuery).data;
  // `values` is what the inputs show and `goOn` checks, while `saving` hands over the changes for
  // sending.
  const { values, change, hasChanges, saving } = useRecordForm(formOf(stored), mealKeys.vitals);
  useUnsaved(hasChanges);

  // Merges instead of sending the whole form: if only the weight was changed to 72, the height and
  // the rest come from the newest record, even if they were altered elsewhere in the meantime.
  const sent = useChange({
    lost: 'Your details were not saved',
    mutationFn: saving((changes) =>
      saveOver(
        { key: mealKeys.vitals, read: async () => formOf(await getVitals()) },
        (newest) => ({ ...newest, ...changes }),
        sendVitals,
      ),
    ),
    // This screen's own `useQuery` keeps the vitals in use, so invalidating them fetches them
    // anew, and the promise waits for that. Without the `await` the tracker could open on the old
    // data.
    onSuccess: async () => {
      // The tracker would open this again if it did not know them.
      await queryClient.invalidateQueries({ queryKey: mealKeys.vitals });
      // With `pop` a tracker that is already in the stack is returned to, instead of a second one
      // being put on top.
      inFront(() => navigation.navigate('MealTracker', undefined, { pop: true }));
    },
    onError: tellRefusal('Something went wrong'),
  });

  // Checks just the question in view. Earlier ones were checked on the way, and whoever goes back
  // to change one has to come forward through this check again.
  const goOn = () => {
    if (step.isMissing(values)) showSnackbar(`Please Enter Valid ${step.word}`);
    else if (index < STEPS.length - 1) setIndex(index + 1);
    else sent.mutate();
  };

  // Gives `false`, which styles ignore, for the step in view and `display: 'none'` for the others,
  // so these stay mounted. At index 1 the height shows while weight and age are hidden.
  const at = (place: number) => index !== place && styles.hidden;
  return (
    <Screen>
      <CompactHeader />
      {sent.isPending && <LoadingFullScreen />}
      {/* What was entered stays beneath, for when it could not be sent. */}
      <View style={[styles.fill, sent.isPending && styles.hidden]}>
        <KeyboardAwareScrollView
          style={styles.fill}
          contentContainerStyle={styles.content}
          bottomOffset={SPACE.xl}
        >
          <View style={styles.top}>
            <Image source={step.picture} style={[styles.picture, isShort && styles.small]} />
          </View>
          <Animated.View style={[styles.lower, entrance]}>
            <BoldText
              size={20}
              accessibilityRole="header"
            >{`Hey, ${name?.split(' ')[0] ?? ''}`}</BoldText>
            <DefaultText size={14} color={COLORS.textColorMid}>
              Help us with some information about you , to help us calculate your ideal calorie
              intake
            </DefaultText>
            <BoldText size={17} accessibilityRole="header" style={styles.heading}>
              {step.heading}
            </BoldText>
            {/* Each stays in its place, and so keeps the unit that was chosen. */}
            <View style={styles.step}>
              <View style={at(0)}>
                <InputCategory
                  category="Weight"
                  modes={WEIGHT}
                  range={{ min: 0, max: 150 }}
                  value={values.weight}
                  onChange={(weight) => change({ weight })}
                />
              </View>
              <View style={at(1)}>
                <InputCategory
                  category="Height"
                  modes={HEIGHT}
                  range={{ min: 0, max: 300 }}
                  value={values.height}
                  onChange={(height) => change({ height })}
                />
              </View>
              <View style={at(2)}>
                <InputCategory
                  category="Age"
                  modes={AGE}
                  range={{ min: 0, max: 95 }}
                  value={values.age}
                  onChange={(age) => change({ age })}
                />
              </View>
              {index === 3 && (
                <Choices
                  names={['Male', 'Female']}
                  value={values.sex}
                  onChoose={(sex) => change({ sex })}
                />
              )}
              {index === 4 && (
                <Choices
                  names={['Low', 'Medium', 'High']}
                  value={values.activity}
                  onChoose={(activity) => change({ activity })}
                />
              )}
            </View>
          </Animated.View>
        </KeyboardAwareScrollView>
        <View style={styles.buttons}>
          <Press
            accessibilityLabel="Previous question"
            disabled={index === 0}
            onPress={() => setIndex(index - 1)}
            style={[styles.button, styles.back]}
          >
            <Ionicons name="arrow-back" size={24} color={COLORS.blueDark} />
          </Press>
          <Press accessibilityLabel="Next" onPress={goOn} style={styles.button}>
            <Ionicons name="arrow-forward" size={24} color="white" />
          </Press>
        </View>
        <HomeBarGap />
      </View>
    </Screen>
  );
}

/**
 * `value` and what `onChoose` receives are in lower case, whereas `names` are written as they are
 * shown.
 */
interface ChoicesProps {
  names: string[];
  value: string;
  onChoose: (value: string) => void;
}

/**
 * Keeps no state of its own, so unlike the number inputs it can be unmounted between questions
 * without losing anything.
 */
const Choices = ({ names, value, onChoose }: ChoicesProps) => (
  <View accessibilityRole="radiogroup" style={styles.choices}>
    {names.map((name) => {
      // 'Male' is matched and saved as 'male'. An empty value matches no name, so nothing is
      // marked before the first choice.
      const isChosen = name.toLowerCase() === value;
      return (
        <Press
          key={name}
          accessibilityRole="radio"
          aria-checked={isChosen}
          onPress={() => onChoose(name.toLowerCase())}
          style={[styles.choice, isChosen && styles.chosen]}
        >
          <BoldText size={16} color={isChosen ? COLORS.textColorDark : PALETTE.gray[500]}>
            {name}
          </BoldText>
        </Press>
      );
    })}
  </View>
);

/**
 * `small` comes after `picture` in the style list and so overrides its size. `hidden` serves both
 * the steps out of view and the whole form while it is being sent.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  hidden: { display: 'none' },
  top: { flexGrow: 2, alignItems: 'center', justifyContent: 'center', paddingVertical: SPACE.sm },
  picture: { width: 200, height: 200, borderRadius: 100 },
  small: { width: 96, height: 96 },
  lower: { flexGrow: 3, width: '85%', maxWidth: 480, alignSelf: 'center', gap: SPACE.sm },
  heading: { marginTop: SPACE.md, textAlign: 'center' },
  // The same for all questions, so that nothing jumps from one to the next.
  step: { minHeight: 152 },
  choices: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.sm },
  choice: {
    flex: 1,
    minHeight: TOUCH + SPACE.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.grey,
    borderRadius: RADIUS.md,
  },
  chosen: { borderColor: COLORS.blueDark, borderWidth: 2 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '85%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingVertical: SPACE.md,
  },
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.blueDark,
  },
  back: { borderWidth: 1, borderColor: COLORS.blueDark, backgroundColor: 'white' },
});
