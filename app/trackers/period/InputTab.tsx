/*
 * The form for entering or correcting a period, with the figures that follow from its dates and a
 * card for a mood note. One call of `usePeriodForm` supplies both the date card and the cycle
 * cards, so the two work from the same dates. The mood card stands outside `Loaded`, which leaves
 * it usable while the periods are loading or have failed to load.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { type Day, today } from '../../core/dates/day';
import { DateTimePicker } from '../../ui/dates/DateTimePicker';
import { pickDay } from '../../ui/dates/pickDay';
import { pickedTimeText } from '../../ui/dates/pickedTimeText';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, Small } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import { useUnsaved } from '../../ui/useUnsaved';
import { Card } from '../parts/Card';
import { CycleCards, CycleCardsWait } from './CycleCards';
import { MoodCard } from './MoodCard';
import type { PeriodSpan } from './periods';
import { usePeriodForm } from './usePeriodForm';

/** Where periods and moods are entered. */
export function InputTab({ query }: { query: UseQueryResult<PeriodSpan[]> }) {
  // Called above `Loaded`, so `query.data` is undefined until the periods arrive, and the hook has
  // to cope with that.
  const form = usePeriodForm(query.data);
  useUnsaved(form.hasPicks);
  return (
    <KeyboardAwareScrollView bottomOffset={SPACE.xxl} contentContainerStyle={styles.content}>
      <Loaded query={query} waiting={<Waiting />}>
        {() => (
          <>
            <DatesCard {...form} />
            <CycleCards dates={form.isKnown ? form : undefined} />
          </>
        )}
      </Loaded>
      <MoodCard />
    </KeyboardAwareScrollView>
  );
}

/**
 * The props are typed by what the hook returns, so a field that is renamed there shows up here at
 * compile time. The chosen start is also the earliest end: with a start of 2024-05-04 the second
 * picker gets that day as its limit.
 */
const DatesCard = ({
  start,
  end,
  isUpdate,
  pickStart,
  pickEnd,
  handleSave,
  isSaving,
}: ReturnType<typeof usePeriodForm>) => (
  <Card style={styles.card}>
    <BoldText size={16} accessibilityRole="header">
      Period Dates:
    </BoldText>
    <DateField label="Period Start Date" day={start} onPick={pickStart} />
    <DateField label="Period End Date (Optional)" day={end} earliest={start} onPick={pickEnd} />
    <FormButton
      label={isUpdate ? 'Update Period Entry' : 'Create Period Entry'}
      isBusy={isSaving}
      onPress={handleSave}
    />
  </Card>
);

interface FieldProps {
  label: string;
  day: Day;
  /**
   * Left out for the start date, which gets no lower limit from this form.
   */
  earliest?: Day;
  onPick: (day: Day) => void;
}

const DateField = ({ label, ...choice }: FieldProps) => {
  // Both fields have the current day as their latest one. It is read on each render and not kept,
  // so the limit moves on when the field is drawn again after midnight.
  const pickerProps = pickDay({ ...choice, latest: today() });
  return (
    <View style={styles.field}>
      <Small poppins>{label}</Small>
      <DateTimePicker
        pickerProps={pickerProps}
        accessibilityLabel={`${label}, ${pickedTimeText(pickerProps.value ?? new Date())}`}
        textColor="black"
      />
    </View>
  );
};

/**
 * Stands in for the date card and the cycle cards: one line for the heading, two blocks for the
 * date fields and one for the button. A field that is added to the form needs its block here too.
 */
const Waiting = () => (
  <>
    <Card>
      <Skeletons style={styles.card}>
        <Skeleton style={styles.lineLoads} />
        <Skeleton style={styles.fieldLoads} />
        <Skeleton style={styles.fieldLoads} />
        <Skeleton style={styles.buttonLoads} />
      </Skeletons>
    </Card>
    <CycleCardsWait />
  </>
);

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg, paddingBottom: SPACE.xxl },
  card: { gap: SPACE.md },
  field: { gap: SPACE.xs },
  lineLoads: { width: 120, height: 22 },
  fieldLoads: { height: 44, marginTop: SPACE.xl },
  buttonLoads: { height: 48, borderRadius: RADIUS.md },
});
