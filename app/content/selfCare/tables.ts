/*
 * Holds the rows from which the self-care page is drawn: concerns, mindfulness categories and
 * journal tools. A row pairs a look and a text token with the place that a press leads to, which
 * is either a screen of the app or a page of a site wrapped by `sitePage`. Array order is display
 * order, so moving a row moves its tile. Tokens are typed as `SelfCareToken`, so a misspelt one
 * fails to compile.
 */
import type { ImageSourcePropType } from 'react-native';
import { sites } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import { sitePage } from '../../homes';
import { Diary, ExerciseGirl, FoodLog, WaterJar } from '../../icons/selfCare';
import type { TileLook } from '../../ui/reading/CircleIcons';
import { PALETTE } from '../../ui/theme';
import type { SelfCareToken } from './texts';

interface Concern {
  /**
   * Gives the label and is also the React key in the grid, so two concerns must not share one.
   */
  token: SelfCareToken;
  picture: ImageSourcePropType;
  /**
   * Handed to `open` unchanged; whatever the screen needs as params has to be in here.
   */
  target: Target;
}

/**
 * Takes the bare path without slashes at its ends, since both are added here: `page('anxiety')`
 * asks for `/en/therapyapp/anxiety/`.
 */
const page = (path: string) => sitePage(sites.therapy, `/en/therapyapp/${path}/`);

/** The first six are on show at once. */
export const FIRST_CONCERNS = 6;
/**
 * The order decides what a folded grid shows: depression to workplace come first, and sleep is the
 * first to need unfolding. The path need not match the token, as `adolescent` opens
 * `child-adolescent` and `parenting` opens `parenting-styles`. The pictures are written out as
 * literal `require` calls because the bundler resolves them while building; a path put together
 * from the token would not be found.
 */
export const concerns: Concern[] = [
  {
    token: 'depression',
    picture: require('../../images/imgCollection/depression.png'),
    target: page('depression'),
  },
  {
    token: 'anxiety',
    picture: require('../../images/imgCollection/anxiety.png'),
    target: page('anxiety'),
  },
  {
    token: 'stress',
    picture: require('../../images/imgCollection/stress.png'),
    target: page('stress'),
  },
  {
    token: 'adolescent',
    picture: require('../../images/imgCollection/adolescent.png'),
    target: page('child-adolescent'),
  },
  {
    token: 'relationship',
    picture: require('../../images/imgCollection/relationship.png'),
    target: { screen: 'Couple' },
  },
  {
    token: 'workplace',
    picture: require('../../images/imgCollection/workplace.png'),
    target: page('workplace'),
  },
  {
    token: 'sleep',
    picture: require('../../images/imgCollection/sleep.png'),
    target: { screen: 'MediaPlayer', params: { mediaId: 296 } },
  },
  {
    token: 'ptsd',
    picture: require('../../images/imgCollection/ptsd.png'),
    target: { screen: 'PTSD' },
  },
  {
    token: 'parenting',
    picture: require('../../images/imgCollection/parenting.png'),
    target: page('parenting-styles'),
  },
  {
    token: 'ocd',
    picture: require('../../images/imgCollection/ocd.png'),
    target: { screen: 'OCD' },
  },
  {
    token: 'grief',
    picture: require('../../images/imgCollection/grief.png'),
    target: page('grief'),
  },
  {
    token: 'anger',
    picture: require('../../images/imgCollection/anger.png'),
    target: { screen: 'Anger' },
  },
  {
    token: 'acceptance',
    picture: require('../../images/imgCollection/acceptance.png'),
    target: page('acceptance'),
  },
  {
    token: 'postpartum',
    picture: require('../../images/imgCollection/postpartum.png'),
    target: page('postpartum'),
  },
  {
    token: 'eating-disorder',
    picture: require('../../images/imgCollection/eating-disorder.png'),
    target: page('eating-disorder'),
  },
];

interface MindfulRow {
  /**
   * Stands on the tile when the row has no token or the looked-up text is empty.
   */
  text: string;
  /** The last has one name in all languages. */
  token?: SelfCareToken;
  /**
   * The ground behind a white label, so it has to be dark enough to read against.
   */
  color: string;
  image: ImageSourcePropType;
  /**
   * Both the category to open and the React key of the tile, so it must differ from row to row.
   */
  categoryId: number;
}
/**
 * Four rows at two tiles to a line fill two lines; a fifth would stand alone at the left. `Music`
 * has no token and so keeps its `text` in every language.
 */
export const mindfulness: MindfulRow[] = [
  {
    text: 'Meditate',
    token: 'meditate',
    color: PALETTE.orange[700],
    image: require('../../images/imgCollection/meditating.png'),
    categoryId: 9,
  },
  {
    text: 'Sleep',
    token: 'sleep',
    color: '#303B86',
    image: require('../../images/imgCollection/sleepSign.png'),
    categoryId: 10,
  },
  {
    text: 'Relax',
    token: 'relax',
    color: PALETTE.sky[700],
    image: require('../../images/imgCollection/stones.png'),
    categoryId: 5,
  },
  {
    text: 'Music',
    color: PALETTE.emerald[700],
    image: require('../../images/imgCollection/notes.png'),
    categoryId: 32,
  },
];

/**
 * Look and target lie flat in one object, because `CircleIcons` gets both as its `item` once
 * `langToken` has been taken out. That is why the last row can spread the result of `sitePage`
 * where the others name a `screen`.
 */
type JournalItem = TileLook &
  Target<'Journal' | 'MealTracker' | 'WaterTracker' | 'WebView'> & { langToken: SelfCareToken };

/** What can be written down. */
export const journalItems: JournalItem[] = [
  { langToken: 'diary', Icon: Diary, color: '#C49EEB', size: 70, screen: 'Journal' },
  { langToken: 'food-log', Icon: FoodLog, color: '#FE7F8A', size: 70, screen: 'MealTracker' },
  { langToken: 'water', Icon: WaterJar, color: '#6ED6E8', size: 70, screen: 'WaterTracker' },
  {
    langToken: 'active-log',
    Icon: ExerciseGirl,
    color: '#64CBA6',
    size: 70,
    ...sitePage(sites.appContent, '/en/therapyapp/physical-activity-test/'),
  },
];
