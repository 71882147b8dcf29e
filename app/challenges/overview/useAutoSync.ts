import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { queryClient } from '../../core/http/queryClient';
import { appState } from '../../core/platform/appState';
import { followSession } from '../../core/store';
import { type HealthDataType, health_data_items } from '../../health-sync';
import { showSnackbar } from '../../ui/snackbar';
import { challengeKeys } from '../api';
import type { OverviewTracker } from '../records';
import { handle_sync_data, type Need } from './sync';

/** The kind of health data that feeds a tracker, if this version knows it. */
export const dataTypeOf = (tracker: OverviewTracker | undefined): HealthDataType | undefined =>
  health_data_items.find(({ data_type }) => data_type === tracker?.data_type)?.data_type;

interface Options {
  tracker: OverviewTracker | undefined;
  /** Its tab is the one that is seen, and nothing has come up over it. */
  isShown: boolean;
  /** Something that the user is busy with lies over the tab. */
  isBusy: boolean;
  onNewDevice: () => void;
}

/**
 * Syncs the shown tracker whenever the user comes to the overview. What the user has to decide first is
 * asked once a visit, and never of somebody who is elsewhere by then, or has only come back to the app.
 */
export function useAutoSync({ tracker, isShown, isBusy, onNewDevice }: Options): void {
  const navigation = useNavigation();
  const hasFocus = useIsFocused() && isShown;
  const type = dataTypeOf(tracker);

  const now = useRef({ hasFocus, tracker: tracker?.id, isBusy });
  useEffect(() => {
    now.current = { hasFocus, tracker: tracker?.id, isBusy };
    return () => {
      now.current.hasFocus = false;
    };
  });
  const mayOpen = useRef({ HealthAccess: true, UpdateTrackerApp: true });

  const ask = (need: Need, data_type: HealthDataType) => {
    if (need.screen === 'NewDevice') onNewDevice();
    else if (mayOpen.current[need.screen]) {
      mayOpen.current[need.screen] = false;
      if (need.screen === 'UpdateTrackerApp')
        navigation.navigate('UpdateTrackerApp', { data_type });
      else navigation.navigate('HealthAccess', { data_type, health_sync_status: need.status });
    }
  };

  const step = useEffectEvent(async (isReturn: boolean) => {
    const goesOn = followSession();
    const isLookedAt = () =>
      goesOn() && now.current.hasFocus && now.current.tracker === tracker?.id;
    let cancelRefetch = false;
    try {
      const result = type && (await handle_sync_data(type, goesOn));
      // What a chart has begun to load before lacks the newest.
      if (result === 'synced') cancelRefetch = true;
      else if (result && !isReturn && isLookedAt() && !now.current.isBusy) ask(result, type);
    } catch {
      if (isLookedAt()) showSnackbar('Something went wrong');
    }
    // Entries come from other screens and phones, too.
    await queryClient.invalidateQueries({ queryKey: challengeKeys.totals() }, { cancelRefetch });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind of data is a reason, too
  useEffect(() => {
    if (hasFocus) void step(false);
  }, [hasFocus, type]);
  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'active' && now.current.hasFocus) void step(true);
      }),
    [],
  );
}
