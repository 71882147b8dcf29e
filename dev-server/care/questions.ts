// What clients are asked before they see experts, and how an expert would answer.

import type { PreferenceField, PreferenceOption } from '../../app/experts/records';
import { type Expert, experts } from './experts.ts';
import { FITNESS } from './services.ts';

const LANGUAGES: [code: string, name: string][] = [
  ['en', 'English'],
  ['ar', 'Arabic'],
  ['nl', 'Dutch'],
  ['fr', 'French'],
  ['de', 'German'],
  ['hi', 'Hindi'],
  ['it', 'Italian'],
  ['ja', 'Japanese'],
  ['ml', 'Malayalam'],
  ['pl', 'Polish'],
  ['pt', 'Portuguese'],
  ['es', 'Spanish'],
  ['sv', 'Swedish'],
  ['ta', 'Tamil'],
  ['tr', 'Turkish'],
  ['yo', 'Yoruba'],
];
const COUNTRIES =
  'Australia,Austria,Brazil,Canada,Denmark,Egypt,France,Germany,India,Ireland,Italy,Japan,Kenya,Mexico,Netherlands,New Zealand,Nigeria,Norway,Poland,Portugal,Singapore,South Africa,Spain,Sweden,Switzerland,Turkey,United Arab Emirates,United Kingdom,United States'.split(
    ',',
  );
const GENDERS = ['Female', 'Male', 'Non-Binary'];
const AGES = ['25 - 35', '36 - 45', '46 - 55', '56 and above'];
/**
 * Numbered by first appearance among all experts, so reordering the experts can change the values
 * of the options.
 */
const SPECIALIZATIONS = [...new Set(experts.flatMap(({ specializations }) => specializations))];

const codeOf = (language: string) => LANGUAGES.find(([, name]) => name === language)?.[0] ?? '';
const plain = (texts: string[]) => texts.map((text) => ({ value: text, label: '', name: text }));

/** What the expert offers to a question, in the values of its options. */
const ANSWERS: Record<string, (expert: Expert) => (number | string)[]> = {
  // Must count from 1 just as the options in questionsOf do, or answers would match the wrong
  // specialization.
  Specialization: ({ specializations }) =>
    specializations.map((name) => SPECIALIZATIONS.indexOf(name) + 1),
  // Experts list languages by name, but the options carry codes: 'Arabic' has to become 'ar' to
  // match.
  Language: ({ languages }) => languages.map(codeOf),
  Country: ({ location }) => [location.country],
  Gender: ({ gender }) => [gender],
  // Nearly everybody begins to practise at 28.
  Age: ({ since }) => {
    // Someone practising since 2010 counts as 43 in 2025.
    const age = new Date().getFullYear() - since + 28;
    // Up to 35 is group 0, and every ten years begun after that is one more: 43 gives ceil(0.8) =
    // 1, '36 - 45'. The bounds keep younger and older experts in the first and last group.
    return [AGES[Math.min(3, Math.max(0, Math.ceil((age - 35) / 10)))] ?? ''];
  },
};
/** Apps answer these also where a service does not ask them. */
export const isQuestion = (name: string) => name in ANSWERS;

export function questionsOf(serviceId: number): PreferenceField[] {
  // Specializations of the experts who offer this service; others would lead to nobody.
  const known = new Set(
    experts
      .filter(({ services }) => services.includes(serviceId))
      .flatMap(({ specializations }) => specializations),
  );
  // Numbered before the filter, so that a value means the same specialization in every service,
  // even if the list has gaps.
  const specializations: PreferenceOption[] = SPECIALIZATIONS.map((name, index) => ({
    value: index + 1,
    label: '',
    name,
  })).filter(({ name }) => known.has(name));
  const languages = LANGUAGES.map(([value, label]) => ({ value, label, name: '' }));
  const optional = { label: '', type: 'single', required: false } as const;
  const all: PreferenceField[] = [
    {
      ...optional,
      name: 'Specialization',
      type: 'multiple',
      required: true,
      options: specializations,
    },
    { ...optional, name: 'Language', required: true, options: languages },
    { ...optional, name: 'Country', options: plain(COUNTRIES) },
    { ...optional, name: 'Gender', options: plain(GENDERS) },
    { ...optional, name: 'Age', label: 'Age group', options: plain(AGES) },
  ];
  // Fitness doesn't ask for age, yet isQuestion still accepts it.
  return serviceId === FITNESS ? all.filter(({ name }) => name !== 'Age') : all;
}

/** How many of a client's answers the expert meets. */
export const fitOf = (expert: Expert, answers: Record<string, unknown>): number =>
  Object.entries(answers).filter(([name, answer]) => {
    // Compared as strings, so '3' meets 3. A name that isn't a question offers nothing and never
    // counts.
    const offered = ANSWERS[name]?.(expert).map(String) ?? [];
    // An answer may be one value or a list; one match is enough, and a question counts once
    // however many match.
    return [answer].flat().some((value) => offered.includes(String(value)));
  }).length;
