/** Tells all who listen. `on` gives what ends the listening, as `useSyncExternalStore` wants it. */
export function emitter<T = void>() {
  const listeners = new Set<(value: T) => void>();
  return {
    on(listener: (value: T) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(value: T) {
      for (const listener of [...listeners]) listener(value);
    },
  };
}
