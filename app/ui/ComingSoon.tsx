/*
 * Shows a placeholder page: a coloured card with a badge, a heading and one randomly picked
 * teaser, above a row of small promises. The two lists at the top supply the words, and the
 * component lays them out in a page that scrolls when it is too high for the screen. It keeps no
 * state and loads nothing; the one thing it asks for is whether the phone wants reduced motion.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { pulsing } from './motion';
import { Page } from './Page';
import { BoldText, DefaultText } from './text';
import { PALETTE, SHADOW } from './theme';

/**
 * One of these is picked on each render by its index: a random 0.5 times 6 gives 3, and the
 * highest result is 5, since the random number stays below 1. Lines can be added or removed freely
 * as long as one is left.
 */
const teasers = [
  "🚧 We're building something amazing!",
  '⚡ Great things take time...',
  '🎨 Crafting perfection, one pixel at a time',
  '🔨 Our team is hard at work!',
  '✨ Something awesome is coming soon!',
  '🎯 We promise it will be worth the wait!',
];

/**
 * The label is also the React key in the row, so no two may be the same. The icon type admits only
 * names that Ionicons has.
 */
const promises: { icon: ComponentProps<typeof Ionicons>['name']; label: string }[] = [
  { icon: 'rocket', label: 'Launching soon' },
  { icon: 'heart', label: 'Made with care' },
  { icon: 'sparkles', label: 'Something special' },
];

export function ComingSoon() {
  // With reduced motion the badge is drawn without its pulse, and the rest of the page stays the
  // same.
  const isStill = useReducedMotion();
  return (
    <Page title="Coming Soon">
      <ScrollView contentContainerStyle={styles.body}>
        <View style={styles.card}>
          <Animated.View style={[styles.badge, !isStill && pulsing]}>
            <Ionicons name="construct" size={80} color="white" />
          </Animated.View>
          <BoldText size={32} color="white" style={styles.centred}>
            Coming Soon!
          </BoldText>
          <DefaultText size={18} color="rgba(255, 255, 255, 0.95)" style={styles.teaser}>
            {teasers[Math.floor(Math.random() * teasers.length)]}
          </DefaultText>
          <View style={styles.note}>
            <DefaultText size={15} color="rgba(255, 255, 255, 0.9)" style={styles.noteText}>
              We're putting the finishing touches on something special. Stay tuned for updates!
            </DefaultText>
          </View>
        </View>
        <View style={styles.promises}>
          {promises.map(({ icon, label }) => (
            <View key={label} style={styles.promise}>
              <Ionicons name={icon} size={24} color={PALETTE.blue[500]} />
              <DefaultText
                size={12}
                color={PALETTE.gray[700]}
                maxFontSizeMultiplier={1.4}
                style={styles.centred}
              >
                {label}
              </DefaultText>
            </View>
          ))}
        </View>
      </ScrollView>
    </Page>
  );
}

/**
 * The body grows to fill the page, so that short content is centred, while taller content still
 * scrolls. Each promise takes an equal share of the row, whatever the length of its label.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', padding: 20, gap: 16 },
  card: {
    minHeight: 500,
    padding: 24,
    gap: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: PALETTE.blue[600],
    backgroundImage: `linear-gradient(to bottom right, ${PALETTE.blue[700]}, ${PALETTE.blue[800]})`,
    ...SHADOW.raised,
  },
  badge: { padding: 24, borderRadius: 32, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  centred: { textAlign: 'center' },
  teaser: { lineHeight: 26, textAlign: 'center' },
  note: { padding: 16, borderRadius: 12, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  noteText: { lineHeight: 22, textAlign: 'center' },
  promises: { flexDirection: 'row', gap: 12 },
  promise: {
    flex: 1,
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: 12,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
});
