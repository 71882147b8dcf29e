import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { FormButton } from '../../ui/FormButton';
import { FOOT, KeyboardFoot } from '../../ui/KeyboardFoot';
import { BackDropLoader } from '../../ui/loaders';
import { SPACE } from '../../ui/theme';
import type { EntryTexts } from './api';
import { EntryFields, RoomLeft } from './EntryFields';

const LABELS = { title: 'Title', content: 'Content' };
const PLACEHOLDERS = {
  title: 'Enter journal title...',
  content: 'Write your thoughts...',
};

interface Props {
  texts: EntryTexts;
  onChange: (change: Partial<EntryTexts>) => void;
  onSave: () => void;
  /** The entry is on its way. */
  isLoading: boolean;
  isSaving: boolean;
  /** The fields hold an entry. */
  isFilled: boolean;
}

/** The form of an entry that is stored already. */
export const JournalEntryForm = ({ isLoading, isSaving, isFilled, onSave, ...fields }: Props) => (
  <View style={styles.fill}>
    <KeyboardAwareScrollView
      style={styles.fill}
      contentContainerStyle={styles.form}
      keyboardShouldPersistTaps="handled"
      bottomOffset={FOOT + SPACE.lg}
    >
      <EntryFields
        {...fields}
        labels={LABELS}
        placeholders={PLACEHOLDERS}
        lines={8}
        disabled={!isFilled || isSaving}
      />
    </KeyboardAwareScrollView>
    <KeyboardFoot style={styles.foot}>
      <RoomLeft content={fields.texts.content} />
      <FormButton
        label={isSaving ? 'Saving...' : 'Save Changes'}
        disabled={!isFilled || isSaving}
        onPress={onSave}
      />
    </KeyboardFoot>
    {(isLoading || isSaving) && <BackDropLoader isPatient />}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
  foot: { backgroundColor: 'white' },
});
