/*
 * Draws a small icon with a short text beside it. The caller names the meaning, such as price, and
 * SIGNS supplies the icon, so a changed icon changes wherever that sign is used.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';

/**
 * Taken from the icon set's own props, so a misspelled name in SIGNS does not compile.
 */
type IconName = ComponentProps<typeof Ionicons>['name'];

/** The signs under which both kinds of card say the same. */
const SIGNS = {
  gender: 'male-female-outline',
  language: 'language-outline',
  country: 'location-outline',
  length: 'hourglass-outline',
  price: 'cash-outline',
} as const satisfies Record<string, IconName>;

/** One thing about a request, after its sign. */
export const Fact = ({ sign, text }: { sign: keyof typeof SIGNS; text: string }) => (
  <View style={styles.fact}>
    <Ionicons name={SIGNS[sign]} size={14} color={PALETTE.gray[500]} />
    <DefaultText size={12} color={PALETTE.gray[600]} style={styles.text}>
      {text}
    </DefaultText>
  </View>
);

/**
 * Without flexShrink a long text would run past the row instead of wrapping.
 */
const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
