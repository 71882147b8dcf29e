/*
 * Draws the input row for the selected assistant. The text lives in the drafts under that
 * assistant's id, so each keystroke goes out through `write` and comes back through `useDraft`.
 * The end slot offers voice only while the field holds nothing but blanks; sending hands the draft
 * to the chat, which checks it once more.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { useDraft } from '../../core/session/keptDrafts';
import { ToolButton } from '../../ui/ToolButton';
import { COLORS, PALETTE } from '../../ui/theme';
import { ComposerRow, RoundButton } from '../room/ComposerRow';
import { canAsk, LONGEST_QUESTION } from './AssistantChat';
import { AssistantChatContext, useAssistantChat } from './AssistantChatContext';
import { assistantDrafts, NOBODY, write } from './drafts';

/** Writes and asks. Typing draws nothing else again. */
export const AssistantComposer = memo(() => {
  const { chat, selectedService, setIsVoiceMode } = useContext(AssistantChatContext);
  const serviceId = selectedService?.id ?? NOBODY;
  const text = useDraft(assistantDrafts, serviceId)?.text ?? '';
  // Without a chat the hook gives undefined, and both defaults then lock the buttons: not free for
  // sending, still loading for voice.
  const isFree = useAssistantChat(canAsk) ?? false;
  const isLoading = useAssistantChat(({ loading }) => loading === 'newest') ?? true;
  // Counted as `send` counts it: 1024 characters with blanks around them may go, 1025 may not.
  const length = text.trim().length;
  return (
    <ComposerRow
      text={text}
      onChangeText={(next) => write(serviceId, next)}
      isTooLong={length > LONGEST_QUESTION}
      end={
        length > 0 ? undefined : (
          <ToolButton
            label="Start voice session"
            disabled={isLoading}
            onPress={() => setIsVoiceMode(true)}
            style={styles.voice}
          >
            <MaterialIcons
              name="graphic-eq"
              size={24}
              color={isLoading ? PALETTE.gray[300] : COLORS.blueDark}
            />
          </ToolButton>
        )
      }
    >
      <RoundButton
        icon="send"
        label="Send"
        disabled={!isFree || length === 0 || length > LONGEST_QUESTION}
        onPress={() => chat?.send(text)}
      />
    </ComposerRow>
  );
});

const styles = StyleSheet.create({ voice: { height: 48 } });
