/*
 * Calls the modal hook once in the provider and shares its result through a context, so that the
 * components beneath work on the same selected activity.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { useAutoOpenActivityModal } from './useAutoOpenActivityModal';

/**
 * Null marks a missing provider, which the hook below turns into an error instead of letting
 * callers read from nothing.
 */
const Holder = createContext<ReturnType<typeof useAutoOpenActivityModal> | null>(null);

/** Holds the featured activity for the whole signed-in app. */
export const AutoOpenActivityProvider = ({ children }: PropsWithChildren) => (
  <Holder.Provider value={useAutoOpenActivityModal()}>{children}</Holder.Provider>
);

export function useAutoOpenActivityContext() {
  const holder = useContext(Holder);
  if (!holder) {
    throw new Error('useAutoOpenActivityContext must be used within AutoOpenActivityProvider');
  }
  return holder;
}
