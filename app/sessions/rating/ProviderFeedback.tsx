/*
 * Lets a client rate an expert with stars and a comment, and shows thanks once that is saved. The
 * outer component first reads the client's existing rating and only then mounts the form, which
 * copies the stars from it at the start. The comment is kept as a draft for each expert until
 * saving succeeds. When the route says that the client is switching experts, the form offers Skip,
 * the thanks offer Next, and both lead to the list of experts to switch to.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import {
  StatusBar,
  StyleSheet,
  type TextInputInstance,
  useWindowDimensions,
  View,
} from 'react-native';
import { changeCached } from '../../core/http/changeCached';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { Spinner } from '../../ui/loaders';
import { Portrait } from '../../ui/Portrait';
import { Ratings } from '../../ui/Ratings';
import { ScrollableScreen } from '../../ui/Screen';
import { showFailure } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useComment } from '../../ui/useComment';
import { useLeave } from '../../ui/useGoBack';
import { useStill } from '../../ui/useStill';
import { CloseCross } from '../CloseCross';
import { CommentField } from '../session/CommentField';
import { getProviderRating, sendProviderFeedback, sessionKeys } from '../sessionApi';

/**
 * Follows the return type of the request, without the promise and without the empty result for an
 * expert not rated yet.
 */
type Rating = NonNullable<Awaited<ReturnType<typeof getProviderRating>>>;

/** A client's word on an expert, given or changed. On the way to another expert it can be skipped. */
export function ProviderFeedback() {
  const { id } = useParams<'ProviderFeedback'>();
  // Waits for a read made since this screen opened, not for cached data, because the form takes
  // its starting stars only once and would keep outdated ones. A failed read also ends the
  // waiting; without cached data the form then starts empty.
  const own = useQuery({
    queryKey: sessionKeys.ownRating(id),
    queryFn: () => getProviderRating(id),
  });
  return (
    <ScrollableScreen header={<CloseCross />}>
      <StatusBar barStyle="dark-content" />
      {own.isFetchedAfterMount ? (
        <Feedback given={own.data ?? undefined} />
      ) : (
        <Spinner size={50} style={{ margin: 'auto' }} />
      )}
    </ScrollableScreen>
  );
}

function Feedback({ given }: { given?: Rating }) {
  const { id, image, name, service_id, toswitch } = useParams<'ProviderFeedback'>();
  const leave = useLeave();
  // Serves Skip and Next. The effect below makes the same call itself, because this function is
  // new on each render and as a dependency would run the effect each time.
  const goOn = () => leave('SwitchList', { service_id });
  // On the way to another expert a rating is asked for once.
  const [isAsked] = useState(!(toswitch && given));
  // isAsked is settled on the first render and stays. Saving puts a rating into the cache, and if
  // that were looked at again, the client would be sent on before seeing the thanks. Leaving
  // happens in an effect because navigation must not start during a render.
  useEffect(() => {
    if (!isAsked) leave('SwitchList', { service_id });
  }, [isAsked, leave, service_id]);

  const [stars, setStars] = useState(given?.rating ?? 0);
  const draft = useComment(`expert-${id}`);
  // The draft wins over the saved comment even when it is '', so a client can clear an old comment
  // without it coming back. Only a draft that is null or undefined lets the saved text through.
  const comment = draft.text ?? given?.comments ?? '';
  const field = useRef<TextInputInstance>(null);
  // Limits the stars on wide screens: a window 390 wide gives 390, one 800 wide gives 420.
  const { width } = useWindowDimensions();
  const saving = useChange({
    mutationFn: ({ rating, comments }: Rating) =>
      sendProviderFeedback(id, service_id, rating, comments),
    // Shows the rating at once: other screens offer to rate this expert as long as there is none.
    onSuccess: (_, rating) => {
      // The draft goes only after the server has taken the rating. After a failure the stars and
      // the text are still there for another try.
      draft.discard();
      void changeCached<Rating>({ queryKey: sessionKeys.ownRating(id) }, () => rating, 'ended');
    },
    onError: () => showFailure('Operation failed'),
  });
  const still = useStill(saving.isPending);

  // Shown for the moment until the effect has left the screen. This and the next return must stay
  // below the hooks, which React needs to run in the same order on each render.
  if (!isAsked) return <Spinner size={50} style={{ margin: 'auto' }} />;
  // Without a switch there is no button here; the cross in the header is the way out.
  if (saving.isSuccess) {
    return (
      <View style={[styles.view, styles.thanks]}>
        <Feather name="thumbs-up" size={60} color={COLORS.blueLight} />
        <DefaultText size={22} style={styles.centred}>
          Thank you for the feedback.
        </DefaultText>
        {toswitch && <FormButton label="Next" onPress={goOn} style={styles.button} />}
      </View>
    );
  }
  return (
    <View style={styles.view}>
      <View style={styles.ring}>
        <Portrait uri={image} size={100} />
      </View>
      <View>
        <DefaultText size={18} style={styles.centred}>
          Rate
        </DefaultText>
        <BoldText size={18} accessibilityRole="header" style={styles.centred}>
          {name}
        </BoldText>
      </View>
      <Ratings
        value={stars}
        width={Math.min(width, 420)}
        onChange={(value) => {
          // Choosing stars moves the focus straight to the comment, so the client can go on
          // writing.
          setStars(value);
          field.current?.focus();
        }}
      />
      <View style={[styles.comment, still]}>
        <DefaultText size={14}>Comment :</DefaultText>
        <CommentField
          ref={field}
          accessibilityLabel="Comment"
          placeholder="Write something here"
          value={comment}
          onChangeText={draft.write}
        />
      </View>
      <View style={styles.buttons}>
        {toswitch && <FormButton isOutlined label="Skip" onPress={goOn} style={styles.button} />}
        <FormButton
          label="Save"
          isBusy={saving.isPending}
          onPress={() => saving.mutate({ rating: stars, comments: comment })}
          style={styles.button}
        />
      </View>
    </View>
  );
}

/**
 * The ring's radius is half the portrait plus the border: 100 / 2 + 2 = 52. A change to the
 * portrait's size has to be followed here for the ring to stay round.
 */
const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: SPACE.lg, padding: SPACE.lg, paddingTop: 0 },
  thanks: { flex: 1, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  ring: { borderWidth: 2, borderRadius: 52, borderColor: COLORS.blueLight },
  comment: { alignSelf: 'stretch', gap: SPACE.sm },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: SPACE.md,
  },
  button: { minWidth: 110 },
});
