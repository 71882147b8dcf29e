import { type PropsWithChildren, useDeferredValue } from 'react';

/**
 * Deferred rendering, for what stands at a screen's foot or below its edge: it is drawn just after the
 * first picture, and not in one go, so that the user can read and press what is above it already.
 */
export const Later = ({ children }: PropsWithChildren) => useDeferredValue(true, false) && children;
