/**
 * The value of a JSON text; nothing when it is none. What was saved once may be damaged or of an older
 * version, and what others send may be anything.
 */
export function safeParse(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
