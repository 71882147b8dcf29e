import { StyleSheet } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { BoldText } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import { Card } from '../kit/Card';
import { useMoodNote } from './useMoodNote';

export function MoodCard() {
  const { text, write, handleSaveNote, isSaving } = useMoodNote();
  return (
    <Card style={styles.card}>
      <BoldText size={16} accessibilityRole="header">
        Log your mood:
      </BoldText>
      <InputText
        multiline
        numberOfLines={4}
        accessibilityLabel="Log your mood"
        placeholder="Feeling energetic/ cramps/ happy..."
        value={text}
        onChangeText={write}
        style={styles.field}
      />
      <FormButton label="Save" icon="save-outline" isBusy={isSaving} onPress={handleSaveNote} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  field: {
    minHeight: 100,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
    fontSize: 15,
    textAlignVertical: 'top',
  },
});
