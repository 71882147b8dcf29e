import { requestRecordingPermissionsAsync } from 'expo-audio';
import { requestCameraPermissionsAsync } from 'expo-image-picker';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import {
  ChannelProfileType,
  ClientRoleType,
  createAgoraRtcEngine,
  type IRtcEngineEventHandler,
  ConnectionChangedReasonType as Reason,
  RtcSurfaceView,
  RtcTextureView,
  ConnectionStateType as State,
  StreamSubscribeState,
} from 'react-native-agora';
import { callSound } from './callSound';
import { askForHeadphones } from './headphones';

/** The channel, and the user's own number in it. */
export interface ChannelConnection {
  channelId?: string;
  localUid?: number;
}

/** What has become of the connection. Other changes mean nothing to the user. */
export type Link = 'connected' | 'reconnecting' | 'banned' | 'elsewhere' | 'failed';

/** Numbers and records are the engine's own, for the log. */
export type EngineEvent =
  | { type: 'error'; errorCode: number; message: string }
  | { type: 'joined'; connection: ChannelConnection; elapsed: number }
  | { type: 'link'; link?: Link; state: number; reason: number }
  | { type: 'left'; connection: ChannelConnection; stats: object }
  | { type: 'userJoined'; uid: number; elapsed: number }
  | { type: 'userOffline'; uid: number; reason: number }
  /** Whether somebody's sound or picture arrives. */
  | { type: 'audio' | 'video'; uid: number; isOn: boolean }
  | { type: 'tokenExpiring' };

/** One call's hold on camera, microphone, loudspeaker and network. What cannot be had throws. */
export interface CallEngine {
  initialize(appId: string): void;
  /** Camera and microphone are on, and the own picture can be shown. */
  open(): void;
  join(token: string, channel: string, uid: number): void;
  setAudio(isOn: boolean): void;
  /** Films, and lets the others see it. */
  setVideo(isOn: boolean): void;
  /** Films, or rests while nobody looks at the app. */
  film(isOn: boolean): void;
  showOthers(isOn: boolean): void;
  switchCamera(): void;
  isOnSpeaker(): boolean;
  renewToken(token: string): void;
  /** Is done with the "left" event, which comes only to who has joined. */
  leave(): void;
  release(): void;
}

function must(result: number): void {
  if (result < 0) throw new Error(`The call could not be opened (${result})`);
}

const links: Partial<Record<State, Link>> = {
  [State.ConnectionStateConnected]: 'connected',
  [State.ConnectionStateReconnecting]: 'reconnecting',
  [State.ConnectionStateFailed]: 'failed',
};
const causes: Partial<Record<Reason, Link>> = {
  [Reason.ConnectionChangedBannedByServer]: 'banned',
  [Reason.ConnectionChangedSameUidLogin]: 'elsewhere',
};

const arrives = (state: StreamSubscribeState) =>
  state !== StreamSubscribeState.SubStateNoSubscribed;

const handlerFor = (tell: (event: EngineEvent) => void): IRtcEngineEventHandler => ({
  onError: (errorCode, message) => tell({ type: 'error', errorCode, message }),
  onJoinChannelSuccess: (connection, elapsed) => tell({ type: 'joined', connection, elapsed }),
  onConnectionStateChanged: (_, state, reason) =>
    tell({ type: 'link', link: causes[reason] ?? links[state], state, reason }),
  onLeaveChannel: (connection, stats) => tell({ type: 'left', connection, stats }),
  onUserJoined: (_, uid, elapsed) => tell({ type: 'userJoined', uid, elapsed }),
  onUserOffline: (_, uid, reason) => tell({ type: 'userOffline', uid, reason }),
  onAudioSubscribeStateChanged: (_, uid, __, state) =>
    tell({ type: 'audio', uid, isOn: arrives(state) }),
  onVideoSubscribeStateChanged: (_, uid, __, state) =>
    tell({ type: 'video', uid, isOn: arrives(state) }),
  onTokenPrivilegeWillExpire: () => tell({ type: 'tokenExpiring' }),
  // It has expired: the last chance, for a phone that slept through the warning.
  onRequestToken: () => tell({ type: 'tokenExpiring' }),
});

/** Only one at a time: they all share one native engine. */
export function createCallEngine(tell: (event: EngineEvent) => void): CallEngine {
  const engine = createAgoraRtcEngine();
  const handler = handlerFor(tell);
  engine.registerEventHandler(handler);
  return {
    initialize(appId) {
      const channelProfile = ChannelProfileType.ChannelProfileLiveBroadcasting;
      must(engine.initialize({ appId, channelProfile }));
      // The native side may have had no ear for the first one yet, and is asked only when there is none.
      engine.unregisterEventHandler(handler);
      engine.registerEventHandler(handler);
    },
    open() {
      callSound.begin();
      // Refused by tablets, which have nothing else.
      engine.setDefaultAudioRouteToSpeakerphone(true);
      must(engine.enableAudio());
      must(engine.enableVideo());
      must(engine.startPreview());
    },
    join(token, channel, uid) {
      must(
        engine.joinChannel(token, channel, uid, {
          clientRoleType: ClientRoleType.ClientRoleBroadcaster,
          publishCameraTrack: true,
          publishMicrophoneTrack: true,
          autoSubscribeAudio: true,
          autoSubscribeVideo: true,
        }),
      );
    },
    setAudio: (isOn) => void engine.muteLocalAudioStream(!isOn),
    setVideo(isOn) {
      engine.muteLocalVideoStream(!isOn);
      this.film(isOn);
    },
    film(isOn) {
      engine.enableLocalVideo(isOn);
      // Resting also ended the sending, and filming again does not resume it.
      if (isOn) engine.updateChannelMediaOptions({ publishCameraTrack: true });
    },
    showOthers: (isOn) => void engine.muteAllRemoteVideoStreams(!isOn),
    switchCamera: () => void engine.switchCamera(),
    isOnSpeaker: () => engine.isSpeakerphoneEnabled(),
    renewToken: (token) => must(engine.renewToken(token)),
    leave() {
      // Or the camera would stay on until the engine is gone.
      engine.stopPreview();
      engine.leaveChannel();
    },
    release() {
      // Done on return: the next call must not get an engine that is still being taken apart.
      engine.release(true);
      callSound.end();
    },
  };
}

/** A call needs both. */
export async function askForCameraAndMicrophone(): Promise<boolean> {
  const camera = await requestCameraPermissionsAsync();
  const microphone = await requestRecordingPermissionsAsync();
  const isGranted = camera.granted && microphone.granted;
  // A call goes on without.
  if (isGranted) await askForHeadphones().catch(() => {});
  return isGranted;
}

interface VideoProps {
  /** In the channel; 0 for the own camera. */
  uid: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Somebody's picture. It binds to the engine when it is mounted, so it needs a key of its own for each
 * engine and person. Android draws surface views beneath each other's pictures, and throws when a
 * texture view has a ground.
 */
export const CallVideo = ({ uid, style }: VideoProps) =>
  Platform.OS === 'android' ? (
    <RtcTextureView canvas={{ uid }} style={style} />
  ) : (
    <RtcSurfaceView canvas={{ uid }} style={style} />
  );
