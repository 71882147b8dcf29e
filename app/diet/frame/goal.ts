import type { Vitals } from '../records';

/** For who has told nothing of the own body, and until it is known. */
const USUAL_GOAL = 1800;

const FACTORS: Record<string, number | undefined> = { low: 1.2, medium: 1.5, high: 1.75 };
const SEXES: Record<string, number | undefined> = { male: 5, female: -161 };

/** What a body needs in a day, by Mifflin and St Jeor; 0 where the formula says nothing. */
export function calculateIdealCalorieIntake({ weight, height, age, sex, activity }: Vitals) {
  const offset = SEXES[sex.trim().toLowerCase()];
  if (offset === undefined) return 0;
  const atRest = 10 * weight + 6.25 * height - 5 * age + offset;
  return Math.round(atRest * (FACTORS[activity.toLowerCase()] ?? 1.5));
}

/** The daily goal, from what the server holds of somebody's body; none while that is not enough. */
export function goalOf([vitals]: Vitals[] = []): number | undefined {
  if (!vitals?.weight || !vitals.height || !vitals.age) return undefined;
  return calculateIdealCalorieIntake(vitals) || undefined;
}

export const goalToShow = (vitals: Vitals[] | undefined): number => goalOf(vitals) ?? USUAL_GOAL;
