import { useMutationState } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AccessibilityInfo, Keyboard, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { finalChanges, queryClient } from '../core/http/queryClient';
import { Spinner } from './loaders';
import { appearing } from './motion';
import { DefaultText } from './text';
import { BACKDROP, FILL, RADIUS, SHADOW, SPACE } from './theme';
import { useBackLayer } from './useBackLayer';
import { noteAnswer } from './useOwnTap';

/**
 * Lies over the whole app while a `final` change of `useChange` runs. Nothing can be pressed or left until
 * it is known what has become of it: a way out would look like one to stop it.
 */
export function FinalLayer() {
  const [text] = useMutationState(
    { filters: finalChanges, select: ({ meta }) => String(meta?.final) },
    queryClient,
  );
  return text === undefined ? null : <Waiting text={text} />;
}

function Waiting({ text }: { text: string }) {
  useBackLayer(() => {});
  useEffect(() => {
    // Nobody goes on writing in a form that closes with the answer.
    Keyboard.dismiss();
    return noteAnswer;
  }, []);
  // A live region is not read where it comes with its words.
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);
  return (
    <Animated.View accessibilityViewIsModal style={[styles.layer, appearing]}>
      <View style={styles.box}>
        <Spinner size={50} />
        <DefaultText size={15} style={styles.text}>
          {text}
        </DefaultText>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Above dialogs and sheets, and below the messages.
  layer: {
    ...FILL,
    zIndex: 500,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BACKDROP,
  },
  box: {
    minWidth: 180,
    maxWidth: '80%',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  text: { textAlign: 'center' },
});
