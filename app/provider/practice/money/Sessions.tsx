/*
 * Lets the expert pick a month and shows its billed sessions, their sums and its unbilled
 * sessions. The picked date is the only state kept here: it makes up the query key, so choosing
 * another month starts or reuses that month's query. Both folds stay mounted through the change
 * and get undefined rows until data is there.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MonthYearPicker } from '../../../ui/dates/MonthYearPicker';
import { useFreshQuery } from '../../../ui/Loaded';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { sumOf } from './amounts';
import { getSessionMonth, monthKey } from './api';
import { Failure } from './Failure';
import { SessionFold } from './SessionFold';

/** The sessions of one month: those that are billed, and those that are not. */
export function Sessions() {
  // Passed as a function so that the date is made on the first render only; the screen opens on
  // the current month.
  const [month, setMonth] = useState(() => new Date());
  // The key holds just month and year, so 3 March and 28 March of one year share a cached answer.
  const query = useQuery({ queryKey: monthKey(month), queryFn: () => getSessionMonth(month) });
  useFreshQuery(query);
  // The failure line needs an error, no data and no running fetch. Pressing retry therefore brings
  // the folds back with their spinners, and a failed refresh leaves the held lists in view.
  const { data, isFetching, error, refetch } = query;
  // Undefined while loading, which also hides the sums; an empty month hides them too.
  const billed = data?.validSessionMonth;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.month}>
        <Ionicons name="calendar-outline" size={20} color={COLORS.blueDark} />
        <BoldText size={16} accessibilityRole="header" style={styles.title}>
          Billing Month
        </BoldText>
        <MonthYearPicker dateISO={month.toISOString()} onChange={setMonth} style={styles.picker} />
      </View>
      {/* The lists stay in place while another month loads, and remain unfolded. */}
      {error && !data && !isFetching ? (
        <Failure retry={() => void refetch()} />
      ) : (
        <>
          <SessionFold isBilled rows={billed} />
          {billed && billed.length > 0 && (
            <View style={styles.sums}>
              <Sum label="Total Amount" value={sumOf([data?.earned])} />
              <Sum label="Total Sessions" value={billed.length} />
            </View>
          )}
          <SessionFold rows={data?.invalidSessionMonth} />
        </>
      )}
    </ScrollView>
  );
}

/**
 * The amount given here is the server's own earned figure, rounded to the cent by sumOf, not a sum
 * of the rows.
 */
const Sum = ({ label, value }: { label: string; value: number }) => (
  <View style={styles.sum}>
    <DefaultText size={14} color={PALETTE.gray[600]}>
      {label}
    </DefaultText>
    <BoldText size={14}>{`= ${value}`}</BoldText>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg, paddingTop: SPACE.sm },
  month: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  title: { flex: 1 },
  picker: { borderWidth: 0, backgroundColor: 'transparent', paddingHorizontal: 0 },
  sums: { paddingHorizontal: SPACE.lg, gap: SPACE.xs },
  sum: { flexDirection: 'row', justifyContent: 'space-between' },
});
