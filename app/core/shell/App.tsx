import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WSConnectStatus } from '../../chat';
import { AutoOpenActivityProvider } from '../../pathways';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { DefaultText } from '../../ui/text';
import { COLORS } from '../config/constants/colors';
import { messageOf } from '../http/errors';
import { wasRouteHeld } from '../navigation/navigationRef';
import { followPushToken } from '../session/pushToken';
import { typedUseSelector } from '../store';
import { AuthNav } from './AuthNav';
import { useAppUpdates } from './appUpdate';
import { MainNav, readHome } from './MainNav';
import { afterStart, sessionStart } from './startSession';

/** The signed-out screens, or, once the account has been loaded, the signed-in ones. */
export function App() {
  const session = typedUseSelector((state) => state.session);
  const { data, dataUpdatedAt, error, isFetching, refetch } = useQuery({
    queryKey: ['AppInit', session],
    queryFn: () => sessionStart(session),
    enabled: session !== null,
    retry: false,
  });
  const isSignedIn = data?.auth === true;

  // A start that is repeated leaves the app as it is until it has its data: without a connection that may
  // be never. Then the app is built anew, for which the old one has to go first, or its screens would stay:
  // an article that the signed-out app shows as well would have nothing beneath it.
  const [builtFor, setBuiltFor] = useState(0);
  // A new window of an Android app finds the last one's data, and would be built twice: whoever has
  // opened a chat by its notification would be thrown out of it.
  const isStarting = isFetching && (!data || builtFor === 0);
  useEffect(() => {
    if (!isStarting) setBuiltFor(dataUpdatedAt);
  }, [isStarting, dataUpdatedAt]);

  const visit = useRef<typeof data>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each run is followed up, also when its answer is the same.
  useEffect(() => {
    if (!data || isStarting) return;
    // The same answer again is no new visit, nor is a start by a link or a notification.
    afterStart(data, data !== visit.current && !wasRouteHeld());
    visit.current = data;
  }, [data, dataUpdatedAt, isStarting]);

  const pushToken = data?.pushToken;
  useEffect(() => (isSignedIn ? followPushToken(pushToken) : undefined), [isSignedIn, pushToken]);

  useAppUpdates();

  if (isStarting || builtFor !== dataUpdatedAt) return session === null ? null : <LoggingIn />;
  if (error && !data) {
    return (
      <ErrorFallback
        error={error}
        message={messageOf(error, 'Temporary failure')}
        action={{ label: 'Retry', action: () => void refetch() }}
      />
    );
  }
  if (session === null || !isSignedIn) return <AuthNav />;
  return (
    <AutoOpenActivityProvider>
      <WSConnectStatus />
      <MainNav />
    </AutoOpenActivityProvider>
  );
}

function LoggingIn() {
  // While the server answers there is nothing else to do.
  useEffect(readHome, []);
  return (
    <View style={styles.loading} accessibilityLiveRegion="polite">
      <ActivityIndicator size={40} color={COLORS.blueLight} />
      <DefaultText>Logging in..</DefaultText>
    </View>
  );
}

const styles = StyleSheet.create({
  loading: {
    flex: 1,
    gap: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
