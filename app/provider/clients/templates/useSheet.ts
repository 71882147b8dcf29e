import { useEffect, useRef, useState } from 'react';
import { useChange } from '../../../ui/useChange';
import { useUnsaved } from '../../../ui/useUnsaved';
import { formOf, type TemplateFormState } from './form';
import { type Shelf, saverOf } from './saver';

/** One opening of a template's form. */
interface Sheet {
  form: TemplateFormState;
  /** The form as the server has it. */
  stored: TemplateFormState;
  store: (form: TemplateFormState) => Promise<void>;
}

/** A new record, or the one that was opened. */
export const sheetOf = (shelf: Shelf, opened = formOf(), recordId?: number): Sheet => ({
  form: opened,
  stored: opened,
  store: saverOf(shelf, opened, recordId),
});

export type ChangeForm = (next: (form: TemplateFormState) => TemplateFormState) => void;

/**
 * What is being entered on a template. `onStored` learns whether that is all: the user may have gone
 * on writing meanwhile. `lost` is that of `useChange`.
 */
export function useSheet(
  start: () => Sheet,
  lost: `${string} was not saved`,
  onStored: (isAll: boolean) => unknown,
) {
  const [sheet, setSheet] = useState(start);
  const latest = useRef(sheet);
  useEffect(() => {
    latest.current = sheet;
  });
  const isUnsaved = sheet.form !== sheet.stored;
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
      setSheet((now) => (now.store === store ? { ...now, stored: form } : now));
      return onStored(latest.current.form === form);
    },
  });
  const change: ChangeForm = (next) => setSheet((now) => ({ ...now, form: next(now.form) }));
  /** For a change that the server has made already. */
  const follow: ChangeForm = (next) =>
    setSheet((now) => {
      const form = next(now.form);
      return { ...now, form, stored: now.form === now.stored ? form : now.stored };
    });
  return {
    sheet,
    setSheet,
    change,
    follow,
    isUnsaved,
    isSaving: storing.isPending,
    save: () => storing.mutate(),
  };
}
