/*
 * Frames a screen with a title bar above its content, and offers a spinner that fills the free
 * space meanwhile.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { COLORS } from '../../ui/theme';

interface Props {
  title: ReactNode;
  children: ReactNode;
}

/** While a whole page waits. */
export const PageSpinner = () => <Spinner size={45} style={styles.spinner} />;

/** A screen with results, under its white bar. */
export const Page = ({ title, children }: Props) => (
  <Screen style={styles.screen}>
    <TitleBar title={title} />
    {children}
  </Screen>
);

/**
 * May stand below the components because they read it only when they render, after the whole
 * module has run.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  spinner: { flex: 1 },
});
