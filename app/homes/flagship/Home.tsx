/*
 * Draws the flagship home inside WelcomeHeader: trackers, the programmes banner, the pathway part,
 * then the card grid, two conditional banners and the quote. Flags from the store decide which
 * parts appear, and one set of page texts is handed down to the banners. The pathway part alone
 * asks the server, through a query of its own, so the rest of the page does not wait for its
 * answer.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { type Tile, typedUseSelector } from '../../core/store';
import { hasCorporateActivities, PathwayView, pathwayKeys } from '../../pathways';
import { Later } from '../../ui/Later';
import { SPACE } from '../../ui/theme';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { GUTTER } from '../look';
import { homeTabs } from '../tabs';
import { homeTexts } from '../texts';
import { Unfolding } from '../Unfolding';
import { AllTrackers } from './AllTrackers';
import { HomeBanner, PathwayHomeCard, ProgramCard, ProgramsBanner } from './banners';
import { CardGrid } from './CardGrid';
import { Quote } from './Quote';

/** Where it leads tells in every language; a tile that opens a web page has only its name. */
const isChallenge = ({ name, screen_name = '' }: Tile) =>
  /^stepathlon$|challenge/i.test(name) || /challenge/i.test(screen_name);

/** The flagship edition's home. */
export function Home() {
  const t = usePageTexts(homeTexts);
  // `trackers` may be missing: `undefined > 0` is false, so a missing list and an empty one both
  // draw nothing.
  const { pathwayEnabled, trackers } = typedUseSelector((state) => state.appConfig);
  const hasOrders = typedUseSelector((state) => state.subs.length > 0);
  // In the name pattern the anchors bind only the first word, so that one must be the whole name,
  // while "challenge" may stand anywhere in it. Inactive tiles count here too, unlike in CardGrid.
  const hasChallenges = typedUseSelector((state) => (state.tiles ?? []).some(isChallenge));
  return (
    <WelcomeHeader bottomTabs={homeTabs.experts} tagLine={t['chat-tagLine-home']}>
      <View style={styles.body}>
        {trackers?.length > 0 && <AllTrackers trackerSlug={trackers} multiLanguageText={t} />}
        <ProgramsBanner multiLanguageText={t} />
        {pathwayEnabled && <Pathway />}
        <Later>
          <CardGrid />
          {!hasOrders && <HomeBanner multiLanguageText={t} />}
          {hasChallenges && <ProgramCard multiLanguageText={t} />}
          <Quote />
        </Later>
      </View>
    </WelcomeHeader>
  );
}

/** The organisation's activities of today, or the way to choose a pathway. */
function Pathway() {
  const navigation = useNavigation();
  // Three outcomes follow from `data`: true shows the pathway, false shows the card that leads to
  // the choice, and undefined means no answer has come yet.
  const { data, isPending, failureCount, errorUpdateCount, refetch } = useQuery({
    queryKey: pathwayKeys.corporate(),
    queryFn: hasCorporateActivities,
  });
  // A failure counts as a no until another try says otherwise: now, or when the user comes back.
  useFreshData((options) => data === undefined && refetch(options));
  // Draws nothing only during the very first try. After one failure `failureCount` is 1 and the
  // card shows while retries go on. A later refetch sets `failureCount` back to 0, but
  // `errorUpdateCount` keeps its value, so the card does not vanish and unfold again.
  if (isPending && failureCount + errorUpdateCount === 0) return null;
  if (data) return <PathwayView serviceId={55} />;
  return (
    <Unfolding gap={SPACE.lg}>
      <PathwayHomeCard onClick={() => navigation.navigate('PathwayActivity', { serviceId: 0 })} />
    </Unfolding>
  );
}

const styles = StyleSheet.create({
  body: { gap: SPACE.lg, paddingTop: SPACE.lg, paddingHorizontal: GUTTER },
});
