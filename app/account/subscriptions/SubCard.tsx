/*
 * Draws one subscription as a folding card: its facts, its orders and the buttons that its state
 * allows. Pausing and cancelling are passed up to the parent by id, because they need a
 * confirmation, whereas resuming is sent straight from the card. The card is memoized, so it
 * renders again only when its item or one of the handlers changes.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableDate } from '../../core/dates/dates';
import type { Id } from '../../core/store';
import { Card } from '../../ui/Card';
import { Fold } from '../../ui/Fold';
import { FormButton } from '../../ui/FormButton';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { Facts, shownPrice } from '../PlanFacts';
import type { UserSubscription } from './api';
import { changesFor, useSubChange } from './changes';

interface Props {
  item: UserSubscription;
  /**
   * Should keep its identity between renders, like the one below; a new function each time would
   * defeat the memo.
   */
  handlePauseClick: (id: Id) => void;
  handleCancelClick: (id: Id) => void;
}

/** One subscription, with what was charged under it and what can be done with it. */
export const SubCard = memo(({ item, ...actions }: Props) => {
  // The item is also passed whole to Actions, which needs its status and not just these fields. A
  // next_charge that yields no readable date is shown as a dash.
  const { id, product_name, currency, final_amount, start, end, next_charge, orders } = item;
  return (
    <Card style={styles.card}>
      <Fold
        arrowColor={PALETTE.gray[500]}
        head={
          <View style={styles.head}>
            <DefaultText size={15} numberOfLines={1} style={styles.name}>
              {product_name}
            </DefaultText>
            <BoldText size={15}>{`# ${id}`}</BoldText>
          </View>
        }
      >
        <Facts
          facts={[
            ['Product:', product_name],
            ['Price:', shownPrice(currency, final_amount)],
            ['Duration:', `${readableDate(start)} - ${readableDate(end)}`],
            ['Next Payment Date:', readableDate(next_charge) || '–'],
          ]}
        />
        <View style={styles.orders}>
          <DefaultText size={16}>Orders:</DefaultText>
          {orders.map((order) => (
            <OrderRow key={order.id} {...order} />
          ))}
        </View>
        <Actions item={item} {...actions} />
      </Fold>
    </Card>
  );
});

/**
 * The id is that of the order, not of the subscription. It is only displayed: a press opens the
 * Orders screen without parameters, so the screen is not narrowed to this order.
 */
function OrderRow({ id, created_at }: UserSubscription['orders'][number]) {
  const navigation = useNavigation();
  return (
    <Press onPress={() => navigation.navigate('Orders')} style={styles.order}>
      <BoldText size={14} numberOfLines={1} style={styles.name}>
        {`# ${id}`}
      </BoldText>
      <DefaultText size={14}>{readableDate(created_at)}</DefaultText>
      <MaterialIcons name="keyboard-arrow-right" size={25} color={PALETTE.gray[500]} />
    </Press>
  );
}

/**
 * Keyed by the subscription's status. The value type includes undefined because any other status,
 * such as 'active', has no entry and so falls through to the buttons.
 */
const OVER: Record<string, string | undefined> = {
  canceled: 'Your subscription is marked canceled',
  completed: 'Your subscription is completed',
};

/**
 * Decides in order: a finished subscription gets a sentence, one that allows no changes gets
 * nothing, and the rest get buttons. Cancel is shown as soon as any change is possible; Pause and
 * Resume each depend on their own entry in the list.
 */
function Actions({ item, handlePauseClick, handleCancelClick }: Props) {
  // Has to stand above the early returns: React needs the same hooks to run on every render, and
  // the status of a mounted card can change.
  const resume = useSubChange(item.id, 'resume');
  const changes = changesFor(item);
  const over = OVER[item.status];
  if (over) return <DefaultText size={14}>{over}</DefaultText>;
  if (changes.length === 0) return null;
  // Shared by the three buttons. The product name tells apart buttons that bear the same label on
  // different cards.
  const small = { isSmall: true, about: item.product_name };
  return (
    <View style={styles.actions}>
      <FormButton
        {...small}
        isOutlined
        label="Cancel"
        tone="danger"
        onPress={() => handleCancelClick(item.id)}
      />
      {changes.includes('pause') && (
        <FormButton {...small} label="Pause" onPress={() => handlePauseClick(item.id)} />
      )}
      {changes.includes('resume') && (
        <FormButton {...small} label="Resume" isBusy={resume.isRunning} onPress={resume.send} />
      )}
    </View>
  );
}

/**
 * The name takes up the free width in the card's head and in the order rows alike, which keeps the
 * number or the date at the right edge.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: SPACE.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  name: { flex: 1 },
  orders: { gap: SPACE.sm, paddingVertical: SPACE.md },
  order: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: SPACE.md,
    paddingRight: SPACE.xs,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
  },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
  },
});
