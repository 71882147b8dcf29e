/** What two browsers of a call tell each other through the server. */
export interface Message {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
  /** Whether sound and picture are sent. */
  sent?: { audio: boolean; video: boolean };
}

interface Told {
  send(message: Message): void;
  onStream(stream: MediaStream): void;
}

/** The connection to one other browser. */
export class Peer {
  arrives = { audio: true, video: true };
  private readonly connection = new RTCPeerConnection();
  private readonly sound = new Audio();
  private readonly send: Told['send'];
  /** One message after the other, or a candidate comes before the description that it belongs to. */
  private last: Promise<unknown> = Promise.resolve();

  constructor({ send, onStream }: Told) {
    this.send = send;
    this.connection.onicecandidate = ({ candidate }) => {
      if (candidate) send({ candidate: candidate.toJSON() });
    };
    this.connection.ontrack = ({ streams: [stream] }) => {
      if (!stream) return;
      this.sound.srcObject = stream;
      // A page that nobody has touched yet may not sound.
      this.sound.play().catch(() => {});
      onStream(stream);
    };
  }

  private inTurn(step: () => Promise<void>): Promise<void> {
    const done = this.last.then(step);
    this.last = done.catch(() => {});
    return done;
  }
  private add(tracks: MediaStreamTrack[]) {
    const stream = new MediaStream(tracks);
    for (const track of tracks) this.connection.addTrack(track, stream);
  }
  private async describe() {
    await this.connection.setLocalDescription();
    this.send({ description: this.connection.localDescription?.toJSON() });
  }

  offer(tracks: MediaStreamTrack[]): Promise<void> {
    return this.inTurn(async () => {
      this.add(tracks);
      await this.describe();
    });
  }
  receive({ description, candidate }: Message, tracks: MediaStreamTrack[]): Promise<void> {
    return this.inTurn(async () => {
      if (description) await this.connection.setRemoteDescription(description);
      if (description?.type === 'offer') {
        this.add(tracks);
        await this.describe();
      }
      if (candidate) await this.connection.addIceCandidate(candidate);
    });
  }
  close(): void {
    this.connection.close();
    this.sound.srcObject = null;
  }
}
