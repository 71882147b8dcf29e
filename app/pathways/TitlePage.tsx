/*
 * Lays out a page as a header, a centred title with an optional subtitle, and a box for the
 * children that takes the remaining height.
 */
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { DefaultHeader } from '../ui/DefaultHeader';
import { Screen } from '../ui/Screen';
import { BoldText, DefaultText } from '../ui/text';
import { COLORS, COLUMN, PALETTE, SPACE } from '../ui/theme';

interface Props {
  title: string;
  /**
   * An empty string counts as none: the check is a ternary, since `&&` would hand the empty string
   * itself to the View.
   */
  subtitle?: string;
  children: ReactNode;
}

/** A page with the way back and a large title; what follows scrolls or waits beneath them. */
export const TitlePage = ({ title, subtitle, children }: Props) => (
  <Screen style={styles.screen}>
    <StatusBar barStyle="dark-content" />
    <DefaultHeader />
    <View style={styles.head}>
      <BoldText
        size={26}
        maxFontSizeMultiplier={1.4}
        color={COLORS.textColorDark}
        accessibilityRole="header"
        style={styles.centred}
      >
        {title}
      </BoldText>
      {subtitle ? (
        <DefaultText size={14} color={PALETTE.gray[500]} style={styles.centred}>
          {subtitle}
        </DefaultText>
      ) : null}
    </View>
    <View style={styles.content}>{children}</View>
  </Screen>
);

/**
 * `flex: 1` stands after the spread, so it holds whatever `COLUMN` sets. It gives a list among the
 * children a bounded height, which it needs to scroll.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.lightGrey },
  head: { gap: SPACE.xs, paddingHorizontal: SPACE.xl, paddingBottom: SPACE.lg },
  centred: { textAlign: 'center' },
  content: { ...COLUMN, flex: 1 },
});
