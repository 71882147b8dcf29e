/*
 * Lays out a form for creating something: the caller's fields stand in one card, and the form's
 * submit button shows as busy while isSending is true. The values and their checks stay with the
 * caller.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../ui/Card';
import { Form } from '../../ui/Form';
import { InputText } from '../../ui/inputs/InputText';
import { SPACE } from '../../ui/theme';

interface Props {
  isSending: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/** The fields of something new, over the button that creates it. */
export const Fields = ({ isSending, onSubmit, children }: Props) => (
  <Form submit={{ label: 'Submit', isBusy: isSending, onPress: onSubmit }}>
    <Card style={styles.card}>{children}</Card>
  </Form>
);

type FieldProps = Pick<ComponentProps<typeof InputText>, 'value' | 'onChangeText' | 'wrong'>;

/**
 * The style comes after the spread fields and limits how tall a long description can grow.
 */
export const DescField = (field: FieldProps) => (
  <InputText label="Description" boxed {...field} style={styles.desc} />
);

const styles = StyleSheet.create({
  card: { gap: SPACE.xl },
  desc: { maxHeight: 160 },
});
