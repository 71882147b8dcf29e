import { useState } from 'react';

export interface SelectOption<Value = unknown> {
  label: string;
  value?: Value;
}

/**
 * The position of the option that a select's trigger shows. It follows the owner's value, and the
 * user's choice at once; a value that no option has leaves it where it was.
 */
export function useShownOption(options: readonly SelectOption[], value: unknown) {
  const positionOf = (wanted: unknown) => options.findIndex((option) => option.value === wanted);
  const [position, setPosition] = useState(() => (value ? positionOf(value) : 0));
  const [seen, setSeen] = useState({ options, value });
  if (seen.value !== value || seen.options !== options) {
    setSeen({ options, value });
    // Options that come later, or in another order, must not leave the wrong label standing.
    const next = seen.value !== value || value ? positionOf(value) : -1;
    if (next >= 0) setPosition(next);
  }
  return [position, setPosition] as const;
}
