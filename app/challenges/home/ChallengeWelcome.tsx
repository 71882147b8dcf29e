/*
 * Shows a carousel of pictures, a start button and the user's time zone, which links to the
 * profile. The start button stores 'false' for the welcome flag and calls handleClose, by which
 * ChallengeHome swaps in the tabs. The time zone comes from its own query, so the rest of the page
 * does not wait for it.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { STORAGE } from '../../core/config/constants/storage';
import { api } from '../../core/config/servers';
import { storage } from '../../core/platform/storage';
import { Carousel } from '../../ui/Carousel';
import { FormButton } from '../../ui/FormButton';
import { Page } from '../../ui/Page';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import { challengeKeys, getUserTimezone } from '../api';

/**
 * Built once when the module loads, so each render hands the carousel the same elements. The name
 * serves both as the React key and in the server address: 'step' asks for step.png, with the
 * bundled picture passed along as own.
 */
const pictures = Object.entries({
  exercise: require('../../images/challenge/exercise.png'),
  meditate: require('../../images/challenge/meditate.png'),
  step: require('../../images/challenge/step.png'),
}).map(([name, own]) => (
  <ServerPicture
    key={name}
    uri={`${api}/static/images/challenge/${name}.png`}
    own={own}
    fit="contain"
    style={{ width: '80%', height: '100%' }}
  />
));

/** Stands in place of the challenge home until the user goes on from it. */
export const ChallengeWelcome = memo(({ handleClose }: { handleClose: () => void }) => {
  const navigation = useNavigation();
  // Until the answer is in, zone.data is undefined and nothing follows the colon in the text
  // below.
  const zone = useQuery({ queryKey: challengeKeys.timezone(), queryFn: getUserTimezone });
  useFreshData(zone.refetch);
  const start = () => {
    // On a full phone the welcome comes again another time.
    storage.set(STORAGE.challengeWelcome, 'false').catch(() => {});
    // Runs without waiting for the write, so a slow or failing store does not hold the user here.
    handleClose();
  };
  return (
    <Page title="Welcome to Challenge">
      <View style={styles.body}>
        <DefaultText size={15} color={PALETTE.gray[600]} style={styles.text}>
          Stay fit and energized with daily dose of fitness, step targets, and mindfulness
        </DefaultText>
        <Carousel items={pictures} delay={2000} style={styles.carousel} />
        <FormButton label="Get Started" onPress={start} />
        <DefaultText size={13} color={COLORS.textColorMid} style={styles.text}>
          Your timezone is set to:{' '}
          <BoldText
            size={13}
            color={COLORS.blueDark}
            accessibilityRole="link"
            onPress={() => navigation.navigate('AboutMe')}
          >
            {zone.data}
          </BoldText>
        </DefaultText>
      </View>
    </Page>
  );
});

const styles = StyleSheet.create({
  body: { flex: 1, gap: SPACE.lg, padding: SPACE.lg },
  text: { textAlign: 'center' },
  carousel: { flex: 1, minHeight: 160 },
});
