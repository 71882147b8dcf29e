/*
 * Two inputs side by side for a client's name. The client is kept by the parent, and each edit
 * returns a copy with one name replaced, so its contact is carried along.
 */
import { StyleSheet, View } from 'react-native';
import { InputText } from '../../../ui/inputs/InputText';
import { SPACE } from '../../../ui/theme';
import type { NewClient } from './newClients';

interface Props {
  client: NewClient;
  onChange: (client: NewClient) => void;
  disabled: boolean;
  /**
   * The order counts: the first name's hint comes before the last name's.
   */
  placeholders: [first: string, last: string];
}

/**
 * The star is only part of the label; nothing in here checks that a first name was entered.
 */
export const NameFields = ({ client, onChange, disabled, placeholders }: Props) => (
  <View style={styles.row}>
    <InputText
      label="First Name *"
      placeholder={placeholders[0]}
      value={client.firstName}
      onChangeText={(firstName) => onChange({ ...client, firstName })}
      editable={!disabled}
      viewStyle={styles.half}
    />
    <InputText
      label="Last Name"
      placeholder={placeholders[1]}
      value={client.lastName}
      onChangeText={(lastName) => onChange({ ...client, lastName })}
      editable={!disabled}
      viewStyle={styles.half}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.lg },
  half: { flex: 1 },
});
