import { setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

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

/** At the loudspeaker: nobody holds the phone to the ear who reads along. */
export const speakAloud = () =>
  void setAudioModeAsync({
    ...modes,
    allowsRecording: true,
    shouldRouteThroughEarpiece: false,
  }).catch(() => {});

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
