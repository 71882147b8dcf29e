import { orNothing } from '../../core/flow/within';
import { type SystemCallEvent, systemCalls } from '../../core/platform/calls/systemCalls';

/** What a phone forgets to tell must hold up neither this call nor the next. */
const PATIENCE_MS = 2000;

/** The one that the user is in, or is about to enter. */
let wanted: { id: string } | undefined;

interface Told {
  /** The user has hung up in the phone's own call screen. */
  onEnded(): void;
  /** Another call has pushed in, or is over. */
  onHeld(isHeld: boolean): void;
  /** The user has muted the call outside the app, and counts on it. */
  onMuted(isMuted: boolean): void;
}

/**
 * A session among the phone's calls. The phone answers late, or never, and tells of every end as if the
 * user had hung up; whoever has left by then must neither be called back nor leave a call behind.
 */
export function phoneCall(uuid: string, { onEnded, onHeld, onMuted }: Told) {
  const id = uuid.toLowerCase();
  const own = { id };
  let state: 'none' | 'asked' | 'running' = 'none';
  let sound = Promise.resolve();
  let tellSound = () => {};
  let accept = () => {};
  let refuse = (_: Error) => {};
  let tellEnd = () => {};
  let stopListening = () => {};

  function forget() {
    stopListening();
    state = 'none';
  }

  function hear(event: SystemCallEvent) {
    if (event.type === 'sound') return tellSound();
    if (event.id !== id) return;
    if (event.type === 'started') {
      // The user has joined the same session again, and this is the answer to that.
      if (wanted !== own && wanted?.id === id) return forget();
      state = 'running';
      if (wanted === own) accept();
      else systemCalls.end(uuid);
    } else if (event.type === 'held') {
      onHeld(event.isHeld);
    } else if (event.type === 'muted') {
      onMuted(event.isMuted);
    } else {
      forget();
      tellEnd();
      if (wanted !== own) return;
      wanted = undefined;
      if (event.type === 'refused') refuse(new Error('Your phone is busy with another call.'));
      else onEnded();
    }
  }

  return {
    /** Done when the phone has accepted the call and its sound is ours; never once it was ended. */
    async place(): Promise<void> {
      wanted = own;
      const accepted = new Promise<void>((resolve, reject) => {
        accept = resolve;
        refuse = reject;
      });
      // It may still think about the last time.
      if (state === 'none') {
        state = 'asked';
        sound = new Promise((resolve) => {
          tellSound = resolve;
        });
        stopListening = systemCalls.on(hear);
        systemCalls.start(uuid);
      }
      await accepted;
      await orNothing(PATIENCE_MS, sound);
    },

    /** Done when the phone can take another call. */
    async end(): Promise<void> {
      if (wanted === own) wanted = undefined;
      systemCalls.end(uuid);
      if (state !== 'running') return;
      const ended = new Promise<void>((resolve) => {
        tellEnd = resolve;
      });
      await orNothing(PATIENCE_MS, ended);
      if (state === 'running') forget();
    },
  };
}
