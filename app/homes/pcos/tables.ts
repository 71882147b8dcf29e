/*
 * Holds what the PCOS home shows: posts, trackers and the groups under its chips. Small builders
 * turn a post number, a path or a picture's name into the targets and addresses that the entries
 * need, so the tables stay short. Targets are spread into trackers and articles, and PCOS takes
 * the other fields off again before it opens them. Texts are mostly named by token and looked up
 * when the page renders.
 */
import { contentPictures, sites } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import {
  BMIIcon,
  CholesterolFood,
  Energy,
  Hairloss,
  Pain,
  PimpleSkin,
} from '../../icons/conditions';
import { SleepFace, WeightLoss } from '../../icons/selfCare';
import type { TileLook } from '../../ui/reading/CircleIcons';
import { COLORS } from '../../ui/theme';
import { sitePage } from '../editions/homeTable';
import type { PcosToken } from './texts';

/**
 * The screens that an entry may lead to. A new kind of destination has to be added here before the
 * tables accept it.
 */
type Opens = Target<
  'WPPost' | 'WebView' | 'WebViewHeader' | 'MealTracker' | 'SleepTracker' | 'WeightTracker'
>;
interface Picture {
  uri: string;
}

/**
 * Only the host, without the protocol, because the post's params ask for a domain.
 */
const domain = new URL(sites.therapy).host;
const post = (postID: number): Opens => ({ screen: 'WPPost', params: { domain, postID } });
/**
 * The path is appended as it stands, so it brings its own leading slash.
 */
const video = (path: string): Opens => ({
  screen: 'WebViewHeader',
  params: { url: sites.content + path },
});
/**
 * Takes the bare name: 'pcos-guide' becomes /wp-content/uploads/pcos-guide.png on the programs
 * site. A name with its ending would get .png twice.
 */
const uploaded = (name: string): Picture => ({
  uri: `${sites.programs}/wp-content/uploads/${name}.png`,
});

/**
 * A caption is either a token to translate or a text shown as it is. PCOS uses the picture's uri
 * as the key, so two posts must not share a picture.
 */
export const posts: { caption: { token: PcosToken } | string; img: Picture; target: Opens }[] = [
  { caption: { token: 'guide-to-pcos' }, img: uploaded('pcos-guide'), target: post(317613) },
  { caption: { token: 'pcos-made-simple' }, img: uploaded('pcos-simple'), target: post(317616) },
  { caption: { token: 'what-is-pcos' }, img: uploaded('pcos-what'), target: post(317619) },
  { caption: 'Tips for PCOS', img: uploaded('pcos-tips'), target: post(317622) },
];

/**
 * Returns a whole target, which the trackers spread to get screen and params together.
 */
const toolPage = (path: string) => sitePage(sites.appContent, path);

/**
 * Each entry is the look of a circle and its target in one object. PCOS takes the token off for
 * the title and the key, and hands the rest on as the item, so a token may stand here only once.
 */
export const trackers: (TileLook & Opens & { token: PcosToken })[] = [
  {
    token: 'carbs',
    Icon: CholesterolFood,
    color: COLORS.accentOrange,
    size: 70,
    screen: 'MealTracker',
    params: { screenName: 'MealDietPlan' },
  },
  {
    token: 'energy',
    Icon: Energy,
    color: '#3BBBE7',
    style: { height: 60, width: 60 },
    ...toolPage('/pcosapp/energy-level/'),
  },
  { token: 'sleep', Icon: SleepFace, color: '#77CFC1', size: 50, screen: 'SleepTracker' },
  { token: 'weight', Icon: WeightLoss, color: COLORS.accentOrange, screen: 'WeightTracker' },
  {
    token: 'hair-loss',
    Icon: Hairloss,
    color: 'purple',
    ...toolPage('/pcosapp/hair-loss-hair-fall/'),
  },
  { token: 'bmi', Icon: BMIIcon, color: COLORS.blueDark, ...toolPage('/fit-app/fit-bmi/') },
  { token: 'pain', Icon: Pain, color: COLORS.blueLight, ...toolPage('/pcosapp/pain-level/') },
  { token: 'acne', Icon: PimpleSkin, color: '#EAC6BB', ...toolPage('/pcosapp/acne-level/') },
];

/** Something to read or to watch. */
export type ArticleRow = Opens & {
  /**
   * Names the title and serves as the key of the row, so it must be unique within its group.
   */
  langToken: PcosToken;
  /** In minutes. */
  duration: number;
  img: Picture;
};
/**
 * Has no target: the text unfolds in place. Picture and size are optional because questions go
 * without.
 */
interface FoldingRow {
  langTokenTitle: PcosToken;
  langTokenPara: PcosToken;
  img?: Picture;
  iconSize?: number;
}
/**
 * The keyword decides the type of data, which lets Rows tell folding rows from articles without a
 * cast. A new keyword has to join the member whose rows it holds.
 */
export type DiscoverGroup = { word: string } & (
  | { keyword: 'articles' | 'videos' | 'stories'; data: ArticleRow[] }
  | { keyword: 'tips'; data: FoldingRow[] }
  | { keyword: 'faq'; data: FoldingRow[] }
);

/**
 * Serves for videos and stories, too, since they differ only in the target. The target is spread
 * last and flat, as ArticleRow wants it.
 */
const article = (
  langToken: PcosToken,
  duration: number,
  picture: string,
  target: Opens,
): ArticleRow => ({ langToken, duration, img: uploaded(picture), ...target });

/**
 * The token of the text is derived: 'limit-alcohol' gives 'limit-alcohol-para'. The cast keeps the
 * compiler from checking it, so a new tip needs both entries in pcosTexts.
 */
const tip = (langTokenTitle: PcosToken, picture: string): FoldingRow => ({
  langTokenTitle,
  langTokenPara: `${langTokenTitle}-para` as PcosToken,
  img: { uri: `${contentPictures}/${picture}.png` },
  iconSize: 40,
});
/**
 * Derives the second token as tip does, with the same need for both entries.
 */
const question = (langTokenTitle: PcosToken): FoldingRow => ({
  langTokenTitle,
  langTokenPara: `${langTokenTitle}-para` as PcosToken,
});

/**
 * The order here is the order of the chips. Keywords must be unique, since they are keys and the
 * search stops at the first match. The pictures of the tips go by the text and not by the token:
 * 'reduce-salt-in-diet' holds the advice on exercise and so gets 'tip-exercise'.
 */
export const discoverTable: DiscoverGroup[] = [
  {
    keyword: 'articles',
    word: 'Articles',
    data: [
      article('healthy-living', 7, 'pcos-lifestyle', post(317628)),
      article('type-of-pcos', 4, 'pcos-types', post(317625)),
      article('how-pcos-effects', 4, 'pcos-daily-life', post(317631)),
      article('5-myth-pcos', 4, 'pcos-myths', post(317634)),
    ],
  },
  {
    keyword: 'videos',
    word: 'Videos',
    data: [
      article(
        'yoga-for-pcos',
        7,
        'yoga-tree',
        video('/yoga-for-pcos-polycystic-ovarian-syndrome/'),
      ),
      article(
        'hormonal-imbalances',
        4,
        'yoga-warrior',
        video('/yoga-for-pcos-hormonal-imbalances-irregular-periods/'),
      ),
      article(
        'morning-yoga-pcos',
        4,
        'yoga-morning',
        video('/morning-yoga-for-polycystic-ovary-syndrome/'),
      ),
      article('pcos-exercise', 4, 'exercise-at-home', video('/pcos-exercise-at-home/')),
      article('30-min-yin-yoga', 4, 'calm-evening', video('/30-min-yin-yoga-for-hormones/')),
    ],
  },
  {
    keyword: 'tips',
    word: 'Tips',
    data: [
      tip('excercise-regularly', 'tip-sugar'),
      tip('eat-healthy-diet', 'tip-weight'),
      tip('reduce-salt-in-diet', 'tip-exercise'),
      tip('limit-alcohol', 'tip-plastic'),
      tip('quit-smoking', 'tip-smoking'),
    ],
  },
  {
    keyword: 'stories',
    word: 'Stories',
    data: [
      article('my-life-with-pcos', 7, 'story-own-life', post(317637)),
      article('celebrities-with-pcos', 4, 'story-on-stage', post(317640)),
      article('living-with-pcos', 4, 'story-every-day', post(317643)),
      article('overcame-pcos', 4, 'story-family', post(317646)),
      article('diet-cure-pcos', 4, 'calm-evening', post(317649)),
    ],
  },
  {
    keyword: 'faq',
    word: 'FAQ',
    data: [
      question('what-is-pcos'),
      question('i-have-pcos'),
      question('causes-of-pcos'),
      question('pcos-type'),
      question('pcos-diagnosed'),
      question('treatments-for-pcos'),
      question('other-treatment'),
      question('pcos-polycistic-ovarian-disease'),
      question('is-pcos-inherited'),
      question('children-pcos'),
      question('exercises-to-treat-pcos'),
    ],
  },
];
