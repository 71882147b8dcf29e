// The pathways that people can choose, and what each asks for.

import type { Activity, Pathway } from '../../app/pathways/records';
import { editionPathways } from './editionPathways.ts';
import { COACHING, FITNESS, NUTRITION, THERAPY } from './services.ts';

/** What a text is called in English and in German. */
export type Names = [en: string, de: string];

/** Of the companies' programmes. */
export const WELLNESS = 55;
/**
 * This id and WELLNESS are kept here, since services.ts has no entry for either. Its serviceOf
 * therefore falls back for both: 52 gives a service called 'Care' with the role 'Expert' and the
 * picture service-52.png.
 */
export const MEDITATION = 52;

/**
 * A step borrows the fields of the app's Activity, all of them optional, so that a seed writes
 * down only what differs. The three left out come back in another form: name and about hold both
 * languages, and category is a key instead of a whole record. Each step in the list below leads to
 * one place, by screen, page or medium. The type doesn't enforce this: a step with two of them, or
 * with none, would still compile.
 */
export interface Step
  extends Partial<Omit<Activity, 'name' | 'description' | 'PathwayActivityCategory'>> {
  /**
   * Declared again because Partial has made the id of Activity optional, and a step can't do
   * without one. In pathways 1 to 9 it is ten times the pathway's id plus the step's place, so the
   * second step of pathway 5 is 52.
   */
  id: number;
  /**
   * Both languages are required, English first. The labels en and de in Names are only hints to
   * the reader: a pair written the wrong way round compiles just as well, and German would then
   * stand where English is expected.
   */
  name: Names;
  /**
   * A longer text, which few steps have: in the list below only 21 and 91. Whoever reads it has to
   * cope with undefined, unlike the about of a pathway, which must be there.
   */
  about?: Names;
  /**
   * The allowed words are read off the CATEGORIES constant further down, which works because types
   * don't depend on the order in which code runs. A key added there can be used here at once, and
   * a key removed there makes the steps that still name it fail the type check. A step may go
   * without one; categoryIn then gives undefined.
   */
  category?: keyof typeof CATEGORIES;
  /** Comes only on another day than today. */
  later?: true;
  /** The page of one of the local sites that it opens. */
  page?: [site: string, path: string];
  /** The medium that has to be played to its end. */
  medium?: number;
}

/**
 * Only the id is taken from the app's Pathway, so its type follows the app's. The other fields are
 * spelt out here because a seed holds both languages at once and says for whom it is.
 */
export interface PathwaySeed extends Pick<Pathway, 'id'> {
  /**
   * May be missing, as in pathway 6, so code that shows a pathway can't count on a picture. The
   * paths in this list come from picture and have no host in front.
   */
  img_url?: string;
  /**
   * Any number passes the type check, so use the named constants. Several pathways may belong to
   * one service: THERAPY has 1 to 4, and two more for experts.
   */
  service_id: number;
  /**
   * English first, then German, as in a step. Names need not differ between pathways: the three
   * that are generated for experts are all called 'Be found', and only their id and service_id
   * tell them apart.
   */
  name: Names;
  /**
   * Required in both languages, whereas a step may leave its own out.
   */
  about: Names;
  /**
   * One group for each pathway, with no way to name two. In the list below, 4 and 9 are for
   * employees, and those with 'practice' steps are for experts. A new group has to be added to
   * this union before a seed can use it.
   */
  for: 'everybody' | 'employees' | 'experts';
  /**
   * Kept in the order in which they are written. One step is enough, as in pathways 3 and 8; the
   * type would allow an empty list too.
   */
  steps: Step[];
}

/**
 * Turns a short name into a path from the root of the site: 'tea' becomes
 * /static/images/step-tea.png. Nothing checks that such a picture exists, so a misspelt name shows
 * only when the image is fetched. It has to stand above CATEGORIES and pathwaySeeds, because both
 * call it while the module loads, and a const can't be used before its line has run.
 */
const picture = (name: string) => `/static/images/step-${name}.png`;

/**
 * The object has no type annotation on purpose of its keys: keyof then yields exactly these six
 * words, where a Record<string, ...> would let a step name any category at all. Each pair needs
 * 'as Names', or TypeScript would take it for a string[] of unknown length instead of a pair. In
 * the list below, 'practice' occurs only in pathways for experts.
 */
const CATEGORIES = {
  mind: { name: ['mindfulness', 'Achtsamkeit'] as Names, img_url: picture('breath') },
  write: { name: ['writing', 'Schreiben'] as Names, img_url: picture('journal') },
  move: { name: ['movement', 'Bewegung'] as Names, img_url: picture('walk') },
  food: { name: ['nutrition', 'Ernährung'] as Names, img_url: picture('plate') },
  sleep: { name: ['sleep', 'Schlaf'] as Names, img_url: picture('sleep') },
  practice: { name: ['your practice', 'Deine Praxis'] as Names, img_url: picture('profile') },
};

/**
 * Gives a step's category in one language, 0 for English and 1 for German, matching the order in
 * Names. For example, categoryIn('food', 1) gives the name 'Ernährung' and the picture
 * /static/images/step-plate.png. Without a key the && stops early and the result is undefined, so
 * a step's optional category can be passed straight in.
 */
export const categoryIn = (key: keyof typeof CATEGORIES | undefined, language: 0 | 1) =>
  key && { name: CATEGORIES[key].name[language] ?? '', img_url: CATEGORIES[key].img_url };

/**
 * Most entries are written out, but 'Be found' is made once for each of three services: NUTRITION,
 * which is 4, gets pathway 104 with steps 1040 to 1042, and COACHING, which is 28, gets 128 with
 * 1280 to 1282. FITNESS isn't among them and has its own pathway 110, the number that the same sum
 * would give. The return type on the callback holds the generated objects to PathwaySeed.
 * editionPathways is copied in at load, so entries added to that array later don't appear here.
 */
export const pathwaySeeds: PathwaySeed[] = [
  {
    id: 1,
    service_id: THERAPY,
    name: ['Sleep through the night', 'Durchschlafen'],
    about: [
      'Evenings that wind down, and a bed that is for sleeping again.',
      'Abende, die ausklingen, und ein Bett, das wieder zum Schlafen da ist.',
    ],
    img_url: picture('sleep'),
    for: 'everybody',
    steps: [
      {
        id: 11,
        name: ['Write three lines about today', 'Schreibe drei Zeilen über heute'],
        category: 'write',
        img_url: picture('journal'),
        engagement_point: 10,
        skippable: true,
        screen: 'Journal',
      },
      {
        id: 12,
        name: [
          'Breathe out longer than in, for four minutes',
          'Vier Minuten länger aus- als einatmen',
        ],
        category: 'mind',
        engagement_point: 5,
        skippable: true,
        page: ['selfcare', '/breathing/box-breathing/'],
      },
      {
        id: 13,
        name: ['Note how you slept', 'Notiere, wie du geschlafen hast'],
        category: 'sleep',
        engagement_point: 5,
        tracking: true,
        screen: 'SleepTracker',
      },
      {
        id: 14,
        name: ['Put the phone to bed before you', 'Bring das Telefon vor dir ins Bett'],
        category: 'sleep',
        engagement_point: 15,
        skippable: true,
        later: true,
        page: ['therapy', '/21-days/sleep-better/'],
      },
    ],
  },
  {
    id: 2,
    service_id: THERAPY,
    name: ['Less worry', 'Weniger Sorgen'],
    about: ['Give your worries a time of their own.', 'Gib deinen Sorgen eine eigene Zeit.'],
    img_url: picture('breath'),
    for: 'everybody',
    steps: [
      {
        id: 21,
        name: [
          'Keep a quarter of an hour for your worries',
          'Halte eine Viertelstunde für deine Sorgen frei',
        ],
        about: [
          'Write them down when they come, and read them at five. Most of them have gone by then.',
          'Schreib sie auf, wenn sie kommen, und lies sie um fünf. Die meisten sind dann schon weg.',
        ],
        category: 'write',
        engagement_point: 10,
        skippable: true,
        screen: 'JournalAdd',
      },
      {
        id: 22,
        name: ['Name five things that you can see', 'Nenne fünf Dinge, die du sehen kannst'],
        category: 'mind',
        img_url: picture('walk'),
        engagement_point: 5,
        page: ['outside', '/'],
        navigate_type: 'EXTERNAL',
      },
    ],
  },
  {
    id: 3,
    service_id: THERAPY,
    name: ['Kind to yourself', 'Gut zu dir selbst'],
    about: [
      'Speak to yourself as you would to a friend.',
      'Sprich mit dir wie mit einer Freundin.',
    ],
    img_url: picture('thanks'),
    for: 'everybody',
    steps: [
      {
        id: 31,
        name: [
          'Thank somebody, if only in your thoughts',
          'Danke jemandem, und sei es in Gedanken',
        ],
        category: 'mind',
        img_url: picture('thanks'),
        engagement_point: 5,
        skippable: true,
        screen: 'Journal',
      },
    ],
  },
  {
    id: 4,
    service_id: THERAPY,
    name: ['Calm at work', 'Ruhe bei der Arbeit'],
    about: ['Short breaks that fit between two meetings.', 'Kurze Pausen zwischen zwei Terminen.'],
    img_url: picture('tea'),
    for: 'employees',
    steps: [
      {
        id: 41,
        name: ['Drink a tea away from your desk', 'Trink einen Tee fern vom Schreibtisch'],
        category: 'mind',
        img_url: picture('tea'),
        engagement_point: 5,
        skippable: true,
        page: ['therapy', '/21-days/sleep-better/'],
      },
    ],
  },
  {
    id: 5,
    service_id: NUTRITION,
    name: ['Eat with joy', 'Mit Freude essen'],
    about: [
      'More colour on the plate, one meal at a time.',
      'Mehr Farbe auf dem Teller, eine Mahlzeit nach der anderen.',
    ],
    img_url: picture('plate'),
    for: 'everybody',
    steps: [
      {
        id: 51,
        name: ['Add a vegetable to your lunch', 'Nimm ein Gemüse zum Mittagessen dazu'],
        category: 'food',
        engagement_point: 10,
        skippable: true,
        screen: 'MealTracker',
        params: { screenName: 'MealTracker' },
      },
      {
        id: 52,
        name: ['Drink a glass of water now', 'Trink jetzt ein Glas Wasser'],
        category: 'food',
        img_url: picture('water'),
        engagement_point: 5,
        tracking: true,
        screen: 'WaterTracker',
      },
    ],
  },
  {
    id: 6,
    service_id: NUTRITION,
    name: ['Steady blood sugar', 'Ruhiger Blutzucker'],
    about: ['Meals that last until the next one.', 'Mahlzeiten, die bis zur nächsten reichen.'],
    for: 'everybody',
    steps: [
      {
        id: 61,
        name: ['Begin the day with protein', 'Beginne den Tag mit Eiweiß'],
        category: 'food',
        engagement_point: 10,
        skippable: true,
        screen: 'MealTracker',
        params: { screenName: 'DietPlan' },
      },
    ],
  },
  {
    id: 7,
    service_id: FITNESS,
    name: ['Ten minutes count', 'Zehn Minuten zählen'],
    about: ['For bodies that have been sitting.', 'Für Körper, die lange gesessen haben.'],
    img_url: picture('stretch'),
    for: 'everybody',
    steps: [
      {
        id: 71,
        name: ['Walk round the block', 'Geh einmal um den Block'],
        category: 'move',
        engagement_point: 10,
        skippable: true,
        screen: 'ChallengeHome',
      },
      {
        id: 72,
        name: ['Stretch your back against a wall', 'Dehne deinen Rücken an einer Wand'],
        category: 'move',
        img_url: picture('stretch'),
        engagement_point: 5,
        skippable: true,
        later: true,
        page: ['guidedseries', '/'],
      },
    ],
  },
  {
    id: 8,
    service_id: COACHING,
    name: ['The step that waits', 'Der Schritt, der wartet'],
    about: [
      'What you have been putting off, in small pieces.',
      'Was du aufschiebst, in kleinen Stücken.',
    ],
    img_url: picture('talk'),
    for: 'everybody',
    steps: [
      {
        id: 81,
        name: ['Write down the very first step', 'Schreibe den allerersten Schritt auf'],
        category: 'write',
        engagement_point: 10,
        skippable: true,
        screen: 'JournalAdd',
      },
    ],
  },
  {
    id: 9,
    service_id: WELLNESS,
    name: ['Wellbeing week', 'Woche des Wohlbefindens'],
    about: [
      'What your company does together this week.',
      'Was deine Firma diese Woche gemeinsam tut.',
    ],
    img_url: picture('walk'),
    for: 'employees',
    steps: [
      {
        id: 91,
        name: [
          'Meet your colleagues for a walk at noon',
          'Triff dich mittags mit anderen zum Spaziergang',
        ],
        about: [
          'Half an hour of fresh air, no phones and no work talk. Who comes is up to chance.',
          'Eine halbe Stunde frische Luft, ohne Telefon und ohne Arbeit. Wer mitkommt, entscheidet der Zufall.',
        ],
        category: 'move',
        img_url: picture('walk'),
        engagement_point: 25,
        skippable: true,
        replaceable: true,
        auto_open: true,
        screen: 'ChallengeHome',
      },
      {
        id: 92,
        name: ['Say what went well this week', 'Sag, was diese Woche gut lief'],
        category: 'write',
        img_url: picture('talk'),
        engagement_point: 10,
        skippable: true,
        screen: 'Journal',
      },
      {
        id: 93,
        name: ['End the day on time', 'Mach pünktlich Feierabend'],
        category: 'mind',
        img_url: picture('tea'),
        engagement_point: 10,
        skippable: true,
        page: ['selfcare', '/'],
      },
    ],
  },

  {
    id: 10,
    service_id: MEDITATION,
    name: ['A quieter head', 'Ruhe im Kopf'],
    about: [
      'A few minutes a day, with your eyes closed.',
      'Ein paar Minuten am Tag, mit geschlossenen Augen.',
    ],
    img_url: picture('breath'),
    for: 'everybody',
    steps: [
      {
        id: 1011,
        name: ['Breathe for a minute', 'Atme eine Minute lang'],
        category: 'mind',
        img_url: picture('breath'),
        engagement_point: 5,
        tracking: true,
        medium: 357,
      },
      {
        id: 1012,
        name: ['Let the day go', 'Lass den Tag los'],
        category: 'sleep',
        img_url: picture('sleep'),
        engagement_point: 15,
        tracking: true,
        skippable: true,
        medium: 296,
      },
    ],
  },

  ...[THERAPY, NUTRITION, COACHING].map(
    (service_id): PathwaySeed => ({
      id: 100 + service_id,
      service_id,
      name: ['Be found', 'Gefunden werden'],
      about: ['A profile that clients trust.', 'Ein Profil, dem man vertraut.'],
      img_url: picture('profile'),
      for: 'experts',
      steps: [
        {
          id: 1000 + 10 * service_id,
          name: ['Tell clients how you work', 'Erzähle, wie du arbeitest'],
          category: 'practice',
          engagement_point: 50,
          screen: 'ViewProfile',
        },
        {
          id: 1001 + 10 * service_id,
          name: ['Open three evenings next week', 'Öffne drei Abende in der nächsten Woche'],
          category: 'practice',
          img_url: picture('tea'),
          engagement_point: 30,
          skippable: true,
          screen: 'Availability',
        },
        {
          id: 1002 + 10 * service_id,
          name: ['Answer every client within a day', 'Antworte allen innerhalb eines Tages'],
          category: 'practice',
          img_url: picture('talk'),
          engagement_point: 40,
          tracking: true,
          screen: 'Chat',
        },
      ],
    }),
  ),
  {
    id: 110,
    service_id: FITNESS,
    name: ['Show how it is done', 'Zeig, wie es geht'],
    about: [
      'Clients begin sooner with a face that they know.',
      'Mit einem bekannten Gesicht fängt man eher an.',
    ],
    img_url: picture('stretch'),
    for: 'experts',
    steps: [
      {
        id: 1101,
        name: ['Film a stretch of two minutes', 'Filme eine Dehnung von zwei Minuten'],
        category: 'practice',
        img_url: picture('stretch'),
        engagement_point: 60,
        skippable: true,
        page: ['outside', '/'],
        navigate_type: 'EXTERNAL',
      },
      {
        id: 1102,
        name: ['Add your certificates', 'Ergänze deine Zertifikate'],
        category: 'practice',
        engagement_point: 20,
        screen: 'ViewProfile',
      },
      {
        id: 1103,
        name: ['Share your profile with a friend', 'Teile dein Profil'],
        category: 'practice',
        img_url: picture('thanks'),
        engagement_point: 10,
        skippable: true,
        screen: 'Grow',
      },
    ],
  },
  {
    id: 160,
    service_id: THERAPY,
    name: ['Teach what you know', 'Gib dein Wissen weiter'],
    about: ['Short talks for companies.', 'Kurze Vorträge für Firmen.'],
    img_url: picture('talk'),
    for: 'experts',
    steps: [
      {
        id: 1601,
        name: ['Propose a talk of twenty minutes', 'Schlage einen Vortrag von zwanzig Minuten vor'],
        category: 'practice',
        engagement_point: 60,
        skippable: true,
        page: ['outside', '/'],
        navigate_type: 'EXTERNAL',
      },
    ],
  },
  ...editionPathways,
];
