import { tellFailureOf } from '../../core/http/queryClient';
import { takeAway } from '../../core/http/takeAway';
import { ButtonPair } from '../../ui/ButtonPair';
import { NoticeSheet } from '../../ui/NoticeSheet';
import { PALETTE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useGoBack, useLeave } from '../../ui/useGoBack';

interface Props<Answer> {
  from: 'challenge' | 'team';
  /** Who it is, where that is known. */
  name: string | undefined;
  remove: () => Promise<Answer>;
  /** Lets the screens follow. There is no answer after a failure, nor about somebody who was gone already. */
  onSettled: (answer: Answer | undefined) => void;
}

/** Asks before somebody is taken out. */
export function RemovalSheet<Answer>({ from, name, remove, onSettled }: Props<Answer>) {
  const goBack = useGoBack();
  const leave = useLeave();
  const { isPending, mutate } = useChange({
    mutationFn: () => takeAway(remove),
    onSuccess: () => leave(),
    onError: tellFailureOf(name || 'The member'),
    onSettled: (answer) => onSettled(answer),
  });
  return (
    <NoticeSheet
      snapPoints={[150]}
      color={PALETTE.red[600]}
      about={`Are you sure you want remove this member from ${from}${isPending ? '' : ' '}?`}
    >
      <ButtonPair
        no={{ label: 'Cancel', onPress: goBack }}
        yes={{
          label: 'Remove',
          tone: 'danger',
          isBusy: isPending,
          onPress: () => mutate(),
        }}
      />
    </NoticeSheet>
  );
}
