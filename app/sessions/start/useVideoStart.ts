import { navigate } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useInFront, useLeave } from '../../ui/useGoBack';
import { openMeeting } from '../openMeeting';
import { type ChannelAccess, type JoinInfo, startInAppSession, startWebSession } from './api';
import { startOnce } from './startOnce';

type Started = { way: 'web'; uuid: string; url: string } | ({ way: 'app' } & ChannelAccess);

/** A session may be found that has been started the other way. */
const startedAs = ({ jitsi, url, uuid, uid, token }: JoinInfo): Started =>
  jitsi ? { way: 'web', uuid, url } : { way: 'app', uuid, uid, token };

const callOf = ({ uuid, uid, token }: ChannelAccess) => ({
  uuid,
  uid,
  accessToken: token,
  audioEnabled: true,
  videoEnabled: true,
});

/** The two ways to start a video session with the client of this route. Each takes it from here. */
export function useVideoStart() {
  const { user_id, service_id } = useParams<'NewSession'>();
  const leave = useLeave();
  const inFront = useInFront();

  /** For an expert who has gone on, while the client waits in the session and pays for it. */
  const offer = (started: Started) => {
    const join = () =>
      started.way === 'web' ? void openMeeting(started) : navigate('InAppSession', callOf(started));
    showSnackbar('Your video session has started', {
      action: { label: 'Join', onPress: join },
    });
  };

  // One guard for both ways: of two quick presses the second would start, and charge, another session.
  const { mutate, isPending } = useChange({
    about: ['video-start', user_id, service_id],
    mutationFn: (way: Started['way']) =>
      startOnce<Started>(
        `${user_id}/${service_id}`,
        async (uuid) =>
          way === 'web'
            ? { way, uuid, url: (await startWebSession(uuid, user_id, service_id)).url }
            : { way, ...(await startInAppSession(uuid, user_id, service_id)).data },
        startedAs,
      ),
    done: offer,
    onSuccess: (started) =>
      inFront(async () => {
        if (started.way === 'app') leave('InAppSession', callOf(started));
        else if (await openMeeting(started)) leave();
      }),
  });
  return {
    onTheWeb: () => mutate('web'),
    inTheApp: () => mutate('app'),
    isBusy: isPending,
  };
}
