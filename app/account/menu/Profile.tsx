/*
 * Lays out the account screen: the user's portrait and name on top, then the menu sections, then a
 * footer with the version and the legal links, and a bottom bar with Profile as its active tab.
 * The sections come from `menuFor`, which leaves out rows by the switches in `appConfig`; their
 * texts are added here by token. Config and user are read from the store through selectors, so a
 * change there redraws the part that reads it. Menu rows take their `opens` target along to
 * `MenuSection`, while the legal links call `open` themselves.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { device } from '../../core/platform/device';
import { typedUseSelector } from '../../core/store';
import { homeTabs } from '../../homes';
import { ZevanorNewIcon } from '../../icons/logos';
import { BottomNav } from '../../ui/BottomNav';
import { MenuSection } from '../../ui/MenuSection';
import { Portrait } from '../../ui/Portrait';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, COLUMN, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { accountMenuTexts } from '../texts';
import { legalPages, menuFor } from './menu';

/** The account menu of clients. */
export function Profile() {
  // One table serves sections, rows and footer. A token doubles as the key of its text, so a new
  // one needs an entry in `accountMenuTexts`.
  const t = usePageTexts(accountMenuTexts);
  // `menuFor` takes undefined as well, so the menu can be drawn without a config; it then has all
  // its rows.
  const config = typedUseSelector((state) => state.appConfig);
  return (
    <Screen style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Person />
        {menuFor(config).map(({ token, rows }) => (
          <MenuSection
            key={token}
            title={t[token]}
            rows={rows.map((row) => ({ ...row, text: t[row.token] }))}
          />
        ))}
        <Footer t={t} />
      </ScrollView>
      <BottomNav tabs={homeTabs.experts} active="Profile" />
    </Screen>
  );
}

/**
 * Reads the user here and not in `Profile`, so that a changed name or picture redraws this part
 * without the menu.
 */
function Person() {
  const navigation = useNavigation();
  // The shorter side sets the size of the portrait, so turning the device keeps it: 400 by 800
  // gives 0.3 * 400 = 120 either way round.
  const { width, height } = useWindowDimensions();
  // May be empty: `Portrait` then gets an undefined `uri` and the name stays blank.
  const user = typedUseSelector((state) => state.user);
  return (
    <View style={styles.person}>
      <View style={styles.ring}>
        <Portrait uri={user?.image} size={0.3 * Math.min(width, height)} />
      </View>
      <View style={styles.name}>
        <DefaultText size={22} style={styles.nameText}>
          {user?.name}
        </DefaultText>
        <ToolButton label="Edit profile" onPress={() => navigation.navigate('AboutMe')}>
          <Feather name="edit" size={18} color={COLORS.blueLight} />
        </ToolButton>
      </View>
    </View>
  );
}

/**
 * The divider goes before each link but the first, so three links get two of them. The key sits on
 * the Fragment because that is the outermost element of each entry.
 */
const Footer = ({ t }: { t: typeof accountMenuTexts.english }) => (
  <View style={styles.footer}>
    <View style={styles.maker}>
      <View style={styles.mark}>
        <ZevanorNewIcon size={45} />
      </View>
      <DefaultText size={20} color={COLORS.blueDark}>
        Zeva
        <DefaultText size={20} color={COLORS.blueDark}>
          nor
        </DefaultText>
      </DefaultText>
      <Small poppins color={PALETTE.gray[500]}>{`(v.${device.versionName()})`}</Small>
    </View>
    <View style={styles.links}>
      {legalPages.map(({ token, opens }, i) => (
        <Fragment key={token}>
          {i > 0 && <View style={styles.divider} />}
          <Press accessibilityRole="link" onPress={() => open(opens)} style={styles.link}>
            <Small poppins color={PALETTE.gray[600]} style={styles.linkText}>
              {t[token]}
            </Small>
          </Press>
        </Fragment>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.lightGrey },
  content: { ...COLUMN, gap: SPACE.lg, padding: SPACE.lg },
  person: { alignItems: 'center', gap: SPACE.sm },
  ring: {
    padding: SPACE.xs,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: COLORS.blueLight,
    borderRadius: RADIUS.pill,
  },
  // As wide on the left as the pen on the right, so that the name stands in the middle.
  name: { flexDirection: 'row', alignItems: 'center', paddingLeft: TOUCH },
  nameText: { flexShrink: 1, textAlign: 'center' },
  footer: { alignItems: 'center', gap: SPACE.xs, paddingTop: SPACE.sm },
  maker: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.xs },
  // The drawing fills the upper left of its square only.
  mark: { width: 30, height: 32 },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  link: { minHeight: TOUCH, flexShrink: 1, justifyContent: 'center', paddingHorizontal: SPACE.md },
  linkText: { textAlign: 'center' },
  divider: { width: 1, height: 14, backgroundColor: PALETTE.gray[300] },
});
