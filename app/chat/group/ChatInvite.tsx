/*
 * Shows the group behind an invite and lets the user join it. The invite id from the navigation
 * parameters keys the query for the group, and `Loaded` draws the spinner, the group or the
 * failure from that query. Joining is a mutation of its own that starts with a press and, once the
 * server has agreed, leads to the `Chat` screen.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { ConnectivityError, messageOf, ServerError } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { Page } from '../../ui/Page';
import { showSnackbar } from '../../ui/snackbar';
import { DefaultText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import { Avatar } from '../Avatar';
import { acceptInvite, getInvite, groupKeys } from './api';

/** Where an invite link leads: shows the group, and joins it when the user wants to. */
export function ChatInvite() {
  const { inviteId } = useParams<'ChatInvite'>();
  const navigation = useNavigation();
  const inFront = useInFront();
  const invite = useQuery({
    queryKey: groupKeys.invite(inviteId),
    queryFn: () => getInvite(inviteId),
  });
  // The invite id is all that the server is given: the group is not named, and a failed join
  // leaves the group on the screen for another press.
  const join = useChange({
    mutationFn: () => acceptInvite(inviteId),
    // `popTo` goes back to a `Chat` screen that is already in the stack instead of putting a
    // second one on top. If there is none, a new one takes the place of this screen.
    onSuccess: (answer) => {
      // The answer or its message may be absent; the join counts as done either way, and the user
      // still moves on.
      if (answer?.message) showSnackbar(answer.message);
      // The group itself reaches the lists through the chat socket. One may lie beneath.
      inFront(() => navigation.dispatch(StackActions.popTo('Chat')));
    },
  });

  return (
    <Page title="Invite" size={24}>
      <Loaded
        query={invite}
        waiting={
          <View style={styles.centre}>
            <Spinner size="large" />
          </View>
        }
        failed={mayRecover(invite.error) ? undefined : refused}
      >
        {(data) => (
          <View style={styles.centre}>
            <Avatar of="group" uri={data.room.img} size={120} />
            <DefaultText size={18} style={styles.text}>
              {data.room.name}
            </DefaultText>
            <Small poppins color={PALETTE.gray[500]}>
              Zevanor Group Invite
            </Small>
            <FormButton
              label="Join Group"
              isBusy={join.isPending}
              onPress={() => join.mutate()}
              style={styles.button}
            />
          </View>
        )}
      </Loaded>
    </Page>
  );
}

/**
 * Drawn for errors that `mayRecover` rules out, such as a `ServerError` with status 404, and
 * offers nothing but the error's text. For status 500 or a `ConnectivityError`, `failed` is
 * undefined, which leaves the failure view to `Loaded`.
 */
const refused = (error: Error) => <Notice tone="error" title={messageOf(error)} />;

/** A refused invite stays refused; a server in trouble or a lost connection does not. */
const mayRecover = (error: unknown) =>
  error instanceof ConnectivityError || (error instanceof ServerError && error.statusCode === 500);

const styles = StyleSheet.create({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    padding: SPACE.xl,
  },
  text: { textAlign: 'center' },
  button: { width: 200, marginTop: SPACE.lg },
});
