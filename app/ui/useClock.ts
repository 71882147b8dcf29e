import { useCallback, useState } from 'react';
import { useRefetchOnFocus } from './useRefetchOnFocus';

/**
 * What `read` makes of the present time: the hour, or the day. Phones keep an app for days, so it is
 * read again whenever the user comes back.
 */
export function useClock<T extends string | number>(read: () => T): T {
  const [value, setValue] = useState(read);
  const readAgain = useCallback(() => setValue(read()), [read]);
  useRefetchOnFocus(readAgain, readAgain);
  return value;
}
