/*
 * Puts together the home page for meditation inside the frame that WelcomeHeader draws, with the
 * library's own tabs at the foot. From top to bottom come the pathway, if the app's configuration
 * turns it on, a place for failed queries, the popular categories and the favourites. The page
 * hands its sections no data; it calls the two query hooks itself only to pass their results to
 * FailedSections.
 */
import { StyleSheet, View } from 'react-native';
import { typedUseSelector } from '../../core/store';
import { SERVICE_IDS } from '../../core/store/records';
import { WelcomeHeader } from '../../homes';
import { PathwayView } from '../../pathways';
import { SPACE } from '../../ui/theme';
import { useMediaBottomNav } from '../../ui/useMediaBottomNav';
import { FailedSections } from './FailedSections';
import { MEDIA } from './look';
import { useCategories, useLiked } from './queries';
import { PopularCategories } from './sections/PopularCategories';
import { YourFavorites } from './sections/YourFavorites';

/** The home of those who come to meditate. */
export function MeditationPage() {
  // Decides only about the pathway block. The hooks in the JSX below stand outside that condition,
  // since hooks have to run in the same order on each render.
  const hasPathways = typedUseSelector((state) => state.appConfig.pathwayEnabled);
  return (
    <WelcomeHeader
      service_id={SERVICE_IDS.MEDITATION}
      tagLine="Meditation & Mindfulness"
      bottomTabs={useMediaBottomNav()}
      bottomNavBgColor={MEDIA.bar}
      bottomNavActiveColor="white"
      bottomNavInactiveColor="white"
      bottomNavActive="Meditation"
      bodyStyle={styles.page}
    >
      {hasPathways ? (
        <View style={styles.pathway}>
          <PathwayView serviceId={SERVICE_IDS.MEDITATION} darkMode />
        </View>
      ) : null}
      <FailedSections queries={[useCategories(), useLiked()]} />
      <PopularCategories />
      <YourFavorites />
    </WelcomeHeader>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: MEDIA.page },
  pathway: { marginTop: SPACE.lg, marginHorizontal: SPACE.lg },
});
