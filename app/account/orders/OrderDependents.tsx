/*
 * Shows who shares an order and leads to the form for adding somebody. The id from the route is
 * turned into a number first, and without a usable one only a message appears. Otherwise one query
 * loads the order, and its data feeds both the summary and the list of dependents. The number of
 * places comes from placesOf in both, so the two cards agree.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { namesOf, PlanFacts, shownCode } from '../PlanFacts';
import { type DependentOrder, dependentOrderKey, getDependentOrder } from './api';
import { isFull, orderIdOf, placesOf } from './orderTexts';

/** With whom an order is shared, and the way to add somebody. */
export function OrderDependents() {
  // The parameter may be text: '12abc' gives 12, while '', 'abc' and 0 give undefined and lead to
  // NoOrder. The query sits in SharedOrder, so no request is made without an id.
  const orderId = orderIdOf(useParams<'OrderDependents'>().orderId);
  return (
    <Page title="Add Dependents">{orderId ? <SharedOrder orderId={orderId} /> : <NoOrder />}</Page>
  );
}

const NoOrder = () => (
  <View style={styles.noOrder}>
    <BoldText size={22} color={PALETTE.red[600]}>
      Invaild Order Id
    </BoldText>
  </View>
);

function SharedOrder({ orderId }: { orderId: number }) {
  const order = useQuery({
    queryKey: dependentOrderKey(orderId),
    // The id is also part of the key, so each order has its own cache entry.
    queryFn: () => getDependentOrder(orderId),
  });
  // isFetching is also true while an order from the cache is loaded again. The old data then stays
  // visible beneath the loader, and a count of 2 out of 3 cannot be acted on before the new one is
  // in.
  return (
    <Loaded query={order} waiting={<OrderSkeleton />}>
      {(data) => (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <OrderSummaryCard order={data} />
            <Dependents order={data} />
          </ScrollView>
          {/* Somebody may just have taken the last place. */}
          {order.isFetching && <BackDropLoader isPatient />}
        </>
      )}
    </Loaded>
  );
}

/**
 * The code's row is spread in only when there is a coupon, so an order without one has no blank
 * row. The cast keeps the pair a tuple, where TypeScript would otherwise infer string[].
 */
const OrderSummaryCard = ({ order }: { order: DependentOrder }) => (
  <PlanFacts
    facts={[
      ['Order Id:', String(order.orderId)],
      ...(order.coupon ? [['Code:', shownCode(order.coupon)] as [string, string]] : []),
      ['Plan:', order.planName],
      ['Services Included:', namesOf(order.services)],
      ['Dependents Added :', placesOf(order, ' out of ')],
    ]}
  />
);

/**
 * With one dependent and three places the header reads "Dependents (1/3)" and the button works; at
 * 3/3 isFull disables it. If the server does not tell the places, the header shows "1/–" and the
 * button stays enabled.
 */
function Dependents({ order }: { order: DependentOrder }) {
  const navigation = useNavigation();
  const { orderId, dependentOrders } = order;
  const addDependent = () => navigation.navigate('AddDependents', { orderId });
  // Rows are keyed by the dependent's own order, since two people may have the same name.
  return (
    <Card style={styles.card}>
      <BoldText size={16} accessibilityRole="header">
        {`Dependents (${placesOf(order, '/')})`}
      </BoldText>
      {dependentOrders.length > 0 ? (
        <View>
          <Row isHead name="Name" email="Email" />
          {dependentOrders.map(({ wp_order_id, name, email }) => (
            <Row key={wp_order_id} name={name} email={email} />
          ))}
        </View>
      ) : (
        <DefaultText size={14} color={PALETTE.gray[500]}>
          No dependents added yet.
        </DefaultText>
      )}
      <FormButton
        isSmall
        isOutlined
        label="+ Add Dependent"
        disabled={isFull(order)}
        onPress={addDependent}
        style={styles.add}
      />
    </Card>
  );
}

interface RowProps {
  isHead?: boolean;
  name: ReactNode;
  email: ReactNode;
}

/**
 * Heading and entries use the same row, so their columns of one and two parts line up. Only the
 * weight of the words and the line beneath differ.
 */
const Row = ({ isHead = false, name, email }: RowProps) => {
  const Words = isHead ? BoldText : DefaultText;
  return (
    <View style={[styles.row, isHead && styles.underlined]}>
      <Words size={14} numberOfLines={2} style={styles.name}>
        {name}
      </Words>
      <Words size={14} numberOfLines={1} style={styles.email}>
        {email}
      </Words>
    </View>
  );
};

/**
 * flexShrink lets a wide bar, such as the one of 240, give way on a narrow card.
 */
const bar = (width: number) => <Skeleton style={{ width, height: 18, flexShrink: 1 }} />;

/**
 * Has the cards of the loaded screen, so little moves when the data arrives. There is no bar for
 * the code, which not every order has.
 */
const OrderSkeleton = () => (
  <Skeletons style={styles.content}>
    <PlanFacts
      facts={[
        ['Order Id:', bar(80)],
        ['Plan:', bar(160)],
        ['Services Included:', bar(150)],
        ['Dependents Added:', bar(70)],
      ]}
    />
    <Card style={styles.card}>
      {bar(140)}
      {bar(240)}
      {bar(240)}
    </Card>
  </Skeletons>
);

const styles = StyleSheet.create({
  noOrder: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: SPACE.lg },
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.md },
  row: {
    flexDirection: 'row',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.blueLight,
  },
  underlined: { borderBottomWidth: 1 },
  name: { flex: 1 },
  email: { flex: 2 },
  add: { alignSelf: 'center' },
});
