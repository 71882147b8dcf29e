import { useState } from 'react';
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
