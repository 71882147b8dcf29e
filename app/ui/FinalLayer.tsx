import { useMutationState } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AccessibilityInfo, Keyboard, StyleSheet, View } from 'react-native';
import { finalChanges, queryClient } from '../core/http/queryClient';
import { BackDropLoader } from './loaders';
import { BACKDROP, FILL } from './theme';
import { useBackLayer } from './useBackLayer';
import { noteAnswer } from './useOwnTap';

/**
 * Lies over the whole app while a `final` change of `useChange` runs. Nothing can be pressed or left until
 * it is known what has become of it: a way out would look like one to stop it. It is seen only where that
 * takes a while.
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
    <View accessibilityViewIsModal style={styles.layer}>
      <BackDropLoader isPatient text={text} style={styles.ground} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Above dialogs and sheets, and below the messages.
  layer: { ...FILL, zIndex: 500 },
  ground: { backgroundColor: BACKDROP },
});
