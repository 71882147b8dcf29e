/*
 * Shows one month's billed or unbilled sessions inside a foldable list. While rows is undefined
 * the fold holds a spinner; once there, Rows draws a first handful and lets React add the rest at
 * lower priority. Billed lists end with their totals, which are counted from all rows and not from
 * those drawn so far.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../../ui/loaders';
import { NoRows } from '../../../ui/NoRows';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';
import { sumOf } from './amounts';
import type { BillingSession } from './api';
import { BillingSessionRow } from './BillingSessionRow';
import { ListFold } from './ListFold';

interface Props {
  /**
   * Chooses icon, colour and title, and whether totals follow the rows.
   */
  isBilled?: boolean;
  /** None while they load. */
  rows?: BillingSession[];
}

/** A month's billed or unbilled sessions, folded away until somebody asks for them. */
export const SessionFold = ({ isBilled = false, rows }: Props) => (
  <ListFold
    head={
      <View style={styles.head}>
        <Ionicons
          name={isBilled ? 'checkmark-circle' : 'time'}
          size={22}
          color={isBilled ? PALETTE.green[600] : PALETTE.red[600]}
        />
        <BoldText size={15} style={styles.label}>
          {isBilled ? 'Billed Sessions' : 'Unbilled Sessions'}
        </BoldText>
      </View>
    }
  >
    {rows ? <Rows isBilled={isBilled} rows={rows} /> : <Spinner size={40} style={styles.waiting} />}
  </ListFold>
);

/** As many as are in sight when the list unfolds. */
const IN_SIGHT = 7;

/**
 * Required, because the caller has already dealt with missing rows.
 */
function Rows({ isBilled, rows }: Required<Props>) {
  // A busy month has close to two hundred, and the press must not wait for those further down.
  const drawn = useDeferredValue(rows, rows.slice(0, IN_SIGHT));
  // Stands after the hook, since hooks must run in the same order on each render. It looks at rows
  // and not at drawn, so a change to an empty month shows at once.
  if (rows.length === 0) {
    return <NoRows text="No Records found" />;
  }
  // With 180 rows the first render draws 7 and already says "Total Sessions: 180". A session
  // without a cost counts as a session but adds 0 to the amount. The key joins type and id, so
  // chat 7 and video 7 stay apart.
  return (
    <>
      {drawn.map((row) => (
        <BillingSessionRow key={`${row.type}-${row.id}`} item={row} />
      ))}
      {isBilled && (
        <View style={styles.totals}>
          <Total label="Total Amount:" value={`+ $${sumOf(rows.map(({ cost }) => cost))}`} />
          <Total label="Total Sessions:" value={String(rows.length)} />
        </View>
      )}
    </>
  );
}

const Total = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.total}>
    <DefaultText size={14}>{label}</DefaultText>
    <BoldText size={14} color={PALETTE.green[700]}>
      {value}
    </BoldText>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  label: { flexShrink: 1 },
  waiting: { padding: SPACE.lg },
  totals: {
    gap: SPACE.xs,
    paddingTop: SPACE.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: PALETTE.gray[300],
  },
  total: { flexDirection: 'row', justifyContent: 'space-between' },
});
