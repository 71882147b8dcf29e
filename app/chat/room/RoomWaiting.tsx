/*
 * Combines the usual frame, a header with a grey bar for the name, and the pulsing bubbles, so
 * little moves once the room takes their place.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Skeleton } from '../../ui/Skeleton';
import { ChatFrame } from './ChatFrame';
import { HistoryPlaceholder } from './HistoryPlaceholder';
import { RoomHeader } from './RoomHeader';

/** In place of a room that the phone does not know yet. */
export const RoomWaiting = ({ of }: Pick<ComponentProps<typeof RoomHeader>, 'of'>) => (
  <ChatFrame
    header={
      <RoomHeader of={of}>
        <Skeleton style={styles.title} />
      </RoomHeader>
    }
  >
    <HistoryPlaceholder />
  </ChatFrame>
);

/**
 * Needs a size of its own, as there is no text to give it one.
 */
const styles = StyleSheet.create({ title: { width: '55%', height: 16 } });
