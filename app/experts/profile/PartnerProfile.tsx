import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { alert } from '../../core/platform/alert';
import { sameId, typedUseSelector } from '../../core/store';
import { useFreshQuery } from '../../ui/Loaded';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { EmptyHead, ScreenWHeaderAnimation } from '../../ui/ScreenWHeaderAnimation';
import { useLeave } from '../../ui/useGoBack';
import { Actions } from './Actions';
import { getFullProviderProfile, profileKeys } from './api';
import { Facts } from './Facts';
import { FreeSlots, useFreeSlots } from './FreeSlots';
import { MyRating } from './MyRating';
import { Reviews } from './Reviews';

/** So many are drawn at first, and more whenever their reader comes near the last one. */
const REVIEWS = 20;

/** An expert as clients see them in one service, with free times and reviews. */
export function PartnerProfile() {
  const { id, service_id, is_switch = false } = useParams<'ProviderProfile'>();
  const expert = useQuery({
    queryKey: profileKeys.expert(id, service_id),
    queryFn: () => getFullProviderProfile(id, service_id),
    retry: false,
  });
  // The expert may have been rated on another screen meanwhile.
  useFreshQuery(expert);
  useFailureAlert(expert);
  const hours = useFreeSlots(id, service_id);
  const profile = expert.data?.profile;
  const userId = typedUseSelector((state) => state.user?.id);
  const all = profile?.rating.reviews ?? [];
  const own = all.find((review) => sameId(review.user_id, userId));
  const others = all.filter((review) => review !== own);
  const [shown, setShown] = useState(REVIEWS);
  const mayRate = !is_switch && !isProviderEdition;
  const navigation = useNavigation();
  const rate = () => {
    if (!profile) return;
    const { id, img, name } = profile;
    navigation.navigate('ProviderFeedback', { id, image: img, name, service_id });
  };
  return (
    <Screen>
      <StatusBar barStyle="dark-content" />
      {profile ? (
        <ScreenWHeaderAnimation
          // What is chosen and written here is meant for this expert.
          key={`${id}:${service_id}`}
          look="bands"
          picture={profile.img}
          name={profile.name}
          title={profile.title}
          onNearEnd={() => setShown((count) => count + REVIEWS)}
        >
          {!is_switch && !sameId(id, userId) && <Actions onRate={rate} />}
          <Facts profile={profile} onRate={mayRate && !own ? rate : undefined} />
          <FreeSlots {...hours} />
          <Reviews {...profile.rating} reviews={others.slice(0, shown)}>
            {/* Reviews that come above it would push it away under its writer. */}
            {mayRate && shown >= others.length && (
              <MyRating review={own} provider={profile} service_id={service_id} />
            )}
          </Reviews>
          <View style={styles.end} />
        </ScreenWHeaderAnimation>
      ) : (
        <>
          <EmptyHead />
          <LoadingFullScreen />
        </>
      )}
    </Screen>
  );
}

interface Failing {
  error: Error | null;
  errorUpdatedAt: number;
  isFetching: boolean;
  refetch: () => unknown;
}

/**
 * Each failure is told once, and only where it is seen: coming back asks anew. One that follows while
 * the question is still open adds no second one, whose answer would close the screen beneath as well.
 */
function useFailureAlert({ error, errorUpdatedAt, isFetching, refetch }: Failing) {
  const navigation = useNavigation();
  const leave = useLeave();
  const isAsking = useRef(false);
  const answer = (act: () => unknown) => () => {
    isAsking.current = false;
    act();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time tells one failure from the next
  useEffect(() => {
    if (!error || isFetching || isAsking.current || !navigation.isFocused()) return;
    isAsking.current = true;
    alert('Oops!!', messageOf(error, 'Oops! Something seems off'), [
      { text: 'Retry', onPress: answer(refetch) },
      { text: 'Go Back', onPress: answer(leave) },
    ]);
  }, [errorUpdatedAt]);
}

const styles = StyleSheet.create({
  // The last review can be scrolled clear of the edge.
  end: { height: 100, backgroundColor: 'white' },
});
