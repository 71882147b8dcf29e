/*
 * Finds the first reason why a client cannot be saved: a required field left empty, a birth date
 * after today, or a phone number with too few or too many digits. One problem is reported at a
 * time, and the order of the checks decides which.
 */
import { type Day, storedDay } from '../../../core/dates/day';
import type { Problem } from '../../../ui/useCheck';
import type { EhrClient } from '../ehrRecords';

/** In the order of the form. */
const REQUIRED = [
  'first_name',
  'last_name',
  'dob',
  'email',
  'phone',
  'gender',
  'country_code',
  'preferred_language',
  'timezone',
] as const satisfies (keyof EhrClient)[];

/** Why a client's record cannot be saved yet, if it cannot. */
export function problemOf(
  client: Partial<EhrClient>,
  today: Day,
): Problem<keyof EhrClient> | undefined {
  const born = storedDay(client.dob);
  // `dob` is replaced by the day read from it, so an unreadable date counts as empty. `find`
  // follows the order of the list and names the first gap.
  const empty = REQUIRED.find((name) => !{ ...client, dob: born }[name]);
  if (empty) return { field: empty, text: 'Please fill all required fields' };
  // Days such as `2024-03-05` sort as text in calendar order; today itself is allowed.
  if (born && born > today) {
    return { field: 'dob', text: 'Date of birth cannot be in the future' };
  }
  // Only digits count: `+49 (30) 1234-5678` has 12, within the 10 to 13 allowed.
  const { length } = (client.phone ?? '').replace(/\D/g, '');
  if (length < 10 || length > 13) {
    return { field: 'phone', text: 'Please enter a valid phone number' };
  }
}
