/*
 * Puts the greeting on a navy band and sets the light status bar along with it. Its props are
 * those of GreetingMsg, passed on untouched, so a prop added there needs no change here.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { SPACE } from '../../ui/theme';
import { GUTTER, NAVY } from '../look';
import { GreetingMsg } from './GreetingMsg';

/** The dark band with the greeting, at the top of every home. */
export const GreetingBand = (greeting: ComponentProps<typeof GreetingMsg>) => (
  <View style={styles.band}>
    <LightStatusBar />
    <GreetingMsg {...greeting} />
  </View>
);

/**
 * Rounded only at the bottom, as the band's upper side meets the top of the screen.
 */
const styles = StyleSheet.create({
  band: {
    paddingHorizontal: GUTTER,
    paddingVertical: SPACE.lg,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: NAVY,
  },
});
