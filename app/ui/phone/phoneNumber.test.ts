import { composePhone, isValidPhone, normalizePhoneIdentifier } from './phoneNumber';

test.each([
  ['+44 7911 123456', '+44 7911123456'],
  [' +44 (0)7911-123456 ', '+44 7911123456'],
  ['+1-649 2311234', '+1 6492311234'],
  ['12', '12'],
  ['  ', ''],
])('%j is known to the server as %j', (typed, known) => {
  expect(normalizePhoneIdentifier(typed)).toBe(known);
});

test.each([
  ['2311234', '+1-649', '+1 6492311234'],
  // The area code stands in the dial code and in what was typed.
  ['6492311234', '+1-649', '+1 6492311234'],
  ['07797 712345', '+441534', '+44 7797712345'],
  ['712345', '+441534', '+44 1534712345'],
  // Typed whole, and sent before the field has taken its country over.
  ['+33 6 12 34 56 78', '+1', '+33 612345678'],
  ['0033612345678', '+33', '+33 612345678'],
])('%s under %s is %s', (value, dialCode, phone) => {
  expect(composePhone({ value, dialCode })).toBe(phone);
});

test('an empty or impossible number is none', () => {
  expect(isValidPhone(composePhone({ value: '', dialCode: '+1' }))).toBe(false);
  expect(isValidPhone(composePhone({ value: '5550100', dialCode: '+1' }))).toBe(false);
});
