/*
 * Shows the insights of the signed-in client, or of the client named by the route, through the
 * same Results. It reads the services once and gives each a tab, with the panes Charts and Entries
 * inside. The panes are fixed components without props, so the service and the user reach them
 * through the Shown context. Charts draws from the record read here, whereas Entries takes only
 * the service's id and reads its own pages.
 */
import { useQuery } from '@tanstack/react-query';
import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { Loaded } from '../../../ui/Loaded';
import { Notice } from '../../../ui/Notice';
import { Page } from '../../../ui/Page';
import { PillTabs } from '../../../ui/PillTabs';
import { TopTabs } from '../../../ui/TopTabs';
import { SPACE } from '../../../ui/theme';
import { assessmentKeys, getInsights, type InsightService, type Whose } from '../api';
import { PageSpinner } from '../PageSpinner';
import { InsightCharts } from './InsightCharts';
import { InsightEntries } from './InsightEntries';

/** The signed-in client's results. */
export const Insights = () => <Results />;

/** Those of a client, for their expert. */
export function UserInsights() {
  const { userId } = useParams<'UserInsights'>();
  // Another client's results begin anew.
  return <Results key={userId} userId={userId} />;
}

/** The panes of a service take no inputs, and stay the same ones while its record is read again. */
const Shown = createContext<Whose & { service?: InsightService }>({});

/**
 * Outside a Shown provider the context is an empty object, so there is no service and the pane
 * draws nothing.
 */
const Charts = () => {
  const { service, userId } = useContext(Shown);
  return service && <InsightCharts parameters={service.parameter} userId={userId} />;
};
const Entries = () => {
  const { service, userId } = useContext(Shown);
  return service && <InsightEntries serviceId={service.id} userId={userId} />;
};
/**
 * Kept outside the render so that each Screen stays the same component. One made during a render
 * would be a new type each time, and React would mount the pane again, losing the chosen period
 * and the steps taken.
 */
const PANES = [
  { key: 0, title: 'Charts', Screen: Charts },
  { key: 1, title: 'Entries', Screen: Entries },
];

function Results({ userId }: Whose) {
  // For the signed-in client userId is undefined, in the key as in the read.
  const insights = useQuery({
    queryKey: assessmentKeys.insights({ userId }),
    queryFn: () => getInsights({ userId }),
  });
  return (
    <Page isWide title="Insights">
      <Loaded query={insights} waiting={<PageSpinner />}>
        {(services) =>
          services.length > 0 ? (
            <TopTabs
              scrolls
              tabs={services.map((service) => ({
                key: service.id,
                title: service.name,
                pane: (
                  <Shown value={{ service, userId }}>
                    <PillTabs tabs={PANES} tabStyle={styles.pills} />
                  </Shown>
                ),
              }))}
            />
          ) : (
            <Notice icon="bar-chart-outline" title="No insights found" />
          )
        }
      </Loaded>
    </Page>
  );
}

const styles = StyleSheet.create({
  pills: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.md },
});
