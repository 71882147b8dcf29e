import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { useFreshQuery } from '../../ui/Loaded';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { withErrorBoundary } from '../../ui/ScreenGuard';
import { CloseCross } from '../CloseCross';
import { getJoinInfo } from '../start/api';
import { Invitation } from './Invitation';

/** The way into a session that exists already. */
export const JoinSession = withErrorBoundary(() => {
  const { uuid } = useParams<'JoinSession'>();
  const query = useQuery({
    queryKey: [`Session${uuid}`],
    queryFn: () => getJoinInfo(uuid),
    retry: false,
    gcTime: 0,
  });
  useFreshQuery(query);
  const { data, error, isFetching, refetch } = query;

  // What is shown must be fresh: a token of an hour ago opens nothing any more.
  if (isFetching) {
    return (
      <Frame>
        <LoadingFullScreen text="Getting Session Info" />
      </Frame>
    );
  }
  if (error || !data) {
    return (
      <Frame>
        <ErrorFallback
          message={messageOf(error, 'Failed')}
          action={{ action: () => void refetch() }}
        />
      </Frame>
    );
  }
  return (
    <Frame>
      <Invitation info={data} />
    </Frame>
  );
}, 'JoinSession');

/** A link may have opened the app here: whatever shows, there is a way out. */
const Frame = ({ children }: { children: ReactNode }) => (
  <Screen>
    <CloseCross />
    {children}
  </Screen>
);
