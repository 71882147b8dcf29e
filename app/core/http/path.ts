/**
 * Builds a path in which each value is exactly one segment, whatever it holds:
 * path`/chat/${roomId}/messages`.
 */
export function path(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return texts.reduce((built, text, i) => built + segment(values[i - 1]) + text);
}

function segment(value: string | number | undefined): string {
  const text = String(value ?? '');
  // These would lead to another endpoint even when encoded.
  if (text === '' || text === '.' || text === '..') throw new Error('Something went wrong');
  return encodeURIComponent(text);
}

/** A form-encoded query with its question mark; values that are absent are left out. */
export function query(params: Record<string, string | number | boolean | undefined>): string {
  const given = Object.entries(params).filter(([, value]) => value !== undefined);
  return `?${new URLSearchParams(given.map(([key, value]) => [key, String(value)]))}`;
}
