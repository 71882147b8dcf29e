/*
 * Holds the small pieces that trackers' cards share: the date of the last check, the way to the
 * reminder, the tip, and the placeholders shown while they load. None of them fetches or keeps
 * anything; the caller passes the figures and says when they load. Colours follow `darkMode`
 * through `lookOf`, so it has to be passed to each piece.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { readableDate } from '../../core/dates/dates';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE, TOUCH } from '../../ui/theme';
import { Card } from './Card';
import { lookOf } from './look';

/**
 * `customStyles` comes after the palette's colour, so it sets the size and may also replace the
 * colour.
 */
interface LoaderProps {
  customStyles: React.ComponentProps<typeof Skeleton>['style'];
  darkMode?: boolean;
}

/** Keeps the place of a figure that loads. */
export const SkeletonLoader = ({ customStyles, darkMode }: LoaderProps) => (
  <Skeleton style={[{ backgroundColor: lookOf(darkMode).skeleton }, customStyles]} />
);

/**
 * Loading and having no date are told apart: the first shows a placeholder, the second '--'.
 */
interface LastCheckProps {
  text?: string;
  /** Missing while nothing was measured, or nobody knows. */
  date?: Date | string;
  darkMode?: boolean;
  showSkeletonLoader?: boolean;
}

/** When something was measured last. */
export function DateLastCheck({
  text = 'Last Check',
  date,
  darkMode,
  showSkeletonLoader = false,
}: LastCheckProps) {
  // Comes before the date is looked at, so a date from earlier is not shown while the loader is
  // asked for.
  if (showSkeletonLoader) {
    return <SkeletonLoader customStyles={styles.dateLoads} darkMode={darkMode} />;
  }
  // In dark mode the date takes the palette's `action` colour rather than its `text`.
  const color = darkMode ? lookOf(true).action : 'black';
  return (
    <View style={styles.lastCheck}>
      <DefaultText size={13} color={color}>
        <BoldText size={13} color={color}>{`${text}: `}</BoldText>
        {date ? readableDate(date) : '--'}
      </DefaultText>
      <View style={styles.rule} />
    </View>
  );
}

/**
 * Whether the reminder is on changes the word alone; the tap calls `handleChange` in both cases.
 */
interface ReminderProps {
  isReminderEnabled?: boolean;
  handleChange: () => void;
  darkMode?: boolean;
}

/** Leads to the tracker's reminder. */
export const ReminderTab = ({
  isReminderEnabled = false,
  handleChange,
  darkMode,
}: ReminderProps) => {
  const look = lookOf(darkMode);
  // A reminder that is off, or not known yet, reads 'SET'. The same word goes into the spoken
  // label, so a screen reader says which thing is set or edited.
  const action = isReminderEnabled ? 'EDIT' : 'SET';
  // Only the word at the end can be pressed, not the whole card.
  return (
    <Card darkMode={darkMode} style={styles.reminder}>
      <DefaultText size={15} color={look.text}>
        Reminder
      </DefaultText>
      <Press
        accessibilityLabel={`${action} reminder`}
        onPress={handleChange}
        style={styles.reminderAction}
      >
        <BoldText size={14} color={look.action}>
          {action}
        </BoldText>
      </Press>
    </Card>
  );
};

/**
 * `image` and `text` are required even while the loader shows, though neither is drawn then.
 */
interface TipsProps {
  image: ImageSourcePropType;
  text: string;
  showSkeletonLoader?: boolean;
  darkMode?: boolean;
}

/**
 * The card itself stays in both states and only its content changes. The placeholders copy the
 * layout of the tip, a title above a picture with three lines beside it, so that little moves when
 * the text arrives.
 */
export const Tips = ({ image, text, showSkeletonLoader = false, darkMode }: TipsProps) => (
  <Card darkMode={darkMode}>
    {showSkeletonLoader ? (
      <Skeletons style={styles.tip}>
        <SkeletonLoader darkMode={darkMode} customStyles={styles.titleLoads} />
        <View style={styles.row}>
          <SkeletonLoader darkMode={darkMode} customStyles={styles.imageLoads} />
          <View style={[styles.text, styles.lines]}>
            {[0, 1, 2].map((line) => (
              <SkeletonLoader key={line} darkMode={darkMode} customStyles={styles.line} />
            ))}
          </View>
        </View>
      </Skeletons>
    ) : (
      <View style={styles.tip}>
        <DefaultText size={15} color={lookOf(darkMode).text}>
          {"Today's Tip"}
        </DefaultText>
        <View style={styles.row}>
          <Image source={image} resizeMode="contain" style={styles.image} />
          <DefaultText size={14} color={lookOf(darkMode).text} style={styles.text}>
            {text}
          </DefaultText>
        </View>
      </View>
    )}
  </Card>
);

/**
 * `text` is used by the tip and by its placeholder lines: its `flex: 1` gives both the width
 * beside the picture, and makes a long tip wrap instead of running out of the card.
 * `reminderAction` keeps a full touch area around a short word.
 */
const styles = StyleSheet.create({
  dateLoads: { width: 160, height: 20 },
  lastCheck: { gap: SPACE.xs },
  rule: { width: 150, height: 1, backgroundColor: '#DDDDDD' },
  reminder: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: SPACE.sm,
  },
  reminderAction: {
    minWidth: TOUCH,
    minHeight: TOUCH,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  tip: { gap: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
  image: { width: 72, height: 72 },
  text: { flex: 1, lineHeight: 20 },
  titleLoads: { width: 132, height: 20 },
  imageLoads: { width: 60, height: 60, borderRadius: 30 },
  lines: { gap: SPACE.sm },
  line: { height: 12 },
});
