import { useQuery } from '@tanstack/react-query';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Screen } from '../../ui/Screen';
import { useLeave } from '../../ui/useGoBack';
import { authenticate_with_magic_link } from '../api';
import { AuthContainer } from '../parts/AuthContainer';
import { signIn } from '../signIn';

/** Signs in with the one-time token of a link that opened the app. */
export function MagicLink() {
  const { token } = useParams<'MagicLink'>();
  const leave = useLeave();
  const { error, isFetching, refetch } = useQuery({
    queryKey: ['magic-link', token],
    queryFn: () =>
      signIn(async () => {
        const { jwt, user } = await authenticate_with_magic_link(token);
        return { user, token: jwt };
      }),
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    // A link that is opened again asks again.
    gcTime: 0,
  });
  if (isFetching || !error) {
    return <AuthContainer loading loadingText="Authenticating, Please wait..." />;
  }
  return (
    <Screen>
      {/* A used link works never again, and the app may have opened with it. */}
      <DefaultHeader handleGoBack={leave} />
      <ErrorFallback
        message={messageOf(error)}
        action={{ label: 'Try again', action: () => void refetch() }}
      />
    </Screen>
  );
}
