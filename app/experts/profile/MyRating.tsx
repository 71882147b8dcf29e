/*
 * Shows the viewer's review as a row with an Edit button, or else a form with stars, a comment and
 * Save. The form layers two sources: newly tapped stars and drafted words win, and the review
 * being edited fills in whatever is still untouched. Saving sends rating and comment to the
 * server, then writes the same values into the cached profile. PartnerProfile finds the `review`
 * prop in that cached data, so the form can give way to the row once it is closed.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeCached } from '../../core/http/changeCached';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { sameId, typedUseSelector } from '../../core/store';
import { sendProviderFeedback } from '../../sessions';
import { ButtonPair } from '../../ui/ButtonPair';
import { InputText } from '../../ui/inputs/InputText';
import { Press } from '../../ui/Press';
import { Ratings } from '../../ui/Ratings';
import { Revealed } from '../../ui/RevealingPage';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, SPACE, touchSlop } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useComment } from '../../ui/useComment';
import { type FullProviderProfile, type ProviderReview, profileKeys } from './api';
import { ReviewRow } from './Reviews';

interface Props {
  /** The viewer's own, if there is one. */
  review?: ProviderReview;
  provider: FullProviderProfile['profile'];
  service_id: number;
}

interface Given {
  rating: number;
  comment: string;
}

/** The viewer's own review, or the form for it. */
export function MyRating({ review, provider, service_id }: Props) {
  // This id goes into the cache key and must be the one PartnerProfile queries with, or a saved
  // review would be written to an entry that the screen does not read.
  const { id } = useParams<'ProviderProfile'>();
  /** The review as it was when "Edit" was pressed: no reload may change what is being edited. */
  const [edited, setEdited] = useState<ProviderReview>();
  const [stars, setStars] = useState<number>();
  // While a 4-star review is edited this is 4 until a star is tapped; tapping 2 makes it 2. At 0
  // or undefined the comment field and the buttons stay hidden.
  const rating = stars ?? edited?.rating;
  // The same words as on the screen that asks for nothing but the rating.
  const draft = useComment(`expert-${provider.id}`);
  // With `??`, a draft of '' still counts as the client's words and leaves the field empty. Only
  // null or undefined falls back to the old comment.
  const comment = draft.text ?? edited?.comment ?? '';
  // Serves both Cancel and a successful save. A failed save does not come here, so stars and words
  // stay for another try.
  const close = () => {
    draft.discard();
    setEdited(undefined);
    setStars(undefined);
  };

  const me = typedUseSelector((state) => state.user);
  const saving = useChange({
    mutationFn: (given: Given) =>
      sendProviderFeedback(provider.id, service_id, given.rating, given.comment),
    onSuccess: (_, given) => {
      const { id: user_id = 0, name: username = '', image = '' } = me ?? {};
      const own = { user_id, username, image, ...given };
      // Without a cached profile the updater returns nothing to store, rather than building one
      // from a single review.
      void changeCached<FullProviderProfile>(
        { queryKey: profileKeys.expert(id, service_id) },
        (known) => known && withOwn(known, own),
        'ended',
      );
      close();
      showSnackbar('Successfully updated', { long: true });
    },
    onError: (error) => showFailure(messageOf(error, 'Failed to update'), { long: true }),
  });

  // Once `edited` is set this branch is skipped, although `review` is still there, and the form
  // below takes over.
  if (review && !edited) {
    const edit = (
      <Press
        accessibilityLabel="Edit"
        hitSlop={touchSlop(50, 20)}
        onPress={() => {
          // Stars of before may be older than the review.
          setStars(undefined);
          setEdited(review);
        }}
        style={styles.edit}
      >
        <MaterialIcons name="edit" size={18} color={COLORS.blueLight} />
        <Small poppins>Edit</Small>
      </Press>
    );
    return <ReviewRow review={review} size={50} note="(Me)" aside={edit} />;
  }
  return (
    <View style={styles.form}>
      <DefaultText size={18} style={styles.centred}>{`Rate ${provider.name}`}</DefaultText>
      <Ratings value={rating} width={250} onChange={setStars} />
      {rating ? (
        <Revealed style={styles.form}>
          <Small poppins>Add comment</Small>
          <InputText
            boxed
            accessibilityLabel="Comment"
            placeholder={`Describe your experience with ${provider.name}`}
            value={comment}
            // What is typed after the press would go with the form.
            editable={!saving.isPending}
            onChangeText={draft.write}
          />
          <ButtonPair
            no={{ label: 'Cancel', onPress: close }}
            yes={{
              label: 'Save',
              isBusy: saving.isPending,
              onPress: () => saving.mutate({ rating, comment }),
            }}
          />
        </Revealed>
      ) : null}
    </View>
  );
}

/** With this review in the place of any other of the same client. */
function withOwn({ profile }: FullProviderProfile, own: ProviderReview): FullProviderProfile {
  // Drops every earlier entry of this client, so saving twice still leaves one. The new one goes
  // last, and `avg` and `count` are carried over as they were cached.
  const others = profile.rating.reviews.filter(({ user_id }) => !sameId(user_id, own.user_id));
  return { profile: { ...profile, rating: { ...profile.rating, reviews: [...others, own] } } };
}

const styles = StyleSheet.create({
  edit: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  form: { gap: SPACE.md },
  centred: { textAlign: 'center' },
});
