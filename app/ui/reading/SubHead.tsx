/*
 * Draws one chip of a row and keeps no state: the owner holds the chosen keyword and passes it to
 * each chip. The touch area grows upwards and downwards but not sideways, where it would reach
 * into the next chip.
 */
import { StyleSheet } from 'react-native';
import { Press } from '../Press';
import { DefaultText } from '../text';
import { PALETTE, touchSlop } from '../theme';

interface Props {
  /** The keyword of the chip that is on. */
  selected: string;
  item: { keyword: string; word: string };
  /**
   * Gets no argument, so the owner binds the chip's keyword to it.
   */
  handleTypeChange: () => void;
}

/** Chooses what is listed beneath. */
export function SubHead({ selected, item, handleTypeChange }: Props) {
  const isSelected = selected === item.keyword;
  return (
    <Press
      accessibilityRole="tab"
      aria-selected={isSelected}
      hitSlop={{ ...touchSlop(100, 28), left: 0, right: 0 }}
      onPress={handleTypeChange}
      style={[styles.chip, isSelected && styles.selected]}
    >
      <DefaultText color={isSelected ? 'white' : 'black'}>{item.word}</DefaultText>
    </Press>
  );
}

/**
 * The border has the same width and colour in both states, so a chip keeps its size when it is
 * chosen.
 */
const styles = StyleSheet.create({
  chip: {
    marginRight: 8,
    paddingHorizontal: 15,
    paddingVertical: 1,
    borderWidth: 2,
    borderColor: PALETTE.orange[700],
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0 1px 3px rgba(17, 24, 39, 0.2)',
  },
  selected: { backgroundColor: PALETTE.orange[700] },
});
