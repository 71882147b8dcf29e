import { queryOptions } from '@tanstack/react-query';
import type { Day } from '../../core/dates/day';
import { readAgain } from '../../core/http/readAgain';
import { rounded } from '../../core/numbers';
import { TRACKER_IDS } from '../../core/store/records';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { addTrackerData, getTrackerData, trackerKeys } from '../api';
import { recordedDay } from '../entryApi';
import type { WeightData } from '../records';
import { convertToPounds } from '../units';
import { unsentChanges } from '../unsent/unsentChanges';

const { WEIGHT } = TRACKER_IDS;

/** For who has never entered one. */
export const FIRST_WEIGHT = 65;
export const FIRST_TARGET = 60;

export const LEAST = 3;
export const MOST = 300;
export const isPossible = (kilograms: number) => kilograms >= LEAST && kilograms <= MOST;

const latestOf = ({ records, last_updated }: WeightData) => ({
  figure: records.at(-1)?.value ?? FIRST_WEIGHT,
  newest: last_updated,
});

/** What a chart shows; of somebody who has entered nothing for so long the weights before that. */
async function getWeights(day: Day): Promise<WeightData> {
  const data = await getTrackerData(WEIGHT, day);
  const last = recordedDay(data.last_updated);
  if (data.records.length > 0 || !last || last >= day) return data;
  return { ...data, records: (await getTrackerData(WEIGHT, last)).records };
}

/** Weights in kilograms that the server does not have yet. */
export const weights = unsentChanges({
  name: 'weight',
  add: (_, weight) => weight,
  send: (day, newValue, at) => addTrackerData({ trackerId: WEIGHT, newValue, day, at }),
  read: async (day) => latestOf(await getWeights(day)),
  onSent: () => readAgain(trackerKeys.allData(WEIGHT)),
  onFailure: () => showFailure('Failed to update weight. Please try again.'),
  onUnclear: () =>
    showSnackbar('The connection broke while your weight was saved. Please check it.'),
});

/** The weights of the chart that ends on a day. */
export const weightDays = (day: Day) =>
  queryOptions({
    queryKey: trackerKeys.data(WEIGHT, day),
    async queryFn() {
      const tell = weights.reading(day);
      const data = await getWeights(day);
      tell(latestOf(data));
      return data;
    },
  });

/** One kilogram more or less, in either unit. */
export const stepped = (kilograms: number, step: 1 | -1) =>
  rounded(step > 0 ? Math.min(MOST, kilograms + 1) : Math.max(LEAST, kilograms - 1), 2);

/** With at most two decimals, by which weight and target are also compared. */
export const short = (kilograms: number) => rounded(kilograms, 2);

export const unitName = (isKg: boolean) => (isKg ? 'Kg' : 'Lbs');

export const inUnit = (kilograms: number, isKg: boolean) =>
  isKg ? kilograms : convertToPounds(kilograms);

/** Why a weight cannot be changed further; nothing when it can. */
export function limitText(kilograms: number, step: 1 | -1, isKg: boolean): string {
  if (step < 0 && kilograms <= LEAST) return `Minimum weight is ${isKg ? '3 kg' : '6.6 lbs'}`;
  if (step > 0 && kilograms >= MOST) return `Maximum weight is ${isKg ? '300 kg' : '660 lbs'}`;
  return '';
}
export const rangeText = (isKg: boolean) =>
  `Weight must be between ${isKg ? '3-300 kg' : '6.6-660 lbs'}`;

export const isPossibleTarget = (kilograms: number) => kilograms > 40 && kilograms < 200;

/** For example "64.50 Kg". */
export const weightText = (kilograms: number, isKg: boolean) =>
  `${inUnit(kilograms, isKg).toFixed(2)} ${unitName(isKg)}`;

/** How far it is to the target. */
export function progressText(weight: number, target: number, isKg: boolean): string {
  const more = short(short(weight) - short(target));
  if (more === 0) return 'Target achieved! 🏆';
  return `${weightText(Math.abs(more), isKg)} more to ${more > 0 ? 'lose' : 'gain'}`;
}
