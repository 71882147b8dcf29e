import { agoraAppId } from '../../core/config/editions';
import { orNothing } from '../../core/flow/within';
import {
  type CallEngine,
  createCallEngine,
  type EngineEvent,
} from '../../core/platform/calls/callEngine';
import { keepAwake } from '../../core/platform/keepAwake';

/** An engine that does not tell that it has left must not hold up the next call. */
const PATIENCE_MS = 3000;

export interface Access {
  uuid: string;
  uid: number;
  token: string;
}

export type Channel = ReturnType<typeof createChannel>;

/** One stay in a session's channel, and all that it takes of the phone. */
export function createChannel(tell: (event: EngineEvent) => void) {
  let hasJoined = false;
  let tellLeft = () => {};
  const left = new Promise<void>((resolve) => {
    tellLeft = resolve;
  });
  const engine: CallEngine = createCallEngine((event) => {
    if (event.type === 'joined') hasJoined = true;
    if (event.type === 'left') tellLeft();
    tell(event);
  });

  return {
    engine,
    enter({ uuid, uid, token }: Access, { audio, video }: { audio: boolean; video: boolean }) {
      engine.initialize(agoraAppId);
      engine.open();
      engine.join(token, uuid, uid);
      if (!video) engine.setVideo(false);
      if (!audio) engine.setAudio(false);
    },
    /** Done when camera, microphone and engine are free. Who was never in is not told of leaving. */
    async leave(): Promise<void> {
      engine.leave();
      if (hasJoined) await orNothing(PATIENCE_MS, left);
      keepAwake(false);
      engine.release();
    },
  };
}
