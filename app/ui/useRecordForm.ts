import { notifyManager, type QueryKey } from '@tanstack/react-query';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { queryClient } from '../core/http/queryClient';
import { isSame } from '../core/http/saveOver';

/** What has been sent of a form since its record was last read. */
interface Sent<T> {
  isRunning: boolean;
  /** How often the record had been read when the answer came, or failed to. */
  reads: number;
  /** What the server has taken. */
  taken: Partial<T>;
}

const readsOf = (key: QueryKey) => queryClient.getQueryState(key)?.dataUpdateCount ?? 0;
/** Told later: another screen may add to the cache while it is drawn. */
const follow = (listener: () => void) =>
  queryClient.getQueryCache().subscribe(notifyManager.batchCalls(listener));

const keep = <P extends object>(part: P, wanted: (field: keyof P) => boolean) =>
  Object.fromEntries(Object.entries(part).filter(([field]) => wanted(field as keyof P))) as P;

/**
 * A form over a record that may still load, or load again. A field shows the record until it is typed in,
 * then what was typed until that is saved and read again.
 */
export function useRecordForm<T extends object>(record: T, key: QueryKey) {
  const reads = useSyncExternalStore(follow, () => readsOf(key));
  const [typed, setTyped] = useState<Partial<T>>({});
  const [sent, setSent] = useState<Sent<T>>();

  const isTaken = (field: keyof T) =>
    sent !== undefined && field in sent.taken && isSame(typed[field], sent.taken[field]);
  // Until it is read again, the record does not tell what the server holds of what was sent.
  const isChanged = (field: keyof T) =>
    sent ? !isTaken(field) : !isSame(typed[field], record[field]);
  const changes = keep(typed, isChanged);
  const isReadAgain = sent !== undefined && !sent.isRunning && sent.reads !== reads;
  if (isReadAgain) setSent(undefined);
  // What was put back would else pass for a change when the record changes elsewhere.
  if ((!sent || isReadAgain) && Object.keys(changes).length < Object.keys(typed).length) {
    setTyped(changes);
  }

  // A form that was left sends what stood in it last, when its user presses "Try again".
  const latest = useRef(changes);
  useEffect(() => {
    latest.current = changes;
  });

  const note = (isRunning: boolean, taken: (before: Partial<T>) => Partial<T>) =>
    setSent((now) => ({ isRunning, reads: readsOf(key), taken: taken(now?.taken ?? {}) }));
  return {
    values: { ...record, ...typed } as T,
    /** The changed fields alone. */
    changes,
    hasChanges: Object.keys(changes).length > 0,
    change: (part: Partial<T>) => setTyped((now) => ({ ...now, ...part })),
    /**
     * Sends what has changed, but for fields that are saved by another way. What is typed meanwhile is
     * still to be saved.
     */
    saving:
      <Answer>(send: (changes: Partial<T>) => Promise<Answer>, ...others: (keyof T)[]) =>
      async (): Promise<Answer> => {
        const part = keep(latest.current, (field) => !others.includes(field));
        // Of what is sent again nobody knows until the answer what the server has.
        note(true, (taken) => keep(taken, (field) => !(field in part)));
        try {
          const answer = await send(part);
          note(false, (taken) => ({ ...taken, ...part }));
          return answer;
        } catch (error) {
          note(false, (taken) => taken);
          // The answer alone may have got lost.
          void queryClient.invalidateQueries({ queryKey: key });
          throw error;
        }
      },
    /** For what the server has taken by another way than `saving`. */
    saved: (part: Partial<T>) => note(false, (taken) => ({ ...taken, ...part })),
    /** Back to the record, as a whole or in these fields. */
    discard: (...fields: (keyof T)[]) =>
      setTyped((now) => keep(now, (field) => fields.length > 0 && !fields.includes(field))),
  };
}
