/*
 * Draws the form for changing a stored entry and keeps no state of its own. Texts, edits and marks
 * of wrong fields pass straight through to the fields, while the flags decide what is locked, what
 * the button says and when the loader covers the form.
 */
import { StyleSheet, View } from 'react-native';
import { Form } from '../../ui/Form';
import { BackDropLoader } from '../../ui/loaders';
import type { EntryTexts } from './api';
import { EntryFields, type FieldsProps, RoomLeft } from './EntryFields';

/**
 * Also what a screen reader says for the fields, in place of the placeholders.
 */
const LABELS = { title: 'Title', content: 'Content' };
const PLACEHOLDERS = {
  title: 'Enter journal title...',
  content: 'Write your thoughts...',
};

interface Props {
  texts: EntryTexts;
  onChange: (change: Partial<EntryTexts>) => void;
  /** As `useCheck` gives it. */
  wrong: FieldsProps['wrong'];
  /**
   * Its button is disabled while a save runs or the fields hold no entry yet.
   */
  onSave: () => void;
  /** The entry is on its way. */
  isLoading: boolean;
  /**
   * Unlike loading, this also changes the button's label.
   */
  isSaving: boolean;
  /** The fields hold an entry. */
  isFilled: boolean;
}

/** The form of an entry that is stored already. */
export const JournalEntryForm = ({ isLoading, isSaving, isFilled, onSave, ...fields }: Props) => (
  <View style={styles.fill}>
    <Form
      submit={{
        label: isSaving ? 'Saving...' : 'Save Changes',
        disabled: !isFilled || isSaving,
        onPress: onSave,
      }}
      note={<RoomLeft content={fields.texts.content} />}
      style={styles.form}
    >
      <EntryFields
        {...fields}
        labels={LABELS}
        placeholders={PLACEHOLDERS}
        lines={8}
        disabled={!isFilled || isSaving}
      />
    </Form>
    {(isLoading || isSaving) && <BackDropLoader isPatient />}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { paddingTop: 0 },
});
