/*
 * Shows which Google account is linked and lets the expert connect or disconnect one. What is on
 * show comes from the calendar status query; neither action sets it here, as the functions in api
 * read it again before they finish. A running action replaces the tab with a loader, and success
 * is announced in a snackbar.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../../core/store';
import { GoogleIconSVG } from '../../../../icons/google';
import { GoogleCalendar } from '../../../../icons/homeCards';
import { Loaded, RetryLine } from '../../../../ui/Loaded';
import { LoadingFullScreen } from '../../../../ui/loaders';
import { Press } from '../../../../ui/Press';
import { showSnackbar } from '../../../../ui/snackbar';
import { BoldText, DefaultText } from '../../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../../ui/theme';
import { useTask } from '../../../../ui/useTask';
import { TabCard } from '../TabCard';
import { calendarStatus, connectGoogle, disconnectGoogleAccount, linkedAccount } from './api';

/** Links the Google account whose calendar the server fills with the expert's appointments. */
export function GoogleCalendarTab() {
  const status = useQuery(calendarStatus);
  // Two tasks and not one, so that a failure is told in the words of the action that failed.
  const connecting = useTask('Failed to connect');
  const disconnecting = useTask('Failed to disconnect');

  const connect = () =>
    connecting.run('Connecting', async () => {
      // Resolves after the status has been asked for again. If the sign-in or the sending throws,
      // the next line is skipped and the error goes to the task.
      await connectGoogle();
      showSnackbar('Successfully connected');
    });
  // The server may name an account without an id. The call below then throws before any request is
  // sent, and the task gets that error.
  const disconnect = (accountId?: Id) =>
    disconnecting.run('Disconnecting', async () => {
      await disconnectGoogleAccount(accountId);
      showSnackbar('Successfully disconnected');
    });

  // Has to stay below the hooks above, which React needs to run in the same order at each render.
  if (connecting.doing || disconnecting.doing) return <LoadingFullScreen />;
  return (
    <Loaded
      query={status}
      failed={(error, retry) => (
        <About>
          <RetryLine error={error} retry={retry} />
        </About>
      )}
    >
      {(answer) => {
        // Data counts only together with auth. An answer with an email but without auth still gets
        // the button to connect.
        const account = linkedAccount(answer);
        return (
          <About>
            {account ? (
              <Account email={account.email} disconnect={() => disconnect(account.accountId)} />
            ) : (
              <Press onPress={connect} style={[styles.row, styles.connect]}>
                <GoogleIconSVG size={24} />
                <BoldText size={15}>Connect Google</BoldText>
              </Press>
            )}
          </About>
        );
      }}
    </Loaded>
  );
}

/**
 * Frames the failed state as well as the loaded one, so that the explanation stays in sight around
 * a retry line.
 */
const About = ({ children }: { children: ReactNode }) => (
  <TabCard>
    <View style={styles.content}>
      <View style={styles.row}>
        <GoogleCalendar size={60} />
        <View style={styles.fill}>
          <BoldText size={16} accessibilityRole="header">
            Sync with your Calendar
          </BoldText>
          <DefaultText size={13} color={PALETTE.gray[500]}>
            {'Connect your google account to manage your sessions & never miss an appointment'}
          </DefaultText>
        </View>
      </View>
      {children}
      <View style={styles.row}>
        <Ionicons name="lock-closed-outline" size={18} color={PALETTE.gray[500]} />
        <DefaultText size={12} color={PALETTE.gray[500]} style={styles.fill}>
          We'll only sync appointment times. Your data remains private.
        </DefaultText>
      </View>
    </View>
  </TabCard>
);

/**
 * The email takes the room that is left and shrinks to one line, which keeps a long address from
 * pushing the button out of the row.
 */
const Account = ({ email, disconnect }: { email: string; disconnect: () => void }) => (
  <View>
    <BoldText size={14} accessibilityRole="header">
      Connected Account
    </BoldText>
    <View style={styles.row}>
      <GoogleIconSVG size={24} />
      <DefaultText size={14} numberOfLines={1} adjustsFontSizeToFit style={styles.fill}>
        {email}
      </DefaultText>
      <Press onPress={disconnect} style={styles.disconnect}>
        <BoldText size={14} color={COLORS.blueDark}>
          Disconnect
        </BoldText>
      </Press>
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: SPACE.xl, paddingVertical: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  fill: { flex: 1 },
  connect: {
    minHeight: 48,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
  },
  disconnect: { minHeight: TOUCH, justifyContent: 'center' },
});
