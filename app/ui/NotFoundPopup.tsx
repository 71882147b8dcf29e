import { StyleSheet, View } from 'react-native';
import { PopupScreen } from './PopupScreen';
import { BoldText } from './text';

/** In place of screens that only the client editions have. */
export function NotFoundPopup() {
  return (
    <PopupScreen snapPoints={['40%']}>
      <View style={styles.centre}>
        <BoldText size={18} style={styles.text}>
          This service is not available
        </BoldText>
      </View>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { textAlign: 'center' },
});
