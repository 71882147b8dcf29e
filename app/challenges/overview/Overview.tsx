/*
 * Loads the trackers and the user's time zone and hands them to OverviewPresenter, with a loader
 * or a retry in its place meanwhile. The tracker passed as selected is the one named 'step' in
 * whatever case, else the first of the list, which is undefined when the list is empty.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { challengeKeys, getOverview } from '../api';
import { OverviewLoader } from '../widgets/loaders';
import { OverviewPresenter } from './OverviewPresenter';
import { knownZone } from './periods';

/** The user's own totals. Its tab tells whether it is the one that is seen. */
export function Overview({ isShown }: { isShown: boolean }) {
  const query = useQuery({ queryKey: challengeKeys.overview(), queryFn: getOverview });

  // The time zone may have changed meanwhile, here or on another phone.
  const readAgain = useEffectEvent(() => query.refetch({ cancelRefetch: false }));
  // Reads on mounting if the tab is shown, and again when it comes back. readAgain is an effect
  // event, so it uses the latest query without being a dependency. With cancelRefetch false, a
  // request already running, such as the first one, is not cancelled and restarted.
  useEffect(() => {
    if (isShown) void readAgain();
  }, [isShown]);

  return (
    <Loaded
      query={query}
      waiting={<OverviewLoader />}
      failed={(error, action) => (
        <ErrorFallback message={messageOf(error)} action={{ label: 'Try again', action }} />
      )}
    >
      {({ trackers, user_timezone, corporate_challenge_exist }) => (
        <OverviewPresenter
          isShown={isShown}
          trackers={trackers}
          user_timezone={knownZone(user_timezone)}
          corporate_challenge_exist={corporate_challenge_exist}
          selected_tracker={
            trackers.find(({ name }) => name.toLowerCase() === 'step') ?? trackers[0]
          }
        />
      )}
    </Loaded>
  );
}
