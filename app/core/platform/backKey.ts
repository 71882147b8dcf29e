import { BackHandler } from 'react-native';

export interface BackKey {
  /** Android's back key (Escape in a browser). The newest listener is asked first; true consumes the key. */
  onPress(listener: () => boolean): () => void;
  exitApp(): void;
}
export const backKey: BackKey = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
  exitApp: () => BackHandler.exitApp(),
};
