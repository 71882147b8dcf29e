import { useEffect, useRef, useState } from 'react';
import { useChange } from '../../../ui/useChange';
import { useUnsaved } from '../../../ui/useUnsaved';
import { formOf, type TemplateFormState } from './form';
import { type RecordStore, saverOf } from './saver';

/** One opening of a template's form. */
interface Opening {
  form: TemplateFormState;
  /** The form as the server has it. */
  stored: TemplateFormState;
  store: (form: TemplateFormState) => Promise<void>;
}

/** A new record, or the one that was opened. */
export const openingOf = (records: RecordStore, opened = formOf(), recordId?: number): Opening => ({
  form: opened,
  stored: opened,
  store: saverOf(records, opened, recordId),
});

export type ChangeForm = (next: (form: TemplateFormState) => TemplateFormState) => void;

/**
 * What is being entered on a template. `onStored` learns whether that is all: the user may have gone
 * on writing meanwhile. `lost` is that of `useChange`.
 */
export function useTemplateForm(
  start: () => Opening,
  lost: `${string} was not saved`,
  onStored: (isAll: boolean) => unknown,
) {
  const [opening, setOpening] = useState(start);
  const latest = useRef(opening);
  useEffect(() => {
    latest.current = opening;
  });
  const isUnsaved = opening.form !== opening.stored;
  useUnsaved(isUnsaved);
  const storing = useChange({
    lost,
    // Reads the form when it is called: a retry after leaving sends what stood in it last.
    mutationFn: async () => {
      const { form, store } = latest.current;
      await store(form);
      return { form, store };
    },
    onSuccess: ({ form, store }) => {
      setOpening((now) => (now.store === store ? { ...now, stored: form } : now));
      return onStored(latest.current.form === form);
    },
  });
  const change: ChangeForm = (next) => setOpening((now) => ({ ...now, form: next(now.form) }));
  /** For a change that the server has made already. */
  const follow: ChangeForm = (next) =>
    setOpening((now) => {
      const form = next(now.form);
      return { ...now, form, stored: now.form === now.stored ? form : now.stored };
    });
  return {
    opening,
    setOpening,
    change,
    follow,
    isUnsaved,
    isSaving: storing.isPending,
    save: () => storing.mutate(),
  };
}
