/*
 * Decides between three views by the connection query and the running task: the connected screen,
 * a loader, or a card that offers to connect. Connecting and disconnecting both go through one
 * useTask, whose `doing` names the task under way. Their failures are caught here and told in
 * fixed words, after which the view follows from the query again.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { isAfterSession } from '../../core/http/errors';
import { GoogleFit } from '../../icons/google';
import { Card } from '../../ui/Card';
import { NotLoaded } from '../../ui/Loaded';
import { BackDropLoader, LoadingFullScreen } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { type SnackbarOptions, showFailure } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';
import { ConnectedFit } from './ConnectedFit';
import { connectGoogleFit, connection, disconnectGoogleFit } from './connection';

/** What Google and the server say of a failure is not meant for users. */
const tell = (text: string, options?: SnackbarOptions) => (error: unknown) => {
  // Errors that arrive after the session has ended stay silent, as the phone may have another user
  // by then. The handler returns normally, so the task counts a caught failure as finished.
  if (!isAfterSession(error)) showFailure(text, options);
};

/** Connects Google Fit, shows what it tells, and lets it go. */
export function Fitness() {
  // Asks again on every mount even if an answer is cached, and the check of `isFetching` below
  // keeps that cached answer off the screen until the new one is in.
  const query = useQuery({ ...connection, refetchOnMount: 'always' });
  const { run, doing } = useTask();
  const { data, isFetching } = query;

  // Keep the view while logging out: after a refusal it must be as it was.
  const isLeaving = doing === 'Disconnecting';
  // While connecting, the loader stays even if the query already says connected, until the task
  // ends. While disconnecting, a fetch does not take the view away either.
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
  // The order matters: a running task or fetch wins over a failure, so a retry shows the loader.
  // The card is left for an answer that says not connected.
  return (
    <Page title="Google Fit">
      {doing || isFetching ? (
        <LoadingFullScreen />
      ) : data === undefined ? (
        <NotLoaded query={query} />
      ) : (
        <Card style={styles.card}>
          <BoldText size={18} accessibilityRole="header" style={styles.text}>
            Your steps and calories
          </BoldText>
          <DefaultText size={14} color={PALETTE.gray[600]} style={styles.text}>
            Connect your Google account to see here what Google Fit has counted, and how you compare
            with others.
          </DefaultText>
          <Press onPress={connect} style={styles.connect}>
            <GoogleFit size={22} />
            <BoldText size={16}>Google Fit</BoldText>
          </Press>
        </Card>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { margin: SPACE.lg, alignItems: 'center', gap: SPACE.md, padding: SPACE.xl },
  text: { textAlign: 'center' },
  connect: {
    minWidth: '60%',
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    marginTop: SPACE.md,
    paddingHorizontal: SPACE.lg,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
  },
});
