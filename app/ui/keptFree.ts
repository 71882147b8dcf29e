import { NavigationContext } from '@react-navigation/native';
import { type ComponentRef, type RefObject, useContext, useEffect, useRef } from 'react';
import { Dimensions, TextInput, type View } from 'react-native';
import { ModalWindow } from './modalTurns';

interface Span {
  top: number;
  bottom: number;
}
interface Kept {
  thing: RefObject<ComponentRef<typeof View> | null>;
  /** In which window of the phone. */
  line: object;
  isOnShow: () => boolean;
  /** Only so much of it, from its top. */
  most?: number;
}

/** Of a field that fills the page, a message covers the foot, and not the title above it. */
export const FIELD = 160;

const kept = new Set<Kept>();

/** The `ref` of what no message may cover, such as the button that a form is sent with. */
export function useKeptFree(isHere = true, most?: number): Kept['thing'] {
  const thing = useRef<ComponentRef<typeof View>>(null);
  const navigation = useContext(NavigationContext);
  const { line } = useContext(ModalWindow);
  useEffect(() => {
    if (!isHere) return;
    const entry = { thing, line, isOnShow: () => navigation?.isFocused() ?? true, most };
    kept.add(entry);
    return () => void kept.delete(entry);
  }, [isHere, navigation, line, most]);
  return thing;
}

/** The field that somebody types in, which browsers know by another name. */
export function fieldInUse(): Element | null {
  const { currentlyFocusedInput, currentlyFocusedField } = TextInput.State as unknown as Record<
    string,
    (() => Element | null) | undefined
  >;
  return (currentlyFocusedInput ?? currentlyFocusedField)?.call(TextInput.State) ?? null;
}

const screenWidth = () => Dimensions.get('window').width;

/** Where all that must stay free in a window is now. */
export const placesIn = (window: object): Span[] =>
  [...kept]
    .filter(({ line, isOnShow }) => line === window && isOnShow())
    .map(({ thing, most }) => ({ thing: thing.current as Element | null, most }))
    .concat({ thing: fieldInUse(), most: FIELD })
    .flatMap(({ thing, most = Number.POSITIVE_INFINITY }) => {
      const place = thing?.getBoundingClientRect?.();
      // The pane of another tab lies beside the screen.
      if (!place?.height || place.right <= 0 || place.left >= screenWidth()) return [];
      return { top: place.top, bottom: Math.min(place.bottom, place.top + most) };
    });

const GAP = 12;

/** How far a bar has to rise from its place so that it covers none of the things, if it stands at `from`. */
export function riseOver(things: Span[], bar: Span, from = 0): number {
  let rise = from;
  for (const { top, bottom } of [...things].sort((a, b) => b.bottom - a.bottom)) {
    const isClear = top - GAP >= bar.bottom - rise || bottom + GAP <= bar.top - rise;
    if (!isClear) rise = bar.bottom - (top - GAP);
  }
  if (rise <= bar.top || things.length === 0) return rise;
  // There is no room above them all. A sheet gives way before its buttons do.
  const heightOf = ({ top, bottom }: Span) => bottom - top;
  const [, ...smaller] = [...things].sort((a, b) => heightOf(b) - heightOf(a));
  return riseOver(smaller, bar);
}
