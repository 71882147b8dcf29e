import { useEffect, useRef, useState } from 'react';
import type { Dependent } from './api';

/** Each address once, though somebody may share several orders. */
export const matching = (known: Dependent[], typed: string): string[] =>
  [...new Set(known.map(({ email }) => email))].filter((one) =>
    one.toLowerCase().includes(typed.toLowerCase()),
  );

/** The menu of known addresses under the field in which one is typed. */
export function useSuggestions(typed: string, known: Dependent[] = []) {
  const [isOpen, setOpen] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const show = (next: boolean, afterMs = 0) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setOpen(next), afterMs);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    isOpen,
    emails: matching(known, typed),
    onFocus: () => show(true),
    // A browser takes the focus from the field before it tells of the tap on a suggestion.
    onBlur: () => show(false, 200),
    onChoose: () => show(false),
    /** Opens the menu again when typing goes on after a choice. */
    onType: (text: string) => {
      if (text && !isOpen) show(true, 500);
    },
  };
}
