import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { typedUseSelector } from '../core/store';
import { useLeave } from '../ui/useGoBack';

/**
 * Whether the user's organisation has pathways. While it has none, a screen that needs them opens the
 * one that says so, and closes when the user comes back from there.
 */
export function usePathwayGate(): boolean {
  const isEnabled = typedUseSelector((state) => state.appConfig.pathwayEnabled);
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const leave = useLeave();
  const isTold = useRef(false);
  useEffect(() => {
    if (!isEnabled && isFocused) {
      if (isTold.current) leave();
      else navigation.navigate('PathwaysDisabled');
    }
    isTold.current = !isEnabled && (isFocused || isTold.current);
  }, [isEnabled, isFocused, navigation, leave]);
  return isEnabled;
}
