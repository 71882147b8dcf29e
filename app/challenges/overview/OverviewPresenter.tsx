/*
 * Draws the challenge overview for one tracker and one period at a time: two menus, the user's
 * time zone, a chart and some links. The menus set the tracker id and the period kept here, and
 * the chart gets both along with the dates from useDates and their setter. The corporate notice,
 * the entry form and the new-device dialog sit outside the scroll view, each behind its own flag.
 * The notice goes first, since the automatic sync is told that the screen is not shown while the
 * notice is up.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { STORAGE } from '../../core/config/constants/storage';
import { storage } from '../../core/platform/storage';
import { ChoicePop } from '../../ui/MenuPop';
import { Press } from '../../ui/Press';
import { BoldText, Small } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';
import type { ChallengeOverview, OverviewTracker } from '../records';
import { EntryDialog, takesEntries } from './EntryDialog';
import { InviteFriends } from './InviteFriends';
import { CorporateChallengeDialog, NewDeviceDialog } from './notices';
import { OverviewChart } from './OverviewChart';
import type { Period } from './periods';
import { dataTypeOf, useAutoSync } from './useAutoSync';
import { useDates } from './useDates';

const PERIODS: { label: string; value: Period }[] = [
  { label: 'Week', value: 'week' },
  { label: 'Month', value: 'month' },
  { label: 'Year', value: 'year' },
];

interface Props extends ChallengeOverview {
  /**
   * May be undefined. Unless a tracker is then picked from the menu, neither the chart nor the
   * entry link is drawn.
   */
  selected_tracker: OverviewTracker | undefined;
  isShown: boolean;
}

export function OverviewPresenter(props: Props) {
  const { trackers, user_timezone, corporate_challenge_exist, selected_tracker, isShown } = props;
  const navigation = useNavigation();
  // The prop seeds this state on the first render only; a later selected_tracker does not replace
  // the id held here.
  const [trackerId, setTrackerId] = useState(selected_tracker?.id);
  // Looked up by id on each render, so that fresh data in trackers is used at once. An id that is
  // missing from the list falls back to the prop.
  const tracker = trackers.find(({ id }) => id === trackerId) ?? selected_tracker;
  const data_type = dataTypeOf(tracker);

  const [period, setPeriod] = useState<Period>('week');
  const { dates, setDates } = useDates(period, user_timezone);

  const [isEntering, setEntering] = useState(false);
  const [isNewDevice, setNewDevice] = useState(false);
  const corporate = useCorporateNotice(corporate_challenge_exist);
  // Has to follow the corporate hook, whose flag it reads. An open entry form is reported as busy.
  useAutoSync({
    tracker,
    // One thing at a time: what the sync has to ask comes once the notice is answered.
    isShown: isShown && !corporate.isShown,
    isBusy: isEntering,
    onNewDevice: () => setNewDevice(true),
  });

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.choices}>
          <ChoicePop
            placeholder="Select tracker"
            value={tracker?.id}
            options={trackers.map(({ id, name }) => ({ label: name, value: id }))}
            onChange={setTrackerId}
          />
          <ChoicePop
            placeholder="Select period"
            value={period}
            options={PERIODS}
            onChange={(chosen) => {
              setPeriod(chosen);
              // A window fits one period only: the seven days of a week would not make a month, so
              // they are dropped along with the old choice.
              setDates(undefined);
            }}
          />
          <Press
            accessibilityLabel={`Your time zone is ${user_timezone}`}
            hitSlop={SPACE.sm}
            onPress={() => navigation.navigate('AboutMe')}
            style={styles.zone}
          >
            <BoldText size={12} numberOfLines={1} style={styles.zoneName}>
              {user_timezone}
            </BoldText>
            <Feather name="edit-2" size={12} color={COLORS.blueDark} />
          </Press>
        </View>
        {tracker && (
          <View>
            <OverviewChart {...{ period, tracker, dates, setDates, user_timezone }} />
            <TextLink text="+ Add Entry" onPress={() => setEntering(takesEntries(tracker))} />
          </View>
        )}
        <InviteFriends />
        <TextLink text="Permissions" onPress={() => navigation.navigate('ManagePermissions')} />
      </ScrollView>
      {isEntering && tracker && (
        <EntryDialog tracker={tracker} onClose={() => setEntering(false)} />
      )}
      {isNewDevice && data_type && (
        <NewDeviceDialog data_type={data_type} onDismiss={() => setNewDevice(false)} />
      )}
      {corporate.isShown && <CorporateChallengeDialog onDismiss={corporate.hide} />}
    </>
  );
}

/** The company's challenges are told of until the user has answered. */
function useCorporateNotice(exists: boolean) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!exists) return;
    // Nothing stored yet (null) or 'true' shows the notice; the 'false' that
    // CorporateChallengeDialog writes keeps it away.
    const show = (stored: unknown) => setShown(stored === null || stored === 'true');
    // A failed read is swallowed and leaves the flag false, so the notice stays hidden.
    storage.get(STORAGE.corporateChallenge).then(show, () => {});
  }, [exists]);
  // Hiding changes this state alone. The dialog stores the answer itself; without that the notice
  // would be back on the next mount.
  return { isShown, hide: () => setShown(false) };
}

const TextLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.link}>
    <Small poppins size={14} color={COLORS.blueDark}>
      {text}
    </Small>
  </Press>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: SPACE.md, padding: SPACE.lg },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SPACE.lg,
    rowGap: SPACE.md,
  },
  // A long name gets a line of its own.
  zone: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: SPACE.xs,
    flexGrow: 1,
    maxWidth: '100%',
  },
  zoneName: { flexShrink: 1 },
  link: { alignSelf: 'center', minHeight: TOUCH, justifyContent: 'center', padding: SPACE.sm },
});
