/*
 * Draws a row of pills and, beneath it, the screen of a single tab. The component remembers the
 * key of the chosen tab, not its position, so the owner may reorder the list without changing what
 * shows. A press stores a key, and the next drawing looks its tab up again in the current `tabs`.
 */
import { type ComponentType, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { BoldText } from './text';
import { COLORS, RADIUS, SPACE, TOUCH } from './theme';

export interface PillTab {
  key: number | string;
  title: string;
  Screen: ComponentType;
}

type Props = ViewProps & {
  tabs: PillTab[];
  /** The row of pills. */
  tabStyle?: StyleProp<ViewStyle>;
};

/** A few content panes, of which one shows at a time. */
export function PillTabs({ tabs, style, tabStyle, ...rest }: Props) {
  // With an empty list this starts undefined; once tabs arrive, the lookup below falls back to the
  // first of them.
  const [chosen, setChosen] = useState(tabs[0]?.key);
  // The owner may have dropped the chosen tab since.
  const shown = tabs.find(({ key }) => key === chosen) ?? tabs[0];
  return (
    <View style={[styles.box, style]} {...rest}>
      <View style={[styles.row, tabStyle]} accessibilityRole="tablist">
        {tabs.map(({ key, title }) => {
          // Compared with the tab that shows, not with `chosen`, so that after a fallback the
          // first pill is marked.
          const selected = key === shown?.key;
          return (
            <Pressable
              key={key}
              accessibilityRole="tab"
              aria-selected={selected}
              onPress={() => setChosen(key)}
              style={[styles.pill, selected && styles.selected]}
            >
              <BoldText size={14} color={selected ? 'white' : COLORS.blueDark}>
                {title}
              </BoldText>
            </Pressable>
          );
        })}
      </View>
      {shown && <shown.Screen />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, gap: SPACE.md },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  pill: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    borderWidth: 1,
    borderColor: COLORS.blueDark,
    borderRadius: RADIUS.pill,
  },
  selected: { backgroundColor: COLORS.blueDark },
});
