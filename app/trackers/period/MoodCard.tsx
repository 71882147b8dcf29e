/*
 * A card with a text field and a save button for a mood note; the text, the saving and the busy
 * state come from `useMoodNote`, so the card keeps no state of its own.
 */
import { StyleSheet } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { Card } from '../parts/Card';
import { useMoodNote } from './useMoodNote';

export function MoodCard() {
  // The field shows `text` and hands each change to `write`, so what is typed stays visible only
  // if the hook takes it up.
  const { text, write, handleSaveNote, isSaving } = useMoodNote();
  return (
    <Card style={styles.card}>
      <BoldText size={16} accessibilityRole="header">
        Log your mood:
      </BoldText>
      <InputText
        boxed
        accessibilityLabel="Log your mood"
        placeholder="Feeling energetic/ cramps/ happy..."
        value={text}
        onChangeText={write}
      />
      <FormButton label="Save" icon="save-outline" isBusy={isSaving} onPress={handleSaveNote} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md },
});
