/*
 * A confirming popup whose Delete ends the company link through `disconnectCorp`. On success it
 * closes, together with the company screen if that lies right below, and passes the remaining
 * active services on to `followPlans`; Cancel merely goes back.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { ButtonPair } from '../../ui/ButtonPair';
import { NoticeSheet } from '../../ui/NoticeSheet';
import { useChange } from '../../ui/useChange';
import { useGoBack, useInFront } from '../../ui/useGoBack';
import { followPlans } from '../plans/joinPlan';
import { disconnectCorp } from './api';

/** Asks before the client leaves the company and its plans. */
export function DisconnectCorp() {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const inFront = useInFront();
  const departure = useChange({
    final: 'Please wait',
    mutationFn: disconnectCorp,
    onSuccess: (left) => {
      inFront(() => {
        // Counts from the end, so the popup has to be on top here. With the routes Home,
        // Corporate, popup it finds 'Corporate' and two are popped, back to Home; with another
        // name or no state only the popup goes.
        const below = navigation.getState()?.routes.at(-2)?.name;
        navigation.dispatch(StackActions.pop(below === 'Corporate' ? 2 : 1));
      });
      void followPlans(left?.activeServices);
    },
  });
  return (
    <NoticeSheet
      snapPoints={['20%']}
      about="Are you sure you want to disconnect from current Corporate?"
    >
      <ButtonPair
        no={{ label: 'Cancel', onPress: goBack }}
        yes={{
          label: 'Delete',
          tone: 'danger',
          // Nobody can press it again while the popup leaves.
          isBusy: departure.isPending || departure.isSuccess,
          onPress: () => departure.mutate(),
        }}
      />
    </NoticeSheet>
  );
}
