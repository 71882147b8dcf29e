/*
 * Submits the preferences as a task and then rewrites the navigation state, so that a fresh list
 * of experts stands where the wizard was. If the submission fails, the wizard stays where it is.
 */
import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useInFront } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import type { PreferenceFormSchema } from '../records';
import { type MatchMethod, submitPreferences } from './submitPreferences';

/** Sends the preferences, and puts the experts who match them in the wizard's place. */
export function useSubmission(service_id: number) {
  const task = useTask();
  const [isDone, setDone] = useState(false);
  const inFront = useInFront();
  const openList = useOpenList(service_id);
  return {
    submit: (form: PreferenceFormSchema, ownZone: string, method: MatchMethod) =>
      task.run('submit', async () => {
        await submitPreferences({ service_id, form, ownZone, method });
        // The task ends here, but isRunning stays true through this flag, so the wizard does not
        // look ready for another submission while the list opens.
        setDone(true);
        inFront(openList);
      }),
    isRunning: task.doing !== undefined || isDone,
  };
}

function useOpenList(service_id: number) {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () =>
    navigation.dispatch((state) => {
      // With Home, SwitchList and the wizard on the stack, own is 2 and first is 1, which leaves
      // Home and one new SwitchList.
      const own = state.routes.findIndex((route) => route.key === key);
      // The client came from the list, which would lie beneath the new one.
      const first = state.routes[own - 1]?.name === 'SwitchList' ? own - 1 : own;
      const routes = [
        ...state.routes.slice(0, first),
        { name: 'SwitchList', params: { service_id } },
      ];
      // The index must point at the last route of the new, possibly shorter, array.
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
}
