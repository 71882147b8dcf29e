/*
 * Draws a white card with a bell, a short message and two buttons: one asks for a magic link to
 * the plans, the other opens the invite code screen. Behind them lie two large rounds, cut to
 * quarters by the card's corners, and two dots that pulse through keyframes from `createPulse`.
 * CardGrid shows it when the user has no active tile.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { useMagicLink } from '../../core/links/magicLink';
import { Disc } from '../../ui/Disc';
import { FormButton } from '../../ui/FormButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';

/** Stands in the place of the programmes, and offers two ways to get some. */
export function NoPlan() {
  const navigation = useNavigation();
  // While the link is on its way, `isPending` keeps the first button busy; the invite code button
  // stays usable.
  const magicLink = useMagicLink();
  // Users who ask their phone for less motion get the same dots without an animation, at full size
  // and opacity.
  const isStill = useReducedMotion();
  return (
    <View style={styles.card}>
      <View style={[styles.round, styles.above]} />
      <View style={[styles.round, styles.below]} />
      <Animated.View style={[styles.dot, styles.grey, !isStill && createPulse(0)]} />
      <Animated.View style={[styles.dot, styles.blue, !isStill && createPulse(300)]} />
      <Disc size={64} color={PALETTE.blue[100]} style={styles.bell}>
        <Feather name="bell" size={26} color={COLORS.blueDark} />
      </Disc>
      <BoldText
        size={18}
        color={COLORS.textColorDark}
        accessibilityRole="header"
        style={styles.centred}
      >
        No Active Plan!
      </BoldText>
      <DefaultText size={13} color={PALETTE.gray[500]} style={[styles.centred, styles.text]}>
        It seems you don't have an active plan
      </DefaultText>
      <FormButton
        label="Signup for a plan"
        isBusy={magicLink.isPending}
        onPress={() => magicLink.mutate('/plans/all')}
        style={styles.button}
      />
      <FormButton
        isOutlined
        label="Use invite code"
        onPress={() => navigation.navigate('InviteCode')}
        style={styles.button}
      />
    </View>
  );
}

/**
 * One beat: half of it to grow, half to shrink. The pause comes on top.
 */
const BEAT_MS = 1800;
/**
 * Both ends of the cycle use this frame, so the endless repeat has no jump.
 */
const small = { opacity: 0.7, transform: [{ scale: 0.7 }] };
const large = { opacity: 1, transform: [{ scale: 1.2 }] };

/** Grows and shrinks without end, with a pause before each beat. */
function createPulse(pause: number): CSSAnimationProperties {
  // The pause is part of the cycle, so it returns before each beat and not just before the first.
  // The cycles thus last 1800 and 2100 ms, and the two dots drift in and out of step, starting
  // together again every 12600 ms.
  const whole = pause + BEAT_MS;
  // Turns a time within the cycle into a keyframe position. With a pause of 300 the dot rests
  // until 300 / 2100, about 14.3%, and is largest at 1200 / 2100, about 57.1%. Without a pause it
  // is largest at 50%.
  const at = (time: number) => `${(100 * time) / whole}%` as const;
  return {
    animationName: {
      '0%': small,
      ...(pause > 0 && { [at(pause)]: small }),
      [at(pause + BEAT_MS / 2)]: large,
      '100%': small,
    },
    animationDuration: whole,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  };
}

/**
 * The rounds have a radius of 80 and their centres on the card's corners, so a dot's centre must
 * lie about 80 from its corner. The blue one is at 49 + 7 = 56 both ways, about 79 away; the grey
 * one at 79 and 16, about 81. Change the sizes and offsets together.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: SPACE.xl,
    paddingBottom: SPACE.xxl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.card,
  },
  // Each dot rolls along a round that rises from its corner.
  round: { position: 'absolute', width: 160, height: 160, borderRadius: 80 },
  above: { right: -80, top: -80, backgroundColor: PALETTE.blue[50] },
  below: { left: -80, bottom: -80, backgroundColor: PALETTE.slate[100] },
  dot: { position: 'absolute', width: 14, height: 14, borderRadius: 7 },
  blue: { right: 49, top: 49, backgroundColor: COLORS.blueLight },
  grey: { left: 72, bottom: 9, backgroundColor: PALETTE.gray[300] },
  bell: { marginBottom: SPACE.md },
  centred: { textAlign: 'center' },
  text: { marginTop: SPACE.xs, marginBottom: SPACE.lg },
  button: { alignSelf: 'stretch', marginTop: SPACE.sm },
});
