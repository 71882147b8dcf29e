/*
 * Checks the wording on an expert's card: the place, the presence with its dot, and the chips.
 */
import { PALETTE } from '../../ui/theme';
import { chipsOf, placeOf, presenceOf } from './cardTexts';

test.each([
  [{}, 'Unknown, Unknown'],
  [{ city: 'Berlin', state: 'Berlin', country: 'Germany' }, 'Berlin, Germany'],
  [{ city: 'Kochi', state: 'Kerala' }, 'Kochi, Kerala, Unknown'],
])('%j is named "%s"', (location, expected) => {
  expect(placeOf({ city: '', state: '', country: '', ...location })).toBe(expected);
});

/**
 * A day has 86,400,000 milliseconds. Counting back from now keeps the cases true on whatever day
 * they run.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

// 13 and 14 days lie on the two sides of the limit. It is exclusive, so a full 14 days are no
// longer recent. The first case shows that being online outweighs an old `lastActive`.
test.each([
  [{ isOnline: true, lastActive: daysAgo(40) }, 'Online', 'green'],
  [{ lastActive: daysAgo(13) }, 'Last online: 13 days ago', 'orange'],
  [{ lastActive: daysAgo(14) }, 'Last online: 14 days ago', 'red'],
  [{}, 'Offline', 'red'],
] as const)('%j reads "%s", with a dot in %s', (expert, text, hue) => {
  // The dot may be any shade of the hue, so another shade in the code does not break the test.
  const presence = presenceOf({ isOnline: false, ...expert });
  expect(presence.text).toBe(text);
  expect(Object.values(PALETTE[hue])).toContain(presence.dot);
});

test('a fifth specialization is only hinted at', () => {
  const all = ['Sleep', 'Anxiety', 'Burnout', 'Grief', 'Anger', 'Pain'];
  expect(chipsOf(all)).toEqual(['Sleep', 'Anxiety', 'Burnout', 'Grief', '+1']);
  // Exactly four still fit, so no hint is added.
  expect(chipsOf(all.slice(0, 4))).toHaveLength(4);
});
