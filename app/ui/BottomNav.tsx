import { CommonActions, useNavigation } from '@react-navigation/native';
import { type ComponentType, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageTexts, usePageTexts } from '../core/i18n/useTranslate';
import type { Target } from '../core/navigation/route';
import { typedUseSelector } from '../core/store';
import { FootBar } from './FootBar';
import { Press } from './Press';
import { DefaultText } from './text';
import { COLORS, PALETTE } from './theme';

export type Tab = Target & {
  /** The English label; the translation of `langToken` takes its place. */
  name: string;
  langToken?: string;
  Icon: ComponentType<{ color?: string }>;
};

export interface BottomNavProps {
  tabs: Tab[];
  /** The route that draws the bar, and its parameters. */
  active?: string;
  activeParams?: object;
  bgColor?: string;
  activeColor?: string;
  inactiveColor?: string;
}

/** The tabs at the foot of a top-level screen. */
export function BottomNav({
  tabs,
  active,
  activeParams,
  bgColor = 'white',
  activeColor = COLORS.blueDark,
  inactiveColor = PALETTE.gray[500],
}: BottomNavProps) {
  const navigation = useNavigation();
  const texts = useTabTexts(tabs);
  const unread = typedUseSelector(({ chat }) =>
    chat.rooms.reduce((sum, room) => sum + (room.unread?.length ?? 0), 0),
  );
  return (
    <FootBar color={bgColor}>
      {tabs.map(({ name, langToken, screen, params, Icon }) => {
        const isActive = screen === active && sameParams(params, activeParams);
        const color = isActive ? activeColor : inactiveColor;
        const label = (langToken && texts[langToken]) || name;
        // Each edition has a name of its own for it.
        const badge = screen === 'Chat' ? unread : 0;
        return (
          <Press
            key={name}
            accessibilityRole="tab"
            accessibilityLabel={badge ? `${label}, ${badge} unread` : label}
            aria-selected={isActive}
            onPress={() =>
              // Back to the screen if it is open already, so that tabs do not pile up.
              navigation.dispatch(CommonActions.navigate(screen, params, { pop: true }))
            }
            style={styles.tab}
          >
            <View>
              <Icon color={color} />
              {badge ? <Badge count={badge} /> : null}
            </View>
            <DefaultText size={12} color={color} maxFontSizeMultiplier={1.3} style={styles.label}>
              {label}
            </DefaultText>
          </Press>
        );
      })}
    </FootBar>
  );
}

const Badge = ({ count }: { count: number }) => (
  <View style={styles.badge}>
    <DefaultText size={10} color="white" allowFontScaling={false}>
      {count > 99 ? '99+' : count}
    </DefaultText>
  </View>
);

/** The labels by their tokens. */
function useTabTexts(tabs: Tab[]): Record<string, string> {
  const page = useMemo(() => {
    const labels = tabs.flatMap(({ langToken, name }) => (langToken ? [[langToken, name]] : []));
    return pageTexts('tabs', Object.fromEntries(labels));
  }, [tabs]);
  return usePageTexts(page);
}

/** Tabs may share a route and differ in its parameters only. */
function sameParams(one: object | undefined, other: object | undefined): boolean {
  if (one === other) return true;
  try {
    return JSON.stringify(one ?? {}) === JSON.stringify(other ?? {});
  } catch {
    return false;
  }
}

const styles = StyleSheet.create({
  // A long word takes some room of the short ones.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 2,
    gap: 2,
  },
  label: { textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: -8,
    left: 10,
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blueDark,
  },
});
