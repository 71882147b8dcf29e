import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLUMN } from './theme';

export interface HeaderProps {
  children?: ReactNode;
  bgColor?: string;
  iconColor?: string;
  /** Colour of the bottom border, for bars whose `style` gives them one. */
  shadowColor?: string;
  style?: StyleProp<ViewStyle>;
  childStyle?: StyleProp<ViewStyle>;
}

/** What the two headers share: the bar, its back control and the title area. */
export function HeaderBar({
  back,
  children,
  bgColor = 'transparent',
  shadowColor = '#f7f7f7',
  style,
  childStyle,
}: Omit<HeaderProps, 'iconColor'> & { back: ReactNode }) {
  return (
    <View style={[styles.bar, { backgroundColor: bgColor, borderBottomColor: shadowColor }, style]}>
      <View style={styles.row}>
        {back}
        {children ? <View style={[styles.content, childStyle]}>{children}</View> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // It grows with a title of several lines, or of large letters.
  bar: { minHeight: 52, justifyContent: 'center' },
  row: { ...COLUMN, flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  content: {
    flex: 1,
    alignSelf: 'stretch',
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'transparent',
  },
});
