/*
 * Shows the session's number, the other party and the time, with a button that joins. The join
 * information decides the way in: without jitsi the call opens on a screen of the app, otherwise
 * its url is handed to openMeeting. Both ways share one change, whose pending state keeps the
 * button busy.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { Disc } from '../../ui/Disc';
import { FormButton } from '../../ui/FormButton';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { openMeeting } from '../openMeeting';
import type { JoinInfo } from '../start/api';

/** On a phone that lies on its side the button matters more. */
const ROOM_FOR_PICTURE = 440;

/** With whom the session is and when, and the way into it. */
export function Invitation({ info }: { info: JoinInfo }) {
  const { id, start, user_id, provider_id, service_id } = info;
  const navigation = useNavigation();
  const join = useJoin(info);
  // Follows the window as the phone is turned: at a height of 844 the picture shows, at 390 it is
  // dropped so that the button stays in reach.
  const { height } = useWindowDimensions();
  // Each edition shows the opposite side. If that party is missing, the whole "With" row is left
  // out, so showOther can't be pressed.
  const other = isProviderEdition ? info.user : info.provider;
  const showOther = () =>
    isProviderEdition
      ? navigation.navigate('UserDetails', { user_id, service_id })
      : navigation.navigate('ProviderProfile', { id: provider_id, service_id });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {height >= ROOM_FOR_PICTURE && (
        <Disc size={72} color={PALETTE.blue[50]}>
          <Feather name="video" size={30} color={COLORS.blueDark} />
        </Disc>
      )}
      <BoldText size={18} color={PALETTE.gray[500]} accessibilityRole="header">
        #{id}
      </BoldText>
      {other ? (
        <View style={styles.row}>
          <DefaultText size={19}>With{'\u00a0'}</DefaultText>
          <Press accessibilityRole="link" onPress={showOther} style={styles.link}>
            <BoldText size={19} color={COLORS.blueDark} style={styles.centred}>
              {other.name}
            </BoldText>
          </Press>
        </View>
      ) : null}
      {start ? (
        <DefaultText size={15} color={PALETTE.gray[600]}>
          {readableTimeDateString(start)}
        </DefaultText>
      ) : null}
      <FormButton
        isOutlined
        label="Join"
        isBusy={join.isPending}
        onPress={() => join.mutate()}
        style={styles.join}
      />
    </ScrollView>
  );
}

/**
 * The token and ids are used for a call inside the app, the url just for a meeting outside it.
 */
function useJoin({ jitsi, url, token, uid, uuid }: JoinInfo) {
  const navigation = useNavigation();
  const leave = useLeave();
  return useChange({
    mutationFn: async () => {
      // A second press, while the screen is closing.
      if (!navigation.isFocused()) return;
      // Returns here, so an in-app call never reaches openMeeting. Audio and video both start
      // switched on.
      if (!jitsi) {
        const call = { accessToken: token, uid, uuid, audioEnabled: true, videoEnabled: true };
        return leave('InAppSession', call);
      }
      // The first screen of the app stays: whoever comes back from the meeting can join it again.
      if (navigation.canGoBack()) leave();
      // Comes after leave, so this screen has been told to close before the wait for the meeting
      // begins.
      await openMeeting({ url });
    },
  });
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    padding: SPACE.xl,
    // The cross above takes as much.
    paddingBottom: 48 + SPACE.xl,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { minHeight: TOUCH, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  join: { minWidth: 180, marginTop: SPACE.lg },
});
