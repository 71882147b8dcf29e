import { ServerError } from '../core/http/errors';

/** The server's word, which holds. A lost connection or a server in trouble passes. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof ServerError && error.statusCode < 500;

/** Whether the server refuses to show something: it is gone, or no longer the user's. */
export const isGone = (look: Promise<unknown>): Promise<boolean> =>
  look.then(
    () => false,
    (error) => {
      if (isRefusal(error)) return true;
      throw error;
    },
  );
