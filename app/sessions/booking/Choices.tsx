/*
 * Provides the buttons from which one is picked, and a skeleton for the time they load. Choices
 * lays its children out in a wrapping grid, and Choice is one cell of it. Neither holds state: the
 * parent says which one is chosen and reacts to onPress.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, Tiny } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';

/** Buttons side by side, of which one is chosen. */
export const Choices = ({ children }: { children: ReactNode }) => (
  <View style={styles.choices}>{children}</View>
);

interface Props {
  label: string;
  /** What tells two of the same name apart. */
  note?: string;
  /**
   * Set by the parent for each button. That just one is chosen is the parent's duty, as nothing
   * here compares the buttons.
   */
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Disabled goes before chosen, both in the text colour and in the order of the styles, where the
 * later entry wins. A button that is both is thus grey on grey and not white on a pale ground. The
 * note joins the spoken label, so that two buttons with the same label also sound different.
 */
export function Choice({ label, note, isChosen, disabled = false, onPress }: Props) {
  const color = disabled ? PALETTE.gray[500] : isChosen ? 'white' : COLORS.blueDark;
  return (
    <View style={styles.cell}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={note ? `${label} ${note}` : label}
        aria-selected={isChosen}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [
          styles.button,
          isChosen && styles.chosen,
          disabled && styles.disabled,
          pressed && styles.pressed,
        ]}
      >
        <BoldText size={15} color={color} numberOfLines={1} maxFontSizeMultiplier={1.3}>
          {label}
        </BoldText>
        {note ? (
          <Tiny poppins color={color} numberOfLines={1} maxFontSizeMultiplier={1.3}>
            {note}
          </Tiny>
        ) : null}
      </Pressable>
    </View>
  );
}

/** In the place of the free times while they load. */
export const SlotsSkeleton = () => (
  <Skeletons count={8} style={styles.choices}>
    <View style={styles.cell}>
      <Skeleton style={styles.bone} />
    </View>
  </Skeletons>
);

/**
 * The negative margin cancels the padding of the outer cells, so the grid lines up with what
 * surrounds it while gaps remain between buttons. Four cells fit in a row until a quarter falls
 * below 72: at a width of 260, 65 is raised to 72, four would need 288, and three remain.
 */
const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', margin: -SPACE.xs },
  cell: { width: '25%', minWidth: 72, padding: SPACE.xs },
  button: {
    minHeight: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  chosen: { borderColor: COLORS.blueDark, backgroundColor: COLORS.blueDark },
  disabled: { borderColor: PALETTE.slate[100], backgroundColor: PALETTE.slate[100] },
  pressed: { opacity: 0.6 },
  bone: { height: TOUCH, borderRadius: RADIUS.md },
});
