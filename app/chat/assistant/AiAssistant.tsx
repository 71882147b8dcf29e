/*
 * Puts together the screen for talking to an assistant, by text or by voice. The route's service
 * id selects the service, the service gives the chat, and a context hands both to the header, the
 * list and the composer. Voice mode is kept above the conversation and replaces the message list
 * and the composer while it is on.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useParams } from '../../core/navigation/useParams';
import type { AiService } from '../../core/store';
import { ChatFrame } from '../room/ChatFrame';
import { assistantChat } from './AssistantChat';
import { AssistantChatContext } from './AssistantChatContext';
import { AssistantComposer } from './AssistantComposer';
import { AssistantHeader } from './AssistantHeader';
import { AssistantMessageList } from './AssistantMessageList';
import { useSelectedService } from './useSelectedService';
import { useVoiceSession } from './useVoiceSession';
import { VoiceChatModal } from './VoiceChatModal';

/** The client's conversation with an assistant. A link may put another one on the same screen. */
export function AiAssistant() {
  const { serviceId } = useParams<'AiAssistant'>();
  const service = useSelectedService(serviceId);
  const [isVoiceMode, setIsVoiceMode] = useState(false);
  // Under another screen nobody would know that they are heard.
  useFocusEffect(useCallback(() => () => setIsVoiceMode(false), []));
  // The key makes another assistant a new Conversation, so nothing kept inside the old one carries
  // over.
  return <Conversation key={service?.id} {...{ service, isVoiceMode, setIsVoiceMode }} />;
}

interface Props {
  service?: AiService;
  isVoiceMode: boolean;
  setIsVoiceMode: (isOn: boolean) => void;
}

function Conversation({ service, isVoiceMode, setIsVoiceMode }: Props) {
  const id = service?.id;
  const chat = useMemo(() => (id === undefined ? undefined : assistantChat(id)), [id]);
  // What open returns is the cleanup, so the chat is closed on leaving or when another takes its
  // place. Without a service there is no chat to open.
  useEffect(() => chat?.open(), [chat]);
  // Kept the same between renders, since the voice session receives it too.
  const closeVoiceMode = useCallback(() => setIsVoiceMode(false), [setIsVoiceMode]);
  const voiceStatus = useVoiceSession(chat, isVoiceMode, closeVoiceMode);
  // Built anew only when a part changes; otherwise each render here would also render all that
  // read the context.
  const shared = useMemo(
    () => ({ chat, selectedService: service, voiceStatus, setIsVoiceMode }),
    [chat, service, voiceStatus, setIsVoiceMode],
  );
  return (
    <AssistantChatContext value={shared}>
      <ChatFrame
        header={<AssistantHeader />}
        foot={isVoiceMode ? undefined : <AssistantComposer />}
      >
        {isVoiceMode ? <VoiceChatModal onClose={closeVoiceMode} /> : <AssistantMessageList />}
      </ChatFrame>
    </AssistantChatContext>
  );
}
