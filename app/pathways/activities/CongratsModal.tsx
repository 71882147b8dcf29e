/*
 * Draws the dialog that congratulates on a completed activity: a star, the activity's name, the
 * points earned and a button, with confetti. It holds no state; the caller decides when it shows.
 * The overlay, the frame around the box and the button all report to the same `onClose`, and the
 * dialog goes only once the caller turns `isVisible` off.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { BoxFrame } from '../../ui/BoxFrame';
import { Confetti } from '../../ui/Confetti';
import { FormButton } from '../../ui/FormButton';
import { Backdrop, Overlay } from '../../ui/Overlay';
import { BoldText, DefaultText } from '../../ui/text';
import { BACKDROP, COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  /**
   * Drives the overlay and the confetti together. The name and points should stay as they were
   * while it fades, which is why `Celebration` keeps the last record.
   */
  isVisible: boolean;
  /**
   * Has to bear being called twice. In `Celebration` it adds an id to a set, where a repeat
   * changes nothing.
   */
  onClose: () => void;
  points: number;
  activityName: string;
}

/**
 * The backdrop comes first, to lie beneath the box, and the confetti last, to fall in front of it.
 */
export const CongratsModal = ({ isVisible, onClose, points, activityName }: Props) => (
  <Overlay visible={isVisible} onClose={onClose} animationType="fade">
    <Backdrop color={BACKDROP} />
    <BoxFrame onDismiss={onClose}>
      <View style={styles.card}>
        <View style={styles.badge}>
          <FontAwesome name="star" size={34} color="white" />
        </View>
        <BoldText
          size={22}
          maxFontSizeMultiplier={1.2}
          color={COLORS.textColorDark}
          accessibilityRole="header"
        >
          Congratulations!
        </BoldText>
        <DefaultText size={15} color={PALETTE.gray[600]} style={styles.text}>
          {'You completed '}
          <BoldText color={COLORS.textColorDark}>{`"${activityName}"`}</BoldText>
        </DefaultText>
        <View style={styles.points}>
          <FontAwesome name="star" size={16} color={PALETTE.amber[500]} />
          <BoldText size={15} color={PALETTE.amber[700]} style={styles.earned}>
            {`+${points} Quelmo Points`}
          </BoldText>
        </View>
        <FormButton label="Awesome!" onPress={onClose} style={styles.button} />
      </View>
    </BoxFrame>
    <Confetti isVisible={isVisible} />
  </Overlay>
);

/**
 * The card takes 84% of its parent up to 360: 336 in a parent 400 wide, but 360 in one of 600,
 * where 84% would be 504. `earned` may shrink, so that long text wraps inside the pill instead of
 * running out of it.
 */
const styles = StyleSheet.create({
  card: {
    width: '84%',
    maxWidth: 360,
    alignItems: 'center',
    gap: SPACE.md,
    marginVertical: SPACE.xxl,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  badge: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.amber[400],
    borderWidth: 6,
    borderColor: PALETTE.amber[100],
  },
  text: { textAlign: 'center' },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.pill,
    backgroundColor: PALETTE.amber[50],
  },
  earned: { flexShrink: 1 },
  button: { alignSelf: 'stretch', marginTop: SPACE.sm },
});
