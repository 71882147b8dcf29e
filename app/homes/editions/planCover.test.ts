/*
 * Pins down how the three cover rules judge a list of orders, with service 1 as the one asked
 * about. The first table runs two rules on the same orders to show where they part; the second
 * covers the stricter rule.
 */
import type { PlanOrder } from '../../core/store';
import { hasCountedQuota, hasQuota, isOrdered } from './planCover';

/**
 * `more` is spread last, so it can replace `active` or the whole `services` list. The cast lets
 * rows hold shapes outside the type, such as a service number sent as text.
 */
const order = (chats: number, sessions: number, more: object = {}) =>
  ({
    id: 1,
    active: true,
    services: [{ service_id: 1, chats_remaining: chats, sessions_remaining: sessions }],
    ...more,
  }) as PlanOrder;

// The two booleans are the results expected of `isOrdered` and `hasQuota`, in that order. They
// differ only for the used-up order.
test.each<[string, PlanOrder[], boolean, boolean]>([
  ['no order', [], false, false],
  ['an order with a chat left', [order(1, 0)], true, true],
  ['an order that is used up', [order(0, 0)], true, false],
  ['an inactive order', [order(5, 5, { active: false })], false, false],
  ['an order without services', [order(0, 0, { services: undefined })], false, false],
  [
    'a number sent as text',
    [order(0, 0, { services: [{ service_id: '1', sessions_remaining: 2 }] })],
    true,
    true,
  ],
  [
    'another service',
    [order(0, 0, { services: [{ service_id: 4, chats_remaining: 2 }] })],
    false,
    false,
  ],
  ['a used-up order and a fresh one', [order(0, 0), order(0, 3)], true, true],
])('%s', (_, orders, ordered, covered) => {
  expect([isOrdered(orders, 1), hasQuota(orders, 1)]).toEqual([ordered, covered]);
});

const left = (...services: object[]) => [order(0, 0, { services })];

// A missing number gives 2 + NaN, which is not above 0, so the entry covers nothing. In the
// later-entry row the first sum is 0 and the second 3, so the search must go past the first match.
test.each<[string, PlanOrder[], boolean]>([
  ['a chat left', left({ service_id: 1, sessions_remaining: 0, chats_remaining: 1 }), true],
  ['nothing left', left({ service_id: 1, sessions_remaining: 0, chats_remaining: 0 }), false],
  ['a number that is missing', left({ service_id: 1, sessions_remaining: 2 }), false],
  [
    'something left in a later entry',
    left(
      { service_id: 1, sessions_remaining: 0, chats_remaining: 0 },
      { service_id: '1', sessions_remaining: 3, chats_remaining: 0 },
    ),
    true,
  ],
  ['an inactive order', [order(1, 1, { active: false })], false],
])('sessions to talk: %s', (_, orders, covered) => {
  expect(hasCountedQuota(orders, 1)).toBe(covered);
});
