import { requestRecordingPermissionsAsync } from 'expo-audio';
import { stunServer } from '../config/addresses';
import { loadWebrtc, speakAloud } from './calls/callSound';

/** What a conversation by voice needs of the phone. */
export interface Voice {
  /** Nothing when the user keeps it to themselves. What else is in the way throws. */
  openMicrophone(): Promise<MediaStream | undefined>;
  closeMicrophone(stream: MediaStream): void;
  createConnection(): RTCPeerConnection;
  /** Both sides hear each other: from now on as loud as somebody in the room. */
  begin(): void;
  /** Lets a track that has arrived be heard. */
  play(event: RTCTrackEvent): void;
  /** The phone's sound is free for others. */
  end(): void;
}

/** Typed loosely, since the library's types know the settings of cameras alone. */
const microphone: object = {
  echoCancellation: true,
  noiseSuppression: true,
  autoGainControl: true,
};

/** Of 10; 1 is what arrives. It is low on most phones. */
const VOLUME = 10;

/** The library follows the browsers' interfaces, but for its types. */
interface PhoneTrack extends MediaStreamTrack {
  _setVolume(volume: number): void;
}
interface PhoneStream extends MediaStream {
  release(): void;
}

export const voice: Voice = {
  async openMicrophone() {
    // Without the library, which then is not loaded for somebody who refuses.
    if (!(await requestRecordingPermissionsAsync()).granted) return undefined;
    const stream = await loadWebrtc().mediaDevices.getUserMedia({
      audio: microphone,
      video: false,
    });
    return stream as unknown as MediaStream;
  },
  closeMicrophone(stream) {
    for (const track of stream.getTracks()) track.stop();
    // Stopping only mutes it.
    (stream as PhoneStream).release();
  },
  createConnection: () =>
    new (loadWebrtc().RTCPeerConnection)({
      bundlePolicy: 'max-bundle',
      rtcpMuxPolicy: 'require',
      iceServers: [{ urls: stunServer }],
    }) as unknown as RTCPeerConnection,
  begin: () => speakAloud(true),
  play({ track }) {
    if (track.kind !== 'audio') return;
    const boostRemotePlayoutVolume = () => {
      track.enabled = true;
      (track as PhoneTrack)._setVolume(VOLUME);
    };
    boostRemotePlayoutVolume();
    track.addEventListener('unmute', boostRemotePlayoutVolume);
  },
  end: () => speakAloud(false),
};
