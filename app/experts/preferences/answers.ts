import type {
  PreferenceAnswers,
  PreferenceField,
  PreferenceFormSchema,
  PreferenceOption,
  SavedPreferences,
  Value,
} from '../records';

/** Null, as the empty text, stands for no preference. */
export type Answer = Value | Value[] | null;
/** By the questions' names, while they are being answered. */
export type Answers = Record<string, Answer>;

const NO_PREFERENCE = 'no preference';

/** The server gives some values as text and some as numbers. */
export const isSame = (one: Answer, other: Answer) => String(one) === String(other);

export const hasValue = (answer: Answer | undefined): answer is Value | Value[] =>
  answer != null && answer !== '';

export const textOf = ({ label, name }: PreferenceOption) => label || name;

export const isChosen = (option: PreferenceOption, answer: Answer | undefined) =>
  Array.isArray(answer)
    ? answer.some((one) => isSame(one, option.value))
    : hasValue(answer) && isSame(answer, option.value);

/** What the form shows before the client changes anything: the saved answers, else the usual ones. */
export function answersFrom(
  { fields }: PreferenceFormSchema,
  saved: SavedPreferences | null | undefined,
): Answers {
  if (!saved) {
    const first = fields.find(({ name }) => name === 'Specialization')?.options[0];
    return {
      ...(first && { Specialization: [first.value] }),
      Language: 'en',
      Country: '',
      Gender: '',
      Age: '',
    };
  }
  const known = saved.preference.filter(({ name }) => fields.some((field) => field.name === name));
  return Object.fromEntries(
    known.map(({ name, value }) => [
      name,
      Array.isArray(value) ? value.map((item) => item.value) : (value?.value ?? null),
    ]),
  );
}

/** The answer after an option was pressed, or "No preference", which is null. */
export function changed(
  { type }: Pick<PreferenceField, 'type'>,
  answer: Answer | undefined,
  value: Value | null,
): Answer {
  if (type !== 'multiple') return value;
  if (value === null) return [];
  if (isSame(value, NO_PREFERENCE)) return [value];
  const chosen = Array.isArray(answer) ? answer : [];
  const next = chosen.some((one) => isSame(one, value))
    ? chosen.filter((one) => !isSame(one, value))
    : [...chosen, value];
  return next.length > 1 ? next.filter((one) => !isSame(one, NO_PREFERENCE)) : next;
}

/** No preference is an answer, too. A list needs something in it. */
export function isAnswered({ name }: PreferenceField, answers: Answers): boolean {
  const answer = answers[name];
  return answer !== undefined && !(Array.isArray(answer) && answer.length === 0);
}

/** What is sent: no preference is left out. */
export function bodyOf(answers: Answers): PreferenceAnswers {
  const isMeant = (value: Answer): value is Value =>
    hasValue(value) && !isSame(value, NO_PREFERENCE);
  const body: PreferenceAnswers = {};
  for (const [name, answer] of Object.entries(answers)) {
    const meant = Array.isArray(answer) ? answer.filter(isMeant) : answer;
    if (Array.isArray(meant) ? meant.length > 0 : isMeant(meant)) body[name] = meant as Value;
  }
  return body;
}

/** Options that begin with the search come before those that hold it further on. */
export function findOptions(options: PreferenceOption[], search: string): PreferenceOption[] {
  const wanted = search.trim().toLowerCase();
  const places = options.map((option) => textOf(option).toLowerCase().indexOf(wanted));
  return [
    ...options.filter((_, i) => places[i] === 0),
    ...options.filter((_, i) => (places[i] ?? -1) > 0),
  ];
}
