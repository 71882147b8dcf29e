import { SECOND } from '../../core/dates/dates';
import { emitter } from '../../core/flow/emitter';
import { orNothing } from '../../core/flow/within';
import { alert } from '../../core/platform/alert';
import { voice } from '../../core/platform/voice';
import { deleteVoiceSession, postVoiceOffer } from './api';

export type VoiceStatus = 'idle' | 'connecting' | 'connected' | 'error' | 'closed';

/** Ways into some networks are never found; those that are there by then have to do. */
const GATHERING_MS = 3 * SECOND;
/** After the server's answer. A way that leads nowhere may never be reported as one. */
const CONNECTING_MS = 30 * SECOND;
/** The longest wait for the server to hang up before the next session begins. */
const ENDING_MS = 10 * SECOND;

/** What one start holds, until it is ended. */
interface Line {
  isOver: boolean;
  stream?: MediaStream;
  connection?: RTCPeerConnection;
  /** Settled once the server has answered. */
  offer?: Promise<unknown>;
  timer?: ReturnType<typeof setTimeout>;
}

/**
 * The server hangs up by the assistant, not by the session. So a new one, of this or another assistant,
 * begins only when the one before has ended there.
 */
let lastEnd: Promise<unknown> = Promise.resolve();

/** Speaks to one assistant. It holds the microphone from a start to its end, and never two at a time. */
export class VoiceSession {
  private readonly serviceId: number;
  private readonly changes = emitter();
  private current: VoiceStatus = 'idle';
  private line: Line | undefined;

  constructor(serviceId: number) {
    this.serviceId = serviceId;
  }

  readonly subscribe = this.changes.on;
  readonly status = () => this.current;
  /** Whether the assistant could hear somebody. */
  readonly isListening = () => this.line?.stream !== undefined;

  private setStatus(status: VoiceStatus) {
    this.current = status;
    this.changes.tell();
  }

  /** Never fails: what goes wrong shows in the status. */
  async startSession(): Promise<void> {
    if (this.line) return;
    const line: Line = { isOver: false };
    this.line = line;
    this.setStatus('connecting');
    await lastEnd;
    try {
      await this.connect(line);
    } catch {
      if (!line.isOver) await this.endSession('error');
    }
  }

  /** Each wait may outlive the user's wish to speak. */
  private async connect(line: Line): Promise<void> {
    if (line.isOver) return;
    const stream = await voice.openMicrophone();
    if (line.isOver) return stream && voice.closeMicrophone(stream);
    if (!stream) {
      alert('Permission Denied');
      throw new Error('The microphone was refused');
    }
    line.stream = stream;
    const connection = voice.createConnection();
    line.connection = connection;
    for (const track of stream.getTracks()) connection.addTrack(track, stream);
    connection.addEventListener('track', (event) => voice.play(event));
    connection.addEventListener('iceconnectionstatechange', () => this.follow(line));

    const offer = await connection.createOffer({
      voiceActivityDetection: false,
    } as RTCOfferOptions);
    if (line.isOver) return;
    await connection.setLocalDescription(offer);
    await waitForIceGatheringComplete(connection);
    if (line.isOver) return;
    const sdp = connection.localDescription?.sdp;
    if (!sdp) throw new Error('[WEBRTC] Missing local SDP after ICE gathering');
    const answered = postVoiceOffer({ sdp, type: 'offer', serviceId: this.serviceId });
    line.offer = answered.catch(() => {});
    const answer = await answered;
    if (line.isOver) return;
    line.timer = setTimeout(() => this.endSession('error'), CONNECTING_MS);
    await connection.setRemoteDescription(answer);
  }

  private follow(line: Line) {
    // Phones go on reporting a connection that was closed.
    if (line.isOver) return;
    const state = line.connection?.iceConnectionState;
    if (state === 'connected' || state === 'completed') {
      clearTimeout(line.timer);
      if (this.current === 'connected') return;
      voice.begin();
      this.setStatus('connected');
    }
    if (state === 'failed') void this.endSession('error');
    if (state === 'closed') void this.endSession('closed');
  }

  /** Never fails either. It is done when the server has hung up, too. */
  async endSession(outcome: 'closed' | 'error' = 'closed'): Promise<void> {
    const { line } = this;
    if (!line) return void (await lastEnd);
    this.line = undefined;
    line.isOver = true;
    clearTimeout(line.timer);
    line.connection?.close();
    if (line.stream) {
      voice.closeMicrophone(line.stream);
      voice.end();
    }
    // A start that was called off before its offer has left nothing there.
    if (line.offer || (line.stream && outcome === 'error')) {
      lastEnd = orNothing(ENDING_MS, this.hangUp(line));
    }
    this.setStatus(outcome);
    await lastEnd;
  }

  private async hangUp({ offer }: Line): Promise<void> {
    // An offer that arrived after it would open a session that nobody ends.
    await offer;
    await deleteVoiceSession(this.serviceId);
  }
}

function waitForIceGatheringComplete(connection: RTCPeerConnection): Promise<void> {
  if (connection.iceGatheringState === 'complete') return Promise.resolve();
  return new Promise((resolve) => {
    const onCandidate = ({ candidate }: RTCPeerConnectionIceEvent) => {
      if (!candidate) done();
    };
    const onState = () => {
      if (connection.iceGatheringState === 'complete') done();
    };
    const timer = setTimeout(done, GATHERING_MS);
    function done() {
      clearTimeout(timer);
      connection.removeEventListener('icecandidate', onCandidate);
      connection.removeEventListener('icegatheringstatechange', onState);
      resolve();
    }
    connection.addEventListener('icecandidate', onCandidate);
    connection.addEventListener('icegatheringstatechange', onState);
  });
}
