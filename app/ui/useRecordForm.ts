import type { QueryKey } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { queryClient } from '../core/http/queryClient';
import { isSame } from '../core/http/saveOver';

type Part<T> = Partial<T>;

/** A field that was sent since the record was last read. */
interface Sent {
  /** While there is no answer, the server may hold the value that was sent or the one before. */
  answer: 'awaited' | 'missing' | 'taken';
  value: unknown;
  /** What the record held, and when it had been read. */
  before: unknown;
  readAt: number | undefined;
}

const lastRead = (key: QueryKey) => queryClient.getQueryState(key)?.dataUpdatedAt;

const keep = <P extends object>(part: P, wanted: (field: keyof P) => boolean) =>
  Object.fromEntries(Object.entries(part).filter(([field]) => wanted(field as keyof P))) as P;

/**
 * A form over a record that may still load, or load again. Each field shows the record's value until
 * the user changes it; from then on no answer of the server replaces it. What was sent without an answer
 * counts as changed until the record's query has been read again: who puts the old value back means it.
 */
export function useRecordForm<T extends object>(record: T, key: QueryKey) {
  const readAt = lastRead(key);
  const [typed, setTyped] = useState<Part<T>>({});
  const [sent, setSent] = useState<{ [Field in keyof T]?: Sent }>({});
  const latest = useRef(record);
  useEffect(() => {
    latest.current = record;
  });

  /** Whether the record shows by now what the server holds. */
  const isRead = (field: keyof T) => {
    const one = sent[field];
    if (!one || one.answer === 'awaited') return !one;
    const isNew = one.answer === 'missing' && one.readAt !== readAt;
    return isNew || !isSame(one.before, record[field]);
  };
  const isChanged = (field: keyof T) => {
    const one = sent[field];
    if (one?.answer === 'taken') return !isSame(typed[field], one.value);
    return !isRead(field) || !isSame(typed[field], record[field]);
  };
  if (Object.keys(sent).some((field) => isRead(field as keyof T))) {
    setSent(keep(sent, (field) => !isRead(field)));
  }
  // Else it would pass for a change when the record changes elsewhere.
  const isOver = (field: keyof T) => isRead(field) && !isChanged(field);
  if (Object.keys(typed).some((field) => isOver(field as keyof T))) {
    setTyped(keep(typed, (field) => !isOver(field)));
  }

  const note = (part: Part<T>, answer: Sent['answer']) => {
    // A read that brought nothing new was not drawn.
    const readAt = lastRead(key);
    const fields = Object.entries(part).map(([field, value]) => [
      field,
      { answer, value, before: latest.current[field as keyof T], readAt },
    ]);
    setSent((now) => ({ ...now, ...Object.fromEntries(fields) }));
  };

  const changes = keep(typed, isChanged);
  return {
    values: { ...record, ...typed } as T,
    /** The changed fields alone. */
    changes,
    hasChanges: Object.keys(changes).length > 0,
    change: (part: Part<T>) => setTyped((now) => ({ ...now, ...part })),
    /** For what sends changes. What is typed meanwhile is still to be saved. */
    sending:
      <Answer>(send: (part: Part<T>) => Promise<Answer>) =>
      async (part: Part<T>): Promise<Answer> => {
        note(part, 'awaited');
        try {
          const answer = await send(part);
          note(part, 'taken');
          return answer;
        } catch (error) {
          note(part, 'missing');
          throw error;
        }
      },
    /** For what the server has taken by another way than `sending`. */
    saved: (part: Part<T>) => note(part, 'taken'),
    /** Back to the record, as a whole or in these fields. */
    discard: (...fields: (keyof T)[]) => {
      const stays = (field: keyof T) => fields.length > 0 && !fields.includes(field);
      setTyped((now) => keep(now, stays));
      setSent((now) => keep(now, stays));
    },
  };
}
