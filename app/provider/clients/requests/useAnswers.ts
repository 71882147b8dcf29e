import { useCallback, useEffect, useRef } from 'react';
import { isAfterSession, messageOf } from '../../../core/http/errors';
import { showFailure } from '../../../ui/snackbar';
import { useEachOnce } from '../../../ui/useEachOnce';
import { type Answer, acceptRequest, rejectRequest } from './api';

interface Options {
  /** Where the server gives no reason. */
  failures?: Record<Answer, string>;
  onAnswered: (ID: number, answer: Answer) => void;
  /** The request may have been answered all the same, or elsewhere: what is on show has to be read again. */
  onFailed: () => void;
}

/** Answers requests: several at once, but each only once, whichever card it is pressed on. */
export function useAnswers(options: Options) {
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  const { running, run } = useEachOnce();

  const answer = useCallback(
    (ID: number, to: Answer) =>
      run(ID, async () => {
        try {
          const send = to === 'accepted' ? acceptRequest : rejectRequest;
          await send(ID, latest.current.failures?.[to]);
          latest.current.onAnswered(ID, to);
        } catch (error) {
          if (isAfterSession(error)) return;
          showFailure(messageOf(error));
          latest.current.onFailed();
        }
      }),
    [run],
  );
  return { busy: running, answer };
}

export type AnswerRequest = ReturnType<typeof useAnswers>['answer'];
