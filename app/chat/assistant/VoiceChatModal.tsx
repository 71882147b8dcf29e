/*
 * Lays a modal card over a backdrop for a spoken conversation: a line of status, a moving picture
 * and the messages so far. It only shows state: the status comes from the assistant's context and
 * the messages from the chat store, while starting and ending a session happens elsewhere. The
 * backdrop, the close button and the overlay itself all lead to the same onClose, which the caller
 * supplies. The status picks the hint, and the hint in turn decides whether the picture still
 * moves.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useContext } from 'react';
import { type ListRenderItem, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop, Overlay } from '../../ui/Overlay';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { BACKDROP, COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { ConversationList } from '../room/ConversationList';
import { AssistantChatContext, useAssistantChat } from './AssistantChatContext';
import { AssistantMessageBubble } from './AssistantMessageBubble';
import type { AssistantListItem } from './records';
import { VoicePicture } from './VoicePicture';
import type { VoiceStatus } from './VoiceSession';

const LISTENING = 'Say something — we are listening';
/**
 * Besides being shown, this text is compared with the current hint to tell whether the
 * conversation is over. A status given different words would keep the waves going.
 */
const FAILED = 'Connection error. Try again.';
/**
 * Being keyed by every VoiceStatus, it stops compiling when a status is added without a hint.
 */
const HINTS: Record<VoiceStatus, string> = {
  idle: LISTENING,
  connecting: 'Connecting to the AI…',
  connected: LISTENING,
  error: FAILED,
  // It was the other side that hung up.
  closed: FAILED,
};

/** Speaking with the assistant, and reading along. */
export function VoiceChatModal({ onClose }: { onClose: () => void }) {
  return (
    <Overlay visible animationType="fade" onClose={onClose}>
      <Backdrop color={BACKDROP} label="Dismiss voice chat" onPress={onClose} />
      <VoiceCard onClose={onClose} />
    </Overlay>
  );
}

function VoiceCard({ onClose }: { onClose: () => void }) {
  const { voiceStatus } = useContext(AssistantChatContext);
  const { top, bottom } = useSafeAreaInsets();
  // Larger letters raise the height that the picture asks for: at a font scale of 1.5 the window
  // must be higher than 720, not 480.
  const { height, fontScale } = useWindowDimensions();
  return (
    <View style={[styles.centre, { paddingTop: top + SPACE.md, paddingBottom: bottom + SPACE.md }]}>
      <View style={styles.card} accessibilityViewIsModal>
        <View style={styles.head}>
          <BoldText size={16} accessibilityRole="header" style={styles.title}>
            Voice chat
          </BoldText>
          <ToolButton label="Close voice chat" onPress={onClose}>
            <Ionicons name="close" size={22} color={COLORS.textColorMid} />
          </ToolButton>
        </View>
        <DefaultText
          size={14}
          color={COLORS.textColorMid}
          accessibilityLiveRegion="polite"
          style={styles.hint}
        >
          {HINTS[voiceStatus]}
        </DefaultText>
        {/* A phone on its side has no room for it, nor has a small one with large letters. */}
        {height > 480 * fontScale ? <VoicePicture isOver={HINTS[voiceStatus] === FAILED} /> : null}
        <Spoken isConnecting={voiceStatus === 'connecting'} />
      </View>
    </View>
  );
}

/** What both sides say, the newest at the bottom. */
function Spoken({ isConnecting }: { isConnecting: boolean }) {
  // Missing messages count as none. The line for an empty conversation then shows, except while
  // connecting, when the space stays blank.
  const messages = useAssistantChat((state) => state.messages) ?? [];
  return (
    <View style={styles.spoken}>
      {messages.length > 0 ? (
        <ConversationList
          data={messages}
          written={messages.length}
          isSmooth
          renderItem={renderItem}
          initialNumToRender={12}
        />
      ) : isConnecting ? null : (
        <DefaultText size={13} color={PALETTE.gray[500]} style={styles.empty}>
          Your messages will appear here as you talk.
        </DefaultText>
      )}
    </View>
  );
}

/**
 * Defined once outside the component, so the list is handed the same function at each render.
 */
const renderItem: ListRenderItem<AssistantListItem> = ({ item }) => (
  <AssistantMessageBubble item={item} />
);

/**
 * The centring layer covers the screen but takes no touches itself, so a tap beside the card
 * reaches the backdrop. The list asks for 360 and gives way down to 220 when the card meets its
 * limit of 88%.
 */
const styles = StyleSheet.create({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    pointerEvents: 'box-none',
  },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '88%',
    borderRadius: RADIUS.lg,
    overflow: 'hidden',
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: SPACE.lg, paddingTop: SPACE.xs },
  title: { flex: 1 },
  hint: { paddingHorizontal: SPACE.lg, textAlign: 'center' },
  // As high from the beginning as there is room for: a card that grew with each word would be restless.
  spoken: {
    height: 360,
    minHeight: 220,
    flexShrink: 1,
    backgroundColor: COLORS.lightBg,
  },
  empty: { margin: SPACE.xl, textAlign: 'center' },
});
