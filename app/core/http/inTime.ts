import { ConnectivityError } from './errors';

const FINAL_MS = 30_000;

/** For what its user has to wait for: so long at most, then nobody knows the outcome. */
export function inTime<Answer>(work: Promise<Answer>, most = FINAL_MS): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, refuse) => {
    const unknown = new ConnectivityError(
      'No answer came, so it may have been done or not. Please try again.',
    );
    timer = setTimeout(() => refuse(unknown), most);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
