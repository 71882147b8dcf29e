import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { keyOf, TabBar, type TabBarLook, type TabKey, type TabTitle } from './TabBar';
import { COLUMN } from './theme';
import { usePager } from './usePager';

export interface TopTabsProps extends TabBarLook {
  tabs: (TabTitle & { pane: ReactNode })[];
  /** Builds every pane at once, rather than at its first visit. */
  eager?: boolean;
  /** Where the owner has a say: shown whenever it changes to the key of a tab. */
  shown?: TabKey;
  onChange?: (key: TabKey) => void;
}

/** Panes side by side under a bar of tabs: a tap on a tab or a swipe shows another one, and it stays. */
export function TopTabs({ tabs, eager = false, shown, onChange, ...look }: TopTabsProps) {
  const { area, width, page, beside, goTo, scroll } = usePager();
  const window = useWindowDimensions();
  const show = (key: TabKey | undefined) => {
    const position = tabs.findIndex((tab) => keyOf(tab) === key);
    // Far away, panes that nobody has built would fly past.
    const animated = Math.abs(position - page) === 1;
    if (position >= 0 && position !== page) goTo(position, { animated });
  };
  // There may be fewer tabs than there were.
  const current = tabs[Math.min(page, tabs.length - 1)];
  const chosen = current && keyOf(current);

  const follow = useEffectEvent(show);
  useEffect(() => follow(shown), [shown]);

  const told = useRef(chosen);
  const tell = useEffectEvent((key: TabKey) => {
    if (key !== told.current && key !== shown) onChange?.(key);
    told.current = key;
  });
  useEffect(() => {
    if (chosen !== undefined) tell(chosen);
  }, [chosen]);

  const [visited, setVisited] = useState<TabKey[]>([]);
  const seen = [page, beside].flatMap((position) => (tabs[position] ? keyOf(tabs[position]) : []));
  const added = seen.filter((key) => !visited.includes(key));
  if (added.length > 0) setVisited([...visited, ...added]);

  if (chosen === undefined) return null;
  return (
    <View style={styles.fill}>
      <TabBar {...look} tabs={tabs} chosen={chosen} onChoose={show} />
      <ScrollView ref={area} {...scroll} style={styles.fill} contentContainerStyle={styles.panes}>
        {tabs.map((tab) => {
          const key = keyOf(tab);
          return (
            <View
              key={key}
              // Most are as wide as the screen, and need not wait to be measured.
              style={[styles.pane, { width: width || window.width }]}
              // Screen readers stay in the pane that is seen.
              aria-hidden={key !== chosen}
            >
              <View style={styles.column}>{eager || visited.includes(key) ? tab.pane : null}</View>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panes: { height: '100%' },
  // A browser puts a box of its own round each page.
  pane: { height: '100%' },
  column: { ...COLUMN, flex: 1 },
});
