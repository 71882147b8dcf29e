/*
 * Draws a card for each client of a batch, with buttons to add, remove and send. The list belongs
 * to the parent: an edit builds a new array for `setBatch` and leaves the old objects untouched.
 * Clients are matched by `id` and not by position, so removing one does not mix up the others.
 * During a send the fields and the buttons for adding and removing are locked, which keeps the
 * cards in line with what was sent.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../../ui/ButtonPair';
import { FormButton } from '../../../ui/FormButton';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { ContactField } from './ContactField';
import { NameFields } from './NameFields';
import { emptyClient, type NewClient } from './newClients';
import type { AddClients } from './useAddClients';

/** Several clients at once, a card each. */
export function ClientBatch({ batch, setBatch, setMode, canSend, isSaving, send }: AddClients) {
  // What the server has said was about what stood there before.
  const change = (changed: NewClient) =>
    setBatch(
      batch.map((one) => (one.id === changed.id ? { ...changed, refusal: undefined } : one)),
    );
  // Headings count positions while keys use `client.id`: once the first card is removed, the
  // second is headed "Client 1" but keeps its own inputs, which a key made from the index would
  // mix up. The bin appears only from two cards on, so the batch cannot be emptied here.
  // `NameFields` hands back a whole client, whereas `ContactField` gives just the contact, which
  // has to be merged into its client before `change`.
  return (
    <>
      {batch.map((client, i) => (
        <View key={client.id} style={styles.card}>
          <View style={styles.head}>
            <BoldText size={14}>{`Client ${i + 1}`}</BoldText>
            {batch.length > 1 && (
              <ToolButton
                label={`Remove client ${i + 1}`}
                disabled={isSaving}
                onPress={() => setBatch(batch.filter(({ id }) => id !== client.id))}
              >
                <Feather name="trash-2" size={18} color={PALETTE.red[500]} />
              </ToolButton>
            )}
          </View>
          <NameFields
            client={client}
            onChange={change}
            disabled={isSaving}
            placeholders={['First name', 'Last name']}
          />
          <ContactField
            contact={client.contact}
            onChange={(contact) => change({ ...client, contact })}
            disabled={isSaving}
          />
          {client.refusal && (
            <DefaultText size={12} color={PALETTE.red[600]}>
              {client.refusal}
            </DefaultText>
          )}
        </View>
      ))}
      <FormButton
        isOutlined
        icon="add"
        label="Add Another Client"
        disabled={isSaving}
        onPress={() => setBatch([...batch, emptyClient()])}
        style={styles.more}
      />
      <ButtonPair
        no={{ label: 'Back to Single', onPress: () => setMode('single') }}
        yes={{ label: 'Send Invitation', isBusy: isSaving, disabled: !canSend, onPress: send }}
      />
    </>
  );
}

/**
 * The least height of `head` holds the heading row open when a lone card has no bin in it.
 */
const styles = StyleSheet.create({
  card: {
    gap: SPACE.sm,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  more: { borderStyle: 'dashed' },
});
