/*
 * Shows the full activity list of the service named by the route. The gate decides whether the
 * query may run; its result goes through `Loaded`, which gets placeholders for the wait and a
 * function that draws either the cards or a notice that there are none.
 */
import { useQuery } from '@tanstack/react-query';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { useParams } from '../../core/navigation/useParams';
import { typedUseSelector } from '../../core/store';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { fetchServiceActivities, pathwayKeys } from '../api';
import { RowsWaiting } from '../RowsWaiting';
import { TitlePage } from '../TitlePage';
import { pathwayTexts } from '../texts';
import { useDaily } from '../useDaily';
import { usePathwayGate } from '../usePathwayGate';
import { ActivityList } from './ActivityList';

/** Every activity of a service, not only today's. */
export function PathwayActivityList() {
  // A route without an id gives 0, which then goes into both the key and the request.
  const { serviceId = 0 } = useParams<'PathwayActivityList'>();
  const t = usePageTexts(pathwayTexts);
  const language = typedUseSelector((state) => state.language.prefix);
  const isEnabled = usePathwayGate();
  // The key holds whatever the request depends on, so another language or service gets its own
  // cache entry. Note that the two calls take their arguments in a different order.
  const all = useQuery({
    queryKey: pathwayKeys.activities(serviceId, language, true),
    queryFn: () => fetchServiceActivities(serviceId, true, language),
    enabled: isEnabled,
  });
  useDaily(all);
  // While the gate is shut only the title is drawn: a disabled query fetches nothing, so there
  // would be no end to the wait.
  return (
    <TitlePage title={t['your-activities']}>
      {isEnabled && (
        <Loaded query={all} waiting={<RowsWaiting />}>
          {(activities) =>
            activities.length > 0 ? (
              <ActivityList showAll userActivities={activities} />
            ) : (
              <Notice
                icon="list-outline"
                title={t['no-task-available-now']}
                text={t['stay-tuned-exciting-activities-are-on-the-way']}
              />
            )
          }
        </Loaded>
      )}
    </TitlePage>
  );
}
