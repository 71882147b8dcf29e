// What there is to hear and to see: the media and their categories.

import type { Names } from '../care/pathwayCatalogue.ts';
import type { Scene } from './scenes.ts';
import type { Sound } from './sounds.ts';

/**
 * The names stand in their own language, and the keys are what a medium may list under languages.
 * A new key widens the type Language, but no medium has that language until SPOKEN or the medium's
 * own list names it.
 */
export const LANGUAGES = {
  en: 'English',
  de: 'Deutsch',
  es: 'Español',
  fr: 'Français',
  hi: 'हिन्दी',
  pt: 'Português',
};
type Language = keyof typeof LANGUAGES;

/**
 * Scene and turn match the two parameters of drawScene. With turn, media can share a scene and
 * still look different: 103 and 322 both use stones, the second turned by 150.
 */
interface Look {
  scene: Scene;
  /** Other colours for the same scene, in degrees. */
  turn?: number;
}

/**
 * Categories and FEATURED point to a medium by its id, so the id must be unique, and a change has
 * to be made there too. The compiler does not notice a wrong one, as both sides are plain numbers.
 */
export interface Medium extends Look {
  id: number;
  /**
   * In the entries below the English name comes first and the German second, even where languages
   * holds more or fewer than these two.
   */
  title: Names;
  subtitle: Names;
  minutes: number;
  /** Films have none. */
  sound?: Sound;
  languages: Language[];
}

/**
 * Categories refer to media by id and do not hold them, so one medium can stand in several: 314 is
 * in 9, 5, 92 and 41.
 */
export interface Category extends Look {
  id: number;
  name: Names;
  /**
   * Not the sum of the children: 9 lacks 357, which its child 91 has, and holds 313, which none of
   * its children has.
   */
  media: number[];
  /** Those within it. */
  children?: number[];
}

/**
 * One array shared by the media that name it, so changing it in place would change them all.
 */
const SPOKEN: Language[] = ['en', 'de', 'es', 'fr', 'hi', 'pt'];
/**
 * LANGUAGES has no key for "no language", so media without words carry en alone.
 */
const WORDLESS: Language[] = ['en'];

/**
 * Each id that a category or FEATURED names has its entry here; whoever takes an entry out must
 * clear it from those lists. 203 is the one medium without a sound.
 */
export const media: Medium[] = [
  {
    id: 357,
    title: ['Deep breathing', 'Tief atmen'],
    subtitle: ['Four seconds in, six out', 'Vier Sekunden ein, sechs aus'],
    minutes: 1,
    scene: 'breath',
    sound: 'breath',
    languages: SPOKEN,
  },
  {
    id: 103,
    title: ['Grounding: five things around you', 'Ankommen: fünf Dinge um dich herum'],
    subtitle: ['When fear comes in waves', 'Wenn die Angst in Wellen kommt'],
    minutes: 5,
    scene: 'stones',
    sound: 'bowls',
    languages: SPOKEN,
  },
  {
    id: 139,
    title: ['Mindful walking', 'Achtsam gehen'],
    subtitle: ['One street, every step', 'Eine Straße, jeder Schritt'],
    minutes: 10,
    scene: 'meadow',
    sound: 'bowls',
    languages: ['en', 'de'],
  },
  {
    id: 203,
    title: ['Guided imagery', 'Innere Bilder'],
    subtitle: ['Follow the circle', 'Folge dem Kreis'],
    minutes: 1,
    scene: 'breath',
    turn: 60,
    languages: WORDLESS,
  },
  {
    id: 296,
    title: ['Letting the day go', 'Den Tag loslassen'],
    subtitle: ['A walk through your body', 'Eine Reise durch deinen Körper'],
    minutes: 15,
    scene: 'sea',
    sound: 'waves',
    languages: SPOKEN,
  },
  {
    id: 301,
    title: ['Rain on the window', 'Regen am Fenster'],
    subtitle: ['No words, only rain', 'Keine Worte, nur Regen'],
    minutes: 20,
    scene: 'rain',
    sound: 'rain',
    languages: WORDLESS,
  },
  {
    id: 302,
    title: ['Night over the desert', 'Nacht über der Wüste'],
    subtitle: ['A story for tired heads', 'Eine Geschichte für müde Köpfe'],
    minutes: 20,
    scene: 'desert',
    sound: 'music',
    languages: SPOKEN,
  },
  {
    id: 303,
    title: ['Back to sleep at three', 'Um drei wieder einschlafen'],
    subtitle: ['For the hour when everything is large', 'Für die Stunde, in der alles groß ist'],
    minutes: 10,
    scene: 'stars',
    sound: 'waves',
    languages: SPOKEN,
  },
  {
    id: 304,
    title: ['First snow', 'Der erste Schnee'],
    subtitle: ['Silence, to fall asleep in', 'Stille zum Einschlafen'],
    minutes: 15,
    scene: 'snow',
    sound: 'rain',
    languages: WORDLESS,
  },
  {
    id: 311,
    title: ['Three quiet minutes', 'Drei stille Minuten'],
    subtitle: ['Between two meetings', 'Zwischen zwei Terminen'],
    minutes: 3,
    scene: 'dawn',
    sound: 'bowls',
    languages: SPOKEN,
  },
  {
    id: 312,
    title: ['Before a hard talk', 'Vor einem schweren Gespräch'],
    subtitle: ['Steady, then kind', 'Erst ruhig, dann freundlich'],
    minutes: 5,
    scene: 'candle',
    sound: 'breath',
    languages: ['en', 'de', 'es'],
  },
  {
    id: 313,
    title: ['Kind to yourself', 'Gut zu dir selbst'],
    subtitle: ['As you would be to a friend', 'Wie zu einer Freundin'],
    minutes: 10,
    scene: 'lotus',
    sound: 'bowls',
    languages: SPOKEN,
  },
  {
    id: 314,
    title: ['Thoughts are clouds', 'Gedanken sind Wolken'],
    subtitle: ['Let them pass', 'Lass sie ziehen'],
    minutes: 5,
    scene: 'clouds',
    sound: 'music',
    languages: SPOKEN,
  },
  {
    id: 315,
    title: ['Shoulders down', 'Schultern runter'],
    subtitle: ['For people who sit', 'Für alle, die sitzen'],
    minutes: 3,
    scene: 'forest',
    sound: 'breath',
    languages: ['en', 'de'],
  },
  {
    id: 321,
    title: ['Northern lights', 'Nordlicht'],
    subtitle: ['Slow chords', 'Langsame Klänge'],
    minutes: 10,
    scene: 'aurora',
    sound: 'music',
    languages: WORDLESS,
  },
  {
    id: 322,
    title: ['Bowls at dusk', 'Klangschalen am Abend'],
    subtitle: ['Seven of them', 'Sieben an der Zahl'],
    minutes: 15,
    scene: 'stones',
    turn: 150,
    sound: 'bowls',
    languages: WORDLESS,
  },
  {
    id: 323,
    title: ['A long slow tide', 'Ein langer, langsamer Strand'],
    subtitle: ['Waves and nothing else', 'Wellen, sonst nichts'],
    minutes: 20,
    scene: 'clouds',
    turn: 190,
    sound: 'waves',
    languages: WORDLESS,
  },
];

/**
 * A flat list: 91, 92 and 93 stand beside 9, which names them in children, and not inside it. 101
 * and 102 belong to 10 in the same way. 41 to 43 are nobody's children and are named in
 * COLLECTIONS instead.
 */
export const categories: Category[] = [
  {
    id: 9,
    name: ['Meditate', 'Meditieren'],
    scene: 'lotus',
    media: [311, 313, 314],
    children: [91, 92, 93],
  },
  { id: 10, name: ['Sleep', 'Schlafen'], scene: 'stars', media: [296, 303], children: [101, 102] },
  { id: 5, name: ['Relax', 'Entspannen'], scene: 'stones', media: [314, 315, 322, 323] },
  { id: 32, name: ['Music', 'Musik'], scene: 'aurora', media: [321, 322, 302, 323] },
  { id: 91, name: ['Breathing', 'Atmen'], scene: 'breath', media: [357, 203, 315] },
  { id: 92, name: ['Calm', 'Ruhe'], scene: 'forest', media: [103, 314, 311, 312] },
  { id: 93, name: ['In motion', 'In Bewegung'], scene: 'meadow', media: [139, 315] },
  { id: 101, name: ['Falling asleep', 'Einschlafen'], scene: 'sea', media: [296, 302, 303] },
  { id: 102, name: ['Sounds of the night', 'Klänge der Nacht'], scene: 'rain', media: [301, 304] },
  { id: 41, name: ['First steps', 'Erste Schritte'], scene: 'dawn', media: [357, 311, 314] },
  {
    id: 42,
    name: ['When fear comes', 'Wenn Angst kommt'],
    scene: 'candle',
    media: [103, 357, 312],
  },
  { id: 43, name: ['Workdays', 'Arbeitstage'], scene: 'clouds', turn: 30, media: [311, 315, 312] },
];

/** What the front page shows. */
export const POPULAR = [10, 91, 92, 101, 32];
/**
 * These are ids of media, whereas POPULAR holds ids of categories, both upper ones (10, 32) and
 * children (91, 92, 101).
 */
export const FEATURED = [296, 313, 203, 302, 139];
export const COLLECTIONS = [41, 42, 43];
