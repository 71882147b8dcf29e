import { CommonActions, useNavigation } from '@react-navigation/native';
import { fa_event_prefix } from '../../core/config/editions';
import { logEvent } from '../../core/diagnostics/logEvent';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { keptDrafts, useDraft } from '../../core/session/keptDrafts';
import { showFailure } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import { expertKeys, sendSwitchFeedback } from '../api';

const drafts = keptDrafts<string>('switch-reasons');

/** The client's own words on why to leave an expert, until the server has them. */
export function useOwnReason() {
  const { service_id, provider_id } = useParams<'SwitchFeedback'>();
  const name = `${service_id}-${provider_id}`;
  return {
    ownReason: useDraft(drafts, name) ?? '',
    write: (text: string) => drafts.change(name, text || null),
    discard: () => drafts.change(name, null),
  };
}

/** Tells the server why the client leaves the expert, and goes on to the other experts. */
export function useSwitch({ role, onSent }: { role: string; onSent: () => void }) {
  const { service_id, provider_id } = useParams<'SwitchFeedback'>();
  const navigation = useNavigation();
  const inFront = useInFront();

  /** To the list of the others, beneath which nothing of the expert who was left is offered any more. */
  const goOn = () =>
    navigation.dispatch((state) => {
      const left = state.routes.filter(
        ({ name }) => !['ChatBox', 'ProviderProfile', 'SwitchFeedback'].includes(name),
      );
      const routes = [...left, { name: 'SwitchList', params: { service_id } }];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });

  return useChange({
    final: `Switching your ${role}…`,
    mutationFn: (feedback: string) => sendSwitchFeedback({ provider_id, service_id, feedback }),
    onSuccess: () => {
      onSent();
      // The expert who was left must not show among those to invite, not even for a moment.
      void queryClient.resetQueries({ queryKey: expertKeys.experts(service_id) });
      inFront(goOn);
      if (fa_event_prefix) logEvent(`${fa_event_prefix}_app_therapy_se`);
    },
    onError: (error) => showFailure(messageOf(error, `Failed to switch ${role} `)),
  });
}
