import { useEffect, useMemo } from 'react';
import { useParams } from '../../core/navigation/useParams';
import type { AiService } from '../../core/store';
import { ChatFrame } from '../room/ChatFrame';
import { AssistantChat } from './AssistantChat';
import { AssistantChatContext } from './AssistantChatContext';
import { AssistantComposer } from './AssistantComposer';
import { AssistantHeader } from './AssistantHeader';
import { AssistantMessageList } from './AssistantMessageList';
import { useSelectedService } from './useSelectedService';

/** The client's conversation with one of the assistants. A link may put another one on the same screen. */
export function AiAssistant() {
  const { serviceId } = useParams<'AiAssistant'>();
  const service = useSelectedService(serviceId);
  return <Conversation key={service?.id} service={service} />;
}

function Conversation({ service }: { service?: AiService }) {
  const id = service?.id;
  const chat = useMemo(() => (id === undefined ? undefined : new AssistantChat(id)), [id]);
  useEffect(() => chat?.open(), [chat]);
  const shared = useMemo(() => ({ chat, selectedService: service }), [chat, service]);
  return (
    <AssistantChatContext value={shared}>
      <ChatFrame header={<AssistantHeader />} foot={<AssistantComposer />}>
        <AssistantMessageList />
      </ChatFrame>
    </AssistantChatContext>
  );
}
