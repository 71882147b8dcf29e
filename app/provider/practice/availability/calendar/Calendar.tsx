/*
 * Shows on a page of its own whether appointments are synced with Google Calendar, and offers the
 * one step that fits. Without a sync, the button starts the Google sign-in from here. With one, it
 * leads to the calendar tab of the availability page, where the account can be disconnected. The
 * state comes from the sync status query, which is read again once connecting has sent its result,
 * so the page changes without doing so itself.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { GoogleCalendar } from '../../../../icons/homeCards';
import { Loaded } from '../../../../ui/Loaded';
import { LoadingFullScreen } from '../../../../ui/loaders';
import { Page } from '../../../../ui/Page';
import { Press } from '../../../../ui/Press';
import { BoldText, DefaultText } from '../../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../../ui/theme';
import { useTask } from '../../../../ui/useTask';
import { connectGoogle, syncStatus } from './api';

/** Says whether the expert's appointments reach a calendar, and leads on. */
export function Calendar() {
  const navigation = useNavigation();
  // connectGoogle reads this key again even when sending Google's answer fails, since the server
  // may have linked the account all the same.
  const query = useQuery(syncStatus);
  // While connecting runs, the loader stands in place of the content, button included, so it
  // cannot be started twice from here.
  const { run, doing } = useTask();
  // Only there is it known which account to let go.
  const disconnect = () => navigation.navigate('Availability', { key: 'googlecalendar' });

  return (
    <Page title={null}>
      {doing ? (
        <LoadingFullScreen />
      ) : (
        <Loaded query={query}>
          {({ status, email }) => (
            <View style={styles.body}>
              <View style={styles.about}>
                <GoogleCalendar size={100} />
                <View style={styles.fill}>
                  <BoldText size={18} accessibilityRole="header">
                    Google Calendar
                  </BoldText>
                  <DefaultText size={14} color={PALETTE.gray[500]}>
                    {status
                      ? 'Syncing appointments.'
                      : 'Sign-in with google to sync your appointments.'}
                  </DefaultText>
                  {status && email ? (
                    <DefaultText size={14} numberOfLines={1} adjustsFontSizeToFit>
                      {email}
                    </DefaultText>
                  ) : null}
                </View>
              </View>
              {status ? (
                <Next label="Disconnect" onPress={disconnect} />
              ) : (
                <Next label="Continue" onPress={() => run('Connecting', connectGoogle)} />
              )}
            </View>
          )}
        </Loaded>
      )}
    </Page>
  );
}

/**
 * The label tells what the press does; the arrow is the same for going to another page and for
 * starting the sign-in.
 */
const Next = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.next}>
    <BoldText size={16} color={COLORS.blueDark}>
      {label}
    </BoldText>
    <MaterialIcons name="chevron-right" size={26} color={COLORS.blueDark} />
  </Press>
);

/**
 * The space between the two parts of the body pushes the button to the lower end of the page.
 */
const styles = StyleSheet.create({
  body: { flex: 1, justifyContent: 'space-between', padding: SPACE.xl },
  about: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
  fill: { flex: 1 },
  next: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
  },
});
