/*
 * Turns events of the engine into entries of the session log. `Call` passes each event on to
 * `logCall` before it checks whether the stay is still current, so the 'left' that follows a
 * hang-up is logged although the call itself no longer heeds it.
 */
import type { EngineEvent } from '../../core/platform/calls/callEngine';
import { logEvent, type SessionLogEvent } from '../sessionService';
import type { Access } from './channel';

/**
 * An entry may do without uid and uuid; `logCall` then fills them in from the access.
 */
type Entry = Pick<SessionLogEvent, 'event' | 'extras'> & Partial<SessionLogEvent>;

function entryOf(event: EngineEvent): Entry | undefined {
  switch (event.type) {
    case 'error':
      return { event: 'Error', extras: { errorCode: event.errorCode, message: event.message } };
    case 'joined':
      return {
        event: 'JoinChannelSuccess',
        extras: { ...event.connection, elapsed: event.elapsed },
      };
    case 'link':
      return {
        event: 'ConnectionStateChanged',
        extras: { state: event.state, reason: event.reason },
      };
    case 'userJoined':
      return { event: 'UserJoined', extras: { uid: event.uid, elapsed: event.elapsed } };
    case 'userOffline':
      return { event: 'UserOffline', extras: { uid: event.uid, reason: event.reason } };
    // Names user and channel by the connection that has ended, not by the access.
    case 'left': {
      const { localUid, channelId } = event.connection;
      return { event: 'LeaveChannel', extras: event.stats, uid: localUid, uuid: channelId };
    }
    case 'audio':
    case 'video':
    case 'tokenExpiring':
      return undefined;
  }
}

/** Tells the server what the engine tells, so that it knows who met whom, and for how long. */
export function logCall(event: EngineEvent, { uid, uuid }: Access): void {
  // With `??` a uid of 0 in the entry is kept; `||` would replace it.
  const entry = entryOf(event);
  if (entry) logEvent({ ...entry, uid: entry.uid ?? uid, uuid: entry.uuid ?? uuid });
}
