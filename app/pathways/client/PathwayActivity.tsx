/*
 * Puts together the user's pathway page for one service, or for all when the id is 0. The service
 * comes first from the route and later from the picker; its id goes into the keys of the selection
 * and activity queries, so a new choice makes both load. The sections below get these query
 * objects whole. Completed activities are instead driven by a page number kept here.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { useParams } from '../../core/navigation/useParams';
import { typedUseSelector } from '../../core/store';
import { homeTabs } from '../../homes';
import { BottomNav } from '../../ui/BottomNav';
import { useFreshQuery } from '../../ui/Loaded';
import {
  fetchServiceActivities,
  fetchSubscribedServices,
  pathwayKeys,
  selectedQuery,
} from '../api';
import type { PathwayService } from '../records';
import { ActivitiesCard } from '../sections/ActivitiesCard';
import { CompletedActivities } from '../sections/CompletedActivities';
import { FocusArea } from '../sections/FocusArea';
import { failureOf } from '../sections/failureOf';
import { PathwayHeader, serviceOptions } from '../sections/PathwayHeader';
import { PathwayPage } from '../sections/PathwayPage';
import { StatsSection } from '../sections/StatsSection';
import { useOpenCompletedActivityHandler } from '../sections/useOpenCompletedActivityHandler';
import { pathwayTexts } from '../texts';
import { useDaily } from '../useDaily';
import { usePathwayGate } from '../usePathwayGate';

/** The user's pathway: focus areas, figures, today's activities and what is done, of one service or of all. */
export function PathwayActivity() {
  const t = usePageTexts(pathwayTexts);
  const navigation = useNavigation();
  const language = typedUseSelector((state) => state.language.prefix);
  const isEnabled = usePathwayGate();
  // Runs without waiting for the gate, unlike the two queries below; the picker and the check of
  // the route's service both need its result.
  const services = useQuery({
    queryKey: pathwayKeys.services(),
    queryFn: fetchSubscribedServices,
  });
  useFreshQuery(services);
  const { serviceId, select, isArriving } = useService(services.data, services.isLoading);

  // Held back while it is still open whether the route's service counts. Otherwise the page would
  // first load everything for 0 and then once more for the service that was asked for.
  const selected = useQuery({
    ...selectedQuery(serviceId, language),
    enabled: isEnabled && !isArriving,
  });
  const activities = useQuery({
    queryKey: pathwayKeys.activities(serviceId, language),
    queryFn: () => fetchServiceActivities(serviceId, false, language),
    enabled: isEnabled && !isArriving,
  });
  useDaily(selected);
  useDaily(activities);

  // Kept here and not tied to the service, so choosing another service does not change the page.
  const [page, setPage] = useState(1);
  const openCompletedActivity = useOpenCompletedActivityHandler(t);
  const changeFocus = () => {
    // With all services on show there is no single one to change, so the user has to choose a
    // service first.
    if (serviceId) navigation.navigate('SelectPathways', { serviceId });
    else navigation.navigate('PathwayUserService');
  };

  // The header and the failure handling stay outside the gate's condition; just the sections wait
  // for it.
  return (
    <PathwayPage
      title={t['your-pathway']}
      choice={
        <PathwayHeader
          availableServices={serviceOptions(services.data, t.all)}
          selectedServiceId={serviceId}
          setSelectedServiceId={select}
          isLoading={services.isLoading}
        />
      }
      failure={failureOf(services, selected, activities)}
      foot={<BottomNav tabs={homeTabs.experts} active="Home" />}
    >
      {isEnabled && (
        <>
          <FocusArea
            selected={selected}
            selectedServiceId={serviceId}
            handleFocusAreaChange={changeFocus}
          />
          <StatsSection selected={selected} />
          <ActivitiesCard
            title={t['todays-goal']}
            text={t['todays-goal-sub']}
            activities={activities}
            empty={[t['no-task-available-now'], t['stay-tuned-exciting-activities-are-on-the-way']]}
            viewAll={{
              label: t['view-all'],
              onPress: () => navigation.navigate('PathwayActivityList', { serviceId }),
            }}
          />
          <CompletedActivities
            page={page}
            setPage={setPage}
            openCompletedActivity={openCompletedActivity}
          />
        </>
      )}
    </PathwayPage>
  );
}

/**
 * The service on show; 0 stands for all. The route may name one. It is taken once, if the user has
 * pathways there, so that a later choice stays.
 */
function useService(services: PathwayService[] | undefined, isLoading: boolean) {
  const navigation = useNavigation();
  // A missing parameter reads as 0, the same as asking for no service in particular.
  const { serviceId: asked = 0 } = useParams<'PathwayActivity'>();
  const [chosen, setChosen] = useState(0);
  const select = useCallback(
    (serviceId: number) => {
      // Clearing the parameter goes with each choice. If it stayed, a known service from the route
      // would win over whatever the user picks next.
      setChosen(serviceId);
      navigation.setParams({ serviceId: undefined });
    },
    [navigation],
  );
  // Services that have not loaded, or lack the one asked for, leave this falsy, and the page stays
  // with the chosen one.
  const isKnown = asked > 0 && services?.some(({ id }) => id === asked);
  // With 5 asked and services 2 and 5, this stores 5 and clears the parameter; the next render has
  // asked at 0 and shows the stored 5. Choosing 2 afterwards then holds. select keeps its identity
  // through useCallback, so the effect does not run on each render.
  useEffect(() => {
    if (isKnown) select(asked);
  }, [isKnown, asked, select]);
  // Returns the asked service already in the render before the effect has stored it, so that 0
  // does not flash up in between. Once loading has ended, also by failing, isArriving is false and
  // the other queries may run.
  return { serviceId: isKnown ? asked : chosen, select, isArriving: asked > 0 && isLoading };
}
