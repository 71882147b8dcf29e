/*
 * Shows the kit's sections as a small app with its own navigator: a list of contents and one route
 * for each section. A section's title is at once its route name, its key, its label and the hash
 * that opens it, so titles must be unique. The part itself is loaded when its route is first
 * drawn, not when the list is shown.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { CommonActions, NavigationContainer, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { loadFonts } from '../core/platform/fonts';
import { splash } from '../core/platform/splash';
import { AppFrame } from '../ui/AppFrame';
import { Press } from '../ui/Press';
import { ScrollableScreen } from '../ui/Screen';
import { TitleBar } from '../ui/TitleBar';
import { BoldText, DefaultText } from '../ui/text';
import { COLORS, PALETTE, SPACE } from '../ui/theme';
import { type KitSection, sections } from './sections';

const Stack = createStackNavigator<Record<string, undefined>>();

/** Every part of the kit in all its states. `/kit#Buttons` opens one section. */
export function KitPage() {
  // The splash stays until the fonts are there, so no text appears in a fallback font first.
  useEffect(() => {
    void loadFonts().then(splash.hide);
  }, []);
  // Phones have no `location`, hence the empty default, which opens the contents alone. Decoding
  // lets a title with a space match, as its hash holds `%20`.
  const wanted = decodeURIComponent(globalThis.location?.hash.slice(1) ?? '');
  const opened = sections.filter(({ title }) => title === wanted);
  // The contents lie beneath the opened section, so going back from `/kit#Buttons` leads to the
  // list. The initial state counts only on the first mount; a hash that changes later opens
  // nothing.
  return (
    <AppFrame>
      <NavigationContainer
        documentTitle={{ enabled: false }}
        initialState={{
          routes: [{ name: 'Kit' }, ...opened.map(({ title }) => ({ name: title }))],
        }}
      >
        <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: styles.fill }}>
          <Stack.Screen name="Kit" component={Contents} />
          {sections.map((section) => (
            <Stack.Screen
              key={section.title}
              name={section.title}
              getComponent={() => routeOf(section)}
              options={section.as === 'popup' ? popup : undefined}
            />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </AppFrame>
  );
}

/**
 * The transparent kind keeps the screen beneath in view behind the popup.
 */
const popup = { presentation: 'transparentModal', animation: 'none' } as const;

/**
 * Lives outside the component so that the wrapped pages outlast its renders.
 */
const routes = new Map<string, () => ReactNode>();

function routeOf({ title, load, as }: KitSection) {
  const Part = load();
  // Such a part is shown bare, without title bar or scrolling. It is not kept in `routes`, so
  // `load` itself must return the same component each time.
  if (as) return Part;
  // The navigator wants the same component each time it asks.
  if (!routes.has(title)) {
    // A new function would be a new component type to React, which would unmount the section and
    // lose its state.
    routes.set(title, () => (
      <Page title={title}>
        <Part />
      </Page>
    ));
  }
  // The cast holds because the block above has just filled any gap.
  return routes.get(title) as () => ReactNode;
}

const Page = ({ title, children }: { title: string; children: ReactNode }) => (
  <ScrollableScreen style={styles.screen} header={<TitleBar title={title} />}>
    {children}
  </ScrollableScreen>
);

function Contents() {
  const navigation = useNavigation();
  return (
    <ScrollableScreen style={styles.screen}>
      <BoldText size={24} style={styles.title}>
        {'UI kit'}
      </BoldText>
      {sections.map(({ title }) => (
        <Press
          isRow
          key={title}
          accessibilityRole="link"
          onPress={() => navigation.dispatch(CommonActions.navigate(title))}
          style={styles.row}
        >
          <DefaultText size={16}>{title}</DefaultText>
          <Ionicons name="chevron-forward" size={18} color={COLORS.textColorLight} />
        </Press>
      ))}
    </ScrollableScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { backgroundColor: COLORS.screenBg },
  title: { padding: SPACE.lg },
  row: {
    minHeight: 52,
    paddingHorizontal: SPACE.lg,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
    backgroundColor: 'white',
  },
});
