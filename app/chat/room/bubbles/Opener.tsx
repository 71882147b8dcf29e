import { type ComponentProps, createContext, useContext } from 'react';
import { Pressable } from 'react-native';
import { useOwnTap } from '../../../ui/useOwnTap';

/** What holding a bubble does. */
export const BubbleHold = createContext<(() => void) | undefined>(undefined);
export const HOLD_MS = 250;

/** What opens a part of a bubble by a tap. A photo fills most of it, so holding it is holding the bubble. */
export const Opener = ({ onPress, ...pressable }: ComponentProps<typeof Pressable>) => (
  <Pressable
    accessibilityRole="button"
    delayLongPress={HOLD_MS}
    onLongPress={useContext(BubbleHold)}
    {...pressable}
    onPress={useOwnTap(Boolean(pressable.disabled), onPress)}
  />
);
