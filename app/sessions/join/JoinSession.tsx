import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { useFreshQuery } from '../../ui/Loaded';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { withErrorBoundary } from '../../ui/ScreenGuard';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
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
        <View style={styles.failure}>
          <Feather name="alert-triangle" size={56} color={PALETTE.red[600]} />
          <DefaultText
            size={16}
            color={PALETTE.red[600]}
            accessibilityRole="alert"
            style={styles.message}
          >
            {messageOf(error, 'Failed')}
          </DefaultText>
          <FormButton label="Retry" onPress={() => void refetch()} style={styles.retry} />
        </View>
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
  <Screen style={styles.screen}>
    <CloseCross />
    {children}
  </Screen>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  failure: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.lg,
    padding: SPACE.xl,
  },
  message: { textAlign: 'center' },
  retry: { minWidth: 160 },
});
