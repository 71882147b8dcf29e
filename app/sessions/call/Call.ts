import { emitter } from '../../core/flow/emitter';
import { alert } from '../../core/platform/alert';
import { appState } from '../../core/platform/appState';
import {
  askForCameraAndMicrophone,
  type CallEngine,
  type EngineEvent,
  type Link,
} from '../../core/platform/calls/callEngine';
import { systemCalls } from '../../core/platform/calls/systemCalls';
import { keepAwake } from '../../core/platform/keepAwake';
import { onSessionEnd } from '../../core/session/endSession';
import { showSnackbar } from '../../ui/snackbar';
import { getAccessToken } from '../sessionService';
import { logCall } from './callLog';
import { type Access, type Channel, createChannel } from './channel';
import { afterEvent, type Participant } from './others';
import { phoneCall } from './phoneCall';

export interface CallState {
  stage: 'preparing' | 'open' | 'failed';
  /** The user has hung up; the screen keeps its looks until it has closed. */
  isOver: boolean;
  error?: Error;
  /** Counts the stays in the channel; none while the user is outside. Pictures are bound to one. */
  stay?: number;
  link: 'connecting' | 'connected' | 'reconnecting';
  /** Why the user stays outside. */
  obstacle?: 'noPermission' | 'banned' | 'elsewhere';
  audio: boolean;
  video: boolean;
  speaker: boolean;
  /** The user has taken another call. */
  isHeld: boolean;
  others: Participant[];
  /** Somebody else has been there. */
  hasMet: boolean;
}

/**
 * There is one camera, one microphone and one engine, so there is one call: the one that the user is in,
 * or comes back to when nothing covers its screen any more.
 */
let inProgress: Call | undefined;
/** Done when all calls before have let go of all three. */
let farewell: Promise<unknown> = Promise.resolve();
let stays = 0;

onSessionEnd(() => inProgress?.leave());

/**
 * A session in the app. The user enters whenever its screen is shown, and leaves with it. All ways out
 * lead through `leave`; whatever is under way by then, or arrives later, finds its stay over.
 */
export class Call {
  state: CallState;
  readonly changes = emitter();
  private readonly access: Access;
  private readonly phone;
  /** Set from the preparation on, and another object each time. */
  private stay?: { channel?: Channel; stopFollowing?: () => void };
  private isNew = true;

  constructor(access: Access, { audio, video }: Pick<CallState, 'audio' | 'video'>) {
    this.access = { ...access };
    this.state = {
      stage: 'preparing',
      isOver: false,
      link: 'connecting',
      audio,
      video,
      speaker: true,
      isHeld: false,
      others: [],
      hasMet: false,
    };
    this.phone = phoneCall(access.uuid, {
      onEnded: () => this.hangUp(),
      onHeld: (isHeld) => {
        this.change({ isHeld });
        this.applyAudio();
      },
      onMuted: (isMuted) => this.setAudio(!isMuted),
    });
  }

  async enter(): Promise<void> {
    if (this.stay || this.state.isOver) return;
    // Ends an earlier call beneath: hanging up here would lead back into it, on camera.
    if (inProgress !== this) inProgress?.hangUp();
    inProgress = this;
    const stay = {};
    this.stay = stay;
    const isOver = () => this.stay !== stay;
    const { stage } = this.state;
    this.change({
      stage: stage === 'failed' ? 'preparing' : stage,
      link: 'connecting',
      obstacle: undefined,
    });
    try {
      const isAllowed = await askForCameraAndMicrophone();
      if (isOver()) return;
      if (!isAllowed) return this.stayOutside();
      await farewell;
      if (isOver()) return;
      await this.phone.place();
      if (isOver()) return;
      // The token that came with the screen may have expired by the second time.
      if (!this.isNew) await this.renewToken().catch(() => {});
      if (isOver()) return;
      this.isNew = false;
      this.join(stay);
    } catch (error) {
      if (!isOver()) this.fail(error as Error);
    }
  }

  private stayOutside(): void {
    this.leave();
    this.change({ stage: 'open', obstacle: 'noPermission' });
    const action = { label: 'Ok', onPress: () => this.hangUp() };
    showSnackbar('Failed. Permission Error', { action });
  }

  private join(stay: NonNullable<Call['stay']>): void {
    stays += 1;
    const channel = createChannel((event) => {
      logCall(event, this.access);
      if (this.stay === stay) this.follow(event);
    });
    stay.channel = channel;
    channel.enter(this.access, { audio: this.isHeard, video: this.state.video });
    this.change({ stage: 'open', stay: stays });

    // In the background nobody looks at the pictures, and nobody is filmed. The talk goes on.
    const show = (isInFront: boolean) => {
      channel.engine.showOthers(isInFront);
      channel.engine.film(isInFront && this.state.video);
    };
    stay.stopFollowing = appState.onChange((app) => show(app === 'active'));
    if (!appState.isActive()) show(false);
  }

  private follow(event: EngineEvent): void {
    const { others, hasMet } = this.state;
    this.change({
      others: afterEvent(others, event),
      hasMet: hasMet || event.type === 'userJoined',
    });
    if (event.type === 'joined') {
      keepAwake(true);
      systemCalls.connected(this.access.uuid);
      this.change({ link: 'connected', speaker: this.engine?.isOnSpeaker() });
    } else if (event.type === 'link') {
      this.followLink(event.link);
    } else if (event.type === 'left') {
      // Not by the user's own wish.
      this.followLink('failed');
    } else if (event.type === 'tokenExpiring') {
      void this.keepIn();
    }
  }

  private followLink(link: Link | undefined): void {
    if (link === 'connected' || link === 'reconnecting') {
      this.change({ link });
    } else if (link === 'failed') {
      this.fail(new Error('The connection was lost.'));
    } else if (link) {
      this.leave();
      this.change({ obstacle: link });
    }
  }

  private async renewToken(): Promise<void> {
    const { token } = await getAccessToken(this.access.uuid);
    this.access.token = token;
  }

  private async keepIn(): Promise<void> {
    const { stay } = this;
    try {
      await this.renewToken();
      if (this.stay === stay) this.engine?.renewToken(this.access.token);
    } catch {
      if (this.stay !== stay) return;
      alert('Failed to renew session token. Session will disconnect in few seconds');
    }
  }

  private fail(error: Error): void {
    this.leave();
    this.change({ stage: 'failed', error });
  }

  /** The screen may stay, without anything of the phone. */
  leave(): void {
    const { stay } = this;
    if (!stay) return;
    this.stay = undefined;
    stay.stopFollowing?.();
    farewell = Promise.allSettled([farewell, this.phone.end(), stay.channel?.leave()]);
    this.change({ stay: undefined, others: [], isHeld: false });
  }

  /** The screen goes, too. */
  hangUp(): void {
    this.leave();
    this.change({ isOver: true });
  }

  switchCamera(): void {
    this.engine?.switchCamera();
  }
  toggleAudio(): void {
    this.setAudio(!this.state.audio);
  }
  toggleVideo(): void {
    const video = !this.state.video;
    this.engine?.setVideo(video);
    this.change({ video });
  }
  toggleSpeaker(): void {
    const speaker = !this.state.speaker;
    systemCalls.setSpeaker(this.access.uuid, speaker);
    this.change({ speaker });
  }
  /** Leaves the other call for this one. */
  resume(): void {
    systemCalls.resume(this.access.uuid);
  }

  private setAudio(audio: boolean): void {
    this.change({ audio });
    this.applyAudio();
  }
  private applyAudio(): void {
    this.engine?.setAudio(this.isHeard);
  }
  /** What is said in another call is not for this one. */
  private get isHeard(): boolean {
    return this.state.audio && !this.state.isHeld;
  }
  private get engine(): CallEngine | undefined {
    return this.stay?.channel?.engine;
  }
  private change(next: Partial<CallState>): void {
    this.state = { ...this.state, ...next };
    this.changes.tell();
  }
}
