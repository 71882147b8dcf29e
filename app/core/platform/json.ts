/** What was saved once may be damaged or of an older version; it then counts as none. */
export function readJson(text: string | null): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
