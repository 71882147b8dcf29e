/*
 * Holds the fixed texts of the tracker: milestones by trimester, and tips by bands of weeks that a
 * lookup chooses from.
 */
import type { Trimester } from './progress';

interface Milestones {
  trimester: Trimester;
  title: string;
  /**
   * Each text also serves as a React key in the lists, so no two within a trimester may be the
   * same.
   */
  milestones: readonly string[];
}

/**
 * The weeks in the titles follow the limits in pregnancyProgress, where the second trimester
 * begins with week 13 and the third with week 27. If those move, these texts must move too.
 */
export const trimesterMilestones: readonly Milestones[] = [
  {
    trimester: 1,
    title: 'First Trimester (Weeks 1-12)',
    milestones: [
      "Your baby's heart begins to beat",
      'All the major organs start to form',
      'Your baby makes its first small movements',
      'Morning sickness is common, and mostly passes',
    ],
  },
  {
    trimester: 2,
    title: 'Second Trimester (Weeks 13-26)',
    milestones: [
      'You feel your baby move for the first time',
      'Your baby begins to hear sounds from outside',
      "An ultrasound can show your baby's sex",
      'Your baby sleeps and wakes in cycles',
    ],
  },
  {
    trimester: 3,
    title: 'Third Trimester (Weeks 27-40)',
    milestones: [
      "Your baby's lungs get ready to breathe",
      'Your baby gains weight quickly',
      'Your baby opens its eyes',
      'Your baby turns head-down for birth',
    ],
  },
];

/** Each with the last week that it is for. */
const TIPS: readonly [lastWeek: number, tip: string][] = [
  [
    4,
    'Take your prenatal vitamins every day, drink plenty of water, and rest when you feel tired.',
  ],
  [8, 'If you feel sick, eat little and often. A dry biscuit before you get up can help.'],
  [12, 'Time for the first check-up with your doctor. Write down beforehand what you want to ask.'],
  [16, 'Light exercise such as walking or swimming does you both good. Go at your own pace.'],
  [
    20,
    'You may soon feel your baby move. Stay active, but take a break when your body asks for it.',
  ],
  [
    24,
    'Keep your regular check-ups. They show how well your baby grows, and answer your questions.',
  ],
  [
    28,
    'The last trimester begins. Get to know how your baby moves, and call your doctor if it moves less than usual.',
  ],
  [32, 'Pack what you need for the hospital, and rest with your feet up whenever you can.'],
  [
    36,
    'Birth could be near. Learn the signs of labour, and keep the number of your clinic at hand.',
  ],
];
/**
 * Has no last week, so it serves from week 37 on without a limit.
 */
const FULL_TERM =
  'Your baby is ready to be born, and many take their time. Rest, stay calm, and call your clinic whenever you are unsure.';

/**
 * Takes the first row whose last week has not passed, so the rows must stay in ascending order.
 * Week 9 skips the rows for 4 and 8 and gets the one for 12; week 0 gets the first.
 */
export const getTipForWeek = (week: number): string =>
  TIPS.find(([lastWeek]) => week <= lastWeek)?.[1] ?? FULL_TERM;
