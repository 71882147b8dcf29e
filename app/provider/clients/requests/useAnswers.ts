import { useCallback, useEffect, useRef, useState } from 'react';
import { isAfterSession, messageOf } from '../../../core/http/errors';
import { showSnackbar } from '../../../ui/snackbar';
import { type Answer, acceptRequest, rejectRequest } from './api';

interface Options {
  /** Where the server gives no reason. */
  failures?: Record<Answer, string>;
  onAnswered: (ID: number, answer: Answer) => void;
}

/** Answers requests: several at once, but each only once, whichever card it is pressed on. */
export function useAnswers(options: Options) {
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  const running = useRef(new Set<number>());
  const [busy, setBusy] = useState<ReadonlySet<number>>(new Set());

  const answer = useCallback(async (ID: number, to: Answer) => {
    if (running.current.has(ID)) return;
    running.current.add(ID);
    setBusy(new Set(running.current));
    try {
      const send = to === 'accepted' ? acceptRequest : rejectRequest;
      await send(ID, latest.current.failures?.[to]);
      latest.current.onAnswered(ID, to);
    } catch (error) {
      if (!isAfterSession(error)) showSnackbar(messageOf(error), { tone: 'error' });
    }
    running.current.delete(ID);
    setBusy(new Set(running.current));
  }, []);
  return { busy, answer };
}

export type AnswerRequest = ReturnType<typeof useAnswers>['answer'];
