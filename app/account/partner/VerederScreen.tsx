/*
 * Lists the partner's services and opens the one that is pressed. A press starts a mutation with
 * the service's url, which first looks at the user's details. If they are complete, it asks for an
 * address and token and goes on to the web screen; if not, it goes to the details form. The loader
 * covers the screen while this runs. A list that fails to load shows a retry line beneath the
 * promotion, which stays.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { queryClient } from '../../core/http/queryClient';
import { Picture } from '../../core/platform/picture';
import { Loaded, RetryLine } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { showFailure } from '../../ui/snackbar';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { detailsQuery, getVerederWebViewUrl, servicesQuery, type VerederService } from './api';
import { isMissingDetails } from './details';

/** The partner's health services. */
export function VerederScreen() {
  const services = useQuery(servicesQuery);
  const launch = useLaunch();
  return (
    <Page title="Vereder Services" size={18}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.promotion}>
          <BoldText size={20} color="white" style={styles.centred}>
            Transform Your Health Journey
          </BoldText>
          <DefaultText size={14} color="white" style={styles.centred}>
            Get personalized health insights and expert guidance
          </DefaultText>
        </View>
        <Loaded
          query={services}
          waiting={
            <Skeletons count={3} style={styles.waiting}>
              <Skeleton style={styles.card} />
            </Skeletons>
          }
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        >
          {(list) =>
            list.map((service) => (
              <ServiceCard
                key={service.name}
                service={service}
                onPress={() => launch.mutate(service.url)}
              />
            ))
          }
        </Loaded>
      </ScrollView>
      {launch.isPending && <BackDropLoader />}
    </Page>
  );
}

/** Opens a service on the partner's site, or first the form for what the partner has to know. */
function useLaunch() {
  // Needed after the request as well, to tell whether this screen is still in front.
  const navigation = useNavigation();
  // Asked for before the first press, which would wait for it.
  useQuery(detailsQuery);
  // The outcome has three forms: an answer opens the web screen, undefined means that details are
  // missing, and an error ends in onError. Undefined must therefore stay a success here.
  return useChange({
    mutationFn: async (serviceUrl: string) => {
      // ensureQueryData takes the details from the cache and fetches only if there are none. A
      // failed read becomes null and is judged by isMissingDetails like an account without a
      // record, so it does not reach onError.
      const details = await queryClient.ensureQueryData(detailsQuery).catch(() => null);
      return isMissingDetails(details) ? undefined : getVerederWebViewUrl(serviceUrl);
    },
    onSuccess: (answer) => {
      // The user may have gone on meanwhile.
      if (!navigation.isFocused()) return;
      // The form does not carry the pressed service along, so the user picks it again after coming
      // back.
      if (!answer) return navigation.navigate('VerederUserDetails');
      const { redirectionUrl, authToken } = answer;
      // The web screen knows the two values under other names, hence the renaming.
      navigation.navigate('VerederWeb', { url: redirectionUrl, auth_token: authToken });
    },
    // As the details' failure is caught above, what arrives here is a failed request for the web
    // address.
    onError: () => showFailure('Failed to access service. Please try again.'),
  });
}

/**
 * The order of the children matters: the picture lies at the bottom, the shade darkens it, and
 * icon and texts come on top. Without the shade, white words could vanish on a bright picture.
 */
const ServiceCard = ({ service, onPress }: { service: VerederService; onPress: () => void }) => (
  <Press accessibilityLabel={service.name} onPress={onPress} style={styles.card}>
    <Picture source={{ uri: service.background_image }} style={FILL} />
    <View style={styles.shade} />
    <View style={styles.icon}>
      <Picture source={{ uri: service.icon_image }} contentFit="contain" style={styles.picture} />
    </View>
    <View style={styles.texts}>
      <BoldText size={16} color="white" numberOfLines={2}>
        {service.name}
      </BoldText>
      <Small poppins color={COLORS.lightText} numberOfLines={3}>
        {service.description}
      </Small>
    </View>
    <AntDesign name="arrow-right" size={16} color="white" />
  </Press>
);

/**
 * The card style also serves the skeletons, so the placeholders have the least height of a real
 * card, 120. Its grey shows until the picture has loaded, and overflow clips the picture to the
 * round corners.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg },
  promotion: {
    gap: SPACE.sm,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: COLORS.blueDark,
  },
  centred: { textAlign: 'center' },
  waiting: { gap: SPACE.md },
  card: {
    minHeight: 120,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    overflow: 'hidden',
    backgroundColor: PALETTE.slate[200],
  },
  shade: { ...FILL, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  icon: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
  picture: { width: 40, height: 40 },
  texts: { flex: 1 },
});
