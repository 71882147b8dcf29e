import Entypo from '@expo/vector-icons/Entypo';
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { DefaultText, Tiny } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';

interface Props {
  label: string;
  value: string;
  /** In place of the lock. */
  sign?: ReactNode;
  /** Opens where the value is chosen. Without it the field is locked. */
  onPress?: () => void;
}

/** A field that is not typed in. Long values go on in a second line, which a text input would cut off. */
export const ReadField = ({ label, value, sign, onPress }: Props) => {
  const texts = (
    <View style={styles.texts}>
      <Tiny poppins color={PALETTE.gray[500]}>
        {label}
      </Tiny>
      <DefaultText size={14} color={onPress ? undefined : PALETTE.gray[700]}>
        {value}
      </DefaultText>
    </View>
  );
  return onPress ? (
    <Press onPress={onPress} style={[styles.field, styles.open]}>
      {texts}
      <Entypo name="chevron-down" size={18} color="black" />
    </Press>
  ) : (
    // A screen reader takes the field as one thing, unless there is a button in it.
    <View accessible={!sign} style={[styles.field, styles.locked]}>
      {texts}
      {sign ?? <Feather name="lock" size={16} color={PALETTE.gray[500]} />}
    </View>
  );
};

const styles = StyleSheet.create({
  field: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
  },
  locked: {
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightBg,
  },
  open: { borderBottomWidth: 1, borderBottomColor: PALETTE.gray[300] },
  texts: { flex: 1 },
});
