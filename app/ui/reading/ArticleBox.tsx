/*
 * Draws a pressable card with a picture on the left, and a tag, a time and a title beside it.
 * `readingTime` words the duration for both the visible text and the spoken label, so the two
 * agree. It rounds hours down: 59 gives "59 Min" and 150 gives "2 Hrs".
 */
import Feather from '@expo/vector-icons/Feather';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../core/platform/picture';
import { Press } from '../Press';
import { DefaultText } from '../text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../theme';

/** Whole hours are enough for what takes long. */
export const readingTime = (minutes: number) =>
  minutes > 59 ? `${Math.floor(minutes / 60)} Hrs` : `${minutes} Min`;

interface Props {
  /**
   * A number is what `require` gives for a bundled picture; an object names one by its address.
   */
  image: { uri: string } | number;
  /**
   * Cut off after three lines on the card, but whole in the spoken label.
   */
  articleTitle: string;
  /** In minutes. */
  duration: number;
  /** What it is about, in a word. */
  title: string;
  /**
   * The whole card is one button, so nothing inside it has a handler of its own.
   */
  onPress: () => void;
}

/** Something to read or to watch. */
export const ArticleBox = ({ image, articleTitle, duration, title, onPress }: Props) => (
  <Press
    accessibilityLabel={`${articleTitle}, ${readingTime(duration)}`}
    onPress={onPress}
    style={styles.card}
  >
    <Picture source={image} style={styles.picture} />
    <View style={styles.body}>
      <View style={styles.head}>
        <MaterialIcons name="article" size={22} color={COLORS.blueDark} />
        <DefaultText size={16} color={COLORS.blueDark} numberOfLines={1} style={styles.tag}>
          {title}
        </DefaultText>
        <Feather name="clock" size={18} color={PALETTE.orange[700]} />
        <DefaultText size={14} color={PALETTE.orange[700]}>
          {`\u00a0${readingTime(duration)}`}
        </DefaultText>
      </View>
      <DefaultText size={14} color={COLORS.textColorMid} numberOfLines={3}>
        {articleTitle}
      </DefaultText>
    </View>
  </Press>
);

/**
 * The tag takes the free width of its row, which pushes the clock and the time to the end. The
 * card hides its overflow, since the picture's square corners would otherwise cover the rounded
 * ones.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginVertical: 10,
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.card,
  },
  picture: { width: 130, height: 120, backgroundColor: PALETTE.slate[200] },
  body: { flex: 1, gap: SPACE.xs, padding: 10 },
  head: { flexDirection: 'row', alignItems: 'center' },
  tag: { flex: 1, paddingLeft: 2 },
});
