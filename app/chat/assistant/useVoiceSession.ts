import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { appState } from '../../core/platform/appState';
import { keepAwake } from '../../core/platform/keepAwake';
import type { AssistantChat } from './AssistantChat';
import { VoiceSession, type VoiceStatus } from './VoiceSession';

/** Speaks to the assistant while voice mode is on, and has both sides' words follow in the rows. */
export function useVoiceSession(
  chat: AssistantChat | undefined,
  isVoiceMode: boolean,
  closeVoiceMode: () => void,
): VoiceStatus {
  const session = useMemo(() => new VoiceSession(chat?.serviceId ?? 0), [chat]);
  const status = useSyncExternalStore(session.subscribe, session.status);

  useEffect(() => {
    if (!isVoiceMode || !chat) return;
    const onStored = chat.beginVoice();
    void session.startSession();
    // A screen that goes dark would end it, and speaking touches none.
    keepAwake(true);
    return () => {
      keepAwake(false);
      void session.endSession().then(onStored);
    };
  }, [isVoiceMode, chat, session]);

  useEffect(() => (status === 'connected' ? chat?.listen() : undefined), [status, chat]);

  // Stops listening once the user is in another app. Before the microphone is open that is no reason: the
  // question for it puts an Android app into the background, too.
  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'background' && session.isListening()) closeVoiceMode();
      }),
    [session, closeVoiceMode],
  );
  return status;
}
