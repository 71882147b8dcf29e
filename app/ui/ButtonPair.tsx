import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormButton } from './FormButton';
import { SPACE } from './theme';

type Answer = Omit<ComponentProps<typeof FormButton>, 'isOutlined' | 'style'>;

/**
 * The two answers under a question, side by side on every phone. The first leaves all as it is, and is
 * never red; the second is where something is lost. While that is being done the first is off, since it
 * would not stop it. Where nothing else leads out, it says `disabled: false`.
 */
export const ButtonPair = ({ no, yes }: { no: Omit<Answer, 'tone'>; yes: Answer }) => (
  <View style={styles.row}>
    <FormButton isOutlined disabled={yes.isBusy} {...no} style={styles.half} />
    <FormButton {...yes} style={styles.half} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.md, width: '100%', maxWidth: 400, alignSelf: 'center' },
  half: { flex: 1 },
});
