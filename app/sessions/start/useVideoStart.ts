import { navigate } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useInFront, useLeave } from '../../ui/useGoBack';
import { openMeeting } from '../openMeeting';
import { type ChannelAccess, type JoinInfo, startInAppSession, startWebSession } from './api';
import { joined, startOnce } from './startOnce';

type Started = { way: 'web'; url: string } | { way: 'app'; access: ChannelAccess };

/** A session may be found that has been started the other way. */
const startedAs = ({ jitsi, url, uuid, uid, token }: JoinInfo): Started =>
  jitsi ? { way: 'web', url: url ?? '' } : { way: 'app', access: { uuid, uid, token } };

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
  const client = `${user_id}/${service_id}`;
  const leave = useLeave();
  const inFront = useInFront();

  const openWeb = async (url: string) => {
    const isOpen = await openMeeting(url);
    if (isOpen) joined(client);
    return isOpen;
  };
  /** For an expert who has gone on, while the client waits in the session and pays for it. */
  const offer = (started: Started) => {
    const join = () => {
      if (started.way === 'web') return void openWeb(started.url);
      joined(client);
      navigate('InAppSession', callOf(started.access));
    };
    showSnackbar('Your video session has started', {
      long: true,
      action: { label: 'Join', onPress: join },
    });
  };

  // One guard for both ways: of two quick presses the second would start, and charge, another session.
  const { mutate, isPending } = useChange({
    about: ['video-start', user_id, service_id],
    mutationFn: (way: Started['way']) =>
      startOnce<Started>(
        client,
        async (uuid) =>
          way === 'web'
            ? { way, url: (await startWebSession(uuid, user_id, service_id)).url }
            : { way, access: (await startInAppSession(uuid, user_id, service_id)).data },
        startedAs,
      ),
    done: offer,
    onSuccess: (started) =>
      inFront(async () => {
        if (started.way === 'web') return (await openWeb(started.url)) && leave();
        joined(client);
        leave('InAppSession', callOf(started.access));
      }),
  });
  return {
    onTheWeb: () => mutate('web'),
    inTheApp: () => mutate('app'),
    isBusy: isPending,
  };
}
