/*
 * Builds the expert's home screen: a greeting band that stays in place, a scrolling column of
 * cards below it, and the tabs at the bottom. The chat and pathway cards navigate through the
 * hook, while the help links hand their target to open. What the Explore card and the help row
 * offer comes from plain data, so an entry can be added without touching the layout.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { sites } from '../../../core/config/servers';
import { open } from '../../../core/navigation/navigationRef';
import type { Target } from '../../../core/navigation/route';
import { BEHIND_STATUS_BAR, GreetingBand, GUTTER, KeyServicesHomeCard } from '../../../homes';
import { ProviderPathwayHomeCard } from '../../../pathways';
import { BottomNav } from '../../../ui/BottomNav';
import { LeadCard } from '../../../ui/LeadCard';
import { Press } from '../../../ui/Press';
import { Screen } from '../../../ui/Screen';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../../ui/theme';
import { practiceTabs } from '../tabs';
import { explore } from './explore';

/** Where an expert's day begins. */
export function Home() {
  const navigation = useNavigation();
  return (
    <Screen style={styles.screen}>
      <View style={styles.page}>
        <GreetingBand />
        <ScrollView contentContainerStyle={styles.content}>
          <LeadCard
            icon={<Ionicons name="chatbubbles-outline" size={45} color={COLORS.navyBlue} />}
            tileColor="transparent"
            title="Chat with your clients..."
            text="Emotional care, Guidance, Coaching, Yoga & More."
            onPress={() => navigation.navigate('Chat')}
          />
          <ProviderPathwayHomeCard onPress={() => navigation.navigate('ProviderPathwayActivity')} />
          <KeyServicesHomeCard data={explore} />
          <View style={styles.links}>
            {help.map((link) => (
              <HelpLink key={link.label} {...link} />
            ))}
          </View>
        </ScrollView>
      </View>
      <BottomNav tabs={practiceTabs.home} active="Home" />
    </Screen>
  );
}

interface Help {
  /**
   * Taken from the props of Feather, so a name that the icon set lacks fails the type check and
   * not on the screen.
   */
  icon: ComponentProps<typeof Feather>['name'];
  /**
   * Serves as the text, the accessibility label and the React key, so no two links may share one.
   */
  label: string;
  opens: Target;
}
/**
 * Made once when the module loads, which is also when the address of the content site is read; a
 * later change to it would not reach this link.
 */
const help: Help[] = [
  {
    icon: 'headphones',
    label: 'Request Support',
    opens: { screen: 'Support', params: { app_specific: true } },
  },
  {
    icon: 'info',
    label: 'How it works',
    opens: { screen: 'WebViewHeader', params: { url: `${sites.content}/app-training-module/` } },
  },
];

const HelpLink = ({ icon, label, opens }: Help) => (
  <Press
    accessibilityRole="link"
    accessibilityLabel={label}
    onPress={() => open(opens)}
    style={styles.link}
  >
    <Feather name={icon} size={20} color={COLORS.blueDark} />
    <BoldText size={12} color={COLORS.blueDark}>
      {label}
    </BoldText>
  </Press>
);

/**
 * The screen has the colour that belongs behind the status bar, and the page covers the rest with
 * its own, for which it needs flex: 1. The help links wrap onto a second row where the width runs
 * out, and TOUCH keeps them tall enough for a finger despite their small text.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: BEHIND_STATUS_BAR },
  page: { flex: 1, backgroundColor: COLORS.screenBg },
  content: { gap: SPACE.lg, paddingVertical: SPACE.lg, paddingHorizontal: GUTTER },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: SPACE.xl,
  },
  link: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
