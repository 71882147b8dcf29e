/*
 * Builds two homes that share one body. The outer components run the queries and hand the results
 * to `Home`, which shows a loader until the first answers are in and then puts together the tools,
 * the services, perhaps an offer, and a link to an explanation. The paid home also fetches the
 * list of all services and compares it with those held to decide on the offer.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { sites } from '../../core/config/servers';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { useMagicLink } from '../../core/links/magicLink';
import { SERVICE_IDS } from '../../core/store';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import { PlanCard } from '../cards/PlanCard';
import { HomeBody } from '../editions/EditionHome';
import { type HomeSection, planPictures, sitePage } from '../editions/homeTable';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { homeTabs } from '../tabs';
import { fetchAllTeleconsultationServices, fetchServices } from './api';
import { ServicesArea } from './ServicesArea';
import { hasAllServices } from './specialities';
import { type TeleconsultationTexts, teleconsultationTexts } from './texts';
import { toolsOf } from './tools';

/** The user may come back from choosing an expert, or from paying. */
function useServices() {
  const services = useQuery({ queryKey: ['teleconsultation-services'], queryFn: fetchServices });
  useFreshData(services.refetch);
  return services;
}

/** Consultations of specialists from afar. */
export function Teleconsultation() {
  const services = useServices();
  // `isFetched` turns true when the first fetch ends, even if it failed. The loader therefore
  // gives way after a failure too, and `ServicesArea` gets undefined and shows its alert.
  return <Home services={services} isWaiting={!services.isFetched} />;
}

/** The same with an offer, until the user holds all services that there are. */
export function PaidTeleconsultation() {
  const services = useServices();
  const all = useQuery({
    queryKey: ['teleconsultation-all-services'],
    queryFn: fetchAllTeleconsultationServices,
  });
  useFreshData(all.refetch);
  // The loader waits for both queries, so the offer does not pop up after the services. Two
  // services held out of three give an offer, three out of three give none. If the full list
  // failed or is empty, `hasAllServices` is false and the offer is shown.
  return (
    <Home
      services={services}
      isWaiting={!services.isFetched || !all.isFetched}
      hasOffer={!hasAllServices(services.data, all.data)}
    />
  );
}

interface Props {
  /**
   * After a failed refetch the query keeps its last data, so the tiles stay; `data` is undefined
   * only while no fetch has succeeded.
   */
  services: ReturnType<typeof useServices>;
  /** There is no first answer yet. */
  isWaiting: boolean;
  hasOffer?: boolean;
}

function Home({ services: { data, isFetching, refetch }, isWaiting, hasOffer = false }: Props) {
  const t = usePageTexts(teleconsultationTexts);
  // The tiles are rebuilt only when the texts change, not on each fetch. Both hooks must stay
  // above the return for waiting.
  const tools = useMemo(() => toolsOf(t), [t]);
  if (isWaiting) {
    return (
      <Screen>
        <LoadingFullScreen />
      </Screen>
    );
  }
  const sections: HomeSection[] = [
    ...tools,
    {
      kind: 'own',
      element: (
        <ServicesArea services={data} isRetrying={isFetching} retry={() => void refetch()} />
      ),
    },
    ...(hasOffer ? [{ kind: 'own' as const, element: <Offer t={t} /> }] : []),
    { kind: 'info', label: t['how-works'], target: sitePage(sites.content, '/how-it-works/') },
  ];
  return (
    <WelcomeHeader
      bottomTabs={homeTabs.experts}
      service_id={SERVICE_IDS.TELECONSULTATION}
      tagLine={t['teleconsultation-tag']}
    >
      <HomeBody sections={sections} />
    </WelcomeHeader>
  );
}

/**
 * Made once outside the component, so that every render of `Offer` passes the same value.
 */
const pictures = planPictures('consultation1', 'consultation2');

function Offer({ t }: { t: TeleconsultationTexts }) {
  // Called here and not in `Home`, so the hook runs only where an offer is shown.
  const magicLink = useMagicLink();
  return (
    <PlanCard
      head={t['help-teleconsult']}
      sub={t['help-teleconsult-sub']}
      images={pictures}
      isloading={magicLink.isPending}
      onClick={() => magicLink.mutate('/app/content/teleconsultation-plan')}
    />
  );
}
