/*
 * Holds a call in the browser. A socket carries offers, candidates and the on/off state between
 * the `Peer`s, whose own connections carry sound and picture. What happens is told as
 * `EngineEvent`s, while streams go into `pictures`, which all engines share and `CallVideo` draws
 * from. `open` has to come before `join`: without it there are no tracks to offer, and the others
 * would get nothing.
 */
import { useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { io, type Socket } from 'socket.io-client';
import { api } from '../../config/servers';
import { emitter } from '../../flow/emitter';
import { openDevices } from './callDevices.web';
import type { CallEngine, EngineEvent, Link } from './callEngine';
import { type Message, Peer } from './callPeer.web';

/**
 * By number in the channel, with 0 for the own camera. Change it through `showPicture` alone, or
 * mounted videos do not hear of it.
 */
const pictures = new Map<number, MediaStream>();
const pictureChanges = emitter();
function showPicture(uid: number, stream?: MediaStream) {
  if (stream) pictures.set(uid, stream);
  else pictures.delete(uid);
  pictureChanges.tell();
}

/** The numbers that the phones' engine uses for what the socket can tell. */
const LINKS: Record<Link, [state: number, reason: number]> = {
  connected: [3, 1],
  reconnecting: [4, 16],
  banned: [1, 3],
  elsewhere: [5, 19],
  failed: [5, 8],
};

/**
 * Joins a channel of the local server with the browser's own camera, microphone and connections. Those
 * present make an offer to whoever comes, so offers never cross.
 */
export function createCallEngine(tell: (event: EngineEvent) => void): CallEngine {
  const begun = Date.now();
  const elapsed = () => Date.now() - begun;
  const peers = new Map<number, Peer>();
  // What the user wants sent. `isFilming` stands apart, so a rest does not forget the choice:
  // after `film(false)` and `film(true)` the picture is sent again only if `sent.video` is still
  // true.
  const sent = { audio: true, video: true };
  let connection = { channelId: '', localUid: 0 };
  let token = '';
  let socket: Socket | undefined;
  let local: Promise<MediaStream> | undefined;
  let showsOthers = true;
  let isFilming = true;

  const tellLink = (link: Link) => {
    const [state, reason] = LINKS[link];
    tell({ type: 'link', link, state, reason });
  };
  /** What the others get. */
  const sending = () => ({ audio: sent.audio, video: sent.video && isFilming });
  // Waits until the devices are open; empty if `open` was never called.
  const tracks = async () => (await local)?.getTracks() ?? [];

  // With `isNew` a known connection is closed and replaced, but "userJoined" is told only for a
  // number not yet in `peers`. So if 7 reloads the page, 7 gets a new `Peer` and is not announced
  // twice.
  function peerOf(uid: number, isNew = false): Peer {
    const known = peers.get(uid);
    if (known && !isNew) return known;
    known?.close();
    const peer = new Peer({
      // Each message also carries the present state, so a newcomer learns from the very first one
      // whether sound and picture are on.
      send: (message) => socket?.emit('to', uid, { ...message, sent: sending() }),
      onStream: (stream) => showPicture(uid, stream),
    });
    peers.set(uid, peer);
    if (!known) tell({ type: 'userJoined', uid, elapsed: elapsed() });
    return peer;
  }
  function drop(uid: number) {
    peers.get(uid)?.close();
    peers.delete(uid);
    showPicture(uid);
    tell({ type: 'userOffline', uid, reason: 0 });
  }
  // An offer means that the other side has begun afresh, so it gets a fresh `Peer`; answers,
  // candidates and bare state messages go to the one at hand.
  async function receive(uid: number, { sent: arrives, ...message }: Message) {
    const peer = peerOf(uid, message.description?.type === 'offer');
    if (arrives) {
      peer.arrives = arrives;
      tell({ type: 'audio', uid, isOn: arrives.audio });
      tell({ type: 'video', uid, isOn: arrives.video && showsOthers });
    }
    await peer.receive(message, await tracks());
  }
  /** A switched-off track tells the others nothing by itself. */
  function apply() {
    // Tracks are only disabled, not removed: they go on as silence and black, and no new offer is
    // needed.
    const { audio, video } = sending();
    for (const [uid] of peers) socket?.emit('to', uid, { sent: { audio, video } });
    void tracks().then((all) => {
      for (const track of all) track.enabled = track.kind === 'audio' ? audio : video;
    });
  }

  return {
    initialize() {},
    open() {
      local = openDevices();
      local.then(
        (stream) => showPicture(0, stream),
        ({ message }) => tell({ type: 'error', errorCode: 1501, message }),
      );
    },
    join(firstToken, channelId, localUid) {
      token = firstToken;
      connection = { channelId, localUid };
      let hasJoined = false;
      socket = io(`${api}/calls`, {
        // Also when it connects again.
        auth: (give) => give({ token }),
        transports: ['websocket'],
        forceNew: true,
      });
      // Comes again after each break, but "joined" is told only the first time.
      socket.on('connect', () => {
        tellLink('connected');
        if (!hasJoined) tell({ type: 'joined', connection, elapsed: elapsed() });
        hasJoined = true;
      });
      socket.on('connect_error', () => {
        // The server has answered, and refused; otherwise the socket tries again by itself.
        if (!socket?.active) tellLink('failed');
      });
      // No longer active after `leave` or when the server has ended it, and then nothing is
      // reconnecting.
      socket.on('disconnect', () => socket?.active && tellLink('reconnecting'));
      socket.on('out', (why: Link) => tellLink(why));
      socket.on('expiring', () => tell({ type: 'tokenExpiring' }));
      // After a break some may be gone.
      socket.on('present', (uids: number[]) => {
        // With 4 and 7 known and [7, 9] present, 4 is dropped. 9 is not added here, but by its own
        // messages.
        for (const uid of [...peers.keys()]) if (!uids.includes(uid)) drop(uid);
      });
      // The peer is in the map before the wait for the devices, so messages that come meanwhile
      // find it.
      socket.on('joined', async (uid: number) => peerOf(uid, true).offer(await tracks()));
      socket.on('from', receive);
      socket.on('left', drop);
    },
    setAudio(isOn) {
      sent.audio = isOn;
      apply();
    },
    setVideo(isOn) {
      sent.video = isOn;
      this.film(isOn);
    },
    film(isOn) {
      isFilming = isOn;
      apply();
    },
    showOthers(isOn) {
      // The streams keep coming; only the events change. `arrives` remembers the other side's own
      // choice, so a camera that is off there stays off when pictures are shown again.
      showsOthers = isOn;
      for (const [uid, { arrives }] of peers) {
        tell({ type: 'video', uid, isOn: isOn && arrives.video });
      }
    },
    switchCamera() {},
    isOnSpeaker: () => true,
    renewToken(next) {
      token = next;
      // For the running connection; later ones read `token` in `auth`.
      socket?.emit('renew', token);
    },
    leave() {
      for (const [uid, peer] of peers) {
        peer.close();
        showPicture(uid);
      }
      // Through the promise, so that devices still being opened are stopped as well once they are
      // there.
      void tracks().then((all) => {
        for (const track of all) track.stop();
      });
      showPicture(0);
      // Read before `close`, which makes it false. `peers` is left filled, as `stats` still counts
      // it.
      const wasIn = socket?.connected;
      socket?.close();
      // Phones tell it later.
      const stats = { duration: Math.round(elapsed() / 1000), userCount: peers.size };
      if (wasIn) setTimeout(() => tell({ type: 'left', connection, stats }), 50);
    },
    release() {},
  };
}

export async function askForCameraAndMicrophone(): Promise<boolean> {
  try {
    // Opened only to make the browser ask, and stopped at once, or the camera would stay on before
    // the call.
    const stream = await openDevices();
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch {
    return false;
  }
}

export function CallVideo({ uid, style }: { uid: number; style?: StyleProp<ViewStyle> }) {
  const stream = useSyncExternalStore(pictureChanges.on, () => pictures.get(uid));
  return (
    <video
      autoPlay
      playsInline
      // Its sound comes from the peer, whether the picture is shown or not.
      muted
      ref={(video) => {
        // This function is new at each render and so runs each time; setting the same stream again
        // would restart the picture.
        if (video && stream && video.srcObject !== stream) video.srcObject = stream;
      }}
      style={{
        objectFit: 'cover',
        // As in a mirror.
        transform: uid === 0 ? 'scaleX(-1)' : undefined,
        ...(StyleSheet.flatten(style) as React.CSSProperties),
      }}
    />
  );
}
