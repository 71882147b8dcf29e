/*
 * Shows a client's session figures for one chosen service and leads from each figure to the list
 * behind it. The service comes from the route at first and from the choice in the header
 * afterwards; it selects the figures that are read and goes along to the list that a row opens.
 * `COUNTERS` describes the rows that can be pressed, while what remains has a fixed row below
 * them. The button for buying more stands outside `Loaded`, so it is there while the figures load
 * or fail, too.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMagicLink } from '../../core/links/magicLink';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { ClientServices } from '../list/ServiceChoice';
import type { SessionCounters } from '../records';
import { getSesssionStats, sessionKeys } from '../sessionApi';

interface Counter {
  /**
   * What remains is left out because it has a row of its own, which leads nowhere.
   */
  key: Exclude<keyof SessionCounters, 'remaining'>;
  label: string;
  icon: ComponentProps<typeof Feather>['name'];
  color: string;
  /** The tab of the sessions behind the figure. Without one the orders are behind it. */
  tab?: 'Done' | 'All' | 'Pending';
}
/**
 * The rows appear in this order. Disputed sessions open under 'All', while purchased and expired
 * ones have no tab and so lead to the orders.
 */
const COUNTERS: Counter[] = [
  { key: 'purchased', label: 'Purchased', icon: 'shopping-bag', color: COLORS.blueLight },
  { key: 'valid', label: 'Done', icon: 'check-circle', color: PALETTE.green[600], tab: 'Done' },
  { key: 'disputed', label: 'Disputed', icon: 'alert-circle', color: PALETTE.red[600], tab: 'All' },
  { key: 'pending', label: 'Pending', icon: 'clock', color: PALETTE.orange[500], tab: 'Pending' },
  { key: 'expired', label: 'Expired', icon: 'x-circle', color: PALETTE.red[600] },
];

/** How many sessions a client has bought, what became of them, and how many are left. */
export function SessionStats() {
  const params = useParams<'SessionStats'>();
  // The route's service counts for the first render only; after that the choice in the header
  // decides. Without one in the route it is 0.
  const [serviceId, setServiceId] = useState(params.service_id ?? 0);
  // The service is part of the key, so choosing another one reads its own figures instead of
  // showing those of the last. Key and request have to use the same id.
  const stats = useQuery({
    queryKey: sessionKeys.stats(serviceId),
    queryFn: () => getSesssionStats(serviceId),
  });
  const plans = useMagicLink();
  return (
    <Page
      title="Sessions Details"
      size={24}
      choice={<ClientServices chosen={serviceId} onChoose={setServiceId} />}
    >
      <ScrollView contentContainerStyle={styles.body}>
        <Loaded
          query={stats}
          waiting={waiting}
          failed={(_, retry) => (
            <ErrorFallback message="Something went wrong" action={{ action: retry }} />
          )}
        >
          {(counters) => <Counters counters={counters} serviceId={serviceId} />}
        </Loaded>
        <FormButton
          label="Buy More Sessions"
          isBusy={plans.isPending}
          onPress={() => plans.mutate('/plans/all')}
        />
      </ScrollView>
    </Page>
  );
}

/**
 * A counter that the server leaves out shows as 0, in the text and in the spoken label alike; keep
 * the two in step.
 */
function Counters({ counters, serviceId }: { counters: SessionCounters; serviceId: number }) {
  const navigation = useNavigation();
  // With service 4, for example, 'Done' opens the sessions with `{ tab: 'Done', service_id: 4 }`,
  // and 'Expired' opens the orders with `{ service_id: 4 }`.
  const open = ({ tab }: Counter) => {
    const service_id = serviceId;
    if (!tab) return navigation.navigate('Orders', { service_id });
    // Back to the open list, or going back from there would lead here once more.
    navigation.navigate('Sessions', { tab, service_id }, { pop: true });
  };
  return (
    <>
      {COUNTERS.map((counter) => (
        <Press
          key={counter.key}
          accessibilityLabel={`${counter.label}: ${counters[counter.key] ?? 0}`}
          onPress={() => open(counter)}
          style={styles.row}
        >
          <Feather name={counter.icon} size={22} color={counter.color} />
          <DefaultText size={15} style={styles.label}>
            {counter.label}
          </DefaultText>
          <BoldText size={15} style={styles.figure}>{`(-) ${counters[counter.key] ?? 0}`}</BoldText>
          <Feather name="chevron-right" size={20} color={COLORS.textColorLight} />
        </Press>
      ))}
      <View style={[styles.row, styles.remaining]}>
        <Feather name="refresh-cw" size={22} color="white" />
        <BoldText size={15} color="white" style={styles.label}>
          Remaining
        </BoldText>
        <BoldText size={18} color="white">
          {counters.remaining}
        </BoldText>
      </View>
    </>
  );
}

/**
 * The counters, the remaining row and the placeholders share `row`, so they keep the same height
 * and nothing jumps when the figures arrive. `remaining` has to follow it in the style array, or
 * the row would stay white under its white text.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: SPACE.md, padding: SPACE.lg },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  label: { flex: 1 },
  figure: { flexShrink: 0 },
  remaining: { backgroundColor: COLORS.blueDark },
});

/**
 * Reads `styles` as soon as the module loads, so it has to stand below it. The five placeholders
 * match the five entries of `COUNTERS`; the automatic margin pushes the last block to the right,
 * where the figure will be.
 */
const waiting = (
  <Skeletons count={5} style={{ gap: SPACE.md }}>
    <View style={styles.row}>
      <Skeleton style={{ width: 30, height: 30 }} />
      <Skeleton style={{ width: 100, height: 25, marginRight: 'auto' }} />
      <Skeleton style={{ width: 60, height: 25 }} />
    </View>
  </Skeletons>
);
