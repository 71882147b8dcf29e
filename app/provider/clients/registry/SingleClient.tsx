/*
 * Draws the form for adding one client. Its values, the busy flag and the sending all come from
 * the shared form object, and each field hands back a changed copy. While saving, the fields and
 * the link to the form for several clients are locked. The address part is mounted only in the
 * detailed view, and with it the query for the list of countries.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { RetryLine } from '../../../ui/Loaded';
import { Press } from '../../../ui/Press';
import { SwitchRow } from '../../../ui/Toggle';
import { DefaultText } from '../../../ui/text';
import { COLORS, TOUCH } from '../../../ui/theme';
import { listsQuery } from '../record/queries';
import { ContactField } from './ContactField';
import { NameFields } from './NameFields';
import type { AddClients } from './useAddClients';

/**
 * The props are the form object itself, which is why it can be spread on to the address fields as
 * a whole.
 */
export function SingleClient(form: AddClients) {
  // canSend is worked out with the form and not here, so the rules for a complete client are not
  // repeated in this component.
  const { single, setSingle, isDetailed, setDetailed, isSaving, canSend, send, setMode } = form;
  return (
    <>
      <NameFields
        client={single}
        onChange={setSingle}
        disabled={isSaving}
        placeholders={['Enter first name', 'Enter last name']}
      />
      <ContactField
        contact={single.contact}
        onChange={(contact) => setSingle({ ...single, contact })}
        disabled={isSaving}
      />
      <SwitchRow
        label="Detailed view"
        value={isDetailed}
        onChange={setDetailed}
        disabled={isSaving}
      />
      {isDetailed && <AddressFields {...form} />}
      <FormButton label="Add Client" isBusy={isSaving} disabled={!canSend} onPress={send} />
      <Press disabled={isSaving} onPress={() => setMode('multiple')} style={styles.link}>
        <DefaultText size={14} color={COLORS.blueDark}>
          Do you want to add Multiple?
        </DefaultText>
      </Press>
    </>
  );
}

/**
 * Hiding the detailed view unmounts these fields, but address and country live in the form and are
 * there again when it is switched back on.
 */
function AddressFields({ address, setAddress, isSaving }: AddClients) {
  const { data, error, isFetching, refetch } = useQuery(listsQuery);
  // The retry line takes the menu's place only when the countries failed to load and none are at
  // hand. With older data the menu stays despite an error, and during a new attempt it returns
  // with an empty list. The street can be filled in either way.
  return (
    <>
      {error && !data && !isFetching ? (
        <RetryLine error={error} retry={() => void refetch()} />
      ) : (
        <InputDropMenu
          label="Country (Optional)"
          placeholder="Select country"
          options={(data?.countries ?? []).map(({ name, short_code }) => ({
            label: name,
            value: short_code,
          }))}
          value={address.country}
          onChange={(country) => setAddress({ ...address, country })}
          disabled={isSaving}
        />
      )}
      <InputText
        label="Address (Optional)"
        placeholder="Enter address"
        value={address.street}
        onChangeText={(street) => setAddress({ ...address, street })}
        editable={!isSaving}
      />
    </>
  );
}

/**
 * Gives the line of text the height of a full button to tap.
 */
const styles = StyleSheet.create({
  link: { minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
