import { ConnectivityError } from './errors';

const FINAL_MS = 30_000;

/** For what cannot be taken back: its user waits for the outcome, and so long at most. */
export function inTime<Answer>(work: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, refuse) => {
    const unknown = new ConnectivityError(
      'No answer came, so it may have been done or not. Please try again.',
    );
    timer = setTimeout(() => refuse(unknown), FINAL_MS);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
