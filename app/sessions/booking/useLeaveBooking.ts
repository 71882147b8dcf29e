import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Closes the confirmation and the booking beneath it, once, wherever in the stack they lie by then.
 * Where booking was the first thing that the app showed, the home takes their place.
 */
export function useLeaveBooking() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return useCallback(() => {
    navigation.dispatch((state) => {
      const position = state.routes.findIndex((route) => route.key === key);
      const isBooking = state.routes[position - 1]?.name === 'ScheduleAppointment';
      const first = isBooking ? position - 1 : position;
      const left = state.routes.filter((_, i) => position < 0 || i < first || i > position);
      const routes = left.length > 0 ? left : [{ name: state.routeNames[0] as string }];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }, [navigation, key]);
}
