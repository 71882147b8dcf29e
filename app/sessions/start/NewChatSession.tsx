import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { messageOf, ServerError } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { LoadingFullScreen } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { PopupScreen } from '../../ui/PopupScreen';
import { Screen } from '../../ui/Screen';
import { showFailure } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { CloseCross } from '../CloseCross';
import { startChatSession, stopChatSession } from '../chatSessionApi';

const statusOf = (error: unknown) => (error instanceof ServerError ? error.statusCode : undefined);

/** Starts a chat session as soon as it opens, and says so. */
export function NewChatSession() {
  const { user_id, service_id } = useParams<'NewChatSession'>();
  /** The chat shows by it whether a session is running. */
  const refreshChat = () =>
    queryClient.invalidateQueries({ queryKey: ['allotment', service_id, user_id] });

  const leave = useLeave();
  const { mutate, isSuccess, error } = useChange({
    mutationFn: () => startChatSession({ user_id, service_id }),
    retry: (failures, cause) => failures < 3 && statusOf(cause) === 500,
    // After a failure, too: a session whose answer got lost is running, and its client pays for it.
    onSettled: () => void refreshChat(),
    onError: (cause) => {
      if (statusOf(cause) === 409) return;
      showFailure(messageOf(cause));
      leave();
    },
  });
  useEffect(() => mutate(), [mutate]);

  useEffect(() => {
    if (!isSuccess) return;
    // Time to read it.
    const timer = setTimeout(leave, 1000);
    return () => clearTimeout(timer);
  }, [isSuccess, leave]);

  if (statusOf(error) === 409) return <Running refreshChat={refreshChat} />;
  return (
    <Screen>
      <CloseCross />
      {isSuccess ? (
        <Notice icon="checkmark-circle-outline" tone="success" title="Chat Session started" />
      ) : (
        <LoadingFullScreen text="Starting chat session" />
      )}
    </Screen>
  );
}

/** There can be one at a time. */
function Running({ refreshChat }: { refreshChat: () => Promise<void> }) {
  const client = useParams<'NewChatSession'>();
  const { width, height } = useWindowDimensions();
  const leave = useLeave();
  const end = useChange({
    mutationFn: () => stopChatSession(client),
    onSuccess: () => leave(),
    // After a failure too: only the answer may have got lost.
    onSettled: () => void refreshChat(),
  });
  return (
    <PopupScreen snapPoints={[width / 2]} landscapeSnapPoints={[height / 2]}>
      <Notice
        title="Active chat session already InProgress"
        action={{ label: 'End Session', isBusy: end.isPending, onPress: () => end.mutate() }}
      />
    </PopupScreen>
  );
}
