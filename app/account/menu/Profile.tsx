import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { device } from '../../core/platform/device';
import { typedUseSelector } from '../../core/store';
import { homeTabs } from '../../homes';
import { ZevanorNewIcon } from '../../icons/logos';
import { BottomNav } from '../../ui/BottomNav';
import { Card } from '../../ui/Card';
import { Portrait } from '../../ui/Portrait';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { accountMenuTexts } from '../texts';
import { legalPages, type MenuRow, menuFor } from './menu';

/** The account menu of clients. */
export function Profile() {
  const t = usePageTexts(accountMenuTexts);
  const config = typedUseSelector((state) => state.appConfig);
  return (
    <Screen style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Person />
        {menuFor(config).map(({ token, rows }) => (
          <View key={token}>
            <BoldText size={18} accessibilityRole="header" style={styles.title}>
              {t[token]}
            </BoldText>
            <Card style={styles.card}>
              {rows.map((row, i) => (
                <Row key={row.token} {...row} text={t[row.token]} isFirst={i === 0} />
              ))}
            </Card>
          </View>
        ))}
        <Footer t={t} />
      </ScrollView>
      <BottomNav tabs={homeTabs.experts} active="Profile" />
    </Screen>
  );
}

function Person() {
  const navigation = useNavigation();
  const { width, height } = useWindowDimensions();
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

const Row = ({ icon, opens, text, isFirst }: MenuRow & { text: string; isFirst: boolean }) => (
  <Press isRow onPress={() => open(opens)} style={[styles.row, !isFirst && styles.rule]}>
    <View style={styles.icon}>{icon}</View>
    <DefaultText size={16} style={styles.text}>
      {text}
    </DefaultText>
    <Ionicons name="chevron-forward" size={20} color={COLORS.textColorLight} />
  </Press>
);

const Footer = ({ t }: { t: typeof accountMenuTexts.english }) => (
  <View style={styles.footer}>
    <View style={styles.maker}>
      <View style={styles.mark}>
        <ZevanorNewIcon size={45} />
      </View>
      <DefaultText size={20} color={COLORS.blueDark}>
        Zeva
        <DefaultText size={20} color={COLORS.blueLight}>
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
  content: { gap: SPACE.lg, padding: SPACE.lg },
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
  title: { marginBottom: SPACE.sm },
  card: { padding: 0, overflow: 'hidden' },
  row: {
    minHeight: TOUCH + SPACE.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: PALETTE.gray[200] },
  icon: { padding: 6, borderWidth: 1, borderColor: PALETTE.gray[200], borderRadius: RADIUS.sm },
  text: { flex: 1 },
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
