import { toDate } from '../../core/dates/dates';
import { addDays, type Day, today } from '../../core/dates/day';
import type { PickedFile } from '../../core/files/filePickers';
import { latinDigits, readNumber } from '../../core/numbers';
import type { Id } from '../../core/store';
import type { Problem } from '../../ui/useCheck';
import type { NewChallenge } from '../api';
import type { ChallengeCreateParams } from '../records';

/** What the user has chosen and typed. Empty texts stand for what is missing. */
export interface NewChallengeForm {
  mode_id: Id;
  tracker_id: Id;
  target: string;
  name: string;
  desc: string;
  start: Day;
  challenge_days: number | '';
  max_member_count: string;
  allow_manual_entry: boolean;
  is_private: boolean;
  img?: PickedFile;
}

export const emptyForm = (): NewChallengeForm => ({
  mode_id: '',
  tracker_id: '',
  target: '',
  name: '',
  desc: '',
  start: today(),
  challenge_days: '',
  max_member_count: '',
  allow_manual_entry: false,
  is_private: false,
});

export const trackerOf = ({ tracker_id }: NewChallengeForm, { trackers }: ChallengeCreateParams) =>
  trackers.find(({ id }) => String(id) === String(tracker_id));

/** "5,000", "5.000" and "5 000" are all five thousand. */
const THOUSANDS = /(\d)[.,'’\s](?=\d{3}(?!\d))/g;

/** The whole number with which a text begins, in whatever digits; 0 where there is none. */
function wholeOf(typed: string): number {
  const text = latinDigits(typed).replace(THOUSANDS, '$1');
  return Math.trunc(readNumber(text) ?? Number.parseInt(text, 10)) || 0;
}

type Fault = Problem<keyof NewChallengeForm>;

/** The first thing that is wrong. */
export function faultOf(form: NewChallengeForm, limits: ChallengeCreateParams): Fault | undefined {
  const { target, max_member_count: members } = form;
  const most = limits.max_challenge_members;
  const checks: [field: Fault['field'], isWrong: boolean, text: string][] = [
    ['mode_id', !form.mode_id, 'Challenge mode required'],
    ['tracker_id', !form.tracker_id, 'Challenge type required'],
    ['name', !form.name, 'Challenge name required'],
    ['target', !target, 'Challenge target required'],
    ['target', wholeOf(target) < 1, 'Challenge target invalid'],
    ['challenge_days', !form.challenge_days, 'Challenge days required'],
    ['max_member_count', !members, 'Challenge Max. participants required'],
    ['max_member_count', wholeOf(members) < 1, 'Challenge max participant invalid'],
    [
      'max_member_count',
      wholeOf(members) > most,
      `Challenge Max. participants can't be more than ${most}`,
    ],
    // The form may have stood open since yesterday.
    ['start', form.start < today(), "start date can't be before current date"],
  ];
  const [field, , text] = checks.find(([, isWrong]) => isWrong) ?? [];
  return field && text ? { field, text } : undefined;
}

/** From midnight to midnight here, whatever the clocks do in between. */
export function challengeOf(form: NewChallengeForm, limits: ChallengeCreateParams): NewChallenge {
  const midnight = (day: Day) => toDate(day).toISOString();
  return {
    name: form.name,
    desc: form.desc,
    mode_id: form.mode_id,
    tracker_id: form.tracker_id,
    target: wholeOf(form.target),
    start: midnight(form.start),
    end: midnight(addDays(form.start, Number(form.challenge_days))),
    is_private: form.is_private,
    max_member_count: wholeOf(form.max_member_count),
    // Of a manual tracker there are no other entries.
    allow_manual_entry: form.allow_manual_entry && !trackerOf(form, limits)?.is_manual,
    img: form.img,
  };
}
