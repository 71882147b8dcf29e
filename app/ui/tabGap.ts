import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const USUAL = 20;
const LEAST = 12;

/** Whether the edge of the bar cuts a title in two, as far as that can be seen. */
function isCut(titles: number[], room: number, gap: number): boolean {
  let start = gap;
  for (const title of titles) {
    const seen = (room - start) / title;
    if (seen < 1) return seen > 0.3 && seen < 0.8;
    start += title + 2 * gap;
  }
  return false;
}

/**
 * The room at both sides of each title, in a bar that scrolls sideways: as much as lets all be seen, or
 * else such that the edge cuts one. Nobody would look for a tab that lies behind a gap.
 */
export function tabGap(titles: number[], room: number): number {
  const all = titles.reduce((sum, width) => sum + width, 0);
  const gap = Math.min(USUAL, (room - all) / titles.length / 2);
  if (gap >= LEAST) return gap;
  const near = [0, 1, 2, 3, 4, 5, 6, 7, 8].flatMap((far) => [USUAL - far, USUAL + far]);
  return near.find((one) => isCut(titles, room, one)) ?? USUAL;
}

/** The same for titles and a bar that tell how wide they are. */
export function useTabGap(count: number) {
  const [room, setRoom] = useState(0);
  const [titles, setTitles] = useState<number[]>([]);
  const widthOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.width;
  const known = titles.slice(0, count).filter(Boolean);
  return {
    gap: room > 0 && known.length === count ? tabGap(known, room) : USUAL,
    placeBar: (event: LayoutChangeEvent) => setRoom(widthOf(event)),
    placeTitle: (position: number) => (event: LayoutChangeEvent) => {
      const width = widthOf(event);
      setTitles((now) =>
        now[position] === width ? now : Object.assign([...now], { [position]: width }),
      );
    },
  };
}
