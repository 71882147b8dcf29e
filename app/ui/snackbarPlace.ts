import type { GestureResponderEvent } from 'react-native';

interface Span {
  top: number;
  bottom: number;
}

const GAP = 12;
/** Taller things, such as a page that was scrolled, are no button or field. */
const TALLEST = 160;

/** The last two that the user touched: a field and the button under it, say. */
let touched: Element[] = [];

export function remember({ target }: GestureResponderEvent) {
  touched = [...touched.slice(-1), target as unknown as Element];
}

/** Where they are now, since the keyboard moves them. */
export const touchedPlaces = (): Span[] =>
  touched
    // There is none for what has left the screen since.
    .filter((thing) => thing?.isConnected)
    .map((thing) => thing.getBoundingClientRect())
    .filter(({ height }) => height > 0 && height < TALLEST);

/** How far a bar has to rise so that it covers none of the things, which may stand on each other. */
export function riseOver(things: Span[], bar: Span): number {
  let { top, bottom } = bar;
  for (const thing of [...things].sort((a, b) => b.bottom - a.bottom)) {
    if (thing.top >= bottom + GAP || thing.bottom + GAP <= top) continue;
    const rise = bottom - (thing.top - GAP);
    top -= rise;
    bottom -= rise;
  }
  // Where there is no room above them it stays at the foot.
  return top < 0 ? 0 : bar.bottom - bottom;
}
