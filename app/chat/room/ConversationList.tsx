import {
  type ComponentProps,
  memo,
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import type { Id } from '../../core/store';
import { COLUMN, SPACE } from '../../ui/theme';

interface Props<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatList<Item>>;
  /** Whenever this changes, the newest message comes into sight. */
  written?: Id;
  /** It glides there. */
  isSmooth?: boolean;
}

/** Messages, upside down: the newest lies at the bottom and stays there. */
export function ConversationList<Item extends { id: Id }>({
  ref,
  written,
  isSmooth = false,
  ...props
}: Props<Item>) {
  const list = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => list.current as FlatList<Item>, []);

  // Shows what was just written, also to somebody who was reading further up.
  useEffect(() => {
    if (!written) return;
    // With the next picture: now, the whole list would have to be measured an extra time.
    requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0, animated: isSmooth }));
  }, [written, isSmooth]);

  return (
    <FlatList
      ref={list}
      inverted
      keyExtractor={keyOf}
      CellRendererComponent={Cell}
      // As many as fit on a phone, so that a room is there soon; the others follow.
      initialNumToRender={14}
      // Two screens above and below the one on show: each row more is looked at with every message.
      windowSize={5}
      onEndReachedThreshold={0.5}
      maintainVisibleContentPosition={HOLD}
      keyboardDismissMode="interactive"
      style={styles.list}
      contentContainerStyle={styles.content}
      {...props}
    />
  );
}

/** New messages push the older ones up, unless the user is reading those. */
const HOLD = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

type CellProps = ComponentProps<NonNullable<FlatListProps<unknown>['CellRendererComponent']>>;

/** A list draws all its cells again when one is added. Those whose row is the same have nothing to draw. */
const Cell = memo(
  ({ cellKey, index, item, ...view }: CellProps) => <View {...view} />,
  (before, after) => {
    const [old, row] = [rowOf(before), rowOf(after)];
    return old?.type === row?.type && shallowEqual(old?.props, row?.props);
  },
);
/** A cell holds its row, and after it a separator, which conversations have not. */
const rowOf = ({ children }: CellProps) => (children as (ReactElement<object> | null)[])[0];

const keyOf = ({ id }: { id: Id }) => String(id);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { ...COLUMN, paddingVertical: SPACE.sm },
});
