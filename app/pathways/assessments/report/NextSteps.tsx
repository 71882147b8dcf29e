import { changeCached } from '../../../core/http/changeCached';
import { messageOf } from '../../../core/http/errors';
import { sameId } from '../../../core/store';
import { showSnackbar } from '../../../ui/snackbar';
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
  const subscription = useChange({
    mutationFn: (pathway: SuggestedPathway) => subscribeSinglePathway(pathway, entryId, reportId),
    onSuccess: (_, { id }) => {
      // The report may not come again on a bad connection, and would offer the pathway once more.
      void changeCached<EntryReport>(
        { queryKey: assessmentKeys.report(entryId, reportId) },
        (report) =>
          report && {
            ...report,
            pathways: report.pathways.map((one) =>
              one.id === id ? { ...one, is_subscribed: true } : one,
            ),
          },
      );
      void refreshChoices();
      showSnackbar('Pathway subscribed successfully!');
    },
    onError: (error) =>
      showSnackbar(messageOf(error, 'Failed to subscribe pathway. Please try again.'), {
        long: true,
      }),
  });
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
