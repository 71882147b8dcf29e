import { StyleSheet, View } from 'react-native';
import { EarlierWish } from '../../core/http/sendOnce';
import { mealTrackerActions, store, typedUseSelector, type UntrackedMeal } from '../../core/store';
import { FormButton } from '../../ui/FormButton';
import { useKeptFree } from '../../ui/keptFree';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { refreshMeals } from '../api';

/** Takes out what has been stored. What was chosen while it was sent stays. */
function dropStored(stored: UntrackedMeal[]): void {
  const left = store.getState().mealTracker.untracked.filter((meal) => !stored.includes(meal));
  store.dispatch(mealTrackerActions.clearUntracked());
  for (const meal of left) store.dispatch(mealTrackerActions.addUntracked(meal));
}

interface Queued {
  meals: UntrackedMeal[];
}
interface Props {
  label: string;
  send: (queued: Queued) => Promise<unknown>;
  /** Said when they could not be sent. They stay. */
  failure: string;
  onStored: () => void;
}

/** The foods chosen so far, which no day and no plan holds yet. */
export function MealQueue({ label, send, failure, onStored }: Props) {
  const queue = typedUseSelector((state) => state.mealTracker.untracked);
  const { mutate, isPending: isSending } = useChange({
    // The same foods stand at the foot of several screens.
    about: ['send-untracked'],
    mutationFn: send,
    onSuccess: (_, { meals }) => {
      dropStored(meals);
      onStored();
    },
    onError(error) {
      if (!(error instanceof EarlierWish)) return showSnackbar(failure);
      // What was chosen since is left, and asked about.
      dropStored((error.wish as Queued).meals);
      showSnackbar(error.message);
    },
    onSettled: () => void refreshMeals(),
  });

  const free = useKeptFree();
  const last = queue.at(-1);
  if (!last) return null;
  const others = queue.length > 1 ? ` and ${queue.length - 1} others` : '';
  return (
    <View style={styles.bar}>
      <View ref={free} style={styles.line}>
        <DefaultText size={14} accessibilityLiveRegion="polite" style={styles.text}>
          {`${last.name}${others} added.`}
        </DefaultText>
        <Press
          disabled={isSending}
          onPress={() => store.dispatch(mealTrackerActions.undoLastUntracked())}
          style={styles.undo}
        >
          <BoldText size={14} color={COLORS.blueDark}>
            UNDO
          </BoldText>
        </Press>
      </View>
      <FormButton label={label} isBusy={isSending} onPress={() => mutate({ meals: queue })} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: SPACE.xs,
    paddingHorizontal: SPACE.lg,
    paddingTop: SPACE.xs,
    paddingBottom: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
    backgroundColor: 'white',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  text: { flex: 1 },
  undo: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'flex-end', justifyContent: 'center' },
});
