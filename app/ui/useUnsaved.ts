import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/**
 * While something is unsaved, an iPhone's swipe from the edge does not leave the screen: a slip of
 * the thumb would take along what was typed. Arrow and back key leave it as ever.
 */
export function useUnsaved(isUnsaved: boolean) {
  const navigation = useNavigation();
  useEffect(() => {
    if (!isUnsaved) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: undefined });
  }, [navigation, isUnsaved]);
}
