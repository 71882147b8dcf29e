import { Image, type ImageStyle, type StyleProp } from 'react-native';
import type { Target } from '../../core/navigation/route';
import {
  Beach,
  DogWalk,
  Gratitude,
  Meditation,
  MusicPlayer,
  SleepFace,
  Yoga,
} from '../../icons/selfCare';
import { COLORS } from '../../ui/theme';
import {
  contentPage,
  type ExerciseTile,
  type Opens,
  type PracticeTile,
  therapyPage,
  toolPage,
} from './table';

/**
 * Gives a new target at each call: `medium(357)` is `{ screen: 'MediaPlayer', params: { mediaId:
 * 357 } }`.
 */
const medium = (mediaId: number): Target<'MediaPlayer'> => ({
  screen: 'MediaPlayer',
  params: { mediaId },
});
/**
 * Opens a category by its number, where `medium` opens a single recording; the two kinds of number
 * are not interchangeable.
 */
const category = (categoryId: number): Target<'MediaCategory'> => ({
  screen: 'MediaCategory',
  params: { categoryId },
});

/**
 * Wraps a bitmap so that it can stand as an `Icon` among the others. It reads `style` alone, which
 * is why its tile sets 60 by 60 there; a `size` would have no effect on it. The cast is needed
 * because `style` comes in as `unknown`.
 */
const Brain = ({ style }: { style?: unknown }) => (
  <Image
    source={require('../../images/OCDImgColl/humBrain.png')}
    resizeMode="contain"
    style={style as StyleProp<ImageStyle>}
  />
);

/**
 * For a series in which guided imagery should play a recording instead of opening the page.
 */
export const imageryToHear = medium(203);
/**
 * Goes in as `sleep` in the same way, but leads to a whole category.
 */
export const sleepToHear = category(10);

/** The exercises are the same everywhere, but for what two of them open. */
export const exercises = ({
  imagery = contentPage('guided-imagery/'),
  sleep = contentPage('sleep-meditation/'),
  more = [],
}: {
  /**
   * Replaces the target only; label, icon and colour of the tile stay. Left out or `undefined`, it
   * falls back to the web page.
   */
  imagery?: Opens;
  /**
   * Spread last in its tile, so its `screen` and `params` are the ones that count.
   */
  sleep?: Opens;
  /** Stand after the music. */
  more?: ExerciseTile[];
} = {}): ExerciseTile[] => [
  {
    text: 'Deep Breathing',
    Icon: Meditation,
    color: COLORS.accentOrange,
    size: 70,
    ...medium(357),
  },
  {
    text: 'Guided Imagery',
    Icon: Brain,
    color: '#3BBBE7',
    style: { width: 60, height: 60 },
    ...imagery,
  },
  {
    text: 'Gratitude',
    Icon: Gratitude,
    color: '#77CFC1',
    size: 50,
    ...contentPage('practicing-gratitude/'),
  },
  { text: 'Listen Music', Icon: MusicPlayer, color: COLORS.accentOrange, ...category(32) },
  ...more,
  { text: 'Mindful Walking', Icon: DogWalk, color: 'purple', ...medium(139) },
  { text: 'Sleep Meditation', Icon: SleepFace, color: COLORS.blueDark, ...sleep },
  {
    text: 'Beach Visualisation',
    Icon: Beach,
    color: COLORS.blueDark,
    ...contentPage('beach-visualisation/'),
  },
];

/**
 * Not among the common exercises; a series asks for it through `more`, and it then stands between
 * the music and the walking. Its `text` is the React key in the strip, so an added tile must not
 * reuse the label of a common one.
 */
export const relaxMuscles: ExerciseTile = {
  text: 'PMR',
  Icon: Yoga,
  color: 'red',
  size: 70,
  ...contentPage('pmr/'),
};

/** What can be done at once. Each series shows some of it, in an order of its own. */
export const toDos = {
  affirmations: {
    content: 'Affirmations',
    img: require('../../images/OCDImgColl/affirmations.png'),
    ...therapyPage('affirmations/'),
  },
  selfCare: {
    content: 'Self Care',
    img: require('../../images/OCDImgColl/smilHrt.png'),
    ...toolPage('self-care/'),
  },
  quotes: {
    content: 'Uplifting Quotes',
    img: require('../../images/OCDImgColl/crlHrts.png'),
    ...therapyPage('uplifting-quotes/'),
  },
  awesome: {
    content: 'I am Awesome',
    img: require('../../images/OCDImgColl/awesome.png'),
    ...toolPage('i-am-awesome/'),
  },
  grounding: {
    content: 'Grounding',
    img: require('../../images/OCDImgColl/Grounding.png'),
    ...medium(103),
  },
  boxBreathing: {
    content: 'Box Breathing',
    img: require('../../images/OCDImgColl/boxBreathing.png'),
    ...therapyPage('box-breathing/'),
  },
  fearLadder: {
    content: 'Fear Ladder',
    img: require('../../images/OCDImgColl/lader.png'),
    ...toolPage('fear-i-am-facing/'),
  },
  urges: {
    content: 'Name your Urges',
    img: require('../../images/OCDImgColl/handwsh.png'),
    ...toolPage('name-your-urges/'),
  },
  stressedAtWork: {
    content: 'Stressed at Work',
    img: require('../../images/OCDImgColl/wrkstrs.png'),
    ...therapyPage('ocd/#link-stsaw'),
  },
  moodScale: {
    content: 'Mood Scale',
    img: require('../../images/OCDImgColl/mask.png'),
    ...toolPage('mood-tracker/'),
  },
} satisfies Record<string, PracticeTile>;
