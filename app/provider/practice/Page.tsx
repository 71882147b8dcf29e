/*
 * Puts `TitleBar` above the content, which fills the rest of the screen on a background of its
 * own.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { Screen } from '../../ui/Screen';
import { TitleBar } from './TitleBar';

/**
 * The bar's own `children` are taken out because here they are the content; `choice` is what goes
 * into the bar.
 */
interface Props extends Omit<ComponentProps<typeof TitleBar>, 'children'> {
  /** Stands in the title bar. */
  choice?: ReactNode;
  children: ReactNode;
}

/** A screen under a white title bar. */
export const Page = ({ choice, children, ...bar }: Props) => (
  <Screen style={styles.screen}>
    <TitleBar {...bar}>{choice}</TitleBar>
    <View style={styles.page}>{children}</View>
  </Screen>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  page: { flex: 1, backgroundColor: COLORS.screenBg },
});
