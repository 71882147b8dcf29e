/*
 * Holds the chosen tab and service of the sessions screen and hands them down. The service choice
 * writes the service id, and the filter built from it goes to each pane, so that switching tabs
 * keeps the service. Both values start from the route's parameters and give way to newer ones when
 * the screen is opened again.
 */
import { useState } from 'react';
import { isProviderEdition } from '../../core/config/editions';
import { useParams } from '../../core/navigation/useParams';
import { Page } from '../../ui/Page';
import { TopTabs } from '../../ui/TopTabs';
import { ClientServices, ExpertServices } from './ServiceChoice';
import { SessionsLeft } from './SessionsLeft';
import { SessionsTab } from './SessionsTab';
import { UpcomingTab } from './UpcomingTab';

/**
 * The key selects the pane and is what a route's tab parameter is matched with; the value is only
 * the title, so 'Done' reads 'Billed' for experts. The tabs stand in the order written here.
 */
const TABS = isProviderEdition
  ? ({
      Upcoming: 'Upcoming',
      Done: 'Billed',
      Pending: 'Pending',
      Invalid: 'Invalid',
      All: 'All',
    } as const)
  : ({ Upcoming: 'Upcoming', Pending: 'Pending', Done: 'Done', All: 'All' } as const);
type Tab = 'Upcoming' | 'Pending' | 'Done' | 'Invalid' | 'All';

/** All appointments and sessions of a client or an expert, an expert's also with one client alone. */
export function Sessions() {
  const params = useParams<'Sessions'>();
  const [tab, setTab] = useState(params.tab);
  const [serviceId, setServiceId] = useState(params.service_id ?? 0);
  // The screen is opened again while it is there: what is asked for then, counts. Going back asks for nothing.
  const [opened, setOpened] = useState(params);
  // Setting state while rendering makes React start over before it draws the panes, so the old tab
  // does not flash up. Storing the new parameters makes the condition false on the second pass,
  // which ends the loop. Parameters with just the tab 'Pending', while service 7 is chosen, change
  // the tab and keep 7.
  if (opened !== params) {
    setOpened(params);
    if (params.tab) setTab(params.tab);
    if (params.service_id !== undefined) setServiceId(params.service_id);
  }
  const filter = { serviceId, userId: isProviderEdition ? params.user_id : undefined };
  const Services = isProviderEdition ? ExpertServices : ClientServices;

  return (
    <Page
      isWide
      title="Sessions"
      size={24}
      choice={<Services chosen={serviceId} onChoose={setServiceId} />}
    >
      {!isProviderEdition && <SessionsLeft serviceId={serviceId} />}
      <TopTabs
        scrolls
        isApart={!isProviderEdition}
        tabs={Object.entries(TABS).map(([key, title]) => ({
          key,
          title,
          pane:
            key === 'Upcoming' ? (
              <UpcomingTab filter={filter} />
            ) : (
              <SessionsTab filter={filter} tab={key as Exclude<Tab, 'Upcoming'>} />
            ),
        }))}
        shown={tab}
        onChange={(key) => setTab(key as Tab)}
      />
    </Page>
  );
}
