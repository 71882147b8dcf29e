import { BackHandler, Platform } from 'react-native';

export interface BackKey {
  /** Android's back key (Escape in a browser). The newest listener is asked first; true consumes the key. */
  onPress(listener: () => boolean): () => void;
  /** False on iPhones: only the user ends an app there. */
  canExit: boolean;
  exitApp(): void;
}
export const backKey: BackKey = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
  canExit: Platform.OS === 'android',
  exitApp: () => BackHandler.exitApp(),
};
