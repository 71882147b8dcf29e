/*
 * Checks the form of a new challenge: which fault is named first, how typed numbers are read, and
 * what is sent. The clock stands still on the day before Berlin leaves summer time, so today is
 * known and a short challenge crosses the change. Most cases start from filled, a form without
 * faults, and alter what they are about.
 */
import { moveTo } from '../../../jest/timeZone';
import { challengeOf, emptyForm, faultOf, type NewChallengeForm } from './form';

beforeAll(() => {
  moveTo('Europe/Berlin');
  // 11:00 on 24 October in Berlin, which makes 2026-10-24 the start of each empty form.
  jest.useFakeTimers({ now: new Date('2026-10-24T09:00:00Z') });
});
afterAll(() => jest.useRealTimers());

const limits = {
  challenge_modes: [{ id: 1, name: 'Daily streak' }],
  trackers: [
    { id: 3, name: 'Step', unit: 'steps', is_manual: false },
    { id: 4, name: 'Water', unit: 'glasses', is_manual: true },
  ],
  max_challenge_days: 60,
  max_challenge_members: 50,
};
/**
 * The 50 participants are exactly the limit, which is still allowed.
 */
const filled = (part: Partial<NewChallengeForm> = {}): NewChallengeForm => ({
  ...emptyForm(),
  mode_id: 1,
  tracker_id: 3,
  name: 'Walk',
  target: '12.5',
  challenge_days: 2,
  max_member_count: '50',
  ...part,
});

test('an untouched form says what comes first', () => {
  expect(faultOf(emptyForm(), limits)).toEqual({
    field: 'mode_id',
    text: 'Challenge mode required',
  });
});

// The second row lacks both type and name, and the type is named. "1,000" must be read as a
// thousand: taken as 1 it would pass. Digits of other scripts count as numbers, while a word
// counts as 0.
test.each<[Partial<NewChallengeForm>, string | undefined]>([
  [{}, undefined],
  [{ tracker_id: '', name: '' }, 'Challenge type required'],
  [{ name: '' }, 'Challenge name required'],
  [{ target: '' }, 'Challenge target required'],
  [{ target: '0' }, 'Challenge target invalid'],
  [{ target: 'ten' }, 'Challenge target invalid'],
  [{ target: '٥٠٠٠' }, undefined],
  [{ max_member_count: '1,000' }, "Challenge Max. participants can't be more than 50"],
  [{ challenge_days: '' }, 'Challenge days required'],
  [{ max_member_count: '' }, 'Challenge Max. participants required'],
  [{ max_member_count: '0' }, 'Challenge max participant invalid'],
  [{ max_member_count: '51' }, "Challenge Max. participants can't be more than 50"],
  [{ start: '2026-10-23' }, "start date can't be before current date"],
])('%j is answered with: %s', (part, fault) => {
  expect(faultOf(filled(part), limits)?.text).toBe(fault);
});

test('a challenge runs from midnight to midnight, also when the clocks change', () => {
  // The start is midnight at UTC+2, the end midnight at UTC+1, so the two days last 49 hours.
  // Adding 48 hours would end the challenge at 23:00 on the 25th.
  expect(challengeOf(filled(), limits)).toMatchObject({
    target: 12,
    start: '2026-10-23T22:00:00.000Z',
    end: '2026-10-25T23:00:00.000Z',
  });
});

test('entries by hand are allowed only where there are others', () => {
  // One id is a number and the other a text, as trackerOf compares both as texts. Tracker 4 is
  // manual, so its tick is dropped.
  const allowed = [3, '4'].map(
    (tracker_id) =>
      challengeOf(filled({ tracker_id, allow_manual_entry: true }), limits).allow_manual_entry,
  );
  expect(allowed).toEqual([true, false]);
});
