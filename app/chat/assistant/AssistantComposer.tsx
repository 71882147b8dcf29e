import { memo, useContext } from 'react';
import { useDraft } from '../../core/session/keptDrafts';
import { ComposerRow, RoundButton } from '../room/ComposerRow';
import { LONGEST_QUESTION } from './AssistantChat';
import { AssistantChatContext, useAssistantChat } from './AssistantChatContext';
import { assistantDrafts, write } from './drafts';

/** What is written while there is no assistant yet. */
const NOBODY = 0;

/** Writes and asks. Typing draws nothing else again. */
export const AssistantComposer = memo(() => {
  const { chat, selectedService } = useContext(AssistantChatContext);
  const serviceId = selectedService?.id ?? NOBODY;
  const text = useDraft(assistantDrafts, serviceId)?.text ?? '';
  const isLocked =
    useAssistantChat(({ isStreaming, loading }) => isStreaming || loading === 'newest') ?? true;
  const length = text.trim().length;
  return (
    <ComposerRow
      text={text}
      onChangeText={(next) => write(serviceId, next)}
      isTooLong={length > LONGEST_QUESTION}
    >
      <RoundButton
        icon="send"
        label="Send"
        disabled={isLocked || length === 0 || length > LONGEST_QUESTION}
        onPress={() => chat?.send(text)}
      />
    </ComposerRow>
  );
});
