/*
 * Draws the list for one resource group in the form that its keyword asks for: folding texts for
 * tips, a table for dates, boxes that open a post for the rest. It keeps no state; the parent
 * passes another group when another chip is chosen.
 */
import { StyleSheet, View } from 'react-native';
import { open } from '../../core/navigation/navigationRef';
import { ArticleBox } from '../../ui/reading/ArticleBox';
import { FoldingText } from '../../ui/reading/FoldingText';
import { BoldText, DefaultText } from '../../ui/text';
import type { DateRow, ResourceGroup } from './table';

/** What the chosen chip lists. */
export function Resources({ group, cardTag }: { group: ResourceGroup; cardTag: string }) {
  // Testing `keyword` also narrows the type of `data`, so the rows need no cast in the branches.
  switch (group.keyword) {
    case 'tips':
      return group.data.map((tip) => <FoldingText key={tip.title} {...tip} />);
    case 'important-dates':
      return <Dates rows={group.data} />;
    // Takes articles, videos and stories alike. What is left of a row after the display fields is
    // `screen` and `params`, the target for `open`.
    default:
      return group.data.map(({ img, articleTitle, duration, ...target }) => (
        <ArticleBox
          key={target.params.postID}
          image={img}
          articleTitle={articleTitle}
          duration={duration}
          title={cardTag}
          onPress={() => open(target)}
        />
      ));
  }
}

/**
 * Rows 0, 2, 4 and so on are tinted, so the first row below the head stands out from it.
 */
const Dates = ({ rows }: { rows: DateRow[] }) => (
  <View style={styles.table}>
    <Line cells={['Name', 'Date', 'Year Started']} isHead />
    {rows.map(({ name, date, yearStart }, i) => (
      <Line key={name} cells={[name, date, String(yearStart)]} isTinted={i % 2 === 0} />
    ))}
  </View>
);

/**
 * Matched to the cells by index; the shares add up to 100%, so widening one column means narrowing
 * another.
 */
const WIDTHS = ['35%', '40%', '25%'] as const;

interface LineProps {
  /**
   * Exactly three, one for each width. The text of a cell is its React key, so the three must
   * differ within a line.
   */
  cells: [string, string, string];
  isHead?: boolean;
  isTinted?: boolean;
}
const Line = ({ cells, isHead = false, isTinted = false }: LineProps) => {
  const Text = isHead ? BoldText : DefaultText;
  return (
    <View style={[styles.line, isTinted && styles.tinted]}>
      {cells.map((cell, i) => (
        <View key={cell} style={[styles.cell, { width: WIDTHS[i] }]}>
          <Text size={12}>{cell}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  table: { marginTop: 10, backgroundColor: 'white' },
  line: { flexDirection: 'row' },
  tinted: { backgroundColor: '#F1F2FF' },
  // On the smallest phones the longest word has just enough room.
  cell: {
    paddingVertical: 6,
    paddingHorizontal: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'black',
  },
});
