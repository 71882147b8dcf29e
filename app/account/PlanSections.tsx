/*
 * Draws two headed lists in one scroll view, first what runs and then what is over, each with its
 * own coloured sign. Both go through `Section`, which tells loading from emptiness by whether
 * `cards` is absent or an empty array. The two halves are independent, so one may still wait while
 * the other shows its cards.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '../ui/Card';
import { NoRows } from '../ui/NoRows';
import { Skeleton, Skeletons } from '../ui/Skeleton';
import { BoldText } from '../ui/text';
import { PALETTE, SPACE, TOUCH } from '../ui/theme';

/**
 * An array counts as loaded even when it is empty, so pass undefined until the answer is there, or
 * the "none" text shows too early. The cards are rendered as an array, and React needs a key on
 * each.
 */
interface Half {
  title: string;
  /** Absent while they load. */
  cards?: ReactNode[];
  /** What stands in place of no cards. */
  none: string;
}

/** What somebody has bought: what still runs, and what does not. */
export const PlanSections = ({ running, over }: Record<'running' | 'over', Half>) => (
  <ScrollView contentContainerStyle={styles.sections}>
    <Section {...running}>
      <Feather name="check-circle" size={22} color={PALETTE.green[600]} />
    </Section>
    <Section {...over}>
      <Feather name="x-circle" size={22} color={PALETTE.red[600]} />
    </Section>
  </ScrollView>
);

/**
 * With undefined cards, `??` puts in the placeholders and the length check fails. With [] the
 * array draws nothing and `none` appears. With two cards only those are drawn.
 */
const Section = ({ title, cards, none, children }: Half & { children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.head}>
      {children}
      <BoldText size={16} accessibilityRole="header">
        {title}
      </BoldText>
    </View>
    {cards ?? waiting}
    {cards?.length === 0 && <NoRows text={none} />}
  </View>
);

const styles = StyleSheet.create({
  sections: { gap: SPACE.xl, padding: SPACE.lg },
  section: { gap: SPACE.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  // As high as a folded card.
  waiting: {
    minHeight: TOUCH + 2 * SPACE.xs,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: SPACE.xs,
  },
  name: { width: 100, height: 18 },
  number: { width: 60, height: 18 },
});

/**
 * Built once as the module loads and used by both sections. It reads `styles` at that moment, so
 * it has to stay below them; `Section` reads it only when it renders.
 */
const waiting = (
  <Skeletons count={5} style={styles.section}>
    <Card style={styles.waiting}>
      <Skeleton style={styles.name} />
      <Skeleton style={styles.number} />
    </Card>
  </Skeletons>
);
