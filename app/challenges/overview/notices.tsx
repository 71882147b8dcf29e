/*
 * Asks the two questions that can come up over the overview, both in the same box with an icon, a
 * text and two buttons. Declining the new device just closes its dialog; accepting turns off the
 * sync of that data type and, once that has worked, leads to its permission screen. Either answer
 * to the company notice is written to storage and closes it, and viewing also opens the list of
 * challenges.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { STORAGE } from '../../core/config/constants/storage';
import { device } from '../../core/platform/device';
import { storage } from '../../core/platform/storage';
import { HealthDataServices, type HealthDataType } from '../../health-sync';
import { ButtonPair } from '../../ui/ButtonPair';
import { Disc } from '../../ui/Disc';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import { Box } from './Box';

/**
 * The props of ButtonPair, no and yes among them, are inherited and handed on unchanged as the
 * answers.
 */
interface NoticeProps extends ComponentProps<typeof ButtonPair> {
  icon: ComponentProps<typeof Feather>['name'];
  title: string;
  text: string;
}

/** Something to decide, which only its buttons close. */
const Notice = ({ icon, title, text, ...answers }: NoticeProps) => (
  <Box>
    <View style={styles.about}>
      <Disc size={56}>
        <Feather name={icon} size={28} color="white" />
      </Disc>
      <BoldText size={18} style={styles.text} accessibilityRole="header">
        {title}
      </BoldText>
      <DefaultText size={14} color={COLORS.textColorMid} style={styles.text}>
        {text}
      </DefaultText>
    </View>
    <ButtonPair {...answers} />
  </Box>
);

/** Another phone syncs this data so far; only one can. */
export function NewDeviceDialog({
  data_type,
  onDismiss,
}: {
  data_type: HealthDataType;
  onDismiss: () => void;
}) {
  const navigation = useNavigation();
  const inFront = useInFront();
  const accept = useChange({
    mutationFn: () => HealthDataServices.disable_sync(data_type),
    // Runs on success alone, so a failed request leaves the dialog open for another try.
    onSuccess: () => {
      // Closed before the screen changes, or the dialog would still be up on the way back to the
      // overview.
      onDismiss();
      inFront(() => navigation.navigate('ViewPermissionStatus', { type: data_type }));
    },
  });
  return (
    <Notice
      icon="smartphone"
      title="New Device Detected"
      text={`Would you like to track data from ${device.model()}? If you accept, all data of your previous device will be deleted.`}
      no={{ label: 'Decline', onPress: onDismiss }}
      yes={{ label: 'Accept', isBusy: accept.isPending, onPress: () => accept.mutate() }}
    />
  );
}

/** Tells once of the challenges of the user's company. */
export function CorporateChallengeDialog({ onDismiss }: { onDismiss: () => void }) {
  const navigation = useNavigation();
  const close = () => {
    // On a full phone it comes again another time.
    storage.set(STORAGE.corporateChallenge, 'false').catch(() => {});
    // Does not wait for the write: the dialog closes at once even when storing is slow or fails.
    onDismiss();
  };
  const view = () => {
    // Viewing counts as an answer as well. Without this the notice would show again the next time
    // the overview mounts.
    close();
    navigation.navigate('ChallengeList');
  };
  return (
    <Notice
      icon="alert-circle"
      title="Join corporate challenge"
      text="You'r corporate has organised challenge"
      no={{ label: 'Ignore', onPress: close }}
      yes={{ label: 'View', onPress: view }}
    />
  );
}

const styles = StyleSheet.create({
  about: { alignItems: 'center', gap: SPACE.md },
  text: { textAlign: 'center' },
});
