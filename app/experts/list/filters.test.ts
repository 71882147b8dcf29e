/*
 * Tests the filters and the search on four small experts, without any component. The experts pass
 * through `expertList`, the same reader whose type the filters work on, and results are compared
 * as names in a row, so that order counts as well as presence.
 */
import { expertList, type ProviderSummary } from '../records';
import { type Choices, filtersOf, narrow, pick, searchByName } from './filters';

const expert = (name: string, about: object = {}): ProviderSummary => {
  // What a case leaves out is filled in by the reader, and the tests lean on that: Kim has no
  // ratings here, yet is found as "Unrated". The id is the name's length, so Jan and Kim share 3;
  // nothing tested here may depend on ids.
  const [read] = expertList({ providers: [{ id: name.length, name, ...about }] }).providers;
  return read as ProviderSummary;
};

const experts = [
  expert('Dana', {
    gender: 'Female',
    languages: ['English', 'Hindi'],
    ratings: 4.6,
    location: { country: 'India' },
  }),
  expert('Anita', { gender: 'Female', languages: ['German'], ratings: 3.9, invited: true }),
  expert('Jan', { gender: 'Male', languages: ['English'], ratings: 0, location: { country: '' } }),
  expert('Kim', { specialization: ['Sleep', 'Grief'] }),
];
const names = (list: ProviderSummary[]) => list.map(({ name }) => name).join(' ');

// Options within one filter are alternatives, while different filters must all agree. German or
// Hindi lets Anita and Dana through, but Female with English leaves Dana alone. An empty array
// counts as no filter. "4+" is compared as 4, so 4.6 passes and 3.9 does not.
test.each<[Choices, string]>([
  [{}, 'Dana Anita Jan Kim'],
  [{ gender: ['Female'], languages: ['English'] }, 'Dana'],
  [{ languages: ['German', 'Hindi'] }, 'Dana Anita'],
  [{ ratings: ['4+'] }, 'Dana'],
  [{ ratings: ['Unrated'] }, 'Jan Kim'],
  [{ ratings: ['1+'] }, 'Dana Anita'],
  [{ status: ['Invited'] }, 'Anita'],
  [{ status: ['Not Invited'], gender: [] }, 'Dana Jan Kim'],
  [{ country: ['Unknown'] }, 'Anita Jan Kim'],
  [{ specialization: ['Grief'], gender: ['Male'] }, ''],
])('the filters %j let through: %s', (choices, expected) => {
  expect(names(narrow(experts, choices))).toBe(expected);
});

// Anita begins with "an" and moves ahead of Dana and Jan, who have it at index 1. A single space
// is a real search that no name meets, whereas an empty text leaves the list as it is.
test.each([
  ['an', 'Anita Dana Jan'],
  ['AN', 'Anita Dana Jan'],
  ['ita', 'Anita'],
  [' ', ''],
  ['', 'Dana Anita Jan Kim'],
])('a search for "%s" finds: %s', (text, expected) => {
  expect(names(searchByName([...experts], text))).toBe(expected);
});

test('a filter offers each value of the listed experts once, and keeps a choice that none has', () => {
  // Takes the second filter by position, so the test relies on languages following gender.
  // English, spoken by Dana and Jan, appears once, in the order of first mention. Tamil stays in
  // `value` without becoming an option.
  const [, languages] = filtersOf(experts, { languages: ['Tamil'] });
  expect(languages).toMatchObject({
    value: ['Tamil'],
    options: ['Clear All', 'English', 'Hindi', 'German'],
  });
});

// A single filter replaces its value, a multi filter adds the option at the end or takes it out if
// it was there. Each type has its own entry that empties the value.
test.each<[Parameters<typeof pick>[0], string, string[]]>([
  [{ type: 'single', value: ['Male'] }, 'Female', ['Female']],
  [{ type: 'single', value: ['Male'] }, '-No Filter-', []],
  [{ type: 'multi', value: ['Hindi'] }, 'German', ['Hindi', 'German']],
  [{ type: 'multi', value: ['Hindi', 'German'] }, 'Hindi', ['German']],
  [{ type: 'multi', value: ['Hindi', 'German'] }, 'Clear All', []],
])('%j becomes with "%s" %j', (filter, option, expected) => {
  expect(pick(filter, option)).toEqual(expected);
});
