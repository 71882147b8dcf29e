import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { DefaultText, Tiny } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';

interface Props {
  label: string;
  value: string;
  /** In place of the lock. */
  sign?: ReactNode;
}

/** A field that is only read. Long values go on in a second line, which a text input would cut off. */
export const LockedField = ({ label, value, sign }: Props) => (
  <View style={styles.field}>
    <View style={styles.texts}>
      <Tiny poppins color={PALETTE.gray[500]}>
        {label}
      </Tiny>
      <DefaultText size={14} color={PALETTE.gray[700]}>
        {value}
      </DefaultText>
    </View>
    {sign ?? <Feather name="lock" size={16} color={COLORS.textColorLight} />}
  </View>
);

const styles = StyleSheet.create({
  field: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightBg,
  },
  texts: { flex: 1 },
});
