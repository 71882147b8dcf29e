import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE } from '../../../ui/theme';

interface Props<Item> {
  items: Item[];
  columns: 2 | 3;
  children: (item: Item) => ReactNode;
}

/** Cards side by side, of which a row may have fewer. The page around them scrolls. */
export const Grid = <Item extends { id: number }>({ items, columns, children }: Props<Item>) => (
  <View style={styles.grid}>
    {items.map((item) => (
      <View key={item.id} style={[styles.cell, { width: `${100 / columns}%` }]}>
        {children(item)}
      </View>
    ))}
  </View>
);

const GAP = SPACE.md;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: GAP, marginHorizontal: -GAP / 2 },
  cell: { paddingHorizontal: GAP / 2 },
});
