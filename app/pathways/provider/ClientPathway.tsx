/*
 * Shows an expert the pathways, figures and activities of one client in one service, and lets them
 * change the choice. The page rests on two queries, the selected pathways and the activities, and
 * gives way to an error when they fail. A third query loads what can be chosen. The ticks live
 * here and not in the dialog, because saving goes on after the dialog has closed.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { messageOf } from '../../core/http/errors';
import { carriedOver, saveOver } from '../../core/http/saveOver';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useListChanges } from '../../ui/useListChanges';
import {
  clientSelectedQuery,
  fetchClientSelectedPathways,
  fetchClientServiceActivities,
  fetchClientServicePathway,
  idsOf,
  pathwayKeys,
  subscribeClientPathway,
} from '../api';
import { offeredIn, sectionsOf } from '../choice/UserPathwayList';
import { refreshChoices } from '../refresh';
import { ActivitiesCard } from '../sections/ActivitiesCard';
import { CompletedActivities } from '../sections/CompletedActivities';
import { FocusArea } from '../sections/FocusArea';
import { failureOf } from '../sections/failureOf';
import { StatsSection } from '../sections/StatsSection';
import { useDaily } from '../useDaily';
import { UpdateFocusAreas } from './UpdateFocusAreas';

interface Props {
  userId: number;
  serviceId: number;
}

/** What a client follows in one service, how far they are, and the way to change their focus. */
export function ClientPathway({ userId, serviceId }: Props) {
  // Kept as an object because its key is needed again for saving, where it has to name the same
  // cache entry that the page reads.
  const selectedQuery = clientSelectedQuery(serviceId, userId);
  const selected = useQuery(selectedQuery);
  const activities = useQuery({
    queryKey: pathwayKeys.clientActivities(serviceId, userId),
    queryFn: () => fetchClientServiceActivities(serviceId, true, userId),
  });
  useDaily(selected);
  useDaily(activities);

  const [isOpen, setOpen] = useState(false);
  const [page, setPage] = useState(1);
  const offered = useQuery({
    queryKey: pathwayKeys.clientCatalogue(serviceId, userId),
    queryFn: () => fetchClientServicePathway(serviceId, userId),
    select: sectionsOf,
  });
  // While the catalogue loads there are no sections, and an empty list stands in for them.
  const { data: sections = [] } = offered;
  // The ticks start from what the client follows now. Until that is loaded they start from
  // nothing, which is why the dialog holds back its list and buttons until then.
  const choice = useListChanges(selected.data ? offeredIn(sections, idsOf(selected.data)) : []);
  const update = useChange({
    mutationFn: () => {
      showSnackbar('Updating pathways...');
      return saveOver(
        {
          key: selectedQuery.queryKey,
          // Asks the server again at the time of saving instead of relying on the cached choice.
          // The expert's changes, not the finished list of ticks, are then carried over to the ids
          // that come back.
          read: async () => idsOf(await fetchClientSelectedPathways(serviceId, userId)),
        },
        (ids) => carriedOver(choice.changes, offeredIn(sections, ids)),
        (pathwayIds) => subscribeClientPathway({ serviceId, pathwayIds, client_id: userId }),
      );
    },
    onSuccess: async () => {
      // The refresh comes first and is awaited. If the changes were forgotten earlier, the ticks
      // would fall back to the old choice until the new one had arrived.
      await refreshChoices();
      choice.forget();
      showSnackbar('Pathways updated successfully!');
    },
    // The changes are not forgotten here, so the ticks are still there for another try.
    onError: () => showFailure('Failed to update pathways. Please try again.', { long: true }),
  });
  // The catalogue is left out on purpose of the page: when it fails, the dialog reports it and the
  // rest stays readable.
  const failure = failureOf(selected, activities);
  if (failure) {
    return <ErrorFallback message={messageOf(failure.error)} action={{ action: failure.retry }} />;
  }
  return (
    <>
      <FocusArea
        selected={selected}
        selectedServiceId={serviceId}
        handleFocusAreaChange={() => setOpen(true)}
      />
      <StatsSection selected={selected} />
      <ActivitiesCard
        title="Today's Goal"
        text="Few minutes daily to prioritize yourself."
        activities={activities}
        canCompleteActivity={false}
        empty={['No task available now.', 'Stay tuned—exciting activities are on the way!']}
      />
      <CompletedActivities page={page} setPage={setPage} clientId={userId} />
      <UpdateFocusAreas
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        selected={selected}
        offered={offered}
        choice={choice}
        isUpdating={update.isPending}
        onUpdate={() => {
          // The dialog closes before the answer is there. From then on the snackbars tell how the
          // update goes.
          setOpen(false);
          update.mutate();
        }}
      />
    </>
  );
}
