import { type Day, storedDay } from '../../../core/dates/day';
import type { EhrClient } from '../ehrRecords';

const REQUIRED = [
  'first_name',
  'last_name',
  'email',
  'phone',
  'gender',
  'country_code',
  'timezone',
  'preferred_language',
] as const satisfies (keyof EhrClient)[];

/** Why a client's record cannot be saved yet, if it cannot. */
export function problemOf(client: Partial<EhrClient>, today: Day): string | undefined {
  const born = storedDay(client.dob);
  if (!born || REQUIRED.some((name) => !client[name])) return 'Please fill all required fields';
  if (born > today) return 'Date of birth cannot be in the future';
  const { length } = (client.phone ?? '').replace(/\D/g, '');
  if (length < 10 || length > 13) return 'Please enter a valid phone number';
}
