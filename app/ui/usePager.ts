import { useEffect, useRef, useState } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
  ScrollViewProps,
} from 'react-native';

/** A horizontal scroll area whose pages are as wide as itself, moved by swipes and by its owner. */
export function usePager() {
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(0);
  /** The other page that a swipe has brought into view; the same one otherwise. */
  const [beside, setBeside] = useState(0);
  const area = useRef<ScrollViewInstance>(null);
  /** Where the owner is scrolling to; the pages on the way are nobody's choice. */
  const heading = useRef<number | null>(null);
  const current = useRef(page);
  useEffect(() => {
    current.current = page;
  }, [page]);

  const goTo = (next: number, { animated = true } = {}) => {
    heading.current = width > 0 ? next : null;
    area.current?.scrollTo({ x: next * width, animated });
    setPage(next);
    setBeside(next);
  };

  // The page stays when the phone turns.
  useEffect(() => {
    if (width > 0) area.current?.scrollTo({ x: current.current * width, animated: false });
  }, [width]);

  const takeOver = () => {
    heading.current = null;
  };

  const scroll = {
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 128,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // A browser takes a hidden area back to its begin, and tells of it a moment later.
      if (width <= 0 || nativeEvent.layoutMeasurement.width <= 0) return;
      const place = nativeEvent.contentOffset.x / width;
      const shown = Math.round(place);
      if (heading.current === null) {
        setPage(shown);
        setBeside(place > shown ? Math.ceil(place) : Math.floor(place));
      } else if (heading.current === shown) heading.current = null;
    },
    onTouchStart: takeOver,
    onScrollBeginDrag: takeOver,
  } satisfies ScrollViewProps;

  return { area, width, page, beside, goTo, scroll };
}
