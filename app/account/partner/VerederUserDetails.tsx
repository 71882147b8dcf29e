/*
 * Lets the user fill in the details that the partner asks for, and saves them. The stored record,
 * or null if there is none, becomes form values, and each field reports its change to the same
 * form. Submitting checks the values first and then starts the save, which merges the changes into
 * a fresh read of the record. On success the cached details are replaced and the screen is left.
 * The services screen uses the same cache entry to decide whether this form is needed.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { storedDay, today } from '../../core/dates/day';
import { changeCached } from '../../core/http/changeCached';
import { saveOver } from '../../core/http/saveOver';
import { latinDigits } from '../../core/numbers';
import { pickDay } from '../../ui/dates/pickDay';
import { Form } from '../../ui/Form';
import { FieldLabel } from '../../ui/inputs/FieldLabel';
import { InputDateTimePicker } from '../../ui/inputs/InputDateTimePicker';
import { InputText } from '../../ui/inputs/InputText';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useRecordForm } from '../../ui/useRecordForm';
import { useUnsaved } from '../../ui/useUnsaved';
import {
  detailsQuery,
  getVerederUserDetails,
  updateVerederUserDetails,
  type VerederDetails,
} from './api';
import { formOf, problemOf } from './details';

/** What the partner wants to know before it takes a client. */
export function VerederUserDetails() {
  // The same query as on the services screen, so details loaded there are at hand here.
  const details = useQuery(detailsQuery);
  return (
    <Page isWhite title="Complete Your Profile">
      {/* A record that could not be read must not be replaced by an empty one. */}
      <Loaded query={details}>{(stored) => <Details stored={stored} />}</Loaded>
    </Page>
  );
}

/**
 * Mounted by Loaded once the query has an answer. Null is such an answer too and means that
 * nothing is stored yet.
 */
function Details({ stored }: { stored: VerederDetails | null }) {
  // formOf also accepts null, so the fields have values to start from without a record.
  const form = useRecordForm(formOf(stored), detailsQuery.queryKey);
  const { values, change } = form;
  useUnsaved(form.hasChanges);
  const save = useSave(form);
  // Worked out anew on each render from the present values, so a field's message follows what is
  // typed.
  const check = useCheck(problemOf(values));
  const handleSubmit = () => {
    // A form with problems stops here, before the snackbar announces a save and before any
    // request.
    if (!check.passes()) return;
    showSnackbar('Updating details...');
    save.mutate();
  };
  return (
    <Form
      submit={{
        label: save.isPending ? 'Saving...' : 'Save & Continue',
        isBusy: save.isPending,
        onPress: handleSubmit,
      }}
      style={styles.form}
    >
      <DefaultText size={14} color={PALETTE.gray[600]}>
        Please provide your details to access Vereder services
      </DefaultText>
      <InputText
        label="First Name *"
        placeholder="Enter your first name"
        autoCapitalize="words"
        autoComplete="given-name"
        wrong={check.wrong('firstName')}
        value={values.firstName}
        onChangeText={(firstName) => change({ firstName })}
      />
      <InputText
        label="Last Name *"
        placeholder="Enter your last name"
        autoCapitalize="words"
        autoComplete="family-name"
        wrong={check.wrong('lastName')}
        value={values.lastName}
        onChangeText={(lastName) => change({ lastName })}
      />
      <Gender value={values.gender} onChange={(gender) => change({ gender })} />
      <InputText
        label="Email *"
        placeholder="Enter your email address"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        wrong={check.wrong('email')}
        value={values.email}
        onChangeText={(email) => change({ email })}
      />
      <InputText
        label="Mobile *"
        placeholder="Enter your mobile number"
        keyboardType="phone-pad"
        autoComplete="tel"
        wrong={check.wrong('mobileNumber')}
        value={values.mobileNumber}
        onChangeText={(text) => change({ mobileNumber: latinDigits(text) })}
      />
      <InputDateTimePicker
        label="Date of Birth *"
        wrong={check.wrong('dateOfBirth')}
        pickerProps={pickDay({
          day: storedDay(values.dateOfBirth),
          // Writes to the field that storedDay reads above, so the picker opens at the day chosen
          // last.
          onPick: (dateOfBirth) => change({ dateOfBirth }),
          latest: today(),
        })}
      />
    </Form>
  );
}

/**
 * Takes the form's saving for the request and its values for the cache afterwards.
 */
function useSave({ saving, values }: ReturnType<typeof useRecordForm<VerederDetails>>) {
  const leave = useLeave();
  // The merge lays the changes over what the server holds now. If only the email is in changes, a
  // name altered elsewhere in the meantime is kept; sending the form's values as they are would
  // undo it.
  return useChange({
    lost: 'Your details were not saved',
    mutationFn: saving((changes) =>
      saveOver(
        {
          key: detailsQuery.queryKey,
          // Brought into the form's shape like the first read, so the merge has an object to start
          // from even when the server has no record.
          read: async () => formOf(await getVerederUserDetails()),
        },
        (newest) => ({ ...newest, ...changes }),
        updateVerederUserDetails,
      ),
    ),
    // The services screen reads the details with ensureQueryData, which takes what is cached. With
    // the old entry still there, the next press would lead back to this form.
    onSuccess: () => {
      // The services can be opened at once, however long the record takes to load again.
      void changeCached<VerederDetails | null>(detailsQuery, () => values);
      showSnackbar('Details updated successfully');
      leave();
    },
  });
}

/**
 * Used for the visible label and for the group's accessibility label, which should say the same.
 */
const GENDER = 'Gender';
/**
 * These words are both the labels and the values that are saved. Rewording one means that a gender
 * stored earlier no longer matches any button.
 */
const GENDERS = ['Male', 'Female', 'Other'];

/**
 * A radio group made of plain presses, so role and checked state are set by hand for screen
 * readers. The comparison is exact, and a value outside the list, or none, leaves all buttons
 * unchecked. Unlike the other fields it has no asterisk and takes no message from the check.
 */
const Gender = ({ value, onChange }: { value?: string; onChange: (gender: string) => void }) => (
  <View>
    <FieldLabel>{GENDER}</FieldLabel>
    <View accessibilityRole="radiogroup" accessibilityLabel={GENDER} style={styles.genders}>
      {GENDERS.map((gender) => (
        <Press
          key={gender}
          accessibilityRole="radio"
          aria-checked={gender === value}
          onPress={() => onChange(gender)}
          style={styles.gender}
        >
          <MaterialIcons
            name={gender === value ? 'radio-button-checked' : 'radio-button-unchecked'}
            size={22}
            color={gender === value ? COLORS.blueDark : PALETTE.gray[500]}
          />
          <DefaultText size={14}>{gender}</DefaultText>
        </Press>
      ))}
    </View>
  </View>
);

/**
 * The options wrap onto another line where the width is short, and each keeps at least the height
 * of TOUCH.
 */
const styles = StyleSheet.create({
  form: { gap: SPACE.xl },
  genders: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.xl },
  gender: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
