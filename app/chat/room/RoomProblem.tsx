import { StatusBar, StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { Screen } from '../../ui/Screen';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';

/** In place of a room that cannot be shown. */
export function RoomProblem({ text }: { text: string }) {
  const leave = useLeave();
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.centre}>
        <BoldText size={20} style={styles.text}>
          {text}
        </BoldText>
        <FormButton label="Go back" onPress={() => leave()} style={styles.button} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.lg,
    padding: SPACE.xl,
  },
  text: { textAlign: 'center' },
  button: { minWidth: 140 },
});
