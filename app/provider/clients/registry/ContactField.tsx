/*
 * Lets an expert enter one way to reach a client, and looks up whether it is in use. The contact
 * lives with the parent, and each edit sends a new one up. The hook below turns it into one
 * identifier, waits until typing rests and then asks the server; its two flags drive the spinner
 * and the amber warning.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { InputText } from '../../../ui/inputs/InputText';
import { Spinner } from '../../../ui/loaders';
import { Press } from '../../../ui/Press';
import { PhoneNumberInput } from '../../../ui/phone/PhoneNumberInput';
import { DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { useDebounced } from '../../../ui/useDebounced';
import { checkClientIdentifier } from '../api';
import { type Contact, contactOf } from './newClients';

interface Props {
  contact: Contact;
  /**
   * Gets a whole contact each time, not just the field that changed.
   */
  onChange: (contact: Contact) => void;
  disabled: boolean;
}

/** An e-mail address or a phone number, with a word when somebody has an account under it already. */
export function ContactField({ contact, onChange, disabled }: Props) {
  const { mode, email, number, country } = contact;
  const isEmail = mode === 'email';
  const { isTaken, isChecking } = useTaken(contact);
  // Changing between e-mail and phone empties both fields and keeps only the country, so no hidden
  // value stays behind in the contact. The spinner belongs to the e-mail field alone; a phone
  // number is looked up without one.
  return (
    <View>
      <View style={styles.caption}>
        <Small poppins>{isEmail ? 'Email *' : 'Phone Number *'}</Small>
        <Press
          disabled={disabled}
          onPress={() =>
            onChange({ mode: isEmail ? 'phone' : 'email', email: '', number: '', country })
          }
          style={styles.other}
        >
          <DefaultText size={12} color={COLORS.blueDark}>
            {isEmail ? 'Use phone instead' : 'Use email instead'}
          </DefaultText>
        </Press>
      </View>
      {isEmail ? (
        <View>
          <InputText
            accessibilityLabel="Email"
            value={email}
            onChangeText={(text) => onChange({ ...contact, email: text })}
            placeholder="Enter email address"
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            editable={!disabled}
            style={[styles.email, isTaken && styles.taken]}
          />
          {isChecking && <Spinner size="small" style={styles.checking} />}
        </View>
      ) : (
        <PhoneNumberInput
          variant="underline"
          value={number}
          countryCode={country}
          onChangeValue={({ value }) => onChange({ ...contact, number: value })}
          onChangeCountryCode={(code) => onChange({ ...contact, country: code })}
          placeholder="Enter phone number"
          disabled={disabled}
          rowStyle={isTaken && styles.taken}
        />
      )}
      {isTaken && (
        <DefaultText size={11} color={PALETTE.amber[700]} accessibilityRole="alert">
          {`A user with this ${mode} already exists.`}
        </DefaultText>
      )}
    </View>
  );
}

/** Whether there is an account. It only warns: an expert may well enter such a client. */
function useTaken(contact: Contact) {
  // Follows each keystroke, while settled lags behind it. Comparing the two shows whether typing
  // has come to rest.
  const identifier = contactOf(contact);
  const settled = useDebounced(identifier, 600);
  // One more letter after a warning makes the two differ, so the warning goes at once instead of
  // standing beside a text it was not about. An empty identifier is not looked up.
  const isSettled = identifier === settled && settled !== '';
  // Just after a change of mode, settled may still hold the old text. The query is off as long as
  // the identifier differs from it, so an e-mail address is not looked up as a phone number.
  const { data, isFetching } = useQuery({
    queryKey: ['checkClientIdentifier', contact.mode, settled],
    // Asks with the settled text, which is also in the key, so an answer is kept under the text it
    // belongs to.
    queryFn: () =>
      checkClientIdentifier(contact.mode === 'email' ? { email: settled } : { phone: settled }),
    enabled: isSettled,
  });
  // A stored answer is held back while it is being asked for again. If the first look-up fails,
  // data stays undefined and no warning appears.
  return {
    isTaken: isSettled && !isFetching && data === true,
    isChecking: isSettled && isFetching,
  };
}

/**
 * The wide padding on the right of the e-mail field keeps its text clear of the spinner, which
 * lies over the field.
 */
const styles = StyleSheet.create({
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  other: { minHeight: TOUCH, justifyContent: 'center' },
  email: { paddingRight: SPACE.xxl },
  checking: { position: 'absolute', right: 0, bottom: SPACE.xs },
  taken: { borderColor: PALETTE.amber[400] },
});
