import { setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import CallKeep from 'react-native-callkeep';
import { getAudioRoutes } from './headphones';

/** Ids come back in small letters. */
export type SystemCallEvent =
  /** The phone has accepted the call. */
  | { type: 'started'; id: string }
  /** It has not, since another one is under way. */
  | { type: 'refused'; id: string }
  /** The phone's sound belongs to the call. */
  | { type: 'sound' }
  /** By the app, or in the phone's own call screen. */
  | { type: 'ended'; id: string }
  /** Another call has pushed in. */
  | { type: 'held'; id: string; isHeld: boolean }
  /** In the phone's own call screen, or at the headset. The sound itself is left to the app. */
  | { type: 'muted'; id: string; isMuted: boolean };

/** The app's place in the phone's list of calls. `callUi.setup` must have run. */
export interface SystemCalls {
  on(listener: (event: SystemCallEvent) => void): () => void;
  /** Answered by an event, or never. */
  start(id: string): void;
  /** The other side is there. */
  connected(id: string): void;
  setSpeaker(id: string, isOn: boolean): void;
  /** Goes on with a call that was held. */
  resume(id: string): void;
  /** Does nothing to a call that has not been accepted yet. */
  end(id: string): void;
}

const isAndroid = Platform.OS === 'android';

/** Android takes the call for one without a picture, and would begin at the earpiece. */
async function preferSpeaker(id: string): Promise<void> {
  const routes = await getAudioRoutes();
  const isAtEar = routes.some(({ type, selected }) => selected && type === 'Phone');
  const hasHeadset = routes.some(({ type }) => type === 'Bluetooth' || type === 'Headset');
  if (isAtEar && !hasHeadset) await CallKeep.setAudioRoute(id, 'Speaker');
}

export const systemCalls: SystemCalls = {
  on(tell) {
    const listeners = [
      CallKeep.addEventListener('didReceiveStartCallAction', ({ callUUID = '' }) =>
        tell({ type: 'started', id: callUUID.toLowerCase() }),
      ),
      CallKeep.addEventListener('didActivateAudioSession', () => tell({ type: 'sound' })),
      CallKeep.addEventListener('endCall', ({ callUUID }) =>
        tell({ type: 'ended', id: callUUID.toLowerCase() }),
      ),
      CallKeep.addEventListener('didToggleHoldCallAction', ({ callUUID, hold }) =>
        tell({ type: 'held', id: callUUID.toLowerCase(), isHeld: hold }),
      ),
      CallKeep.addEventListener('didPerformSetMutedCallAction', ({ callUUID, muted }) =>
        tell({ type: 'muted', id: callUUID.toLowerCase(), isMuted: muted }),
      ),
    ];
    if (isAndroid) {
      listeners.push(
        CallKeep.addEventListener('createIncomingConnectionFailed', ({ callUUID }) =>
          tell({ type: 'refused', id: callUUID.toLowerCase() }),
        ),
      );
    }
    return () => {
      for (const listener of listeners) listener.remove();
    };
  },
  start: (id) => CallKeep.startCall(id, 'User', 'SessionUser', 'generic', true),
  connected(id) {
    CallKeep.reportConnectedOutgoingCallWithUUID(id);
    if (!isAndroid) return;
    // To Android it would go on ringing, and it ends such calls.
    CallKeep.setCurrentCallActive(id);
    preferSpeaker(id).catch(() => {});
  },
  setSpeaker(id, isOn) {
    const change = isAndroid
      ? CallKeep.setAudioRoute(id, isOn ? 'Speaker' : 'Earpiece')
      : // The library knows no earpiece here.
        setAudioModeAsync({
          allowsRecording: true,
          playsInSilentMode: true,
          interruptionMode: 'doNotMix',
          shouldRouteThroughEarpiece: !isOn,
        });
    change.catch(() => {});
  },
  resume: (id) => CallKeep.setOnHold(id, false),
  end: (id) => CallKeep.endCall(id),
};
