/*
 * Fills a screen with a picture and a message, in place of contents that can't be shown.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useParams } from '../core/navigation/useParams';
import { MaintenancePicture } from './MaintenancePicture';
import { Screen } from './Screen';
import { BoldItalicText } from './text';

export function NotFound() {
  // A missing or empty message gives way to the default sentence.
  const { message } = useParams<'NotFound'>();
  // Follows the window as it turns: 400 by 800 gives a picture of 320 and 160 of padding below,
  // 800 by 400 the same picture but only 40.
  const { width, height } = useWindowDimensions();
  return (
    <Screen>
      <View style={[styles.column, { paddingBottom: height * (height > width ? 0.2 : 0.1) }]}>
        <MaintenancePicture size={Math.min(width, height) * 0.8} />
        <BoldItalicText size={22} style={styles.message}>
          {message || 'We are still working on this feature.'}
        </BoldItalicText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  message: { paddingHorizontal: 24, textAlign: 'center' },
});
