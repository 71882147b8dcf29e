import Feather from '@expo/vector-icons/Feather';
import { View } from 'react-native';
import { ToolButton } from '../ui/ToolButton';
import { COLUMN } from '../ui/theme';
import { useGoBack } from '../ui/useGoBack';

/** The way out of a screen that has risen over another one, whatever it shows or waits for. */
export function CloseCross() {
  const goBack = useGoBack();
  return (
    <View style={COLUMN}>
      <ToolButton label="Close" isFree onPress={goBack} style={{ width: 48, height: 48 }}>
        <Feather name="x" size={24} color="black" />
      </ToolButton>
    </View>
  );
}
