import { ANSWERS, type Assessment, assessments, parameters } from '../care/assessmentCatalogue.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { DAY, HOUR } from '../times.ts';
import { part, type World } from '../world.ts';

/** An assessment that somebody has taken. */
export interface Taken {
  id: number;
  person: number;
  assessment: Assessment;
  at: number;
  /** From 0 to 4, question by question. */
  answers: number[];
  isShared: boolean;
  /** Old ones were taken on paper, and only their scores are known. */
  onPaper?: boolean;
}

export const assessmentBySlug = (slug: string) => {
  const found = assessments.find((one) => one.slug === slug);
  if (!found) throw refuse(404, 'This assessment does not exist');
  return found;
};

/** The assessments taken: by whom, which, and how many days ago. */
const SEEDS: [person: number, slug: string, days: number[]][] = [
  [
    1,
    'stress',
    [2, 5, 9, 12, 16, 23, 30, 37, 44, 58, 72, 95, 130, 160, 200, 240, 290, 350, 420, 500, 640],
  ],
  [1, 'sleep', [3, 10, 17, 31, 62, 120, 210]],
  [1, 'meals', [40, 75, 110]],
  [1, 'sitting', [8]],
  [7, 'stress', [6, 34]],
  [9, 'meals', [400]],
];

/** The web page of a result leads to it. */
const LATEST = 42;

/** All that anybody has taken, the latest first. Tests read and change it. */
export const taken = part((world): Taken[] & object => {
  const entries = SEEDS.flatMap(([person, slug, days]) =>
    days.map((ago, i): Taken => {
      const assessment = assessmentBySlug(slug);
      // Up and down, and better in the end.
      const mood = (n: number) => 1 + Math.min(2, ago / 60) + Math.sin(ago * 1.3 + n);
      return {
        id: person === 1 && slug === 'stress' && i === 0 ? LATEST : world.nextId(),
        person,
        assessment,
        at: Date.now() - ago * DAY - (i % 9) * HOUR,
        answers: assessment.questions.map((_, n) => Math.max(0, Math.min(4, Math.round(mood(n))))),
        isShared: i % 3 !== 1,
        onPaper: ago > 300,
      };
    }),
  );
  return entries.sort((a, b) => b.at - a.at);
});

export function take(world: World, person: Person, slug: string, answers: number[]): Taken {
  const assessment = assessmentBySlug(slug);
  const isWhole = answers.length === assessment.questions.length;
  if (!isWhole || !answers.every((answer) => ANSWERS[answer])) {
    throw refuse(400, 'Please answer every question');
  }
  const entry = {
    id: world.nextId(),
    person: person.id,
    assessment,
    at: Date.now(),
    answers,
    isShared: false,
  };
  taken(world).unshift(entry);
  return entry;
}

/** What somebody may see of a client's: the client all, their expert what is shared. */
export const entriesOf = (world: World, client: number, viewer: Person): Taken[] =>
  taken(world).filter(
    ({ person, isShared }) => person === client && (viewer.id === client || isShared),
  );

export function scoreOf({ assessment, answers }: Taken, parameter: number): number | undefined {
  const parts = answers.filter((_, n) => assessment.questions[n]?.parameter === parameter);
  return parts.length > 0 ? parts.reduce((sum, one) => sum + one, 0) : undefined;
}

const serviceOfEntry = ({ assessment }: Taken) =>
  parameters.find(({ id }) => id === assessment.questions[0]?.parameter)?.service_id;

export const ofService = (entries: Taken[], service: number) =>
  entries.filter((entry) => serviceOfEntry(entry) === service);
