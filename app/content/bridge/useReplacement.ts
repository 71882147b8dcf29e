import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Target } from '../../core/navigation/route';

/** Puts another screen in the place of this one: at once, or when what covers it has closed. */
export function useReplacement() {
  const navigation = useNavigation();
  const [next, setNext] = useState<Target>();
  useFocusEffect(
    useCallback(() => {
      if (next) navigation.dispatch(StackActions.replace(next.screen, next.params));
    }, [navigation, next]),
  );
  return setNext;
}
