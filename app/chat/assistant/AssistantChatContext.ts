import { createContext, useContext, useSyncExternalStore } from 'react';
import type { AiService } from '../../core/store';
import type { AssistantChat } from './AssistantChat';
import type { VoiceStatus } from './VoiceSession';

interface Shared {
  /** Nothing while there is no assistant to talk to. */
  chat?: AssistantChat;
  selectedService?: AiService;
  voiceStatus: VoiceStatus;
  setIsVoiceMode: (isOn: boolean) => void;
}

/** The conversation on the screen, for its parts. */
export const AssistantChatContext = createContext<Shared>({
  voiceStatus: 'idle',
  setIsVoiceMode() {},
});

const noChanges = () => () => {};

/** What `pick` makes of the conversation; who asks is drawn anew only when that changes. */
export function useAssistantChat<T>(pick: (chat: ReturnType<AssistantChat['read']>) => T) {
  const { chat } = useContext(AssistantChatContext);
  return useSyncExternalStore(chat?.subscribe ?? noChanges, () => chat && pick(chat.read()));
}
