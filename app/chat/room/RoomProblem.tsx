import { StatusBar } from 'react-native';
import { Notice } from '../../ui/Notice';
import { Screen } from '../../ui/Screen';
import { useLeave } from '../../ui/useGoBack';

/** In place of a room that cannot be shown. */
export function RoomProblem({ text }: { text: string }) {
  const leave = useLeave();
  return (
    <Screen>
      <StatusBar barStyle="dark-content" />
      <Notice title={text} action={{ label: 'Go back', onPress: () => leave() }} />
    </Screen>
  );
}
