// In Unicode the Arabic and the Persian zero begin a row of sixteen, the Hindi and the Bengali one are
// the seventh there.
const latin = (digit: string) => String((digit.charCodeAt(0) - (digit < 'ऀ' ? 0 : 6)) % 16);

/** Some keyboards have digits of their own, in which no server knows a code or a phone number. */
export const latinDigits = (text: string): string => text.replace(/[٠-٩۰-۹०-९০-৯]/g, latin);

/** A code as it was sent: who copies one easily brings blanks along, such as those of "123 456". */
export const codeOf = (text: string): string => latinDigits(text).replace(/[\s-]/g, '');

/**
 * The number that a typed text is; none for a text that is more or less than one. Half of the world
 * types a comma before the decimals, and some keyboards have digits of their own.
 */
export function readNumber(text: string): number | undefined {
  const plain = latinDigits(text.trim()).replace(/[,٫]/, '.');
  return /^(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : undefined;
}

// Made once: a phone takes longer to make one than to write a figure.
const plain = new Intl.NumberFormat('en-US', { maximumFractionDigits: 2 });

/** For example "7,412" or "65.5". */
export const plainValue = (value: number) => plain.format(value);

/** Without the dust that reckoning leaves: 64.1 less 1 is 63.1, not 63.099999999999994. */
export const rounded = (value: number, decimals: number): number => Number(value.toFixed(decimals));
