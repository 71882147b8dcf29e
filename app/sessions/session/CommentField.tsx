/*
 * Provides the text field for a written remark and a form built around it. The form owns no text:
 * it shows the draft it is given, writes changes back to it, and leaves sending and closing to its
 * callbacks.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { InputText } from '../../ui/inputs/InputText';
import { SPACE } from '../../ui/theme';
import type { useComment } from '../../ui/useComment';
import { useStill } from '../../ui/useStill';

type FieldProps = Pick<
  ComponentProps<typeof InputText>,
  'accessibilityLabel' | 'placeholder' | 'value' | 'onChangeText' | 'autoFocus' | 'ref'
>;

/** For what somebody has to say; it grows with the text. */
export const CommentField = (field: FieldProps) => <InputText boxed {...field} />;

interface FormProps {
  label: string;
  /**
   * Held by the caller, so the form can be unmounted without owning the words that are lost or
   * kept.
   */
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
        onPress: () => {
          draft.discard();
          onClose();
        },
      }}
      yes={{
        label: 'Submit',
        isBusy,
        // Blank input is ignored: "  " trims to an empty string, and `onSubmit` isn't called.
        // Trimming serves this check only; the draft keeps its spaces.
        onPress: () => {
          if (draft.text?.trim()) onSubmit();
        },
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  form: { gap: SPACE.md },
});
