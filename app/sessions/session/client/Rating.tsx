/*
 * Shows a session that took place in one of three ways: thanks right after saving, the stored
 * stars, or a form to give them. Beneath that stands one link, either to rate the expert or to
 * report that the session didn't happen. The form's stars and comment live in the `rating` passed
 * in, so they don't depend on this view staying mounted. Whether the expert still needs a rating
 * is asked separately.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FormButton } from '../../../ui/FormButton';
import { BackDropLoader } from '../../../ui/loaders';
import { Ratings } from '../../../ui/Ratings';
import { Revealed } from '../../../ui/RevealingPage';
import { BoldText, DefaultText, H3 } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useRefetchOnFocus } from '../../../ui/useRefetchOnFocus';
import { useStill } from '../../../ui/useStill';
import type { Session } from '../../records';
import { getProviderRating, sessionKeys } from '../../sessionApi';
import { CommentField } from '../CommentField';
import { Link } from '../parts';
import type { RatingForm } from './useRating';

interface Props {
  session: Session;
  rating: RatingForm;
  onReport: () => void;
}

/** A session that took place: how it was, and what can follow. */
export function Rating({ session, rating, onReport }: Props) {
  // A missing rating becomes 0, which counts as not rated and leads to the form.
  const stored = session.rating ?? 0;
  // Decides which link follows. A stored 2 keeps the report link, a stored 3 offers to rate the
  // expert. Once a rating has been saved here, the expert link is offered whatever the number of
  // stars, even for 1.
  const isContent = rating.isSaved || stored >= 3;
  return (
    <View style={styles.view}>
      {rating.isSaved ? (
        <>
          <Feather name="thumbs-up" size={60} color={COLORS.blueLight} />
          <DefaultText size={22} style={styles.centred}>
            Thank you for the feedback.
          </DefaultText>
        </>
      ) : stored ? (
        <Rated stars={stored} comment={session.comment} />
      ) : (
        <SessionRatingForm rating={rating} />
      )}
      {isContent ? (
        <RateExpert session={session} />
      ) : (
        <Link isCentred label="Session didn't happen?" onPress={onReport} />
      )}
    </View>
  );
}

/** The stars leave some room at both sides. */
const useStarsWidth = () => Math.min(useWindowDimensions().width, 420);

/**
 * Read-only: `Ratings` gets no `onChange` here, unlike in the form.
 */
const Rated = ({ stars, comment }: { stars: number; comment: string }) => (
  <>
    <H3 poppins>You rated this session</H3>
    <Ratings value={stars} width={useStarsWidth()} />
    <View style={styles.block}>
      <BoldText size={14}>Comment :</BoldText>
      <DefaultText size={14}>{comment || 'N/A'}</DefaultText>
    </View>
  </>
);

/**
 * 1 and 2 ask what went wrong, 3 asks for improvements, 4 and 5 invite praise. 0 would fall into
 * the first group, but the form asks for a placeholder only once a star is set.
 */
const placeholderFor = (stars: number) => {
  if (stars < 3) return 'Tell us what when wrong';
  return stars === 3 ? 'Tell us how we can improve' : 'Write something nice';
};

/**
 * The comment and Save appear only when `stars` is above 0, so this form can't send a rating
 * without stars. The comment itself may stay empty.
 */
function SessionRatingForm({ rating }: { rating: RatingForm }) {
  const { stars, comment, isSaving } = rating;
  const width = useStarsWidth();
  const still = useStill(isSaving);
  return (
    <View style={[styles.form, still]}>
      <H3 poppins>How was the session?</H3>
      <Ratings value={stars} onChange={rating.setStars} width={width} />
      {stars > 0 && (
        <Revealed style={styles.block}>
          <BoldText size={14}>Comment :</BoldText>
          <CommentField
            accessibilityLabel="Comment"
            placeholder={placeholderFor(stars)}
            value={comment}
            onChangeText={rating.setComment}
          />
          <FormButton label="Save" onPress={rating.save} style={styles.save} />
        </Revealed>
      )}
      {isSaving && <BackDropLoader style={styles.saving} />}
    </View>
  );
}

/** Leads on to the expert, whom a client rates once. */
function RateExpert({ session: { provider, service_id } }: { session: Session }) {
  const navigation = useNavigation();
  // The 0 only fills the key while there is no expert; `enabled` then keeps the query from
  // starting by itself.
  const id = provider?.id ?? 0;
  const own = useQuery({
    queryKey: sessionKeys.ownRating(id),
    queryFn: () => getProviderRating(id),
    enabled: provider != null,
    retry: false,
  });
  // A client who comes back from ProviderFeedback may have rated the expert meanwhile, and fresh
  // data makes the link go away.
  useRefetchOnFocus(own.refetch);
  // Waits for the first answer, so the link doesn't flash up and vanish. After a failed first
  // request there is no data and nothing pending, so the link is shown.
  if (!provider || own.isPending || own.data) return null;
  const { name, img } = provider;
  return (
    <Link
      isCentred
      label={`Rate ${name}`}
      onPress={() =>
        navigation.navigate('ProviderFeedback', { id, name, image: img ?? '', service_id })
      }
    />
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: SPACE.md, paddingTop: SPACE.xl },
  centred: { textAlign: 'center' },
  form: { alignSelf: 'stretch', alignItems: 'center', gap: SPACE.md },
  block: { alignSelf: 'stretch', gap: SPACE.sm },
  save: { alignSelf: 'flex-end', minWidth: 100, minHeight: TOUCH },
  saving: { borderRadius: RADIUS.md },
});
