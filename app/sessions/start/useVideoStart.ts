import { useRef } from 'react';
import { formatDate } from '../../core/dates/dates';
import { lookIfAllowed } from '../../core/http/look';
import { useParams } from '../../core/navigation/useParams';
import { alert } from '../../core/platform/alert';
import { useChange } from '../../ui/useChange';
import { useInFront, useLeave } from '../../ui/useGoBack';
import { openMeeting } from '../openMeeting';
import { type ChannelAccess, type JoinInfo, startInAppSession, startWebSession } from './api';
import { openSession, startSession } from './lastStart';

type Started = { way: 'web'; uuid: string; url: string } | ({ way: 'app' } & ChannelAccess);

function startedAs({ jitsi, url, uuid, uid, token }: JoinInfo): Started | undefined {
  if (jitsi) return url ? { way: 'web', uuid, url } : undefined;
  return token ? { way: 'app', uuid, uid, token } : undefined;
}

interface Wish {
  way: Started['way'];
  /** Whatever may still run. */
  isNew?: true;
}

/** The two ways to start a video session with the client of this route. Each takes it from here. */
export function useVideoStart() {
  const { user_id, service_id } = useParams<'NewSession'>();
  const leave = useLeave();
  const inFront = useInFront();

  /** What this sheet has started. It is closed where that opens, so another press means the same. */
  const unopened = useRef<Started>(undefined);
  const open = (started: Started) =>
    inFront(async () => {
      unopened.current = started;
      if (started.way === 'app') {
        const { uuid, uid, token } = started;
        const call = { accessToken: token, audioEnabled: true, videoEnabled: true };
        leave('InAppSession', { uuid, uid, ...call });
      } else if (await openMeeting(started)) leave();
    });

  // One for both ways: of two quick presses the second would start, and charge, another session.
  const { mutate, isPending } = useChange({
    final: 'Starting the session…',
    mutationFn: async ({ way, isNew }: Wish) => {
      // Each way has a session of its own: the other one is for an expert who cannot open this.
      const name = `${user_id}/${service_id}/${way}`;
      const running = isNew ? undefined : await lookIfAllowed(openSession(name));
      const earlier = running && startedAs(running);
      if (earlier) return { earlier, since: running?.start };
      const send = async (uuid: string): Promise<Started> =>
        way === 'web'
          ? { way, uuid, url: (await startWebSession(uuid, user_id, service_id)).url }
          : { way, ...(await startInAppSession(uuid, user_id, service_id)).data };
      return { started: await startSession(name, send, startedAs) };
    },
    onSuccess({ earlier, since, started }, { way }) {
      if (started) return open(started);
      // It may be last week's.
      const which = since ? `of ${formatDate(since, 'MMM D, HH:mm')}` : 'with this client';
      alert(`Your session ${which} is still open.`, undefined, [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Enter it', onPress: () => open(earlier) },
        { text: 'Start a new one', onPress: () => mutate({ way, isNew: true }) },
      ]);
    },
  });
  const press = (way: Started['way']) =>
    unopened.current?.way === way ? open(unopened.current) : mutate({ way });
  return {
    onTheWeb: () => press('web'),
    inTheApp: () => press('app'),
    isBusy: isPending,
  };
}
