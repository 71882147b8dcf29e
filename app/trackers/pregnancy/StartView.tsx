/*
 * Turns one of two answers, a date or a week number, into the first day of the last period, which
 * is all that onStart receives. The view keeps no answer of its own: each change goes up through
 * onChoose as a whole new choice and comes back as a prop. A date is passed on as picked, while a
 * week is first read by typedWeek and then counted back from today.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { addDays, type Day, today } from '../../core/dates/day';
import { pickDay } from '../../ui/dates/pickDay';
import { FormButton } from '../../ui/FormButton';
import { InputDateTimePicker } from '../../ui/inputs/InputDateTimePicker';
import { InputText } from '../../ui/inputs/InputText';
import { useKeptFree } from '../../ui/keptFree';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText, ItalicText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { useCheck } from '../../ui/useCheck';
import { useClock } from '../../ui/useClock';
import { Card } from '../parts/Card';
import { LONGEST, typedWeek } from './progress';

interface Choice {
  mode: 'lmp' | 'week';
  /** Nobody is given one that they have not picked: all that the tracker tells is reckoned from it. */
  lmp?: Day;
  /**
   * The text as typed and not a number, so that an empty or half-typed entry can stand in the
   * field until it is corrected.
   */
  week: string;
}
/**
 * Has no lmp, so the start button is disabled at first. The week is filled in already, so
 * switching to that mode gives a valid entry at once.
 */
export const firstChoice: Choice = { mode: 'lmp', week: '1' };

interface Props {
  choice: Choice;
  /**
   * Takes the whole choice. Callers spread the old one first, or the answer given in the other
   * mode would be lost on a switch.
   */
  onChoose: (choice: Choice) => void;
  isBusy: boolean;
  onStart: (lmp: Day) => void;
}

/** Asks from when on a pregnancy is to be followed. */
export function StartView({ choice, onChoose, isBusy, onStart }: Props) {
  const { mode, week } = choice;
  // Bounds the date picker. With LONGEST at 301 days, the earliest day offered is 300 days back,
  // the last one that isOver still lets through; one day more and the new entry would count as
  // over at once.
  const now = useClock(today);
  // Only a missing date disables the button. A wrong week leaves it enabled, so that a press can
  // run the check.
  const isUnknown = mode === 'lmp' && !choice.lmp;

  // Undefined for anything outside 1 to 42: "0", "43" and an empty field give none, while "12abc"
  // gives 12.
  const weeks = typedWeek(week);
  // Worked out in both modes, but it cannot block a date: handleStartTracking returns in the lmp
  // mode before it asks the check.
  const check = useCheck(
    weeks ? undefined : { field: 'week', text: 'Please enter a valid week number (1-42)' },
  );

  const weekPart = useKeptFree(mode === 'week');

  const handleStartTracking = () => {
    if (mode === 'lmp') return choice.lmp && onStart(choice.lmp);
    // Week 15 becomes a start 105 days ago, which the progress then shows as week 15, day 1. Even
    // week 42 lies only 294 days back, short of the 301 at which tracking ends. The day is read
    // afresh at the press.
    if (check.passes() && weeks) onStart(addDays(today(), -7 * weeks));
  };
  return (
    <>
      <BoldText size={20} accessibilityRole="header" style={styles.centred}>
        Start Tracking Your Pregnancy
      </BoldText>
      <Card style={styles.card}>
        <View accessibilityRole="radiogroup" style={styles.modes}>
          <Mode
            label="Last Menstrual Period (LMP)"
            isChosen={mode === 'lmp'}
            onPress={() => onChoose({ ...choice, mode: 'lmp' })}
          />
          <Mode
            label="Current Week"
            isChosen={mode === 'week'}
            onPress={() => onChoose({ ...choice, mode: 'week' })}
          />
        </View>
        {mode === 'lmp' ? (
          <InputDateTimePicker
            label="Select your last menstrual period date"
            pickerProps={pickDay({
              day: choice.lmp,
              earliest: addDays(now, 1 - LONGEST),
              latest: now,
              // Spreading the choice keeps the typed week, should the user switch modes later.
              onPick: (day) => onChoose({ ...choice, lmp: day }),
            })}
          />
        ) : (
          <View ref={weekPart} style={styles.card}>
            <DefaultText size={14}>Enter your current pregnancy week</DefaultText>
            <InputText
              accessibilityLabel="Current pregnancy week"
              wrong={check.wrong('week')}
              placeholder="e.g., 15"
              keyboardType="numeric"
              value={week}
              onChangeText={(text) => onChoose({ ...choice, week: text })}
              viewStyle={styles.box}
              style={styles.week}
            />
            <ItalicText size={12} color={PALETTE.gray[500]}>
              We'll calculate your LMP date based on this
            </ItalicText>
          </View>
        )}
        <FormButton
          label="Start Tracking"
          icon="play"
          isBusy={isBusy}
          disabled={isUnknown}
          onPress={handleStartTracking}
        />
      </Card>
      <View style={styles.info}>
        <Ionicons name="information-circle" size={22} color={COLORS.blueLight} />
        <DefaultText size={13} color={COLORS.textColorMid} style={styles.infoText}>
          We'll track your pregnancy journey and provide you with helpful tips, milestones, and
          important information for each stage.
        </DefaultText>
      </View>
    </>
  );
}

interface ModeProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * One of two radio buttons. The chosen state is given to screen readers through aria-checked,
 * since the ground and the text colour say it only to the eye.
 */
const Mode = ({ label, isChosen, onPress }: ModeProps) => (
  <Press
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.mode, isChosen && styles.chosen]}
  >
    <DefaultText size={13} color={isChosen ? 'white' : PALETTE.gray[600]} style={styles.centred}>
      {label}
    </DefaultText>
  </Press>
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  card: { gap: SPACE.md },
  modes: {
    flexDirection: 'row',
    padding: SPACE.xs,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightGrey,
  },
  mode: {
    flex: 1,
    minHeight: TOUCH,
    justifyContent: 'center',
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  chosen: { backgroundColor: COLORS.blueDark },
  box: { borderWidth: 1, borderColor: COLORS.textColorLight, borderRadius: RADIUS.sm },
  week: { minHeight: TOUCH, paddingHorizontal: SPACE.md, paddingBottom: 0, fontSize: 15 },
  info: {
    flexDirection: 'row',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.blue[100],
  },
  infoText: { flex: 1 },
});
