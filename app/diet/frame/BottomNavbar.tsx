/*
 * Draws the row of tabs that switches what a meal tracker shows. It keeps no state: the caller
 * passes the current screen's name, a press hands the chosen one to setScreenName, and the
 * highlight moves once the caller passes that name back.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';
import { FootBar } from '../../ui/FootBar';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';

/**
 * The literal types from "as const" feed SubScreen, so a new entry here widens that type as well.
 * Without it, screen would be a plain string and a mistyped name would go unnoticed.
 */
const TABS = [
  { screen: 'MealTracker', label: 'Track', icon: 'flame' },
  { screen: 'MealTimeLine', label: 'Insights', icon: 'bar-chart' },
  { screen: 'DietPlan', label: 'Diet', icon: 'restaurant' },
] as const;

/** What a meal tracker shows under its bar. */
export type SubScreen = (typeof TABS)[number]['screen'];

interface Props {
  currentScreenName: SubScreen;
  setScreenName: (name: SubScreen) => void;
}

export const BottomNavbar = ({ currentScreenName, setScreenName }: Props) => (
  <FootBar>
    {TABS.map(({ screen, label, icon }) => {
      // The active tab alone spells out its label. The others show a bare icon, which is why the
      // label is also given for accessibility.
      const isActive = screen === currentScreenName;
      return (
        <Press
          key={screen}
          accessibilityRole="tab"
          accessibilityLabel={label}
          aria-selected={isActive}
          onPress={() => setScreenName(screen)}
          style={[styles.tab, isActive && styles.active]}
        >
          <Ionicons name={icon} size={24} color={isActive ? COLORS.blueDark : PALETTE.gray[500]} />
          {isActive && (
            <DefaultText size={14} color={COLORS.blueDark} maxFontSizeMultiplier={1.3}>
              {label}
            </DefaultText>
          )}
        </Press>
      );
    })}
  </FootBar>
);

const styles = StyleSheet.create({
  tab: {
    minWidth: TOUCH,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    marginVertical: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.pill,
  },
  active: { backgroundColor: COLORS.lightBg },
});
