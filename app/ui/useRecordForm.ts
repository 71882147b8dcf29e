import { useEffect, useRef, useState } from 'react';

type Part<T> = Partial<T>;

/** Lists and records are the same when they hold the same. */
const isSame = (a: unknown, b: unknown) =>
  Object.is(a, b) || JSON.stringify(a) === JSON.stringify(b);

const keep = <T extends object>(part: Part<T>, wanted: (field: keyof T) => boolean) =>
  Object.fromEntries(Object.entries(part).filter(([field]) => wanted(field as keyof T))) as Part<T>;

/**
 * A form over a record that may still load, or load again. Each field shows the record's value until
 * the user changes it; from then on no answer of the server replaces it.
 */
export function useRecordForm<T extends object>(record: T) {
  const [typed, setTyped] = useState<Part<T>>({});
  // What the record held when a field was saved. The typed value stands in until that has changed.
  const [outdated, setOutdated] = useState<Part<T>>({});
  const latest = useRef({ record, typed });
  useEffect(() => {
    latest.current = { record, typed };
  });

  const hasArrived = (field: keyof T) =>
    field in outdated && !isSame(outdated[field], record[field]);
  if (Object.keys(outdated).some((field) => hasArrived(field as keyof T))) {
    setTyped(keep(typed, (field) => !hasArrived(field)));
    setOutdated(keep(outdated, (field) => !hasArrived(field)));
  }

  const changes = keep(
    typed,
    (field) => !(field in outdated) && !isSame(typed[field], record[field]),
  );

  return {
    values: { ...record, ...typed } as T,
    /** The changed fields alone. */
    changes,
    hasChanges: Object.keys(changes).length > 0,
    change: (part: Part<T>) => {
      setTyped((now) => ({ ...now, ...part }));
      setOutdated((now) => keep(now, (field) => !(field in part)));
    },
    /** Tells which values the server has taken. What was typed since then is still to be saved. */
    saved: (sent: Part<T>) => {
      const { record, typed } = latest.current;
      const isTaken = (field: keyof T) => field in sent && isSame(sent[field], typed[field]);
      setOutdated((now) => ({ ...now, ...keep(record, isTaken) }));
    },
    /** Back to the record, as a whole or in these fields. */
    discard: (...fields: (keyof T)[]) => {
      const stays = (field: keyof T) => fields.length > 0 && !fields.includes(field);
      setTyped((now) => keep(now, stays));
      setOutdated((now) => keep(now, stays));
    },
  };
}
