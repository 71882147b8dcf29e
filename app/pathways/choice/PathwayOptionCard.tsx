/*
 * Draws one pathway as a checkbox card with picture, name, optional description and a round mark.
 * Whether it is ticked is decided by the parent through isSelected; a press just reports the
 * pathway's id through onToggle. The one state kept here is whether a finger is down, which
 * shrinks the card a little.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { PathwayPicture } from '../PathwayPicture';
import type { Pathway } from '../records';

interface Props {
  pathway: Pathway;
  /**
   * Drives the border, the background, the check mark and what screen readers are told, so these
   * cannot disagree.
   */
  isSelected: boolean;
  /** Absent while the choice is being saved. */
  onToggle?: (pathwayId: number) => void;
}

/**
 * Reanimated runs this as a CSS transition: the component just sets a new scale, and the 150 ms
 * between the two values are animated without any shared value.
 */
const giving: CSSTransitionProperties = {
  transitionProperty: 'transform',
  transitionDuration: 150,
  transitionTimingFunction: 'ease-out',
};

/** A pathway to tick. */
export function PathwayOptionCard({ pathway, isSelected, onToggle }: Props) {
  // Kept apart from isSelected, since a press may end without a toggle, for instance when the
  // finger slides off.
  const [isPressed, setPressed] = useState(false);
  // Without onToggle the press handler is undefined too, rather than a function that fails when it
  // is called. A name of blanks is trimmed to nothing and so falls back to "Unnamed Pathway", just
  // as a missing one does.
  return (
    <Animated.View style={[giving, { transform: [{ scale: isPressed ? 0.98 : 1 }] }]}>
      <Press
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        onPress={onToggle && (() => onToggle(pathway.id))}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={[styles.card, isSelected && styles.selected]}
      >
        <PathwayPicture uri={pathway.img_url} style={styles.picture} />
        <View style={styles.texts}>
          <BoldText size={16} color={COLORS.textColorDark}>
            {pathway.name?.trim() || 'Unnamed Pathway'}
          </BoldText>
          {pathway.description ? (
            <DefaultText size={13} color={PALETTE.gray[600]}>
              {pathway.description}
            </DefaultText>
          ) : null}
        </View>
        <View style={[styles.mark, isSelected && styles.marked]}>
          {isSelected && <Ionicons name="checkmark" size={18} color="white" />}
        </View>
      </Press>
    </Animated.View>
  );
}

/**
 * The border is 1 wide in both states and selection changes just colours, so ticking a card does
 * not shift the rows around it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  selected: { borderColor: COLORS.blueDark, backgroundColor: PALETTE.blue[50] },
  picture: { width: 48, height: 48, borderRadius: 24 },
  texts: { flex: 1 },
  mark: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: PALETTE.gray[500],
    alignItems: 'center',
    justifyContent: 'center',
  },
  marked: { borderColor: COLORS.blueDark, backgroundColor: COLORS.blueDark },
});
