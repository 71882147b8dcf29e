import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../../core/config/constants/colors';
import { useParams } from '../../../core/navigation/useParams';
import { Disc } from '../../../ui/Disc';
import { Loaded } from '../../../ui/Loaded';
import { PillTabs } from '../../../ui/PillTabs';
import { TopTabs } from '../../../ui/TopTabs';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { assessmentKeys, getInsights, type InsightService, type Whose } from '../api';
import { Page, PageSpinner } from '../Page';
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

const Charts = () => {
  const { service, userId } = useContext(Shown);
  return service && <InsightCharts parameters={service.parameter} userId={userId} />;
};
const Entries = () => {
  const { service, userId } = useContext(Shown);
  return service && <InsightEntries serviceId={service.id} userId={userId} />;
};
const PANES = [
  { key: 0, title: 'Charts', Screen: Charts },
  { key: 1, title: 'Entries', Screen: Entries },
];

function Results({ userId }: Whose) {
  const insights = useQuery({
    queryKey: assessmentKeys.insights({ userId }),
    queryFn: () => getInsights({ userId }),
  });
  return (
    <Page title="Insights">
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
            <View style={styles.none}>
              <Disc size={96} color={PALETTE.blue[100]}>
                <Feather name="bar-chart-2" size={44} color={COLORS.blueDark} />
              </Disc>
              <BoldText size={20} style={styles.centred}>
                No insights found
              </BoldText>
            </View>
          )
        }
      </Loaded>
    </Page>
  );
}

const styles = StyleSheet.create({
  pills: { paddingHorizontal: SPACE.md, paddingTop: SPACE.md },
  none: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.lg,
    padding: SPACE.xl,
  },
  centred: { textAlign: 'center' },
});
