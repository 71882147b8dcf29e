/*
 * Checks how a typed contact becomes a phone number, when two entries of a batch count as the same
 * contact, and which fields end up in the request body. The helpers start from emptyClient and
 * override only what a case is about, so email mode, country US and an empty last name hold
 * wherever a case says nothing else.
 */
import { bodyOf, type Contact, duplicateIn, emptyClient, formatPhone, isReady } from './newClients';

const aClient = (contact: Partial<Contact>, firstName = 'Ana') => {
  const empty = emptyClient();
  return { ...empty, firstName, contact: { ...empty.contact, ...contact } };
};
const byPhone = (number: string, country = 'US') => aClient({ mode: 'phone', number, country });

// A valid number loses its national zero, as in 06 12 34 56 78. One too short to be valid keeps
// its digits as typed, so 0 12-3 becomes +33 0123.
test.each([
  ['(202) 555-0142', 'US', '+1 2025550142'],
  ['06 12 34 56 78', 'FR', '+33 612345678'],
  ['432 1234', 'TC', '+1 6494321234'],
  ['0 12-3', 'FR', '+33 0123'],
  ['+49 1512 3456789', 'US', '+49 15123456789'],
  [' -- ', 'US', ''],
  ['+', 'US', ''],
])('%j typed for %s is the number %j', (number, country, whole) => {
  expect(formatPhone(byPhone(number, country).contact)).toBe(whole);
});

// Contacts are compared trimmed, formatted and in lower case, within one mode only. In the last
// pair the second entry is in phone mode without a number, so its email does not count.
test.each([
  [[aClient({ email: 'A@b.example ' }), aClient({ email: 'a@B.example' })], 'email: a@b.example'],
  [[byPhone('202 5550142'), byPhone('2025550142')], 'phone: +1 2025550142'],
  [[byPhone('2025550142'), byPhone('2025550142', 'GB')], undefined],
  [
    [aClient({ email: 'a@b.example' }), aClient({ mode: 'phone', email: 'a@b.example' })],
    undefined,
  ],
])('a contact may stand in a batch once (%#)', (clients, told) => {
  expect(duplicateIn(clients)).toBe(told && `Duplicate ${told}`);
});

test('what is empty is left out of a new client', () => {
  const client = aClient({ email: ' ana@b.example ' }, ' Ana ');
  const body = { first_name: 'Ana', last_name: '', service_id: 4, is_invited: true };
  expect(bodyOf(client, 4, { country: '', street: ' ' })).toEqual({
    ...body,
    email: 'ana@b.example',
  });
  expect(bodyOf(byPhone('5'), 4, { country: 'DE', street: 'Am Ufer 3 ' })).toEqual({
    ...body,
    phone: '+1 5',
    country_code: 'DE',
    street: 'Am Ufer 3',
  });
  expect([client, aClient({ email: ' ' }), aClient({ email: 'x' }, ' ')].map(isReady)).toEqual([
    true,
    false,
    false,
  ]);
});
