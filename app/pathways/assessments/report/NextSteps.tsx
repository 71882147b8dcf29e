/*
 * Draws a card for each suggested pathway and runs their subscriptions through one shared change.
 * Success marks the pathway in the cached report, and the cards follow once the report hands down
 * its new list. Failure has the report read again instead, and the choices are refreshed in both
 * cases.
 */
import { changeCached } from '../../../core/http/changeCached';
import { messageOf } from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { sameId } from '../../../core/store';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { refreshChoices } from '../../refresh';
import {
  assessmentKeys,
  type EntryReport,
  type ReportParameter,
  type SuggestedPathway,
  subscribeSinglePathway,
} from '../api';
import { SuggestedNextStepCard } from './SuggestedNextStepCard';

interface Props {
  pathways: SuggestedPathway[];
  parameters: ReportParameter[];
  entryId: number;
  reportId: number;
}

/** The pathways that a report suggests. One is subscribed at a time. */
export function NextSteps({ pathways, parameters, entryId, reportId }: Props) {
  // Has to be the key under which Report reads, or the changes below would miss the report on
  // screen.
  const queryKey = assessmentKeys.report(entryId, reportId);
  const subscription = useChange({
    mutationFn: subscribeSinglePathway,
    // The id is that of the pathway given to mutate. Only its entry is copied with the new mark;
    // the others stay the same objects.
    onSuccess: (_, { id }) => {
      // The report may not come again on a bad connection, and would offer the pathway once more.
      void changeCached<EntryReport>(
        { queryKey },
        (report) =>
          report && {
            ...report,
            pathways: report.pathways.map((one) =>
              one.id === id ? { ...one, is_subscribed: true } : one,
            ),
          },
      );
      showSnackbar('Pathway subscribed successfully!');
    },
    onError: (error) => {
      showFailure(messageOf(error, 'Failed to subscribe pathway. Please try again.'), {
        long: true,
      });
      // Only the answer may have been lost.
      void queryClient.invalidateQueries({ queryKey });
    },
    onSettled: () => void refreshChoices(),
  });
  // A pathway without an id gets its place as the key, such as "at 2". While one subscription runs
  // all cards are off, and its variables tell which one is busy.
  return pathways.map((pathway, position) => (
    <SuggestedNextStepCard
      key={pathway.id ?? `at ${position}`}
      pathway={pathway}
      topic={parameters.find(({ id }) => sameId(id, pathway.parameter_id))?.name}
      isBusy={subscription.isPending && subscription.variables?.id === pathway.id}
      isOff={subscription.isPending}
      onSubscribe={() => subscription.mutate(pathway)}
    />
  ));
}
