/*
 * Checks the wording of plan lengths and prices. Each case goes through `clientRequests`, as an
 * answer of the server does, so the texts meet requests whose gaps are filled in the usual way.
 */
import { moveTo } from '../../../../jest/timeZone';
import type { Sent } from '../../../core/kinds';
import { type ClientRequest, clientRequests } from '../records';
import { planLength, price, prices, validity } from './texts';

const aRequest = (about: Sent<ClientRequest>) =>
  clientRequests([{ ID: 1, ...about }])[0] as ClientRequest;
// Clocks change in between, in Europe as well as in America.
const lasting = (days: number) => {
  // `Date.UTC` carries days over into the next month: 25 + 7 is 32 February, which is 4 March in
  // 2026. The slice leaves the day without a time.
  const end = new Date(Date.UTC(2026, 1, 25 + days)).toISOString().slice(0, 10);
  return aRequest({ order: { plan_start: '2026-02-25', plan_end: end } });
};

// The two texts try their units in a different order. 210 days are 30 weeks for `planLength`,
// which tries weeks first, but 7 months for `validity`, which tries 30 days first.
test.each([
  [1, '1 day', '1 d'],
  [7, '1 week', '1 wk'],
  [10, '10 days', '10 d'],
  [28, '4 weeks', '4 wk'],
  [30, '1 month', '1 mo'],
  [84, '12 weeks', '12 wk'],
  [210, '30 weeks', '7 mo'],
  [365, '1 year', '365 d'],
  [730, '2 years', '730 d'],
  [0, '0 days', '0 d'],
  [-7, '0 days', '0 d'],
])('%i days read "%s" and "%s"', (days, long, short) => {
  expect([planLength(lasting(days)), validity(lasting(days))]).toEqual([long, short]);
});

test('a plan with times counts whole days, and one without an end none', () => {
  const plan_start = '2026-05-01T10:00:00';
  // From 10:00 on the 1st to 9:00 on the 4th the third day is not yet full, so it counts 2.
  const until = (plan_end: string) => validity(aRequest({ order: { plan_start, plan_end } }));
  expect([until('2026-05-04T09:00:00'), until('2026-05-04T10:00:00'), until('')]).toEqual([
    '2 d',
    '3 d',
    '0 d',
  ]);
});

test.each([
  ['2026-03-10T08:00:00Z', '2026-04-07T08:00:00Z'],
  ['2026-10-05T08:00:00Z', '2026-11-02T08:00:00Z'],
  ['2026-10-05T22:30:00Z', '2026-11-02T22:30:00Z'],
])('four weeks from %s stay four when the clocks change', (plan_start, plan_end) => {
  // Berlin puts its clocks back on 25 October 2026. From 10:00 to 9:00 local time the calendar
  // alone would give 27 days; the 28 times 24 hours in between make it 28.
  moveTo('Europe/Berlin');
  expect(planLength(aRequest({ order: { plan_start, plan_end } }))).toBe('4 weeks');
});

test.each<[Sent<ClientRequest>, string, string]>([
  [{}, '$--', '$--'],
  [{ price: 45, price_local: 41.4 }, '$45.00 (USD 41.40)', '$45.00 (USD 41.40) 1st order'],
  [
    { price: 45, next_order_price: 55, currency: { code: 'EUR' } },
    '$45.00',
    '$45.00, $55.00 (EUR ) next order',
  ],
])('prices of %j', (about, first, both) => {
  expect([price(aRequest(about)), prices(aRequest(about))]).toEqual([first, both]);
});
