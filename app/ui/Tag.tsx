import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BoldText } from './text';
import { type Hue, PALETTE, RADIUS, SPACE, type TextColor } from './theme';

interface Props {
  label: string;
  hue?: Hue;
  /** Both take the place of the hue's. */
  color?: TextColor;
  background?: TextColor;
  icon?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** A badge or chip: a word or two on a rounded ground, that say what something is or how it stands. */
export const Tag = ({ label, hue = 'slate', color, background, icon, style }: Props) => {
  const { 50: light, 200: line, 700: dark } = PALETTE[hue];
  return (
    <View
      style={[
        styles.tag,
        { backgroundColor: background ?? light, borderColor: background ?? line },
        style,
      ]}
    >
      {icon}
      <BoldText size={11} color={color ?? dark} style={styles.label}>
        {label}
      </BoldText>
    </View>
  );
};

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: RADIUS.pill,
  },
  label: { flexShrink: 1 },
});
