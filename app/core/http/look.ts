import { within } from '../flow/within';
import { ConnectivityError, isAfterSession } from './errors';

/** So long we look at most, before a change or after it, how things stand: its user is waiting. */
const LOOK_MS = 10_000;
export const lookInTime = <Answer>(work: Promise<Answer>): Promise<Answer> =>
  within(LOOK_MS, work, () => new ConnectivityError());

/** The same where a look that the server refuses, or cannot do, keeps nobody from sending. */
export const lookIfAllowed = <Found>(work: Promise<Found>): Promise<Found | undefined> =>
  lookInTime(work).catch((error) => {
    if (error instanceof ConnectivityError || isAfterSession(error)) throw error;
    return undefined;
  });
