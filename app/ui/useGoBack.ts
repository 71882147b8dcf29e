import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { backKey } from '../core/platform/backKey';

/** Goes back to the screen beneath, and out of the app from the first one. */
export function useGoBack() {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.canGoBack()) navigation.goBack();
    else backKey.exitApp();
  }, [navigation]);
}
