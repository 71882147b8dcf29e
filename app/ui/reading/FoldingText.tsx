/*
 * Fills a `Collapsiable` with a title row and a paragraph. The two children must stay in this
 * order, since the first is taken as the head and the second as the body. `Collapsiable` turns off
 * the arrow of `Fold`, so the row draws its own.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../core/platform/picture';
import { BoldText, DefaultText } from '../text';
import { COLORS, SPACE, TOUCH } from '../theme';
import { Collapsiable } from './Collapsiable';

interface Props {
  title: string;
  para: string;
  /**
   * Without it the title moves to the start of the row.
   */
  img?: { uri: string };
  /** The picture's side. */
  iconSize?: number;
}

/** A tip or a question, with what there is to say about it folded beneath. */
export const FoldingText = ({ title, para, img, iconSize = 40 }: Props) => (
  <Collapsiable style={styles.frame}>
    <View style={styles.head}>
      {img && <Picture source={img} style={{ width: iconSize, height: iconSize }} />}
      <BoldText style={styles.title}>{title}</BoldText>
      <Ionicons name="caret-down-circle-outline" size={20} color={COLORS.blueDark} />
    </View>
    <DefaultText style={styles.para}>{para}</DefaultText>
  </Collapsiable>
);

/**
 * The head is 12 short of `TOUCH` because the frame of `Collapsiable` adds a padding of 6 above
 * and 6 below.
 */
const styles = StyleSheet.create({
  frame: { backgroundColor: 'white' },
  head: {
    minHeight: TOUCH - 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: 10,
  },
  title: { flex: 1 },
  para: { paddingBottom: SPACE.sm, lineHeight: 22 },
});
