/*
 * Shows a card of the current user, then the sections of `menu`, above the bottom tabs. The user
 * comes from the store and the sections from a constant, so this screen requests nothing itself.
 * The card scrolls away with the sections, while `BottomNav` stays in place because it is outside
 * the `ScrollView`.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { typedUseSelector } from '../../../core/store';
import { BottomNav } from '../../../ui/BottomNav';
import { MenuSection } from '../../../ui/MenuSection';
import { Page } from '../../../ui/Page';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, COLUMN, RADIUS, SHADOW, SPACE } from '../../../ui/theme';
import { practiceTabs } from '../tabs';
import { menu } from './menu';

/** The account menu of experts. */
export function Profile() {
  return (
    <Page isWide title="My Account" size={22}>
      <ScrollView contentContainerStyle={styles.content}>
        <Person />
        {menu.map((section) => (
          <MenuSection key={section.title} {...section} />
        ))}
      </ScrollView>
      <BottomNav tabs={practiceTabs.account} active="Profile" />
    </Page>
  );
}

/**
 * The whole card is one button to `ViewProfile`; the pencil has no press of its own.
 */
function Person() {
  const navigation = useNavigation();
  // May be missing, hence each `?.` below, and the '' that keeps the word "undefined" out of the
  // spoken label.
  const user = typedUseSelector((state) => state.user);
  return (
    <Press
      accessibilityLabel={`${user?.name ?? ''}, your profile`}
      onPress={() => navigation.navigate('ViewProfile')}
      style={styles.person}
    >
      <Portrait uri={user?.image} size={55} radius={RADIUS.md} />
      <View style={styles.texts}>
        <BoldText size={20} color="white" numberOfLines={1}>
          {user?.name}
        </BoldText>
        <DefaultText size={15} color="white" numberOfLines={1}>
          {user?.email}
        </DefaultText>
      </View>
      <Feather name="edit" size={22} color="white" />
    </Press>
  );
}

/**
 * `texts` takes the width left between portrait and pencil, so a long name is cut within its one
 * line and does not push the pencil out.
 */
const styles = StyleSheet.create({
  content: { ...COLUMN, gap: SPACE.lg, padding: SPACE.lg },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: COLORS.blueDark,
    ...SHADOW.raised,
  },
  texts: { flex: 1 },
});
