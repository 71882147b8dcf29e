import { storedDay, today } from '../../core/dates/day';
import type { VerederDetails } from './api';

const NAMES = ['firstName', 'lastName', 'email', 'mobileNumber'] as const;

const lacks = (details: VerederDetails, fields: readonly (keyof VerederDetails)[]) =>
  fields.some((field) => !String(details[field] ?? '').trim());

/** Whether the partner has to be told more before it takes the client. */
export const isMissingDetails = (details: VerederDetails | null): boolean =>
  !details || lacks(details, [...NAMES, 'dateOfBirth']);

/** Why the form cannot be sent yet. */
export function refusalOf(details: VerederDetails): string | undefined {
  if (lacks(details, NAMES)) return 'Please fill all required fields';
  const birth = storedDay(details.dateOfBirth);
  return birth && birth <= today() ? undefined : 'Please enter a valid date of birth';
}
