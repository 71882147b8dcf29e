/*
 * Tests reading orders from the server's answers and the texts made of them. The fetch is faked,
 * so getOrders and getDependentOrder run with their real parsing. A complete sample order is the
 * base, and cases change single fields of it.
 */
import { moveTo } from '../../../jest/timeZone';
import { getDependentOrder, getOrders, type OrderHistoryEntry } from './api';
import { isFull, orderIdOf, orderTexts } from './orderTexts';

const order: OrderHistoryEntry = {
  order_id: 7,
  name: 'Care Complete',
  currency: 'USD',
  amount_usd: 120,
  start: '2024-03-05T10:00:00.000Z',
  end: '2024-04-04T10:00:00.000Z',
  sessions: 8,
  sessionTaken: 2,
  expired: false,
  dependentProduct: true,
  dependentOrders: [{ wp_order_id: 8, name: 'Elsa', email: 'elsa@family.example' }],
  dependentCount: 3,
};
/**
 * The response is built inside the mock, anew for each call, because a body can be read only once
 * and the last test makes two requests.
 */
const answer = (body: unknown, status = 200) => {
  global.fetch = jest.fn(async () => Response.json(body, { status }));
};

test.each([
  ['text', order.start, order.end],
  ['milliseconds', Date.parse('2024-03-05T10:00Z'), Date.parse('2024-04-04T10:00Z')],
  ['days without a time', '2024-03-05', '2024-04-04'],
])('an order’s time is that of the phone, from %s', (_, start, end) => {
  // Los Angeles lies behind UTC, so a bare '2024-03-05' taken as midnight UTC would show as Mar 4.
  // The case expects Mar 5.
  moveTo('America/Los_Angeles');
  expect(orderTexts({ ...order, start, end })).toEqual({
    used: '2 / 8',
    price: 'USD 120',
    duration: 'Mar 5, 2024 - Apr 4, 2024',
    sessions: '2 taken out of 8',
    dependents: '1 / 3',
  });
});

test.each([
  [42, 42],
  [' 12abc', 12],
  ['abc', undefined],
  ['', undefined],
  [0, undefined],
])('the order id %p means %p', (given, id) => {
  expect(orderIdOf(given)).toBe(id);
});

test('one odd order does not cost the others, and says nothing of what it does not tell', async () => {
  // The null entry is dropped, so two orders come out of three. The second has little more than an
  // id: its unknown counts become dashes, and it is not taken for expired or full.
  answer([null, { order_id: 1, dependentProduct: 1 }, { ...order, amount_usd: '120.50' }]);
  const [odd, whole] = await getOrders({});
  expect(odd && [odd.expired, isFull(odd), orderTexts(odd)]).toEqual([
    false,
    false,
    {
      used: '– / –',
      price: '',
      duration: ' - ',
      sessions: '– taken out of –',
      dependents: '0 / –',
    },
  ]);
  expect(whole && orderTexts(whole).price).toBe('USD 120.50');
  // One dependent on one place: 1 >= 1 is full.
  expect(isFull({ ...order, dependentCount: 1 })).toBe(true);
});

test('an answer without orders is a failure: nobody reads that nothing was bought', async () => {
  answer({});
  await expect(getOrders({})).rejects.toThrow('Something went wrong');
  await expect(getDependentOrder(7)).rejects.toThrow('Something went wrong');
});
