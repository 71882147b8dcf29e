/*
 * Holds the rows of the fitness page: trackers and tools, tiles that lead to web pages, and
 * articles. Each row pairs a token for its words with a look and with what a press opens. Trackers
 * keep their target in a field, tiles have its `screen` and `params` among their own fields, and
 * articles have a post's number that counts only together with `domain`. The rows are shown in the
 * order in which they stand here. `domain` is worked out at load, and `new URL` throws there if
 * the site's address is not absolute.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps, ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { sites } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import { sitePage } from '../../homes';
import { Top } from '../../icons/conditions';
import { Diary } from '../../icons/selfCare';
import { BookIcon, QandAIcon } from '../../icons/services';
import type { TileLook } from '../../ui/reading/CircleIcons';
import type { FitnessToken } from './texts';

interface Look {
  size: number;
  color: string;
}
/**
 * A function that draws and not a ready element, because the page sets the size while the row sets
 * the colour.
 */
type Glyph = (look: Look) => ReactElement;

/**
 * Takes the name now and the look later: `material('lunch-dining')` gives a function that the page
 * calls with `{ size: 24, color }`. The parameter's type lets the compiler refuse a name that the
 * icon set does not have.
 */
const material =
  (name: ComponentProps<typeof MaterialIcons>['name']): Glyph =>
  (look) => <MaterialIcons name={name} {...look} />;
const ion =
  (name: ComponentProps<typeof Ionicons>['name']): Glyph =>
  (look) => <Ionicons name={name} {...look} />;

interface Feature {
  /**
   * Names the row's words, which are also its accessibility label.
   */
  token: FitnessToken;
  glyph: Glyph;
  /**
   * Colours both the glyph and the plus sign at the end of the row.
   */
  color: string;
  target: Target;
}

/** Trackers and tools. */
export const features: Feature[] = [
  {
    token: 'calories',
    glyph: material('directions-run'),
    color: '#FC9934',
    target: { screen: 'MealTracker' },
  },
  { token: 'water', glyph: ion('water'), color: '#00B2F0', target: { screen: 'WaterTracker' } },
  {
    token: 'calories-burned',
    glyph: material('directions-walk'),
    color: '#FC9934',
    target: sitePage(sites.appContent, '/calories-burned/'),
  },
  {
    token: 'weight',
    glyph: material('fitness-center'),
    color: '#7C81C7',
    target: { screen: 'WeightTracker' },
  },
  {
    token: 'sleep',
    glyph: ion('cloudy-night'),
    color: '#303B86',
    target: { screen: 'SleepTracker' },
  },
  {
    token: 'diet-plan',
    glyph: material('lunch-dining'),
    color: '#64CDA8',
    target: { screen: 'MealTracker' },
  },
  {
    token: 'bmi',
    glyph: ion('nutrition'),
    color: '#FF808A',
    target: sitePage(sites.appContent, '/fit-app/fit-bmi/'),
  },
];

/**
 * The target lies flat in the row, which is why the result of `sitePage` can be spread into it.
 * The two names of screens keep tiles to web pages.
 */
type Discovery = TileLook & Target<'WebView' | 'WebViewHeader'> & { token: FitnessToken };

/**
 * The addresses written out by hand join site and path as they are, so the path has to bring its
 * own leading slash.
 */
export const discoveries: Discovery[] = [
  {
    token: 'q&a',
    Icon: QandAIcon,
    color: '#FF818C',
    size: 60,
    screen: 'WebViewHeader',
    params: { url: `${sites.content}/fitapp-qna/` },
  },
  {
    token: 'tips',
    Icon: BookIcon,
    color: '#66BB9C',
    size: 60,
    screen: 'WebViewHeader',
    params: { url: `${sites.content}/fit-tips/` },
  },
  {
    token: 'stories',
    Icon: Diary,
    color: '#F8C560',
    ...sitePage(sites.content, '/fit-stories/'),
  },
  {
    token: 'top-10',
    Icon: Top,
    color: '#C9B4BB',
    size: 70,
    ...sitePage(sites.appContent, '/calories-burned/4'),
  },
];

interface Article {
  token: FitnessToken;
  picture: ImageSourcePropType;
  /**
   * The post's number on the site that `domain` names. On another site the same number would mean
   * another post or none.
   */
  postID: number;
}
/**
 * Each `require` needs its path as a literal, since the bundler collects pictures by reading the
 * code, not by running it.
 */
export const articles: Article[] = [
  {
    token: 'article-one',
    picture: require('../../images/fitImgCollection/weights.png'),
    postID: 3102,
  },
  {
    token: 'article-two',
    picture: require('../../images/fitImgCollection/jogging.png'),
    postID: 3106,
  },
  {
    token: 'article-three',
    picture: require('../../images/fitImgCollection/tapeMeasure.png'),
    postID: 3110,
  },
  {
    token: 'article-four',
    picture: require('../../images/fitImgCollection/vegetables.png'),
    postID: 3114,
  },
  {
    token: 'article-five',
    picture: require('../../images/fitImgCollection/walking.png'),
    postID: 3118,
  },
  {
    token: 'article-six',
    picture: require('../../images/fitImgCollection/running.png'),
    postID: 3122,
  },
];
/** Where they are published. */
export const domain = new URL(sites.appContent).host;
