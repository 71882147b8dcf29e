import type { ImageSourcePropType } from 'react-native';
import { contentPictures, sites } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import { sitePage } from '../../homes';
import type { Tab } from '../../ui/BottomNav';
import type { TileLook } from '../../ui/reading/CircleIcons';

/** What tiles lead to. (Naming all screens of the app would be too much for the compiler.) */
export type Opens = Target<'WebView' | 'MediaPlayer' | 'MediaCategory'>;
export type ExerciseTile = TileLook & Opens & { text: string };
export type PracticeTile = Opens & { img: ImageSourcePropType; content: string };

/** An article of the therapy site. Films and people's stories are articles, too. */
export interface ArticleRow {
  articleTitle: string;
  /** Minutes to read or to watch. */
  duration: number;
  img: { uri: string };
  screen: 'WPPost';
  params: { domain: string; postID: number };
}
export interface TipRow {
  title: string;
  para: string;
}
export interface DateRow {
  name: string;
  /** "17 May", or a rule such as "The third Thursday in October". */
  date: string;
  yearStart: number;
}

/** What a chip lists. */
export type ResourceGroup = { word: string } & (
  | { keyword: 'articles' | 'videos' | 'stories'; data: ArticleRow[] }
  | { keyword: 'tips'; data: TipRow[] }
  | { keyword: 'important-dates'; data: DateRow[] }
);

/** Everything in which the series of one concern differs from another's. */
export interface Series {
  banner?: { title: string; size: number; picture: { uri: string }; page: Target };
  /** In every language. Without it the line of the fitness pages stands there. */
  tagLine?: string;
  bottomTabs: Tab[];
  exerciseTiles: ExerciseTile[];
  practiceTiles: PracticeTile[];
  /** Of the practice tiles. */
  picture: { width: number; height: number; gap: number };
  /** The concern in a word. */
  cardTag: string;
  resourceGroups: ResourceGroup[];
}

export const storedPicture = (name: string) => ({ uri: `${contentPictures}/${name}.png` });

export const therapyPage = (path: string) => sitePage(sites.therapy, `/en/therapyapp/${path}`);
export const contentPage = (path: string) => sitePage(sites.content, `/en/therapyapp/${path}`);
/** With the user signed in. */
export const toolPage = (path: string) => sitePage(sites.appContent, `/en/therapyapp/${path}`);
export const seriesPage = (path: string) => sitePage(sites.guidedSeries, path);

const domain = new URL(sites.therapy).host;

export const article = (
  articleTitle: string,
  duration: number,
  picture: string,
  postID: number,
): ArticleRow => ({
  articleTitle,
  duration,
  img: storedPicture(picture),
  screen: 'WPPost',
  params: { domain, postID },
});

export const TALL = { width: 110, height: 130, gap: 20 };
