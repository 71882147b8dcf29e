/*
 * Renders a titled card of pressable rows, each with an icon, a text and a chevron. A press hands
 * the row's target to the shared `open` of the navigation, so the section needs no navigation prop
 * and keeps no state.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '../core/navigation/navigationRef';
import type { Target } from '../core/navigation/route';
import { Card } from './Card';
import { Press } from './Press';
import { BoldText, DefaultText } from './text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from './theme';

interface Row {
  /**
   * Serves as the visible text, the screen reader's label and the React key, so it has to be
   * unique within its section.
   */
  text: string;
  icon: ReactElement;
  /**
   * Passed on unchanged when the row is pressed.
   */
  opens: Target;
}

/** One card of a menu, whose rows lead to other screens. It needs no title where the screen's says it. */
export const MenuSection = ({ title, rows }: { title?: string; rows: Row[] }) => (
  <View>
    {title && (
      <BoldText size={18} accessibilityRole="header" style={styles.title}>
        {title}
      </BoldText>
    )}
    <Card style={styles.card}>
      {rows.map(({ text, icon, opens }, i) => (
        <Press
          key={text}
          isRow
          accessibilityLabel={text}
          onPress={() => open(opens)}
          style={[styles.row, i > 0 && styles.rule]}
        >
          <View style={styles.icon}>{icon}</View>
          <DefaultText size={16} style={styles.text}>
            {text}
          </DefaultText>
          <Ionicons name="chevron-forward" size={20} color={COLORS.textColorLight} />
        </Press>
      ))}
    </Card>
  </View>
);

/**
 * The card gives up its padding so that rows and their dividing lines reach its edges, and the
 * rows bring their own. `rule` goes on top of each row but the first: three rows get two lines.
 */
const styles = StyleSheet.create({
  title: { marginBottom: SPACE.sm },
  card: { padding: 0, overflow: 'hidden' },
  row: {
    minHeight: TOUCH + SPACE.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: PALETTE.gray[200] },
  icon: { padding: 6, borderWidth: 1, borderColor: PALETTE.gray[200], borderRadius: RADIUS.sm },
  text: { flex: 1 },
});
