import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { typedUseSelector } from '../core/store';

/**
 * Whether the user's organisation has pathways. While it has none, a screen that needs them shows why:
 * once, so that the user can go back from there.
 */
export function usePathwayGate(): boolean {
  const isEnabled = typedUseSelector((state) => state.appConfig.pathwayEnabled);
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const isTold = useRef(false);
  useEffect(() => {
    if (isEnabled) isTold.current = false;
    else if (isFocused && !isTold.current) {
      isTold.current = true;
      navigation.navigate('PathwaysDisabled');
    }
  }, [isEnabled, isFocused, navigation]);
  return isEnabled;
}
