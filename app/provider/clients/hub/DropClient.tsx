import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { queryClient } from '../../../core/http/queryClient';
import { useParams } from '../../../core/navigation/useParams';
import { ButtonPair } from '../../../ui/ButtonPair';
import { BackDropLoader } from '../../../ui/loaders';
import { NoticeSheet } from '../../../ui/NoticeSheet';
import { showSnackbar } from '../../../ui/snackbar';
import { DefaultText } from '../../../ui/text';
import { useChange } from '../../../ui/useChange';
import { useGoBack, useInFront } from '../../../ui/useGoBack';
import { ehrKeys } from '../api';
import { drop_client } from './api';

/** Asks before the expert ends the care of a client in one service. */
export function DropClient() {
  const { user_id, service_id } = useParams<'DropClient'>();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const inFront = useInFront();
  const drop = useChange({
    mutationFn: () => drop_client(user_id, service_id),
    // After a failure, too: the answer alone may have got lost.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: ehrKeys.clients }),
    onSuccess: () => {
      showSnackbar('Client has been successfully dropped');
      inFront(() => {
        // Neither the question nor the client's page may lie beneath the chats and offer it all again.
        const below = navigation.getState()?.routes.at(-2)?.name;
        navigation.dispatch(StackActions.pop(below === 'UserDetails' ? 2 : 1));
        navigation.navigate('Chat', undefined, { pop: true });
      });
    },
  });
  // Once it is done, the question must not come back while the sheet leaves.
  if (drop.isSuccess) return null;
  return (
    <>
      <NoticeSheet
        snapPoints={['20%']}
        about={
          <DefaultText size={15} style={styles.question}>
            Are you sure you want to drop this client ?
          </DefaultText>
        }
      >
        <ButtonPair
          no={{ label: 'Cancel', disabled: drop.isPending, onPress: goBack }}
          yes={{
            label: 'Submit',
            tone: 'danger',
            disabled: drop.isPending,
            onPress: () => drop.mutate(),
          }}
        />
      </NoticeSheet>
      {drop.isPending && <BackDropLoader isPatient text="Please wait" />}
    </>
  );
}

const styles = StyleSheet.create({ question: { textAlign: 'center' } });
