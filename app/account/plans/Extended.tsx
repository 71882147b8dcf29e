/*
 * Shows the message of a granted extension and offers a restart. One count of ten seconds drives
 * the guard on the screen, the disabled "Not now" and the number in its label, while the restart
 * can be pressed from the first second.
 */
import { usePreventRemove } from '@react-navigation/native';
import { View } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { NoticeSheet } from '../../ui/NoticeSheet';
import { BoldText, Small } from '../../ui/text';
import { useCountdown } from '../../ui/useCountdown';
import { useGoBack } from '../../ui/useGoBack';
import { useRestart } from './restart';

/** Tells of the time that was granted, and stays long enough to be read. */
export function Extended({ message }: { message?: string }) {
  const goBack = useGoBack();
  const [left] = useCountdown(10);
  // The empty callback drops an attempt to leave. At 0 the guard lifts in the same render that
  // enables "Not now".
  usePreventRemove(left > 0, () => {});
  const restart = useRestart();
  return (
    <NoticeSheet
      snapPoints={['15%']}
      landscapeSnapPoints={['40%']}
      closable={false}
      about={
        <View>
          {message ? <BoldText size={16}>{message}</BoldText> : null}
          <Small poppins>To reflect the changes you need to restart the app</Small>
        </View>
      }
    >
      <ButtonPair
        no={{
          label: `Not now ${left || ''}`,
          disabled: left > 0,
          onPress: goBack,
        }}
        yes={{
          label: 'Restart now',
          isBusy: restart.isPending,
          onPress: () => restart.mutate(),
        }}
      />
    </NoticeSheet>
  );
}
