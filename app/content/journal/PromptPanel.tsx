/*
 * Shows one prompt with buttons to use it, swap it or see them all, and a cross to hide the panel.
 * It keeps nothing itself: the parent passes the current prompt and changes it in answer to the
 * callbacks. Until a prompt is there, a grey bar stands in its place and the three lower buttons
 * are disabled.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/Skeleton';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';

interface Props {
  /** Nothing while the prompts load: its place is kept, so that nobody's line moves away. */
  prompt?: string;
  onClose: () => void;
  /**
   * Called without the text: the parent knows which prompt it has passed in.
   */
  onUse: () => void;
  onNext: () => void;
  onAll: () => void;
}

/** Something to write about, for whoever sits before an empty page. */
export const PromptPanel = ({ prompt, onClose, onUse, onNext, onAll }: Props) => (
  <View style={styles.panel}>
    <View style={styles.head}>
      <BoldText size={13} color={PALETTE.amber[800]} style={styles.fill}>
        Suggestions:
      </BoldText>
      <Tool label="Hide suggestions" icon="x" onPress={onClose} />
    </View>
    {prompt === undefined ? (
      <Skeleton style={styles.waiting} />
    ) : (
      <DefaultText size={15} color={COLORS.textColorMid}>
        {prompt}
      </DefaultText>
    )}
    <View style={styles.tools}>
      <Tool label="Use as title" icon="check-circle" disabled={!prompt} onPress={onUse} />
      <Tool label="Another suggestion" icon="refresh-cw" disabled={!prompt} onPress={onNext} />
      <Tool label="All suggestions" icon="more-horizontal" disabled={!prompt} onPress={onAll} />
    </View>
  </View>
);

interface ToolProps {
  label: string;
  /**
   * Taken from the props of Feather, so a name the icon set lacks fails the type check.
   */
  icon: ComponentProps<typeof Feather>['name'];
  /**
   * Left out for the cross, so the panel can be hidden while prompts still load.
   */
  disabled?: boolean;
  onPress: () => void;
}
/**
 * Only the icon is used here. All other props go on to ToolButton, so one added to ToolProps
 * reaches it without a change in this place.
 */
const Tool = ({ icon, ...button }: ToolProps) => (
  <ToolButton {...button}>
    <Feather name={icon} size={20} color={PALETTE.amber[800]} />
  </ToolButton>
);

/**
 * The waiting bar takes 18 + 2 + 2 = 22 points of height. The tools move left by SPACE.md, into
 * the padding of the panel.
 */
const styles = StyleSheet.create({
  panel: {
    paddingLeft: SPACE.lg,
    paddingRight: SPACE.xs,
    borderRadius: RADIUS.lg,
    backgroundColor: PALETTE.amber[50],
  },
  head: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  waiting: { width: '70%', height: 18, marginVertical: 2 },
  tools: { flexDirection: 'row', marginLeft: -SPACE.md },
});
