import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { emitter } from '../core/flow/emitter';

let drawn = 0;

/** Rises with every component: what was drawn later lies on top, and a modal beneath what it holds. */
export const useOrder = () => useState(() => ++drawn)[0];

/** Things that lie over each other, of which only the topmost counts. */
export function createStack<T>() {
  let entries: { item: T; order: number }[] = [];
  const changes = emitter();
  return {
    // Effects of children run before those of their parents, so the moment of this call says nothing.
    add(item: T, order: number): () => void {
      const entry = { item, order };
      entries = [...entries, entry].sort((a, b) => a.order - b.order);
      changes.tell();
      return () => {
        entries = entries.filter((other) => other !== entry);
        changes.tell();
      };
    },
    top: (): T | undefined => entries.at(-1)?.item,
    subscribe: changes.on,
  };
}

const Covering = createContext(createStack<number>());

/** A layer in it covers what else is in it, and nothing around it. */
export const OwnLayers = ({ children }: { children: ReactNode }) => (
  <Covering.Provider value={useState(() => createStack<number>())[0]}>{children}</Covering.Provider>
);

/**
 * Whether a layer covers this: a screen is beneath all that stand beside it. Android has no word for a
 * layer that is modal, so what it covers is hidden from screen readers by itself.
 */
export function useIsCovered(order = 0): boolean {
  const layers = useContext(Covering);
  return useSyncExternalStore(layers.subscribe, () => (layers.top() ?? 0) > order);
}

/** Covers what is beneath while `covers`, and says whether a later layer covers this one. */
export function useCovering(covers: boolean): boolean {
  const order = useOrder();
  const layers = useContext(Covering);
  useEffect(() => (covers ? layers.add(order, order) : undefined), [covers, layers, order]);
  return useIsCovered(order);
}
