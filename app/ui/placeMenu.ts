export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

const gap = 4;
const edge = 8;
/** With less room than this under its trigger, a menu may open above it. */
const comfortable = 220;

/**
 * Where a menu stands in its window: under its trigger, or above where there is more room, and never
 * behind the keyboard.
 */
export function placeMenu(
  trigger: Rect,
  window: { width: number; height: number },
  kept: { top: number; bottom: number; keyboard: number },
  wanted: { maxHeight?: number; matchWidth?: boolean },
) {
  const top = kept.top + edge;
  const bottom = window.height - Math.max(kept.bottom, kept.keyboard) - edge;
  const under = trigger.y + trigger.height + gap;
  const roomUnder = window.height - kept.bottom - edge - under;
  const roomAbove = trigger.y - gap - top;
  const height = Math.min(wanted.maxHeight ?? Number.POSITIVE_INFINITY, comfortable);
  const isUnder = roomUnder >= height || roomUnder >= roomAbove;

  const across = wanted.matchWidth
    ? // A menu's least width would lead one beside the edge out of the window.
      { left: trigger.x, width: trigger.width, minWidth: 0 }
    : trigger.x + trigger.width / 2 <= window.width / 2
      ? {
          left: Math.max(edge, trigger.x),
          maxWidth: window.width - Math.max(edge, trigger.x) - edge,
        }
      : {
          right: Math.max(edge, window.width - trigger.x - trigger.width),
          maxWidth: Math.min(trigger.x + trigger.width, window.width - edge) - edge,
        };

  if (isUnder) {
    const tallest = Math.min(wanted.maxHeight ?? roomUnder, Math.max(roomUnder, comfortable));
    const start = Math.max(top, Math.min(under, bottom - tallest));
    return { ...across, top: start, maxHeight: Math.min(tallest, bottom - start) };
  }
  const foot = Math.min(trigger.y - gap, bottom);
  return {
    ...across,
    bottom: window.height - foot,
    maxHeight: Math.min(wanted.maxHeight ?? foot - top, foot - top),
  };
}
