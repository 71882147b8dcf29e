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

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 110,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.card,
  },
  circle: {
    position: 'absolute',
    right: -50,
    bottom: -70,
    width: 140,
    height: 140,
    borderRadius: 70,
    backgroundColor: '#00B2FF',
  },
  texts: { flex: 1, gap: SPACE.xs },
});
