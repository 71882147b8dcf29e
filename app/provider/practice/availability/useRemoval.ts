import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { tellInRed } from '../../../core/http/queryClient';
import { showSnackbar } from '../../../ui/snackbar';
import { type EntryList, removeFrom } from './lists';

/** Removes entries of a list, several at a time, and each of them once. */
export function useRemoval<Entry extends { id: number }>(list: EntryList<Entry>) {
  // Two presses may come before anything is drawn anew.
  const running = useRef(new Set<number>());
  const [leaving, setLeaving] = useState<number[]>([]);
  const { mutateAsync } = useMutation({
    mutationFn: (id: number) => removeFrom(list, id),
    onSuccess: () => showSnackbar(list.removed, { tone: 'success' }),
    onError: tellInRed,
  });

  const remove = (id: number) => {
    if (running.current.has(id)) return;
    const mark = () => setLeaving([...running.current]);
    running.current.add(id);
    mark();
    const settle = () => {
      running.current.delete(id);
      mark();
    };
    mutateAsync(id).then(settle, settle);
  };
  return { remove, leaving };
}
