/*
 * Loads the expert's overall totals and shows them as three small cards with a link to the yearly
 * earnings. The same Totals component serves for waiting and for loaded data: without totals each
 * card draws a skeleton and the link is disabled, so the layout does not jump when the answer
 * arrives. A failed load puts a retry line in the same padded space. Amounts are shortened by
 * readableNum and dueOf before they reach a card.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { Loaded } from '../../../ui/Loaded';
import { Press } from '../../../ui/Press';
import { Skeleton, Skeletons } from '../../../ui/Skeleton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, type TextColor, TOUCH } from '../../../ui/theme';
import { dueOf, readableNum } from './amounts';
import { type BillingTotals, getTotalEarnedPaid, totalsKey } from './api';
import { Failure } from './Failure';

/** All that was earned so far, and how much of it has been paid out. */
export function EarnedPaid() {
  // Both cards and link depend on this one query; the parts below get its data as props and fetch
  // nothing themselves.
  const totals = useQuery({ queryKey: totalsKey, queryFn: getTotalEarnedPaid });
  return (
    <Loaded
      query={totals}
      waiting={
        <Skeletons>
          <Totals />
        </Skeletons>
      }
      failed={(_, retry) => (
        <View style={styles.totals}>
          <Failure retry={retry} />
        </View>
      )}
    >
      {(data) => <Totals totals={data} />}
    </Loaded>
  );
}

/** Without totals it keeps their place. */
function Totals({ totals }: { totals?: BillingTotals }) {
  // Each amount is guarded by totals, so a card gets either a finished text or undefined. With
  // 1234 earned and 234 paid the cards read "$1.23k", "$234.0" and "$1k", the last from 1234 - 234
  // = 1000.
  const navigation = useNavigation();
  return (
    <View style={styles.totals}>
      <View style={styles.cards}>
        <Total icon="cash-outline" color="#4A90E2" label="Earned">
          {totals && `$${readableNum(totals.earned)}`}
        </Total>
        <Total icon="cash-outline" color="#4CAF50" label="Received">
          {totals && `$${readableNum(totals.paid)}`}
        </Total>
        <Total icon="document-text-outline" color="#FF9800" label="Due">
          {totals && `$${dueOf(totals)}`}
        </Total>
      </View>
      <Press
        accessibilityRole="link"
        disabled={!totals}
        onPress={() => navigation.navigate('Earnings')}
        style={styles.link}
      >
        <Ionicons name="information-circle-outline" size={18} color={COLORS.blueDark} />
        <BoldText size={13} color={COLORS.blueDark}>
          View Earnings
        </BoldText>
      </Press>
    </View>
  );
}

interface TotalProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  color: TextColor;
  label: string;
  /**
   * Undefined stands for an amount still loading.
   */
  children: ReactNode;
}
/**
 * The test on children works for zero too, because the amount arrives as a text such as "$0.0",
 * which is truthy; a bare number 0 would leave the skeleton standing. accessible joins label and
 * amount into one element for a screen reader.
 */
const Total = ({ icon, color, label, children }: TotalProps) => (
  <Card accessible style={styles.card}>
    <View style={styles.label}>
      <Ionicons name={icon} size={14} color={color} />
      <DefaultText
        size={12}
        color={PALETTE.gray[600]}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.name}
      >
        {label}
      </DefaultText>
    </View>
    {children ? (
      <BoldText size={15} numberOfLines={1} adjustsFontSizeToFit>
        {children}
      </BoldText>
    ) : (
      <Skeleton style={styles.amount} />
    )}
  </Card>
);

/**
 * The three cards share the row equally through flex: 1, whatever their amounts. The skeleton
 * takes 16 + 2 × 3.5 = 23 points of height.
 */
const styles = StyleSheet.create({
  totals: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.lg },
  cards: { flexDirection: 'row', gap: SPACE.sm },
  card: { flex: 1, gap: SPACE.xs, paddingHorizontal: SPACE.sm, paddingVertical: SPACE.md },
  label: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  name: { flexShrink: 1 },
  // As high as a line of the amount's text.
  amount: { width: 48, height: 16, marginVertical: 3.5 },
  link: {
    minHeight: TOUCH,
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
  },
});
