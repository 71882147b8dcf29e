/*
 * Chooses between the app's common `Page` and a dark layout put together here. Both take the same
 * props, so callers merely pass `darkMode` on.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { Page } from '../../ui/Page';
import { Screen } from '../../ui/Screen';
import { BarTitle } from '../../ui/TitleBar';
import { SPACE } from '../../ui/theme';
import { lookOf } from './look';

/**
 * Taken from the props of `Page`, so that the light case can hand them on as they are.
 */
interface Props extends Pick<ComponentProps<typeof Page>, 'choice' | 'isWide' | 'children'> {
  title: string;
  darkMode?: boolean;
}

/** A `Page`, and its dark counterpart for sleep. */
export function TrackerPage({ darkMode, ...page }: Props) {
  if (!darkMode) return <Page {...page} />;
  // Reached in dark mode alone, so this is the dark palette. The title and `choice` share the
  // header, and `children` fill what is below without a scroll view: a caller with long content
  // brings its own.
  const { screen, text } = lookOf(darkMode);
  return (
    <Screen style={{ backgroundColor: screen }}>
      <LightStatusBar />
      <DefaultHeader iconColor="white" childStyle={styles.bar}>
        <BarTitle color={text}>{page.title}</BarTitle>
        {page.choice}
      </DefaultHeader>
      {page.children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { gap: SPACE.md, paddingRight: SPACE.lg },
});
