import type { EngineEvent } from '../../core/platform/calls/callEngine';

/** Somebody else in the channel. */
export interface Participant {
  uid: number;
  /** Whether sound and picture arrive. */
  audio: boolean;
  video: boolean;
}

/** The pictures of so many fit on a phone. */
export const MOST_SHOWN = 3;

/** The participants after the event, in the order in which they came. */
export function afterEvent(others: Participant[], event: EngineEvent): Participant[] {
  switch (event.type) {
    case 'userJoined':
      return others.some(({ uid }) => uid === event.uid)
        ? others
        : [...others, { uid: event.uid, audio: true, video: true }];
    case 'userOffline':
      return others.filter(({ uid }) => uid !== event.uid);
    case 'audio':
    case 'video':
      return others.map((one) =>
        one.uid === event.uid ? { ...one, [event.type]: event.isOn } : one,
      );
    default:
      return others;
  }
}
