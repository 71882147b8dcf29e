import type { Key } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { MenuOption } from '../Menu';
import { COLORS } from '../theme';
import { OptionText } from './OptionText';

/** So many rows are built before the list shows; longer lists open at the chosen row. */
export const FIRST_ROWS = 8;
/** So many rows show at a time. */
export const VISIBLE_ROWS = 5;

interface Props<Option> {
  options: readonly Option[];
  keyOf: (option: Option, index: number) => Key;
  isSelected: (option: Option) => boolean;
  onSelect: (option: Option, index: number) => void;
  /** Every row is as tall as the trigger, so that the list can open at any of them at once. */
  rowHeight: number;
  /** The row to open at. */
  start?: number;
  fontSize?: number;
}

/** The options of a popup menu, drawn as they come into view. */
export function OptionList<Option extends { label: string }>({
  options,
  keyOf,
  isSelected,
  onSelect,
  rowHeight,
  start = 0,
  fontSize,
}: Props<Option>) {
  return (
    <FlatList
      data={options}
      keyExtractor={(option, index) => String(keyOf(option, index))}
      initialNumToRender={FIRST_ROWS}
      // The last rows stand at the foot of the list, since it scrolls no further.
      initialScrollIndex={Math.max(0, Math.min(start, options.length - VISIBLE_ROWS))}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      style={styles.list}
      renderItem={({ item, index }) => {
        const selected = isSelected(item);
        return (
          <MenuOption
            selected={selected}
            onSelect={() => onSelect(item, index)}
            style={[styles.row, { height: rowHeight }, selected && styles.selected]}
          >
            <OptionText
              size={fontSize}
              color={selected ? COLORS.blueDark : undefined}
              height={rowHeight}
            >
              {item.label}
            </OptionText>
          </MenuOption>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  row: { paddingVertical: 0 },
  selected: { backgroundColor: `${COLORS.blueDark}19` },
});
