/*
 * Wraps a bubble in a pressable that reacts to a long press and speaks for the whole message to a
 * screen reader. A hold measures the bubble in the window, and the stored frame mounts `Picker`,
 * which places its panel from it. From the panel the user gives or takes back a reaction, answers,
 * or deletes an own message; each choice also closes it. The same hold and the things to open
 * inside the bubble are offered as accessibility actions, since a screen reader may not reach the
 * children.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentRef, memo, type ReactNode, useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { type ChatMessage, typedUseSelector } from '../../../core/store';
import { appearing } from '../../../ui/motion';
import { Backdrop, Overlay } from '../../../ui/Overlay';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE, TOUCH } from '../../../ui/theme';
import { canDeleteMessage } from '../../messageRules';
import { MESSAGE_REACTION_TYPES } from '../../reactionPictures';
import { BUBBLE, type Side } from '../bubbles/Bubble';
import type { BubbleRoom } from '../bubbles/MessageBubble';
import { BubbleHold, HOLD_MS } from '../bubbles/Opener';
import { QuoteModal } from '../bubbles/QuoteModal';
import { openingsOf, spokenText } from '../bubbles/spoken';
import { askToDelete } from './askToDelete';
import { BUTTON, type Frame, getPickerPosition, PICKER_WIDTH } from './pickerPlace';
import { ReactionImage } from './ReactionImage';
import { canReact, react, reactionsOf } from './react';

/**
 * Everything but `children` is passed on to the panel unchanged.
 */
interface Props {
  message: ChatMessage;
  room: BubbleRoom;
  side: Side;
  onReply?: (message: ChatMessage) => void;
  children: ReactNode;
}

/** A bubble on which a long press offers the reactions, an answer, and taking back an own message. */
export function MessageActionPicker({ children, ...picker }: Props) {
  const { message, room, side } = picker;
  const bubble = useRef<ComponentRef<typeof View>>(null);
  // Doubles as the open flag: the panel exists while there is a frame, and closing sets it back to
  // undefined.
  const [anchor, setAnchor] = useState<Frame>();
  const [isQuoteOpen, setQuoteOpen] = useState(false);
  // One answer governs the long press, the hint, the accessibility action and the context value,
  // so none of them offers a hold that the others refuse.
  const canHold = canReact(message, room);
  // Measures at the moment of the hold, because the bubble moves as the list scrolls. The frame
  // arrives in a callback, so the panel opens only then. The empty dependency list keeps the
  // function the same between renders, and with it the value given to `BubbleHold`.
  const hold = useCallback(
    () =>
      bubble.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height })),
    [],
  );
  // An action is found again by its `name` when the system reports it. Those from `openingsOf` use
  // their label as the name, so of two with the same label the first one runs.
  const actions = [
    ...(canHold ? [{ name: 'longpress', label: 'React or reply', act: hold }] : []),
    ...openingsOf(message, () => setQuoteOpen(true)),
  ];
  return (
    <>
      <Pressable
        ref={bubble}
        delayLongPress={HOLD_MS}
        onLongPress={canHold ? hold : undefined}
        accessibilityLabel={spokenText(message, room, side === 'sender')}
        accessibilityHint={canHold ? 'Hold to react or reply' : undefined}
        accessibilityActions={actions.map(({ name, label }) => ({ name, label }))}
        onAccessibilityAction={({ nativeEvent }) =>
          actions.find(({ name }) => name === nativeEvent.actionName)?.act()
        }
        // One element for both: a room opens as fast as it has few.
        style={[BUBBLE[side], styles.bubble]}
      >
        <BubbleHold.Provider value={canHold ? hold : undefined}>{children}</BubbleHold.Provider>
      </Pressable>
      {anchor ? <Picker {...picker} anchor={anchor} onClose={() => setAnchor(undefined)} /> : null}
      {isQuoteOpen && message.parent ? (
        <QuoteModal parent={message.parent} onClose={() => setQuoteOpen(false)} />
      ) : null}
    </>
  );
}

/**
 * Mounted only while open, so the bubbles of a long list do not each subscribe to the store and
 * the window size.
 */
function Picker({
  message,
  room,
  side,
  onReply,
  anchor,
  onClose,
}: Omit<Props, 'children'> & { anchor: Frame; onClose: () => void }) {
  const { width } = useWindowDimensions();
  // Without a user this is NaN, which equals nothing: no reaction is then marked as the user's and
  // Delete is not offered.
  const userId = typedUseSelector(({ user }) => Number(user?.id));
  // Read from the message on each render, so the marks follow a change of its reactions while the
  // panel is open.
  const mine = reactionsOf(message, userId);
  // Both ids go through `Number`, so "7" and 7 count as the same person.
  const isOwn = Number(message.user_id) === userId;
  const { created_at, visible, id } = message;
  return (
    <Overlay visible animationType="fade" onClose={onClose}>
      <Backdrop color="rgba(0,0,0,0.18)" onPress={onClose} />
      <Animated.View
        accessibilityRole="menu"
        style={[styles.panel, getPickerPosition(anchor, side, width), appearing]}
      >
        <View style={styles.reactions}>
          {MESSAGE_REACTION_TYPES.map((type) => {
            // Decides both the highlight and what a tap does: a type already given is taken back,
            // another is added beside those given before.
            const isMine = mine.includes(type);
            return (
              <Press
                key={type}
                accessibilityLabel={type.replaceAll('_', ' ')}
                aria-selected={isMine}
                onPress={() => {
                  // `react` checks the room, the message and the connection itself, and may do
                  // nothing or show a failure; the panel closes either way.
                  react(message, room, isMine ? 'remove' : 'add', type);
                  onClose();
                }}
                style={[styles.reaction, isMine && styles.mine]}
              >
                <ReactionImage type={type} size={28} />
              </Press>
            );
          })}
        </View>
        <View style={styles.actions}>
          {onReply ? (
            <Action
              icon="arrow-undo-outline"
              label="Reply"
              onPress={() => {
                // The answer is written elsewhere: this only hands the message to the caller, and
                // without `onReply` the button is missing.
                onReply(message);
                onClose();
              }}
            />
          ) : null}
          {isOwn && canDeleteMessage(created_at, visible, id) ? (
            <Action
              icon="trash-outline"
              label="Delete"
              color={PALETTE.red[600]}
              onPress={() => {
                // The panel is closed before the question is put, as `askToDelete` shows an alert
                // of its own. Nothing is deleted until that is confirmed.
                onClose();
                askToDelete(message);
              }}
            />
          ) : null}
        </View>
      </Animated.View>
    </Overlay>
  );
}

const Action = memo(
  ({
    icon,
    label,
    color = COLORS.textColorMid,
    onPress,
  }: {
    /**
     * Typed by the glyph map, so a misspelt icon name fails when types are checked.
     */
    icon: keyof typeof Ionicons.glyphMap;
    label: string;
    color?: string;
    onPress: () => void;
  }) => (
    <Press accessibilityRole="menuitem" onPress={onPress} style={styles.action}>
      <Ionicons name={icon} size={18} color={color} />
      <DefaultText size={14} color={color}>
        {label}
      </DefaultText>
    </Press>
  ),
);

/**
 * `BUTTON` and `PICKER_WIDTH` are shared with the placing code. The 10 points of padding on each
 * side of the reactions are the 20 added there, so a change to one needs the other, or the row no
 * longer fits.
 */
const styles = StyleSheet.create({
  bubble: { cursor: 'auto' },
  panel: {
    position: 'absolute',
    width: PICKER_WIDTH,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  reactions: { flexDirection: 'row', padding: 10, paddingBottom: 6 },
  reaction: {
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mine: { backgroundColor: PALETTE.blue[50] },
  actions: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: PALETTE.gray[300],
  },
  action: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
});
