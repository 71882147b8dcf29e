import { setAudioModeAsync } from 'expo-audio';
import { NativeModules, Platform } from 'react-native';

let webrtc: typeof import('react-native-webrtc') | undefined;

/**
 * The library of the assistants' voices. It takes hold of an iPhone's sound as soon as its code runs, so
 * nobody pays for it who never speaks to an assistant.
 */
export const loadWebrtc = () => {
  webrtc ??= require('react-native-webrtc') as NonNullable<typeof webrtc>;
  return webrtc;
};

/**
 * While somebody speaks with an assistant: at the loudspeaker, as nobody holds the phone to the ear who reads
 * along, but not past the headphones of somebody on a train. Turned off, it leaves the sound to others:
 * iPhones would go on at the earpiece, with films and music, too, and Android at the loudspeaker.
 */
export function speakAloud(isOn: boolean): void {
  // iPhones find headphones by themselves. To Android our patch tells them.
  if (Platform.OS === 'android') return void NativeModules.RNCallKeep.speakAloud(isOn);
  setAudioModeAsync({
    playsInSilentMode: true,
    interruptionMode: 'doNotMix',
    allowsRecording: isOn,
  }).catch(() => {});
}

/**
 * Round a video session. The other library, once loaded, would switch the sound of an iPhone off after an
 * alarm or a declined phone call, unless it knows that somebody needs it.
 */
export const callSound = {
  begin: () => webrtc?.RTCAudioSession.audioSessionDidActivate(),
  end() {
    webrtc?.RTCAudioSession.audioSessionDidDeactivate();
    speakAloud(false);
  },
};
