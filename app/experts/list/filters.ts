import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import type { ProviderSummary } from '../records';

export const NO_FILTER = '-No Filter-';
export const CLEAR_ALL = 'Clear All';
export const UNKNOWN = 'Unknown';

export interface ExpertFilter {
  name: string;
  type: 'single' | 'multi';
  /** At most one of a single filter. None means that the filter takes no part. */
  value: string[];
  options: string[];
  iconName: ComponentProps<typeof Ionicons>['name'];
}

/** What is chosen, by the filters' names. */
export type Choices = Record<string, string[] | undefined>;

interface Kind extends Pick<ExpertFilter, 'name' | 'iconName'> {
  /** The fixed options of a single filter. The others offer what the listed experts have. */
  options?: string[];
  valuesOf?: (expert: ProviderSummary) => string[];
  matches?: (expert: ProviderSummary, choice: string) => boolean;
}

const KINDS: Kind[] = [
  {
    name: 'gender',
    iconName: 'person-outline',
    options: ['Male', 'Female', 'Non-Binary'],
    matches: ({ gender }, choice) => gender === choice,
  },
  { name: 'languages', iconName: 'language-outline', valuesOf: ({ languages }) => languages },
  {
    name: 'ratings',
    iconName: 'star-outline',
    options: ['Unrated', '1+', '2+', '3+', '4+', '5'],
    matches: ({ ratings }, choice) =>
      choice === 'Unrated' ? ratings === 0 : ratings >= Number(choice[0]),
  },
  {
    name: 'status',
    iconName: 'checkmark-circle-outline',
    options: ['Invited', 'Not Invited'],
    matches: ({ invited }, choice) => invited === (choice === 'Invited'),
  },
  {
    name: 'specialization',
    iconName: 'ribbon-outline',
    valuesOf: ({ specialization }) => specialization,
  },
  {
    name: 'country',
    iconName: 'location-outline',
    valuesOf: ({ location }) => [location.country || UNKNOWN],
  },
];

/** The filters as the sheet shows them. A choice stays, also when no listed expert has it any more. */
export const filtersOf = (experts: ProviderSummary[], choices: Choices): ExpertFilter[] =>
  KINDS.map(({ name, iconName, options, valuesOf }) => ({
    name,
    iconName,
    type: options ? 'single' : 'multi',
    value: choices[name] ?? [],
    options: options
      ? [NO_FILTER, ...options]
      : [CLEAR_ALL, ...new Set(experts.flatMap((expert) => valuesOf?.(expert) ?? []))],
  }));

/** The filter's value once this option was picked. */
export function pick({ type, value }: Pick<ExpertFilter, 'type' | 'value'>, option: string) {
  if (type === 'single') return option === NO_FILTER ? [] : [option];
  if (option === CLEAR_ALL) return [];
  return value.includes(option) ? value.filter((one) => one !== option) : [...value, option];
}

export const hasChoice = (choices: Choices) =>
  Object.values(choices).some((value) => value && value.length > 0);

/** The experts whom every filter with a choice lets through, in their order. */
export function narrow(experts: ProviderSummary[], choices: Choices): ProviderSummary[] {
  const active = KINDS.filter(({ name }) => choices[name]?.length);
  if (active.length === 0) return experts;
  return experts.filter((expert) =>
    active.every(({ name, valuesOf, matches }) =>
      choices[name]?.some((choice) =>
        matches ? matches(expert, choice) : valuesOf?.(expert).includes(choice),
      ),
    ),
  );
}

/** Those whose name begins with the text come before those that hold it further on. */
export function searchByName(experts: ProviderSummary[], text: string): ProviderSummary[] {
  if (!text) return experts;
  const words = text.toLowerCase();
  const found = experts.map((expert) => ({
    expert,
    place: expert.name.toLowerCase().indexOf(words),
  }));
  return [
    ...found.filter(({ place }) => place === 0),
    ...found.filter(({ place }) => place > 0),
  ].map(({ expert }) => expert);
}
