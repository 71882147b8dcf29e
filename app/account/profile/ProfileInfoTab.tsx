/*
 * Shows the user's data as locked fields and, while the editor is in editing mode, puts inputs in
 * place of most of them. Each input passes its own part to the editor's change. Saving is left to
 * editor.submit, and both Cancel and Discard call editor.discard. The email is read-only in both
 * modes, and the language is chosen on a screen of its own. Email and phone also carry a sign that
 * is either a tick or the button that starts a verification.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import { today } from '../../core/dates/day';
import { timezoneOptions } from '../../core/dates/zones';
import { ButtonPair } from '../../ui/ButtonPair';
import { Card } from '../../ui/Card';
import { pickDay } from '../../ui/dates/pickDay';
import { FormButton } from '../../ui/FormButton';
import { InputDateTimePicker } from '../../ui/inputs/InputDateTimePicker';
import { InputDropMenu } from '../../ui/inputs/InputDropMenu';
import { InputText } from '../../ui/inputs/InputText';
import { PhoneNumberInput } from '../../ui/phone/PhoneNumberInput';
import { SearchableSelect } from '../../ui/selects/SearchableSelect';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { RowsTitle, TabHead } from '../cards';
import { type BasicDetails, genders } from './api';
import { ReadField } from './ReadField';
import { NOT_SPECIFIED, type ShownProfile } from './shownProfile';
import type { ProfileEditor } from './useProfileForm';
import type { Verification } from './useVerification';

interface Props {
  details: BasicDetails;
  /**
   * Texts ready for reading. The inputs take the raw form values instead, such as a country's code
   * where this has the text to show.
   */
  shown: ShownProfile;
  editor: ProfileEditor;
  verification: Verification;
}

/**
 * Built once for the module, so the menu gets the same array on each render.
 */
const genderOptions = genders.map((gender) => ({ label: gender, value: gender }));

/** The user's own data, to read and to edit. */
export function ProfileInfoTab({ details, shown, editor, verification }: Props) {
  const { user, countries } = details;
  const { values, change, isEditing } = editor;
  // The phone keeps its dial code apart from the number, and the birth date is a plain day such as
  // 1990-05-06, or undefined when there is none.
  const { phone, birthDate } = values;
  // Used for the language, which opens its screen only while editing. Without a handler ReadField
  // shows the field as locked.
  const navigation = useNavigation();
  // The form stores the short code, so that is the value and the name is the label: Nepal with NP
  // becomes label Nepal, value NP. The memo keeps the list from being rebuilt at each keystroke in
  // the form.
  const countryOptions = useMemo(
    () => countries.map(({ name, short_code }) => ({ label: name, value: short_code })),
    [countries],
  );

  // With no address there is nothing to prove. The sign is then undefined, and ReadField falls
  // back to its lock.
  const emailSign = user.email ? (
    <Proof kind="email" isProven={user.is_email_verified} verification={verification} />
  ) : undefined;
  // The server's flag speaks of the stored number, so it stops counting once the form holds a new
  // one, and the button comes back. An emptied field has no sign at all. While editing, the button
  // is filled to stand out beside the input.
  const phoneSign = phone.value ? (
    <Proof
      kind="phone"
      isMain={isEditing}
      isProven={user.is_phone_verified && !editor.hasNewPhone}
      verification={verification}
    />
  ) : undefined;

  // When read, a missing phone, gender or birth date gives NOT_SPECIFIED. Dial code and number are
  // joined by a blank, and the trim is for numbers without a dial code: an empty code and 5550101
  // would otherwise begin with that blank.
  return (
    <Card style={styles.card}>
      <TabHead title="Profile Information" subtitle="Update your account details and preferences">
        {isEditing ? (
          <FormButton isSmall isOutlined icon="close" label="Cancel" onPress={editor.discard} />
        ) : (
          <FormButton isSmall isOutlined icon="pencil" label="Edit" onPress={editor.edit} />
        )}
      </TabHead>

      <RowsTitle text="PERSONAL INFORMATION" />
      {isEditing ? (
        <InputText
          label="NAME *"
          placeholder="Enter name"
          wrong={editor.wrong('name')}
          value={values.name}
          onChangeText={(name) => change({ name })}
          autoComplete="name"
        />
      ) : (
        <ReadField label="NAME *" value={values.name} />
      )}
      <ReadField label="EMAIL" value={user.email} sign={emailSign} />
      {isEditing ? (
        <View style={styles.phone}>
          <PhoneNumberInput
            label="Phone number"
            placeholder="Enter phone number"
            variant="underline"
            countryCode={values.phoneCountry}
            value={phone.value}
            onChangeValue={(phone) => change({ phone })}
            onChangeCountryCode={(phoneCountry) => change({ phoneCountry })}
            containerStyle={styles.number}
          />
          {phoneSign}
        </View>
      ) : (
        <ReadField
          label="PHONE"
          value={phone.value ? `${phone.dialCode} ${phone.value}`.trim() : NOT_SPECIFIED}
          sign={phoneSign}
        />
      )}
      {isEditing ? (
        <InputDropMenu
          label="Gender"
          options={genderOptions}
          value={values.gender}
          onChange={(gender) => change({ gender })}
        />
      ) : (
        <ReadField label="GENDER" value={values.gender || NOT_SPECIFIED} />
      )}
      {isEditing ? (
        <InputDateTimePicker
          label="Birth Date"
          pickerProps={pickDay({
            day: birthDate,
            // The day goes into the form as it is picked, with no time or zone. It is updateOf
            // that makes 1990-05-06T12:00:00.000Z of 1990-05-06.
            onPick: (day) => change({ birthDate: day }),
            latest: today(),
          })}
        />
      ) : (
        <ReadField
          label="DATE OF BIRTH"
          value={formatDate(birthDate, 'DD/MM/YYYY') || NOT_SPECIFIED}
        />
      )}

      <RowsTitle text="PREFERENCES" />
      <ReadField
        label="LANGUAGE"
        value={shown.language}
        onPress={isEditing ? () => navigation.navigate('Language') : undefined}
      />
      {isEditing ? (
        <SearchableSelect
          label="Country"
          options={countryOptions}
          value={values.country_code}
          onChange={(country_code) => change({ country_code })}
        />
      ) : (
        <ReadField label="COUNTRY" value={shown.country} />
      )}
      {isEditing ? (
        <SearchableSelect
          label="Timezone"
          options={timezoneOptions}
          value={values.timezone}
          onChange={(timezone) => change({ timezone })}
        />
      ) : (
        <ReadField label="TIMEZONE" value={shown.timezone} />
      )}

      {isEditing && (
        <ButtonPair
          no={{ label: 'Discard', onPress: editor.discard }}
          yes={{
            label: 'Save Changes',
            icon: 'save-outline',
            isBusy: editor.isSaving,
            onPress: editor.submit,
          }}
        />
      )}
    </Card>
  );
}

interface ProofProps {
  /**
   * Tells handleSendOTP which contact to prove, and is compared with verification.running to find
   * the busy button.
   */
  kind: 'email' | 'phone';
  /**
   * Gives a filled button; without it the button is outlined.
   */
  isMain?: boolean;
  /**
   * Left out, it counts as not proven, and the button is shown.
   */
  isProven?: boolean;
  /**
   * Its running field is the kind being worked on, or undefined. With 'email' running, both Verify
   * buttons are disabled but the email's alone shows that it is busy.
   */
  verification: Verification;
}
/** Whether the address or number has been proved, and the way to do so. */
const Proof = ({ kind, isMain, isProven, verification }: ProofProps) =>
  isProven ? (
    <View accessible accessibilityRole="image" accessibilityLabel="Verified" style={styles.proven}>
      <Feather name="check-circle" size={20} color={PALETTE.green[600]} />
    </View>
  ) : (
    <FormButton
      isSmall
      isOutlined={!isMain}
      label="Verify"
      isBusy={verification.running === kind}
      disabled={verification.running !== undefined}
      onPress={() => verification.handleSendOTP(kind)}
    />
  );

/**
 * The number starts from a width of 220 and grows into what is left. When 220, the gap and the
 * button do not fit side by side, the row wraps.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  // On a small phone the button goes under the number.
  phone: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: SPACE.md },
  proven: { height: TOUCH, justifyContent: 'center' },
  number: { flexGrow: 1, flexBasis: 220 },
});
