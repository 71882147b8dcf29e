/*
 * Checks at which hours the greeting changes and how a name is shortened.
 */
import { greetingAt, shortName } from './greeting';

test('the greeting follows the hours of the day', () => {
  // Keeps the hours whose greeting differs from that of the hour before. Hour 0 looks at (0 + 23)
  // % 24 = 23, so midnight is no change.
  const changes = Array.from({ length: 24 }, (_, hour) => hour)
    .filter((hour) => greetingAt(hour) !== greetingAt((hour + 23) % 24))
    .map((hour) => [hour, greetingAt(hour)]);
  expect(changes).toEqual([
    [5, 'head-greet-morning'],
    [12, 'head-greet-afternoon'],
    [18, 'head-greet-evening'],
    [20, 'hi'],
  ]);
});

test.each([
  ['Maya Lindqvist', 'Maya'],
  ['Dr. Amara Singh', 'Dr. Amara'],
  ['Prof. Dr. Weber', 'Prof. Dr. Weber'],
  ['', ''],
])('%j is greeted as %j', (name, short) => {
  expect(shortName(name)).toBe(short);
});
