import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SPACE } from '../../ui/theme';
import { GUTTER, NAVY } from '../look';
import { GreetingMsg } from './GreetingMsg';

/** The dark band with the greeting, at the top of every home. */
export const GreetingBand = (greeting: ComponentProps<typeof GreetingMsg>) => (
  <View style={styles.band}>
    <LightSigns />
    <GreetingMsg {...greeting} />
  </View>
);

/** The screens over a home stay with the dark signs that suit their light headers. */
const LightSigns = () => (useIsFocused() ? <StatusBar barStyle="light-content" /> : null);

const styles = StyleSheet.create({
  band: {
    paddingHorizontal: GUTTER,
    paddingVertical: SPACE.lg,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: NAVY,
  },
});
