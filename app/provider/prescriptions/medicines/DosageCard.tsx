/*
 * Lays out doses as a small table of amount, time and event, either for reading only or with a
 * button to remove each row. The rows belong to the caller: a removal is reported as a place in
 * the list, and the card changes when new rows come in. A problem with the doses as a whole is
 * shown at the heading row, which is registered for revealing and gets a red line. Whatever the
 * caller adds as children stands below the last row.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { useReveal } from '../../../ui/RevealingPage';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../../ui/theme';

interface Props {
  texts: { 'dosage-frequency': string; dosage: string; time: string; event: string };
  rows: { amount: number | string; time: string; event: string }[];
  /**
   * Gets the index into rows, so the caller's own list must be in the same order. Without it,
   * neither the buttons nor the empty heading cell above them are rendered.
   */
  onRemove?: (place: number) => void;
  /** As `useCheck` gives it. */
  wrong?: number;
  children?: ReactNode;
}

/** The same dose may stand there twice. */
function keyOf(rows: Props['rows'], place: number): string {
  // Each row becomes one string, so two doses are the same when amount, time and event all match.
  const words = rows.map(({ amount, time, event }) => `${amount} ${time} ${event}`);
  // The key ends in the place of the next equal row, or -1 if there is none, which keeps equal
  // rows apart. For A, B, A the keys are "A 2", "B -1" and "A -1". Removing the first row leaves
  // "B -1" and "A -1", so the rows that remain keep their keys; a plain index would have shifted
  // them.
  return `${words[place]} ${words.indexOf(words[place] ?? '', place + 1)}`;
}

/** How much of a medicine is taken, and when. */
export const DosageCard = ({ texts, rows, onRemove, wrong, children }: Props) => (
  <Card>
    <BoldText size={15} accessibilityRole="header">
      {texts['dosage-frequency']}
    </BoldText>
    <View
      ref={useReveal(wrong)}
      style={[styles.row, styles.head, wrong !== undefined && styles.wrong]}
    >
      {[texts.dosage, texts.time, texts.event].map((title, column) => (
        <DefaultText
          key={title}
          size={13}
          color={PALETTE.gray[600]}
          maxFontSizeMultiplier={1.2}
          style={column === 0 ? styles.amount : styles.cell}
        >
          {title}
        </DefaultText>
      ))}
      {onRemove && <View style={styles.end} />}
    </View>
    {rows.map(({ amount, time, event }, place) => (
      <View key={keyOf(rows, place)} style={styles.row}>
        <BoldText size={14} style={styles.amount}>
          {amount}
        </BoldText>
        <DefaultText size={14} maxFontSizeMultiplier={1.2} style={styles.cell}>
          {time}
        </DefaultText>
        <DefaultText size={14} maxFontSizeMultiplier={1.2} style={styles.cell}>
          {event}
        </DefaultText>
        {onRemove && (
          <ToolButton
            label={`Remove ${[amount, time, event].join(', ')}`}
            onPress={() => onRemove(place)}
          >
            <View style={styles.badge}>
              <Feather name="x" size={12} color="white" />
            </View>
          </ToolButton>
        )}
      </View>
    ))}
    {children}
  </Card>
);

/**
 * The heading combines row, head and wrong in that order, and the later style wins: 32 replaces
 * the touch height, and red replaces the grey line. The end cell has the width of a touch target,
 * to keep the heading's columns over those of rows with a remove button.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingVertical: SPACE.xs,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
  },
  head: { minHeight: 32 },
  wrong: { borderBottomColor: PALETTE.red[600] },
  // Widens before it breaks: of 0.125 nobody must read the first line alone.
  amount: { minWidth: '22%' },
  cell: { flex: 1, minWidth: 0 },
  end: { width: TOUCH },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: PALETTE.red[600],
  },
});
