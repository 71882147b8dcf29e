import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../core/config/constants/colors';
import { DefaultText } from './text';
import { touchSlop } from './theme';
import { usePager } from './usePager';

const HEIGHT = 40;

/** Panes side by side under a bar of tabs: a tap on a tab or a swipe shows another one. */
export function TopTabs({ tabs }: { tabs: { title: string; pane: ReactNode }[] }) {
  const { area, width, page, goTo, scroll } = usePager();
  return (
    <View style={styles.fill}>
      <View accessibilityRole="tablist" style={styles.bar}>
        {tabs.map(({ title }, index) => {
          const isChosen = index === page;
          return (
            <Pressable
              key={title}
              accessibilityRole="tab"
              aria-selected={isChosen}
              hitSlop={touchSlop(100, HEIGHT)}
              onPress={() => goTo(index)}
              style={[styles.tab, isChosen && styles.chosen]}
            >
              <DefaultText size={14} color={isChosen ? COLORS.blueLight : PALETTE.gray[500]}>
                {title}
              </DefaultText>
            </Pressable>
          );
        })}
      </View>
      <ScrollView ref={area} {...scroll} style={styles.fill} contentContainerStyle={styles.panes}>
        {width > 0 &&
          tabs.map(({ title, pane }, index) => (
            <View
              key={title}
              style={{ width }}
              // Screen readers stay in the pane that is seen.
              aria-hidden={index !== page}
            >
              {pane}
            </View>
          ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panes: { height: '100%' },
  bar: {
    height: HEIGHT,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  chosen: { borderBottomColor: COLORS.blueLight },
});
