/** A browser's field loses the focus to what opens. */
export const leaveField = () => {};

/** As far as anybody can tell here. */
export const isKeyboardOpen = () => true;

export function focusInto(part: unknown): (() => void) | undefined {
  const own = part as HTMLElement | null;
  const before = globalThis.document?.activeElement;
  // A field in it may have taken the focus already.
  if (!before || !own || own.contains(before)) return undefined;
  own.focus({ preventScroll: true });
  return () => {
    const now = document.activeElement;
    const isLost = now === document.body || own.contains(now);
    if (isLost && before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
}
