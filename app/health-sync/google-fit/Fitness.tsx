import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { isAfterSession } from '../../core/http/errors';
import { GoogleFit } from '../../icons/google';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { NotLoaded } from '../../ui/Loaded';
import { BackDropLoader, LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { type SnackbarOptions, showSnackbar } from '../../ui/snackbar';
import { TitleBar } from '../../ui/TitleBar';
import { COLORS, SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';
import { ConnectedFit } from './ConnectedFit';
import { connectGoogleFit, connection, disconnectGoogleFit } from './connection';

/** What Google and the server say of a failure is not meant for users. */
const tell = (text: string, options?: SnackbarOptions) => (error: unknown) => {
  if (!isAfterSession(error)) showSnackbar(text, options);
};

/** Connects Google Fit, shows what it tells, and lets it go. */
export function Fitness() {
  const query = useQuery({ ...connection, refetchOnMount: 'always' });
  const { run, doing } = useTask();
  const { data, isFetching } = query;

  // Who is refused the way out finds the view as they left it.
  const isLeaving = doing === 'Disconnecting';
  if (data?.connected && (isLeaving || (!doing && !isFetching))) {
    const logout = () =>
      run('Disconnecting', () =>
        disconnectGoogleFit(data).catch(tell("Oops! That didn't work.", { long: true })),
      );
    return (
      <>
        <ConnectedFit info={data} logout={logout} />
        {isLeaving && <BackDropLoader />}
      </>
    );
  }
  const connect = () =>
    run('Connecting', () => connectGoogleFit().catch(tell('Something went wrong')));
  return (
    <Screen style={styles.screen}>
      <TitleBar title={null} />
      {doing || isFetching ? (
        <LoadingFullScreen />
      ) : data === undefined ? (
        <NotLoaded query={query} />
      ) : (
        <Card style={styles.card}>
          <GoogleFit size={56} />
          <FormButton label="Google Fit" onPress={connect} style={styles.connect} />
        </Card>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  card: { margin: SPACE.lg, alignItems: 'center', gap: SPACE.xl, paddingVertical: SPACE.xl },
  connect: { alignSelf: 'stretch' },
});
