import { useFocusEffect, usePreventRemove } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { useChange } from '../../ui/useChange';
import { useLeave, useLeaveWhen } from '../../ui/useGoBack';
import { openMeeting } from '../openMeeting';
import { type ChannelAccess, type JoinInfo, startInAppSession, startWebSession } from './api';
import { startOnce } from './startOnce';

type Meeting = { url: string };

/** After a lost answer a session may be found that has been started the other way. */
const startedAs = (info: JoinInfo): Meeting | ChannelAccess =>
  info.jitsi ? { url: info.url ?? '' } : { uuid: info.uuid, uid: info.uid, token: info.token };

/** The two ways to start a video session with the client of this route. Each takes it from here. */
export function useVideoStart() {
  const { user_id, service_id } = useParams<'NewSession'>();
  const [start] = useState(() => {
    const by = (way: (uuid: string) => Promise<Meeting | ChannelAccess>) =>
      startOnce(`${user_id}/${service_id}`, way, startedAs);
    return {
      onTheWeb: by(async (uuid) => {
        // The answer may hold more, which is for the meeting alone.
        const { url } = await startWebSession(uuid, user_id, service_id);
        return { url };
      }),
      inTheApp: by(async (uuid) => (await startInAppSession(uuid, user_id, service_id)).data),
    };
  });

  // One guard for both: of two quick presses the second would start, and charge, another session.
  const { mutate, data, isPending } = useChange<boolean | ChannelAccess, keyof typeof start>({
    mutationFn: async (way) => {
      const started = await start[way]();
      return 'token' in started ? started : openMeeting(started.url);
    },
  });
  // Who left now would not learn that the client waits in a session, which has its price.
  usePreventRemove(isPending, () => {});
  useLeaveWhen(data === true);

  const leave = useLeave();
  const call = typeof data === 'object' ? data : undefined;
  useFocusEffect(
    useCallback(() => {
      if (!call) return;
      const { uuid, uid, token } = call;
      const on = { audioEnabled: true, videoEnabled: true };
      leave('InAppSession', { uuid, uid, accessToken: token, ...on });
    }, [call, leave]),
  );

  return {
    onTheWeb: () => mutate('onTheWeb'),
    inTheApp: () => mutate('inTheApp'),
    isBusy: isPending,
  };
}
