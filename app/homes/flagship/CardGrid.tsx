/*
 * Takes the active tiles from the store and deals them out to two half-width columns, which draw
 * each tile as an ItemCard. When none is active, NoPlan takes the whole place of the grid.
 */
import { StyleSheet, View } from 'react-native';
import { type Tile, typedUseSelector } from '../../core/store';
import { GUTTER } from '../look';
import { ItemCard } from './ItemCard';
import { NoPlan } from './NoPlan';

/** The programmes of the user's plans, in two staggered columns. */
export function CardGrid() {
  // The tiles may be unset; they then count as an empty list, so NoPlan shows in that case too.
  const tiles = typedUseSelector((state) => state.tiles);
  const active = (tiles ?? []).filter((tile) => tile.active);
  if (active.length === 0) return <NoPlan />;

  // Rounded down, so an odd tile goes to the right: 5 tiles give 2 on the left and 3 on the right.
  // A single tile would leave the left column empty, which is why it gets a branch of its own.
  const half = Math.floor(active.length / 2);
  return (
    <View style={styles.grid}>
      {active.length === 1 ? (
        <Column tiles={active} isAlone />
      ) : (
        <>
          <Column tiles={active.slice(0, half)} />
          <Column tiles={active.slice(half)} second />
        </>
      )}
    </View>
  );
}

interface ColumnProps {
  tiles: Tile[];
  second?: boolean;
  isAlone?: boolean;
}
/**
 * The right column also hands `second` to its cards, which makes them taller, and this staggers
 * the rows.
 */
const Column = ({ tiles, second = false, isAlone }: ColumnProps) => (
  <View style={[styles.column, second ? styles.right : styles.left, isAlone && styles.alone]}>
    {tiles.map((tile) => (
      <ItemCard key={tile.id} program={tile} second={second} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: -GUTTER,
    marginVertical: -10,
  },
  column: { width: '50%' },
  left: { paddingLeft: 18, alignItems: 'flex-start' },
  right: { paddingRight: 18, alignItems: 'flex-end' },
  alone: { paddingLeft: '5%' },
});
