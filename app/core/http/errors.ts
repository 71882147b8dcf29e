/** The server could not be reached, or did not answer. Nothing else is known, so nothing changes. */
export class ConnectivityError extends Error {
  constructor(message = 'Unable to reach services', cause?: unknown) {
    super(message, { cause });
    this.name = 'ConnectivityError';
  }
}

/** A question has run out of time. Who has waited for so long is told, before anything is asked again. */
export class SilenceError extends ConnectivityError {}

/** Said of a change that has run out of time. */
export const NO_ANSWER = 'No answer came, so it may have been done or not. Please try again.';

/** For the `catch` of whatever travels over the network. */
export function unreachable(cause?: unknown): never {
  throw new ConnectivityError(undefined, cause);
}

/** A refusal by the server, with its message and, where it gives one, its code. */
export class ServerError extends Error {
  code?: string;
  statusCode: number;
  constructor(message: string, statusCode: number, code?: string) {
    super(message);
    this.statusCode = statusCode;
    this.code = code;
  }
}

/** A refusal whose caller needs the server's whole answer. */
export class FetchError extends ServerError {
  body: unknown;
  constructor({
    body,
    message,
    statusCode,
  }: { body: unknown; message: string; statusCode: number }) {
    super(message, statusCode);
    this.name = 'FetchError';
    this.body = body;
  }
}

/** The server's word, which holds. A lost connection or a server in trouble passes. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof ServerError && error.statusCode < 500;

/** After a failure without an answer of the server itself, what was sent may be stored all the same. */
export const mayHaveArrived = (error: unknown): boolean =>
  error instanceof ConnectivityError || (error instanceof ServerError && error.statusCode >= 500);

/** Whether the server says that there is no such thing, or no longer. */
export const isMissing = (error: unknown): boolean =>
  error instanceof ServerError && (error.statusCode === 404 || error.statusCode === 410);

export const SESSION_OVER = 'SESSION_OVER';

/**
 * Whether it was asked for in a session that is over. Tell nobody: after signing out it would speak of an
 * expired session, and to the next user of what the one before had sent.
 */
export const isAfterSession = (error: unknown): boolean =>
  error instanceof ServerError && error.code === SESSION_OVER;

/** Thrown by the engine, in words for engineers. */
const isSlip = (error: Error) =>
  [TypeError, RangeError, ReferenceError, SyntaxError].some((kind) => error instanceof kind);

/** What to tell the user of a failure. */
export const messageOf = (error: unknown, otherwise = 'Something went wrong'): string =>
  (error instanceof Error && !isSlip(error) && error.message) || otherwise;
