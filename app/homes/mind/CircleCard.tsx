/*
 * Draws a pressable white card with two texts at the left and whatever the caller hands in beside
 * them. It keeps no state: the caller says when it is busy and what a press does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackDropLoader } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  title: string;
  titleSize: number;
  text: string;
  textSize: number;
  /** At the right of the texts. */
  children?: ReactNode;
  /**
   * While true, the card takes no press and shows a loader, so a slow action cannot be started
   * twice.
   */
  isBusy?: boolean;
  onPress: () => void;
}

/** An offer to talk to somebody, on a white card with a part of the sky in its corner. */
export const CircleCard = ({
  title,
  titleSize,
  text,
  textSize,
  children,
  isBusy,
  onPress,
}: Props) => (
  <Press
    accessibilityLabel={`${title}: ${text}`}
    aria-busy={isBusy}
    disabled={isBusy}
    onPress={onPress}
    style={styles.card}
  >
    <View style={styles.circle} />
    <View style={styles.texts}>
      <BoldText size={titleSize} maxFontSizeMultiplier={1.5}>
        {title}
      </BoldText>
      <DefaultText size={textSize} maxFontSizeMultiplier={1.5}>
        {text}
      </DefaultText>
    </View>
    {children}
    {isBusy && <BackDropLoader />}
  </Press>
);

/**
 * The circle is 130 wide and hangs 40 over the right edge and 84 over the bottom, so a part of 90
 * by 46 is seen. The card's hidden overflow cuts off the rest.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 120,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.card,
  },
  circle: {
    position: 'absolute',
    right: -40,
    bottom: -84,
    width: 130,
    height: 130,
    borderRadius: 65,
    backgroundColor: '#00B2FF',
  },
  // Clear of the circle.
  texts: { flex: 1, gap: SPACE.xs, paddingBottom: SPACE.xl },
});
