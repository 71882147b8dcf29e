import { type ReactNode, useEffect, useRef } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { Press } from './Press';
import { useTabGap } from './tabGap';
import { DefaultText } from './text';
import { COLORS, COLUMN, PALETTE, SPACE, touchSlop } from './theme';

export type TabKey = string | number;

export interface TabTitle {
  /** The title, where that is neither fixed nor the only one of its kind. */
  key?: TabKey;
  title: string;
  /** Drawn in place of the title, which screen readers still say. */
  icon?: (color: string) => ReactNode;
}
export const keyOf = ({ key, title }: TabTitle): TabKey => key ?? title;

export interface TabBarLook {
  /** Tabs are as wide as their titles, and the bar scrolls sideways. Otherwise they share its width. */
  scrolls?: boolean;
  /** What lies behind it is dark. */
  isOnDark?: boolean;
  /** Something stands between it and the title bar, whose white it goes on with otherwise. */
  isApart?: boolean;
}

const HEIGHT = 44;

/** A row of titles, one of them chosen. `TopTabs` brings the panes along. */
export function TabBar({
  tabs,
  chosen,
  onChoose,
  scrolls = false,
  isOnDark = false,
  isApart = false,
}: TabBarLook & { tabs: TabTitle[]; chosen: TabKey; onChoose: (key: TabKey) => void }) {
  const { gap, placeBar, placeTitle } = useTabGap(tabs.length);
  const { strip, placeTab } = useTabInView(chosen, placeBar);
  const color = isOnDark ? 'white' : COLORS.blueDark;
  const idleColor = isOnDark ? PALETTE.gray[300] : PALETTE.gray[600];
  const titles = tabs.map((tab, position) => {
    const key = keyOf(tab);
    const isChosen = key === chosen;
    const ink = isChosen ? color : idleColor;
    return (
      <Press
        key={key}
        accessibilityRole="tab"
        accessibilityLabel={tab.title}
        isFree
        aria-selected={isChosen}
        hitSlop={touchSlop(100, HEIGHT)}
        onPress={() => onChoose(key)}
        onLayout={({ nativeEvent }) => placeTab(key, nativeEvent.layout)}
        style={[
          styles.tab,
          scrolls ? { paddingHorizontal: gap } : styles.share,
          isChosen && { borderBottomColor: color },
        ]}
      >
        <View onLayout={scrolls ? placeTitle(position) : undefined}>
          {tab.icon?.(ink) ?? (
            <DefaultText size={14} color={ink} style={styles.title}>
              {tab.title}
            </DefaultText>
          )}
        </View>
      </Press>
    );
  });
  return (
    <View style={[styles.bar, isApart && styles.apart, isOnDark && styles.onDark]}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {scrolls ? (
          <ScrollView {...strip} horizontal showsHorizontalScrollIndicator={false}>
            {titles}
          </ScrollView>
        ) : (
          titles
        )}
      </View>
    </View>
  );
}

/** Scrolls a long bar to the tab that a swipe or its owner chose. */
function useTabInView(chosen: TabKey, onLayout: (event: LayoutChangeEvent) => void) {
  const area = useRef<ScrollViewInstance>(null);
  const width = useRef(0);
  const places = useRef(new Map<TabKey, { x: number; width: number }>());
  useEffect(() => {
    const place = places.current.get(chosen);
    if (place) area.current?.scrollTo({ x: place.x - (width.current - place.width) / 2 });
  }, [chosen]);
  return {
    strip: {
      ref: area,
      onLayout: (event: LayoutChangeEvent) => {
        width.current = event.nativeEvent.layout.width;
        onLayout(event);
      },
    },
    placeTab: (key: TabKey, place: { x: number; width: number }) => places.current.set(key, place),
  };
}

const styles = StyleSheet.create({
  bar: {
    minHeight: HEIGHT,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
    backgroundColor: 'white',
  },
  tabs: { ...COLUMN, flexDirection: 'row' },
  apart: { backgroundColor: 'transparent' },
  onDark: { borderBottomColor: 'rgba(255, 255, 255, 0.2)', backgroundColor: 'transparent' },
  tab: {
    minHeight: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  share: { flex: 1, paddingHorizontal: SPACE.xs },
  title: { textAlign: 'center' },
});
