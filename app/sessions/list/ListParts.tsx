/*
 * Small pieces for screens with lists: a heading, a view for a failed load and a link at the foot.
 * They hold no state; what a press does comes from the caller.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Press } from '../../ui/Press';
import { HomeBarGap } from '../../ui/Screen';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';

// What the tabs of the sessions screen share.

export const Heading = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <BoldText size={12} color={COLORS.blueDark} style={style}>
    {text}
  </BoldText>
);

/**
 * A plain function that takes its arguments by position, not a component with props. The user
 * reads the same message whatever went wrong, while the error itself is passed on to
 * ErrorFallback, and retry becomes its action.
 */
export const failedList = (error: Error, retry: () => void) => (
  <ErrorFallback message="Something went wrong" error={error} action={{ action: retry }} />
);

/**
 * The text is both shown and read out as the label of the link.
 */
interface FootLinkProps {
  icon: ComponentProps<typeof Feather>['name'];
  text: string;
  onPress: () => void;
}
/** Leads on from a list; it stays in place while the list scrolls. */
export const FootLink = ({ icon, text, onPress }: FootLinkProps) => (
  <>
    <Press accessibilityLabel={text} onPress={onPress} style={styles.link}>
      <BoldText size={14} color={COLORS.blueDark}>
        {text}
      </BoldText>
      <Feather name={icon} size={18} color={COLORS.blueDark} />
    </Press>
    <HomeBarGap />
  </>
);

const styles = StyleSheet.create({
  link: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
  },
});
