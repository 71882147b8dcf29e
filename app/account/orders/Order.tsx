/*
 * Draws one order as a card: a folding part with its facts and, for clients whose order can be
 * shared, a line about its dependents. The words come ready from orderTexts, so the card does no
 * counting or date work. The plus button passes the order's id to the OrderDependents screen,
 * where somebody can be added.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { Card } from '../../ui/Card';
import { Fold } from '../../ui/Fold';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import type { OrderHistoryEntry } from './api';
import { orderTexts } from './orderTexts';

/** One order of the history. Its price and time unfold; with whom it is shared is always on show. */
export const Order = memo(({ order }: { order: OrderHistoryEntry }) => {
  // All texts are made at once, the dependents' count included, even when that line is not drawn.
  // Thanks to memo this runs again only when the order object itself is another one, so an order
  // changed in place would not show.
  const texts = orderTexts(order);
  return (
    <Card style={styles.card}>
      <Fold
        head={
          <View style={styles.head}>
            <DefaultText size={15} color={PALETTE.gray[500]} numberOfLines={1} style={styles.id}>
              {`#${order.order_id}`}
            </DefaultText>
            <DefaultText size={15}>{texts.used}</DefaultText>
          </View>
        }
      >
        <Small poppins color={COLORS.blueDark}>
          {order.name}
        </Small>
        <View style={styles.rows}>
          <Row title="Price" value={texts.price} />
          <Row title="Duration" value={texts.duration} />
          <Row title="Sessions" value={texts.sessions} />
        </View>
      </Fold>
      {!isProviderEdition && order.dependentProduct && (
        <Dependents order={order} count={texts.dependents} />
      )}
    </Card>
  );
});

/**
 * Title and value share the width one to two, which lines up the values of all three rows.
 */
const Row = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.row}>
    <DefaultText size={14} color={PALETTE.gray[500]} style={styles.title}>
      {title}
    </DefaultText>
    <DefaultText size={14} style={styles.value}>
      {value}
    </DefaultText>
  </View>
);

/**
 * An expired order still shows how many share it, but loses the button for adding more.
 */
function Dependents({ order, count }: { order: OrderHistoryEntry; count: string }) {
  const navigation = useNavigation();
  return (
    <View style={styles.dependents}>
      <Small poppins>Dependents</Small>
      <Small poppins style={styles.count}>
        {count}
      </Small>
      {!order.expired && (
        <ToolButton
          label="Add dependents"
          onPress={() => navigation.navigate('OrderDependents', { orderId: order.order_id })}
          style={styles.add}
        >
          <Feather name="plus-circle" size={20} color={COLORS.blueLight} />
        </ToolButton>
      )}
    </View>
  );
}

/** What the arrow of a fold takes at the right. */
const ARROW = 25 + SPACE.sm;

/**
 * The margins of count and add belong together. The count ends ARROW before the right edge, and
 * the button is pulled back into that gap. With a button TOUCH wide, its margins and width add up
 * to -ARROW + TOUCH + ARROW - TOUCH = 0, so the count stands in the same place with or without the
 * button. Change one margin and the other has to follow.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: SPACE.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  id: { flex: 1 },
  rows: { gap: SPACE.xs, paddingVertical: SPACE.sm },
  row: { flexDirection: 'row', gap: SPACE.sm },
  title: { flex: 1 },
  value: { flex: 2 },
  dependents: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: PALETTE.gray[300],
  },
  count: { marginLeft: 'auto', marginRight: ARROW },
  // Beneath the arrow.
  add: { marginLeft: -ARROW, marginRight: ARROW - TOUCH },
});
