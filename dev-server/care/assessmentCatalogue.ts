// The assessments that people can take, what they score, and what their reports say of it.

import type { ReportParameter } from '../../app/pathways/assessments/api';
import { FITNESS, NUTRITION, THERAPY } from './services.ts';

/** A text in English and in German. */
export type Words = [en: string, de: string];

/**
 * The field names come from the app's own report type, so renaming one there fails to compile here
 * instead of quietly sending a report that the app cannot read.
 */
type Limits = Pick<ReportParameter, 'min_score' | 'max_score' | 'high_score' | 'graph_type'>;

/**
 * One thing that answers are scored on, with the words for each band of the score. The limits cut
 * the range into bands: Stress runs from 0 to 16, with cuts at 5 and 10, so a 3 lies in the low
 * band, a 7 in the middle and a 14 in the high one. A higher score is worse throughout, which is
 * why the low texts are the reassuring ones.
 */
export interface Parameter extends Limits {
  /**
   * Declared again to make it a plain number here, whatever else the app's type may allow. Despite
   * its name it is not the lowest possible score, which is 0, but the lower of the two cuts.
   */
  min_score: number;
  /**
   * Questions and reports point to a parameter by this number. The compiler does not check those
   * references, so a changed id has to be changed in the assessments too.
   */
  id: number;
  service_id: number;
  name: Words;
  /**
   * Left out where the name says enough, as with Worry; whoever reads it has to cope with
   * undefined.
   */
  about?: Words;
  /**
   * Written by hand, not derived from the limits: its upper number repeats high_score, and both
   * have to change together.
   */
  range: Words;
  low: Words;
  /**
   * May be missing even where the limits leave room for a middle band: Irregular meals has cuts at
   * 4 and 8 but no text for a 6.
   */
  mid?: Words;
  high: Words;
  /** The pathway that helps, in every band but the low one. */
  pathway: number;
}

/**
 * Each high_score is the number of questions that count for the parameter, times the 4 points of
 * the strongest answer. Stress has four questions, so 4 × 4 = 16; Worry has three, so 12; Hours of
 * sitting has two, so 8. Adding or dropping a question therefore means adjusting high_score, the
 * range text and probably both cuts.
 */
export const parameters: Parameter[] = [
  {
    id: 1,
    service_id: THERAPY,
    name: ['Stress', 'Stress'],
    about: [
      'How much has been asked of you, and how much of it you felt able to meet. Everybody has stressful weeks; what counts is whether they end.',
      'Wie viel von dir verlangt wurde, und wie viel davon du bewältigen konntest. Anstrengende Wochen hat jeder Mensch; es kommt darauf an, ob sie enden.',
    ],
    range: ['0 to 16, lower is calmer', '0 bis 16, weniger ist ruhiger'],
    min_score: 5,
    max_score: 10,
    high_score: 16,
    graph_type: 'bar',
    low: [
      'You have had room to breathe. Keep what gives it to you.',
      'Du hattest Luft zum Atmen. Behalte bei, was sie dir verschafft.',
    ],
    mid: [
      'Your weeks are full. A short break a day, at a fixed hour, makes a difference.',
      'Deine Wochen sind voll. Eine kurze Pause am Tag, zu fester Stunde, macht einen Unterschied.',
    ],
    high: [
      'You carry a lot at present. Please talk about it with your expert; you need not do this alone.',
      'Du trägst gerade viel. Sprich bitte mit deiner Fachperson darüber; du musst das nicht allein schaffen.',
    ],
    pathway: 2,
  },
  {
    id: 2,
    service_id: THERAPY,
    name: ['Worry', 'Sorgen und Grübeln'],
    range: ['0 to 12, lower is calmer', '0 bis 12, weniger ist ruhiger'],
    min_score: 3,
    max_score: 8,
    high_score: 12,
    graph_type: 'progress_bar',
    low: ['Your thoughts leave you in peace.', 'Deine Gedanken lassen dich in Ruhe.'],
    mid: [
      'Worries come, and they go again. Give them a time of their own.',
      'Sorgen kommen und gehen wieder. Gib ihnen eine eigene Zeit.',
    ],
    high: [
      'Worries take much of your day. There are good ways to quieten them.',
      'Sorgen nehmen viel von deinem Tag ein. Es gibt gute Wege, sie leiser zu machen.',
    ],
    pathway: 3,
  },
  {
    id: 3,
    service_id: THERAPY,
    name: ['Trouble with sleep', 'Schlafschwierigkeiten'],
    about: [
      'Falling asleep, sleeping through, and waking rested.',
      'Einschlafen, Durchschlafen und erholt aufwachen.',
    ],
    range: ['0 to 12, lower is better', '0 bis 12, weniger ist besser'],
    min_score: 3,
    max_score: 7,
    high_score: 12,
    graph_type: 'line',
    low: ['You sleep well.', 'Du schläfst gut.'],
    mid: [
      'Some nights are short. Regular hours help more than long ones.',
      'Manche Nächte sind kurz. Feste Zeiten helfen mehr als lange.',
    ],
    high: [
      'You have been sleeping badly for a while. Your expert can help you with it.',
      'Du schläfst seit einer Weile schlecht. Deine Fachperson kann dir dabei helfen.',
    ],
    pathway: 1,
  },
  {
    id: 4,
    service_id: NUTRITION,
    name: ['Irregular meals', 'Unregelmäßige Mahlzeiten'],
    range: ['0 to 12, lower is steadier', '0 bis 12, weniger ist regelmäßiger'],
    min_score: 4,
    max_score: 8,
    high_score: 12,
    graph_type: 'progress_bar',
    low: ['Your meals have their place in the day.', 'Deine Mahlzeiten haben ihren Platz im Tag.'],
    high: [
      'Meals often fall by the wayside. Begin with breakfast.',
      'Mahlzeiten fallen oft aus. Fang mit dem Frühstück an.',
    ],
    pathway: 5,
  },
  {
    id: 5,
    service_id: FITNESS,
    name: ['Hours of sitting', 'Sitzen am Tag'],
    range: ['0 to 8, lower is livelier', '0 bis 8, weniger ist lebendiger'],
    min_score: 2,
    max_score: 5,
    high_score: 8,
    graph_type: 'bar',
    low: ['You are on your feet a lot.', 'Du bist viel auf den Beinen.'],
    mid: [
      'Get up once an hour, if only to the window.',
      'Steh einmal in der Stunde auf, und sei es ans Fenster.',
    ],
    high: [
      'Your back would thank you for a walk.',
      'Dein Rücken würde dir einen Spaziergang danken.',
    ],
    pathway: 7,
  },
];

/**
 * The position is the score: "Never" is 0, "Sometimes" 2, "Nearly always" 4. Reordering the list
 * would change what answers count, and a sixth entry would raise the top score of a question to 5,
 * beyond what each high_score allows for.
 */
export const ANSWERS: Words[] = [
  ['Never', 'Nie'],
  ['Seldom', 'Selten'],
  ['Sometimes', 'Manchmal'],
  ['Often', 'Oft'],
  ['Nearly always', 'Fast immer'],
];

/**
 * A questionnaire and the reports drawn from it. Questions feed parameters by id, and reports pick
 * parameters by id, so the two meet only through those numbers.
 */
export interface Assessment {
  /** As its address names it. */
  slug: string;
  name: Words;
  /** Each answer counts from 0 to 4 for a parameter. */
  questions: { text: Words; parameter: number }[];
  /**
   * A report can show several parameters, and a parameter can stand in several reports. The list
   * may be empty, so no code can count on a first report. Ids differ across all assessments, not
   * just within one.
   */
  reports: { id: number; name: Words; about?: Words; parameters: number[] }[];
}

/**
 * The questions of a parameter all stand in one assessment, so a single questionnaire is enough to
 * fill its whole range. In "stress", four questions count for parameter 1 and three for parameter
 * 2: "Often" throughout gives 4 × 3 = 12 and 3 × 3 = 9, both above their upper cuts of 10 and 8.
 * New questions have to be worded so that "Nearly always" is the worst answer, because nothing
 * here turns a score round.
 */
export const assessments: Assessment[] = [
  {
    slug: 'stress',
    name: ['Stress and worry', 'Stress und Sorgen'],
    questions: [
      {
        text: [
          'Did more come up than you could deal with?',
          'Kam mehr auf dich zu, als du bewältigen konntest?',
        ],
        parameter: 1,
      },
      {
        text: ['Did small things upset you?', 'Haben dich Kleinigkeiten aus der Ruhe gebracht?'],
        parameter: 1,
      },
      {
        text: ['Did you skip breaks to keep up?', 'Hast du Pausen ausgelassen, um mitzukommen?'],
        parameter: 1,
      },
      {
        text: [
          'Was it hard to switch off in the evening?',
          'Fiel es dir schwer, abends abzuschalten?',
        ],
        parameter: 1,
      },
      {
        text: [
          'Did your thoughts go round in circles?',
          'Haben sich deine Gedanken im Kreis gedreht?',
        ],
        parameter: 2,
      },
      {
        text: ['Did you expect the worst?', 'Hast du mit dem Schlimmsten gerechnet?'],
        parameter: 2,
      },
      {
        text: [
          'Did worries keep you from what you like?',
          'Haben Sorgen dich von dem abgehalten, was du magst?',
        ],
        parameter: 2,
      },
    ],
    reports: [
      {
        id: 11,
        name: ['How you are', 'Wie es dir geht'],
        about: [
          'You have told us about your last two weeks. This is what your answers say; it is no diagnosis.',
          'Du hast uns von den letzten zwei Wochen erzählt. Das sagen deine Antworten; eine Diagnose ist es nicht.',
        ],
        parameters: [1, 2],
      },
      { id: 12, name: ['Your stress over time', 'Dein Stress im Lauf der Zeit'], parameters: [1] },
    ],
  },
  {
    slug: 'sleep',
    name: ['How do you sleep?', 'Wie schläfst du?'],
    questions: [
      {
        text: [
          'Did you lie awake for more than half an hour?',
          'Lagst du länger als eine halbe Stunde wach?',
        ],
        parameter: 3,
      },
      { text: ['Did you wake up during the night?', 'Bist du nachts aufgewacht?'], parameter: 3 },
      { text: ['Were you tired in the morning?', 'Warst du morgens müde?'], parameter: 3 },
    ],
    reports: [{ id: 21, name: ['Your sleep', 'Dein Schlaf'], parameters: [3] }],
  },
  {
    slug: 'meals',
    name: ['Meals in a working week', 'Mahlzeiten in der Arbeitswoche'],
    questions: [
      { text: ['Did you skip breakfast?', 'Hast du das Frühstück ausgelassen?'], parameter: 4 },
      { text: ['Did you eat at your desk?', 'Hast du am Schreibtisch gegessen?'], parameter: 4 },
      { text: ['Did you eat late at night?', 'Hast du spät in der Nacht gegessen?'], parameter: 4 },
    ],
    reports: [{ id: 31, name: ['Your meals', 'Deine Mahlzeiten'], parameters: [4] }],
  },
  {
    // Too short for a report.
    slug: 'sitting',
    name: ['Two questions on sitting', 'Zwei Fragen zum Sitzen'],
    questions: [
      {
        text: [
          'Did you sit for more than an hour at a time?',
          'Hast du länger als eine Stunde am Stück gesessen?',
        ],
        parameter: 5,
      },
      {
        text: ['Did your back hurt in the evening?', 'Tat dir abends der Rücken weh?'],
        parameter: 5,
      },
    ],
    reports: [],
  },
];
