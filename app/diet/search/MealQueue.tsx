import { StyleSheet, View } from 'react-native';
import { mayHaveArrived } from '../../core/http/errors';
import { tellRefusal } from '../../core/http/queryClient';
import { mealTrackerActions, store, typedUseSelector, type UntrackedMeal } from '../../core/store';
import { FormButton } from '../../ui/FormButton';
import { useKeptFree } from '../../ui/keptFree';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { refreshMeals } from '../api';

/** Each goes as often as it was stored: people do eat the same twice. */
function without(meals: UntrackedMeal[], stored: UntrackedMeal[]): UntrackedMeal[] {
  const gone = stored.map((meal) => JSON.stringify(meal));
  return meals.filter((meal) => {
    const at = gone.indexOf(JSON.stringify(meal));
    return gone.splice(at, at < 0 ? 0 : 1).length === 0;
  });
}

/** What was chosen while they were sent stays. */
function dropStored(stored: UntrackedMeal[]): void {
  const left = without(store.getState().mealTracker.untracked, stored);
  store.dispatch(mealTrackerActions.clearUntracked());
  for (const meal of left) store.dispatch(mealTrackerActions.addUntracked(meal));
}

interface Queued {
  meals: UntrackedMeal[];
  client?: number;
}
/** Of which no answer came. The same queue stands at the foot of several screens. */
let tried: Queued | undefined;

interface Props {
  label: string;
  /** For whom a dietitian has chosen them. */
  client?: number;
  send: ((queued: Queued) => Promise<unknown>) & { arrived: (queued: Queued) => Promise<unknown> };
  /** Said when they could not be sent. They stay. */
  failure: string;
  onStored: () => void;
}

/** The foods chosen so far, which no day and no plan holds yet. */
export function MealQueue({ label, client, send, failure, onStored }: Props) {
  const queue = typedUseSelector((state) => state.mealTracker.untracked);
  /** Tells whether they are stored. What has been taken out since an earlier try is not sent again. */
  async function storeAll(meals: UntrackedMeal[], isWanted = true): Promise<boolean> {
    const queued = { meals, client };
    try {
      if (isWanted) await send(queued);
      else if (!(await send.arrived(queued))) return false;
    } catch (error) {
      if (mayHaveArrived(error)) tried = queued;
      throw error;
    }
    dropStored(meals);
    return true;
  }
  /** What was tried goes first, and as it was: joined with the rest, it would be stored twice. */
  async function sendQueue(): Promise<void> {
    const last = (tried?.client === client && tried?.meals) || [];
    const isWhole = without(last, queue).length === 0;
    const isStored = last.length > 0 && (await storeAll(last, isWhole));
    tried = undefined;
    const rest = isStored ? without(queue, last) : queue;
    if (rest.length > 0) await storeAll(rest);
  }
  const { mutate, isPending: isSending } = useChange({
    // The same foods stand at the foot of several screens.
    about: ['send-untracked'],
    mutationFn: sendQueue,
    onSuccess: () => onStored(),
    onError: tellRefusal(failure),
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
      <FormButton label={label} isBusy={isSending} onPress={() => mutate()} />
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
