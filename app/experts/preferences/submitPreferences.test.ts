/*
 * Runs submitPreferences against a fake fetch that keeps answers and hours in variables, as a
 * server would. The tests change the touched preferences, submit, and then compare what was kept.
 * Hours sent by POST are added and hours sent by PUT replace the others, so creating them a second
 * time would show as doubled hours.
 */
import { queryClient } from '../../core/http/queryClient';
import { expertKeys } from '../api';
import { preferenceForm } from '../records';
import { submitPreferences } from './submitPreferences';
import { touchedPreferences } from './usePreferenceForm';

const form = preferenceForm({ fields: [{ name: 'Gender' }, { name: 'Age' }] });
const submission = { service_id: 1, form, ownZone: 'Asia/Kolkata', method: 'browse' } as const;

/** What the server keeps. */
let saved: Record<string, string> | undefined;
let slots: { startTime: string }[];
let isMatchingDown: boolean;

beforeEach(() => {
  saved = undefined;
  slots = [];
  // While it is true, the last step of a submission gets a 500, after answers and hours have been
  // kept.
  isMatchingDown = false;
  global.fetch = jest.fn(async (url, init) => {
    const body = init?.body && JSON.parse(String(init.body));
    if (String(url).includes('/client-requests/')) {
      return Response.json({ message: 'Later' }, { status: isMatchingDown ? 500 : 200 });
    }
    if (String(url).includes('/client-timeslots')) {
      if (init?.method === 'POST') slots = [...slots, ...body.slots];
      if (init?.method === 'PUT') slots = body.slots;
      return Response.json(slots.map(({ startTime }) => ({ start: startTime })));
    }
    if (init?.method === 'PUT') {
      saved = body;
      return Response.json({ created: 5 });
    }
    const preference = Object.entries(saved ?? {}).map(([name, value]) => ({ name, value }));
    return Response.json({ service: 'Therapy', preference }, { status: saved ? 200 : 404 });
  });
});

// This empties the query cache. The touched answers are emptied by the submission that succeeds.
afterEach(() => queryClient.clear());
/**
 * Takes the UTC hour and minute, such as 17:30 from 2024-05-10T17:30:00.000Z. The day is left out
 * because the hours are reckoned from the day of the test run.
 */
const utcHours = () => slots.map(({ startTime }) => startTime.slice(11, 16));

it('only what was changed here is changed, whatever was read before', async () => {
  queryClient.setQueryData(expertKeys.preferences(1), { service: 'Therapy', preference: [] });
  saved = { Gender: 'Female', Age: '25 - 35' };
  slots = [{ startTime: '2024-05-10T17:30:00.000Z' }];
  touchedPreferences.change(1, { answers: { Age: '36 - 45' } });
  await submitPreferences(submission);
  expect(saved).toEqual({ Gender: 'Female', Age: '36 - 45' });
  expect(utcHours()).toEqual(['17:30']);
});

it('another try after a failure sends the same hours, and none twice', async () => {
  touchedPreferences.change(1, { slots: ['morning', 'evening'], zone: 'Asia/Tokyo' });
  isMatchingDown = true;
  await expect(submitPreferences(submission)).rejects.toThrow(
    'Error setting match preference: Later',
  );
  isMatchingDown = false;
  await submitPreferences(submission);
  // 8 AM in Tokyo is 23:00 UTC of the day before, and 8 PM is 11:00.
  expect(utcHours()).toEqual(['23:00', '11:00']);
  expect(touchedPreferences.of(1)).toBeNull();
});

it('who sends again while the first try is still under way has no hours twice', async () => {
  touchedPreferences.change(1, { slots: ['morning'], zone: 'Asia/Tokyo' });
  await Promise.all([submitPreferences(submission), submitPreferences(submission)]);
  expect(utcHours()).toEqual(['23:00']);
});
