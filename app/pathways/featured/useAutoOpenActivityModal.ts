import { useCallback, useEffect, useMemo, useState } from 'react';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { isInSession } from '../../core/navigation/inSession';
import { navigate } from '../../core/navigation/navigationRef';
import type { UserActivity } from '../records';
import { pathwayTexts } from '../texts';

const CHECK_MS = 100;
const PATIENCE_MS = 5000;

/** A home may find its featured activity before the navigator is there. Gives what ends the waiting. */
function openWhenReady(): (() => void) | undefined {
  const open = () => !isInSession() && navigate('AutoOpenActivityScreen');
  if (open()) return undefined;
  const stop = () => {
    clearInterval(checks);
    clearTimeout(limit);
  };
  const checks = setInterval(() => open() && stop(), CHECK_MS);
  const limit = setTimeout(stop, PATIENCE_MS);
  return stop;
}

/** The holder is part of every start; what a choice does is loaded when there is one. */
const actions = () => require('./actions') as typeof import('./actions');

/** Keeps the featured activity that a home has found, opens its screen and does what is chosen there. */
export function useAutoOpenActivityModal() {
  const t = usePageTexts(pathwayTexts);
  const [selectedActivity, setSelectedActivity] = useState<UserActivity | null>(null);

  useEffect(() => (selectedActivity ? openWhenReady() : undefined), [selectedActivity]);

  const handleViewActivity = useCallback(
    (entry = selectedActivity) => entry && actions().explore(entry, t),
    [selectedActivity, t],
  );
  const handleNotInterested = useCallback(() => {
    if (selectedActivity) actions().decline(selectedActivity, t);
    setSelectedActivity(null);
  }, [selectedActivity, t]);

  return useMemo(
    () => ({ selectedActivity, setSelectedActivity, handleViewActivity, handleNotInterested }),
    [selectedActivity, handleViewActivity, handleNotInterested],
  );
}
