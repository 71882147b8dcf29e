// Since when the phone may have missed messages, as long as it has not caught up.

let missedSince: Date | undefined;

/** A gap that is still open keeps its earlier beginning. */
export function rememberGap(since: Date | undefined): void {
  if (since && (!missedSince || since < missedSince)) missedSince = since;
}

/** Gives the gap to whoever closes it, and who puts it back on failure. */
export function takeGap(): Date | undefined {
  const since = missedSince;
  missedSince = undefined;
  return since;
}
