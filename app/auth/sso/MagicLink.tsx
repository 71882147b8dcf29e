import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Screen } from '../../ui/Screen';
import { authenticate_with_magic_link } from '../api';
import { AuthContainer } from '../kit/AuthContainer';
import { enter } from '../signIn';

/** Signs in with the one-time token of a link that opened the app. */
export function MagicLink() {
  const { params } = useRoute<RouteProp<{ MagicLink: { token: string } }>>();
  const { error, isFetching, refetch } = useQuery({
    queryKey: ['magic-link', params.token],
    queryFn: async () => {
      const { jwt, user } = await authenticate_with_magic_link(params.token);
      await enter(user, jwt);
      return true;
    },
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
  });
  if (isFetching || !error) {
    return <AuthContainer loading loadingText="Authenticating, Please wait..." />;
  }
  return (
    <Screen style={styles.screen}>
      <ErrorFallback
        message={messageOf(error)}
        action={{ label: 'Try again', action: () => void refetch() }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: 'white' } });
