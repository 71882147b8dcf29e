import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { isAfterSession } from '../../core/http/errors';
import { GoogleFit } from '../../icons/google';
import { NotLoaded } from '../../ui/Loaded';
import { BackDropLoader, LoadingFullScreen } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { type SnackbarOptions, showSnackbar } from '../../ui/snackbar';
import { TitleBar } from '../../ui/TitleBar';
import { BoldText } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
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
        <Press onPress={connect} style={styles.connect}>
          <GoogleFit size={22} />
          <BoldText size={16}>Google Fit</BoldText>
        </Press>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  connect: {
    width: '50%',
    minHeight: 52,
    margin: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
  },
});
