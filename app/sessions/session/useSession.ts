import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { messageOf } from '../../core/http/errors';
import { readAgain } from '../../core/http/readAgain';
import { useParams } from '../../core/navigation/useParams';
import { showFailure } from '../../ui/snackbar';
import { useLeave } from '../../ui/useGoBack';
import { noteAnswer } from '../../ui/useOwnTap';
import type { Session } from '../records';
import { getSession, sessionKeys } from '../sessionApi';

/** The session that the screen is about, once it is there. Without one the screen closes. */
export function useSession(): Session | undefined {
  const params = useParams<'SessionView'>();
  const of = params.session ?? { id: params.session_id, type: params.type };
  const { data, error, isLoadingError } = useQuery({
    queryKey: sessionKeys.session(of.id, of.type),
    queryFn: () => getSession(of.id, of.type),
    initialData: params.session,
    // Read once each time that it is opened: nobody judges a session by what it was before.
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    retry: false,
  });
  const leave = useLeave();
  useEffect(() => {
    if (!isLoadingError) return;
    showFailure(messageOf(error, 'Failed to fetch session'));
    leave();
  }, [error, isLoadingError, leave]);
  return data;
}

/**
 * After a failure: only the answer may have got lost, and the session stand otherwise by now. What it offers
 * then may lie where something else was pressed.
 */
export const readSession = ({ id, type }: Pick<Session, 'id' | 'type'>) =>
  void readAgain(sessionKeys.session(id, type), sessionKeys.dispute(id, type)).then(noteAnswer);
