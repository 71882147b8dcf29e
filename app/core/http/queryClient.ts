import { type MutationFilters, notifyManager, QueryClient } from '@tanstack/react-query';
import { showFailure } from '../platform/snackbar';
import { ConnectivityError, isAfterSession, isRefusal, messageOf, SilenceError } from './errors';

/**
 * What a press has set off shows before the next press or key is heard. The library's own timer would
 * leave a moment in which a form that is being sent can be sent again, or left.
 */
notifyManager.setScheduler(queueMicrotask);

/** A change that fails says why, wherever the user is by then. */
export function tellFailure(error: Error): void {
  if (!isAfterSession(error)) showFailure(messageOf(error));
}

/** The same with a name: its question could be closed meanwhile, and may have given way to the next one. */
export const tellFailureOf = (subject: string) => (error: Error) => {
  if (!isAfterSession(error)) showFailure(`${subject}: ${messageOf(error)}`);
};

/**
 * In words of its own for a refusal, or in none where the screen says enough of that. Without an answer they
 * would tell as certain what nobody knows.
 */
export const tellRefusal = (text?: string) => (error: unknown) => {
  const words = error instanceof ConnectivityError ? error.message : text;
  if (words && !isAfterSession(error)) showFailure(words);
};

/**
 * The one cache of server data. A browser would also reload on focus and on reconnection and pause
 * while offline; a phone does none of this, and reloading the start-up data rebuilds the app.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      networkMode: 'always',
      retry: (failures, error) =>
        failures < 3 && !isRefusal(error) && !(error instanceof SilenceError),
    },
    mutations: {
      networkMode: 'always',
      // An own `onError` takes its place.
      onError: tellFailure,
    },
  },
});

/** Changes under way that cannot be taken back, by `final` of `useChange`. */
export const finalChanges: MutationFilters = {
  status: 'pending',
  predicate: ({ meta }) => meta?.final !== undefined,
};
