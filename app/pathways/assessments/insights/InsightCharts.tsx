/*
 * Lists one chart card for each parameter below a single choice of period. The period is held
 * here, and getStartAndEnd joins it with the parameter's last entry date to make the window a card
 * opens on. A card keeps its window to itself from then on, so its key has to change whenever it
 * should open afresh.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ChoicePop } from '../../../ui/MenuPop';
import { SPACE } from '../../../ui/theme';
import type { InsightParameter, Whose } from '../api';
import { InsightChartCard } from './InsightChartCard';
import { getStartAndEnd, PERIODS, type Period } from './windows';

interface Props extends Whose {
  parameters: InsightParameter[];
}

/** A chart for each parameter of a service, all over a week, a month or a year. */
export function InsightCharts({ parameters, userId }: Props) {
  const [period, setPeriod] = useState<Period>('Week');
  return (
    <FlatList
      data={parameters}
      keyExtractor={({ id }) => String(id)}
      initialNumToRender={2}
      renderItem={({ item }) => {
        // Without a last entry date the key falls back on the start of the present window. In
        // Berlin on 15 March 2024 a week gives "Week 2024-03-09T23:00:00.000Z", which holds over
        // renders until the next Sunday.
        const opening = getStartAndEnd(period, item.last_entry_date);
        return (
          <InsightChartCard
            // Another period or a newer result opens it anew.
            key={`${period} ${item.last_entry_date ?? opening.start}`}
            {...opening}
            parameter={item}
            period={period}
            userId={userId}
          />
        );
      }}
      ListHeaderComponent={
        <View style={styles.head}>
          <ChoicePop
            options={PERIODS.map((one) => ({ label: one, value: one }))}
            value={period}
            onChange={setPeriod}
          />
        </View>
      }
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  head: { alignItems: 'flex-end' },
});
