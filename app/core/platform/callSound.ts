import { setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import CallKeep from 'react-native-callkeep';

let webrtc: typeof import('react-native-webrtc') | undefined;

/**
 * The library of the assistants' voices. It takes hold of an iPhone's sound as soon as its code runs, so
 * nobody pays for it who never speaks to an assistant.
 */
export const loadWebrtc = () => {
  webrtc ??= require('react-native-webrtc') as NonNullable<typeof webrtc>;
  return webrtc;
};

const modes = { playsInSilentMode: true, interruptionMode: 'doNotMix' } as const;

/** Where Android can play sound: "Phone" is the earpiece. */
export const soundRoutes = async (): Promise<{ type: string; selected?: boolean }[]> =>
  // The types promise nothing.
  (await CallKeep.getAudioRoutes()) as unknown as { type: string; selected?: boolean }[];

export const hasHeadset = (routes: { type: string }[]): boolean =>
  routes.some(({ type }) => type === 'Bluetooth' || type === 'Headset');

/**
 * At the loudspeaker: nobody holds the phone to the ear who reads along. But not past the headphones of
 * somebody on a train: iPhones see to that, Android plays where it is told to.
 */
export async function speakAloud(): Promise<void> {
  if (Platform.OS === 'android' && hasHeadset(await soundRoutes().catch(() => []))) return;
  await setAudioModeAsync({
    ...modes,
    allowsRecording: true,
    shouldRouteThroughEarpiece: false,
  }).catch(() => {});
}

/** Once nobody speaks: iPhones would go on at the earpiece, with films and music, too. */
export function restSound(): void {
  if (Platform.OS === 'ios') {
    setAudioModeAsync({ ...modes, allowsRecording: false }).catch(() => {});
  }
}

/**
 * Round a video session. The other library, once loaded, would switch the sound of an iPhone off after an
 * alarm or a declined phone call, unless it knows that somebody needs it.
 */
export const callSound = {
  begin: () => webrtc?.RTCAudioSession.audioSessionDidActivate(),
  end() {
    webrtc?.RTCAudioSession.audioSessionDidDeactivate();
    restSound();
  },
};
