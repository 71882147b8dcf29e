import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** By screen, which can hold several forms. */
const unsavedForms = new WeakMap<object, number>();

/**
 * While something is unsaved, an iPhone's swipe from the edge does not leave the screen: a slip of
 * the thumb would take along what was typed. Arrow and back key leave it as ever.
 */
export function useUnsaved(isUnsaved: boolean) {
  const navigation = useNavigation();
  useEffect(() => {
    if (!isUnsaved) return;
    const count = (more: 1 | -1) => {
      const forms = (unsavedForms.get(navigation) ?? 0) + more;
      unsavedForms.set(navigation, forms);
      navigation.setOptions({ gestureEnabled: forms > 0 ? false : undefined });
    };
    count(1);
    return () => count(-1);
  }, [navigation, isUnsaved]);
}
