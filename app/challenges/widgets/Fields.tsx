import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { FOOT, KeyboardFoot } from '../../ui/KeyboardFoot';
import { SPACE } from '../../ui/theme';
import { useStill } from '../../ui/useStill';

interface Props {
  isSending: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/** The fields of something new, over the button that creates it. */
export function Fields({ isSending, onSubmit, children }: Props) {
  const still = useStill(isSending);
  return (
    <>
      <KeyboardAwareScrollView
        bottomOffset={FOOT + SPACE.lg}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, still]}
      >
        <Card style={styles.card}>{children}</Card>
      </KeyboardAwareScrollView>
      <KeyboardFoot style={styles.foot}>
        <FormButton label="Submit" isBusy={isSending} onPress={onSubmit} />
      </KeyboardFoot>
    </>
  );
}

type FieldProps = Pick<ComponentProps<typeof InputText>, 'value' | 'onChangeText'>;

export const DescField = (field: FieldProps) => (
  <InputText label="Description" boxed {...field} style={styles.desc} />
);

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  card: { gap: SPACE.xl },
  desc: { maxHeight: 160 },
  foot: { backgroundColor: 'white' },
});
