/*
 * Lets the expert edit the patient details that a prescription holds, with the name and the
 * picture for display only. The loaded record gives the form its starting values, and `changesIn`
 * compares the two on each render, so that only differences are sent and the button works only
 * when there are some. A successful save marks the patient record as stale and goes back to the
 * editor, while the prescription is refreshed after a failure too. `Measure` draws weight and
 * height, each with its choice of units.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { today } from '../../../core/dates/day';
import { queryClient } from '../../../core/http/queryClient';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { pickDay } from '../../../ui/dates/pickDay';
import { FormButton } from '../../../ui/FormButton';
import { InputDateTimePicker } from '../../../ui/inputs/InputDateTimePicker';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { NotLoaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useInFront } from '../../../ui/useGoBack';
import { useRecordForm } from '../../../ui/useRecordForm';
import { useStill } from '../../../ui/useStill';
import { useUnsaved } from '../../../ui/useUnsaved';
import { update_prescription_patient } from '../api';
import { changesOf, patientQuery, refreshPrescription } from '../queries';
import { prescriptionPatient } from '../records';
import { PATIENT } from '../texts';
import { Waiting } from '../Waiting';
import { changesIn, formOf, isUnread } from './patient';

/**
 * Gives the form something to start from while nothing is loaded. Hooks have to run in the same
 * order on each render, so they cannot wait behind the early return below.
 */
const NOBODY = prescriptionPatient.otherwise();

/** What the prescription says of the client. */
export function EditPrescriptionPatient() {
  const { prescription_id } = useParams<'EditPrescriptionPatient'>();
  const navigation = useNavigation();
  const inFront = useInFront();
  // Kept in a variable because its key is needed three times: to read the record, to tie the form
  // to it, and to invalidate it after a save.
  const record = patientQuery(prescription_id);
  const query = useQuery(record);
  const patient = query.data?.patient ?? NOBODY;
  const edit = useRecordForm(formOf(patient), record.queryKey);
  const { values: form, change } = edit;
  // Compared with the record as last loaded, not with a list of touched fields: a weight changed
  // from 72 to 73 and back to 72 leaves nothing to send.
  const changes = changesIn(form, patient);
  // Can be true before anyone has typed: for a record without units, `changesIn` already returns
  // the kilogram and centimetre that the form shows.
  const hasChanges = Object.keys(changes).length > 0;
  // Needs both. Units that the form filled in by itself are no work to lose, and neither is typing
  // that ended at the stored values.
  useUnsaved(edit.hasChanges && hasChanges);
  const save = useChange({
    lost: 'The patient’s details were not saved',
    mutationKey: changesOf(prescription_id),
    mutationFn: edit.saving(() => update_prescription_patient(prescription_id, changes)),
    onSuccess: () => {
      // `refreshPrescription` covers the lists and the editor but not this query, which would
      // otherwise keep the old details in the cache.
      void queryClient.invalidateQueries({ queryKey: record.queryKey });
      // `popTo` goes back to the editor that is already in the stack, where a push would open a
      // second one on top of this form.
      inFront(() =>
        navigation.dispatch(StackActions.popTo('EditPrescription', { prescription_id })),
      );
    },
    // Also after a failure: only the answer may have got lost.
    onSettled: () => void refreshPrescription(prescription_id),
  });
  const still = useStill(save.isPending);

  // What was typed stays in sight, whatever becomes of a save and of the reload that follows it.
  if (!query.data || (!edit.hasChanges && (query.isFetching || query.isError))) {
    // An untouched form waits here during a refetch too, so that typing does not begin on values
    // that are about to be replaced. The built-in texts serve only when no load has succeeded yet;
    // after a failed refetch the translation from before is still there.
    const texts = query.data?.translation ?? PATIENT;
    return (
      <Page title={query.isFetching ? '' : texts['edit-patient']}>
        <NotLoaded query={query} waiting={<Waiting />} />
      </Page>
    );
  }

  const { params, translation: texts } = query.data;
  // Ties a drop-down to the form field of the same name. Going back to the empty choice does not
  // clear the stored value, because `changesIn` skips empty fields.
  const choice = (name: 'gender' | 'blood_group' | 'country_code') => ({
    value: form[name],
    // TypeScript widens this computed key to any string, so it is the union type of `name` that
    // keeps it to real fields.
    onChange: (value: string) => change({ [name]: value }),
  });
  // The name is read from the record itself, since the form has no field for it. Weight and height
  // stay text while they are edited, so what was typed is shown unaltered even when it is no
  // number.
  return (
    <Page title={texts['edit-patient']}>
      <KeyboardAwareScrollView bottomOffset={72} contentContainerStyle={[styles.content, still]}>
        <Card style={styles.card}>
          <View style={styles.picture}>
            <Portrait uri={patient.user.img} size={80} />
          </View>
          <InputText
            label={texts.name}
            value={patient.user.name}
            editable={false}
            multiline
            style={styles.fixed}
          />
          <InputDateTimePicker
            label={texts['date-of-birth']}
            pickerProps={pickDay({
              day: form.dob,
              latest: today(),
              // The form keeps the bare day. It becomes a time only when it is sent: 1991-04-18
              // goes out as noon UTC of that day.
              onPick: (dob) => change({ dob }),
            })}
          />
          <InputDropMenu
            label={texts.gender}
            options={[
              { label: texts['select-gender'] },
              { label: texts.male, value: 'male' },
              { label: texts.female, value: 'female' },
            ]}
            {...choice('gender')}
          />
          <Measure
            label={texts.weight}
            value={form.weight}
            onChange={(weight) => change({ weight })}
            units={[
              ['KG', 'kilogram'],
              ['LBS', 'pound'],
            ]}
            unit={form.weight_unit}
            onUnit={(weight_unit) => change({ weight_unit })}
          />
          <Measure
            label={texts.height}
            value={form.height}
            onChange={(height) => change({ height })}
            units={[
              ['FT', 'feet'],
              ['CM', 'centimeter'],
            ]}
            unit={form.height_unit}
            onUnit={(height_unit) => change({ height_unit })}
          />
          <InputDropMenu
            label={texts['blood-group']}
            options={[
              { label: 'Select blood group' },
              ...params.blood_groups.map((group) => ({ label: group, value: group })),
            ]}
            {...choice('blood_group')}
          />
          <InputDropMenu
            label={texts.country}
            options={[
              { label: 'Select country' },
              ...params.countries.map(({ name, short_code }) => ({
                label: name,
                value: short_code,
              })),
            ]}
            {...choice('country_code')}
          />
          <FormButton
            label={texts.submit}
            disabled={!hasChanges}
            isBusy={save.isPending}
            onPress={() => save.mutate()}
          />
        </Card>
      </KeyboardAwareScrollView>
    </Page>
  );
}

/**
 * `Unit` ties the three unit props together: weight accepts only kilogram and pound, height only
 * centimetre and feet, and `onUnit` hands back the same type without a cast.
 */
interface MeasureProps<Unit> {
  label: string;
  /**
   * The text as typed, not a number, so that it can be checked here: "about 70" brings up the
   * alert, an empty field does not.
   */
  value: string;
  onChange: (value: string) => void;
  /** Each with its sign. */
  units: [string, Unit][];
  /**
   * Compared with the second part of each pair in `units` to mark the chosen one. Those names also
   * serve as React keys, so they must differ within one list.
   */
  unit: Unit;
  /**
   * Gets the name of the pressed unit. The number is not converted: 72 stays 72 when KG becomes
   * LBS.
   */
  onUnit: (unit: Unit) => void;
}

/** A number beside the units in which it can be given. */
const Measure = <Unit extends string>({
  label,
  value,
  onChange,
  units,
  unit,
  onUnit,
}: MeasureProps<Unit>) => (
  <View>
    <View style={styles.measure}>
      <InputText
        label={label}
        keyboardType="numeric"
        value={value}
        onChangeText={onChange}
        viewStyle={styles.number}
      />
      <View style={styles.units}>
        {units.map(([sign, name], place) => (
          <View key={name} style={styles.units}>
            {place > 0 && <DefaultText size={14}>{' / '}</DefaultText>}
            <Press
              accessibilityRole="radio"
              aria-checked={name === unit}
              onPress={() => onUnit(name)}
              style={styles.unit}
            >
              <BoldText size={14} color={name === unit ? COLORS.blueDark : PALETTE.gray[500]}>
                {sign}
              </BoldText>
            </Press>
          </View>
        ))}
      </View>
    </View>
    {isUnread(value) && (
      <DefaultText
        size={13}
        color={PALETTE.red[600]}
        accessibilityRole="alert"
        style={styles.unread}
      >
        Not saved: please enter one number
      </DefaultText>
    )}
  </View>
);

/**
 * The signs of the units are only two or three letters wide, so `unit` sets a least width and
 * height for the finger. `measure` aligns at the end to put them level with the bottom of the
 * input, not with its label.
 */
const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  card: { gap: SPACE.lg },
  picture: { alignItems: 'center' },
  fixed: {
    color: PALETTE.gray[600],
    // A browser's field grows with a long name only when asked to; phones do not know the word.
    ...({ fieldSizing: 'content' } as object),
  },
  measure: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.md },
  number: { flex: 1 },
  unread: { marginTop: SPACE.xs },
  units: { flexDirection: 'row', alignItems: 'center' },
  unit: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
