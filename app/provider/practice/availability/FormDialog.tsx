/*
 * Lays a titled box with a form over the screen below, with a backdrop between them. The fields
 * come from the caller, as does the submit action with its busy state; the dialog keeps no state
 * of its own. Closing the layer, dismissing the frame and pressing Cancel all take the same way
 * back.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoxFrame } from '../../../ui/BoxFrame';
import { ButtonPair } from '../../../ui/ButtonPair';
import { Layer } from '../../../ui/Layer';
import { Backdrop } from '../../../ui/Overlay';
import { Screen } from '../../../ui/Screen';
import { BoldText } from '../../../ui/text';
import { BACKDROP, CLEAR, COLORS, RADIUS, SPACE } from '../../../ui/theme';
import { useGoBack } from '../../../ui/useGoBack';

interface Props {
  title: string;
  /**
   * Handed on as it is. No going back is tied to it here, so what follows a successful submit is
   * up to onPress. While isBusy holds, the fields fade and take no touches.
   */
  submit: { label: string; isBusy: boolean; onPress: () => void };
  children: ReactNode;
}

/** A whole route that shows a form in the middle. Its route must be a transparent modal. */
export function FormDialog({ title, submit, children }: Props) {
  const goBack = useGoBack();
  return (
    <Layer onClose={goBack}>
      <Backdrop color={BACKDROP} />
      <Screen style={CLEAR}>
        <BoxFrame onDismiss={goBack} style={styles.frame}>
          <View style={styles.box}>
            <View style={styles.header}>
              <Ionicons name="time-outline" size={22} color="white" />
              <BoldText size={16} color="white" accessibilityRole="header" style={styles.title}>
                {title}
              </BoldText>
            </View>
            <View style={styles.body}>
              {/* What is changed now would be lost when the form closes. */}
              <View style={[styles.fields, submit.isBusy && styles.sent]}>{children}</View>
              <ButtonPair no={{ label: 'Cancel', onPress: goBack }} yes={submit} />
            </View>
          </View>
        </BoxFrame>
      </Screen>
    </Layer>
  );
}

/**
 * The box takes 85% of the width up to 400: 306 of 360, but 400 of 600. Hiding the overflow lets
 * the rounded corners cut the coloured header too.
 */
const styles = StyleSheet.create({
  frame: { paddingVertical: SPACE.lg },
  box: {
    width: '85%',
    maxWidth: 400,
    overflow: 'hidden',
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
    backgroundColor: COLORS.blueDark,
  },
  title: { flexShrink: 1 },
  body: { gap: SPACE.lg, padding: SPACE.lg },
  fields: { gap: SPACE.lg },
  sent: { opacity: 0.6, pointerEvents: 'none' },
});
