import { useParams } from '../../core/navigation/useParams';
import { useChange } from '../../ui/useChange';
import { useInFront, useLeave } from '../../ui/useGoBack';
import { openMeeting } from '../openMeeting';
import { type ChannelAccess, type JoinInfo, startInAppSession, startWebSession } from './api';
import { startOnce } from './startOnce';

type Started = { way: 'web'; uuid: string; url: string } | ({ way: 'app' } & ChannelAccess);

function startedAs({ jitsi, url, uuid, uid, token }: JoinInfo): Started | undefined {
  if (jitsi) return url ? { way: 'web', uuid, url } : undefined;
  return token ? { way: 'app', uuid, uid, token } : undefined;
}

/** The two ways to start a video session with the client of this route. Each takes it from here. */
export function useVideoStart() {
  const { user_id, service_id } = useParams<'NewSession'>();
  const leave = useLeave();
  const inFront = useInFront();

  // One for both ways: of two quick presses the second would start, and charge, another session.
  const { mutate, isPending } = useChange({
    final: 'Starting the session…',
    mutationFn: (way: Started['way']) =>
      startOnce<Started>(
        // Each way has a session of its own: the other one is for an expert who cannot open this.
        `${user_id}/${service_id}/${way}`,
        async (uuid) =>
          way === 'web'
            ? { way, uuid, url: (await startWebSession(uuid, user_id, service_id)).url }
            : { way, ...(await startInAppSession(uuid, user_id, service_id)).data },
        startedAs,
      ),
    onSuccess: (started) =>
      inFront(async () => {
        if (started.way === 'app') {
          const { uuid, uid, token } = started;
          const call = { accessToken: token, audioEnabled: true, videoEnabled: true };
          leave('InAppSession', { uuid, uid, ...call });
        } else if (await openMeeting(started)) leave();
      }),
  });
  return {
    onTheWeb: () => mutate('web'),
    inTheApp: () => mutate('app'),
    isBusy: isPending,
  };
}
