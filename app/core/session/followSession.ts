import { store } from '../store';

/** Tells, whenever it is asked, whether the session of now still goes on. */
export function followSession(): () => boolean {
  const { session } = store.getState();
  return () => store.getState().session === session;
}
