import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { ButtonPair } from '../../ui/ButtonPair';
import { InputText } from '../../ui/inputs/InputText';
import { RADIUS, SPACE } from '../../ui/theme';
import { useStill } from '../../ui/useStill';
import type { useComment } from '../useComment';

type FieldProps = Pick<
  ComponentProps<typeof InputText>,
  'accessibilityLabel' | 'placeholder' | 'value' | 'onChangeText' | 'autoFocus' | 'ref'
>;

/** For what somebody has to say; it grows with the text. */
export const CommentField = (field: FieldProps) => (
  <InputText multiline {...field} style={styles.field} />
);

interface FormProps {
  label: string;
  draft: ReturnType<typeof useComment>;
  isBusy: boolean;
  onSubmit: () => void;
  onClose: () => void;
}

/** Takes the place of an action that needs some words. "Cancel" takes them back. */
export const CommentForm = ({ label, draft, isBusy, onSubmit, onClose }: FormProps) => (
  <View style={[styles.form, useStill(isBusy)]}>
    <CommentField
      autoFocus
      accessibilityLabel={label}
      placeholder="Provider additional information"
      value={draft.text ?? ''}
      onChangeText={draft.write}
    />
    <ButtonPair
      no={{
        label: 'Cancel',
        disabled: isBusy,
        onPress: () => {
          draft.discard();
          onClose();
        },
      }}
      yes={{
        label: 'Submit',
        isBusy,
        onPress: () => {
          if (draft.text?.trim()) onSubmit();
        },
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  form: { gap: SPACE.md },
  field: {
    minHeight: 72,
    padding: SPACE.md,
    borderWidth: 1,
    borderRadius: RADIUS.md,
    borderColor: PALETTE.gray[300],
    textAlignVertical: 'top',
  },
});
