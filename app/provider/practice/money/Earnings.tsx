/*
 * Shows what was earned and what was received as two sections, each with a grand total and one
 * foldable card per year that lists its months. One query feeds both sections. Summary is drawn
 * without data while waiting and with the answer spread into it afterwards, so missing years mean
 * "loading" all the way down. Amounts stay numbers until they are drawn, where inTenths gives them
 * one decimal.
 */
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { ErrorFallback } from '../../../ui/ErrorFallback';
import { Loaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { Skeleton, Skeletons } from '../../../ui/Skeleton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { dateParse, sumOf } from './amounts';
import { type EarningsSummary, type EarningsYear, earningsKey, getData } from './api';
import { ListFold } from './ListFold';

/** Earned and paid out, year by year. */
export function Earnings() {
  // retry from Loaded is passed to the error screen as its action, so a failed load can be
  // repeated from there.
  const earnings = useQuery({ queryKey: earningsKey, queryFn: getData });
  return (
    <Page title="Earnings Summary">
      <Loaded
        query={earnings}
        waiting={<Summary />}
        failed={(_, retry) => (
          <ErrorFallback
            message="Error Occured Please try after some time"
            action={{ action: retry }}
          />
        )}
      >
        {(summary) => <Summary {...summary} />}
      </Loaded>
    </Page>
  );
}

/**
 * Partial lets the waiting state render this without props; both sections then get undefined years
 * and show skeletons.
 */
const Summary = ({ earn, receive }: Partial<EarningsSummary>) => (
  <ScrollView contentContainerStyle={styles.content}>
    <Section title="Total Earned" years={earn} />
    <Section title="Total Received" years={receive} />
  </ScrollView>
);

/** Without years they still load. */
function Section({ title, years }: { title: string; years?: EarningsYear[] }) {
  // An empty list is not the same as none: it is truthy, so the section shows "+$0.0" and no rows,
  // while undefined shows two skeleton cards and no total. The total is added up here from the
  // years: 1200.5 and 300 give "+$1500.5".
  return (
    <View style={styles.section}>
      <View style={styles.line}>
        <BoldText size={18} color={COLORS.blueDark} accessibilityRole="header">
          {title}
        </BoldText>
        {years && (
          <BoldText size={16} color={GAIN}>
            {`+$${inTenths(sumOf(years.map(({ amount }) => amount)))}`}
          </BoldText>
        )}
      </View>
      {years ? (
        years.map((year) => <Year key={year.year} {...year} />)
      ) : (
        <Skeletons count={2} style={styles.section}>
          <Card>
            <Skeleton style={styles.waiting} />
          </Card>
        </Skeletons>
      )}
    </View>
  );
}

/**
 * The amount in the head is the year's own figure from the server, not a sum of the months. Inside
 * the map, amount is the month's and hides the year's.
 */
const Year = ({ year, amount, months }: EarningsYear) => (
  <ListFold
    head={
      <View style={styles.line}>
        <BoldText size={16}>{year}</BoldText>
        <BoldText size={14} color={GAIN}>
          {`+ $${inTenths(amount)}`}
        </BoldText>
      </View>
    }
  >
    {months.map(({ month, amount }) => (
      <EarningsMonthRow key={month} month={month} year={year} amount={amount} />
    ))}
  </ListFold>
);

interface MonthProps {
  month: number;
  year: number;
  amount: number;
}
/**
 * All three props are plain numbers, which memo compares by value, so a row is skipped even when a
 * new answer brings new month objects.
 */
const EarningsMonthRow = memo(({ month, year, amount }: MonthProps) => (
  <View style={[styles.line, styles.month]}>
    <DefaultText size={15}>{dateParse(month, year)}</DefaultText>
    <DefaultText size={15}>
      +<BoldText color={GAIN}>{`$${inTenths(amount)}`}</BoldText>
    </DefaultText>
  </View>
));

/**
 * Keeps a fixed decimal, so 12 reads "12.0". Both constants stand below the components that use
 * them, which works because they are read only on rendering.
 */
const inTenths = (amount: number) => amount.toFixed(1);
const GAIN = PALETTE.green[700];

/**
 * line is shared by section heads, year heads and month rows; wrapping lets an amount drop below
 * its label when the two do not fit side by side.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.xl, padding: SPACE.lg },
  section: { gap: SPACE.md },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  waiting: { width: 60, height: 20 },
  month: { minHeight: 40 },
});
