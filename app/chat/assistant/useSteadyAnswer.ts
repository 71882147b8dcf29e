import { type ComponentRef, type RefObject, useLayoutEffect, useRef } from 'react';
import type {
  FlatList,
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  View,
} from 'react-native';
import type { AssistantListItem } from './records';

/** Up to this distance from the end, the list follows what is being written. */
const AT_END = 20;

/**
 * Leaves people where they read while the newest answer grows. At the end of the list it moves up as it
 * grows, until its first line has come to the top: then it stays, and goes on below. The list itself keeps
 * only whole rows in their places.
 */
export function useSteadyAnswer(
  list: RefObject<FlatList<AssistantListItem> | null>,
  newest: AssistantListItem | undefined,
) {
  const row = useRef<ComponentRef<typeof View>>(null);
  const drawn = useRef<{ id?: unknown; height: number }>({ height: 0 });
  const offset = useRef(0);
  const room = useRef(0);

  // Before the eye sees it.
  useLayoutEffect(() => {
    const before = drawn.current;
    const height = row.current?.getBoundingClientRect().height ?? 0;
    drawn.current = { id: newest?.id, height };
    if (before.id !== newest?.id || before.height === height) return;
    const isAtTop = before.height <= room.current && height > room.current;
    if (offset.current > AT_END) {
      if (offset.current > before.height) return;
      offset.current += height - before.height;
    } else if (isAtTop) {
      offset.current = height - room.current + AT_END + 1;
    } else return;
    list.current?.scrollToOffset({ offset: offset.current, animated: false });
  }, [list, newest]);

  return {
    row,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      room.current = nativeEvent.layout.height;
    },
  };
}
