/*
 * Lays out the connected state: a greeting with the account's picture, the tabs below it and a
 * link to the help screen. It holds no connection state of its own. Choosing Logout in the menu
 * behind the picture calls the `logout` it was given, and the parent decides when this view goes
 * away. The company in `info` is handed on to the tabs, which choose by it what to show.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { typedUseSelector } from '../../core/store';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { Menu, MenuOption } from '../../ui/Menu';
import { Portrait } from '../../ui/Portrait';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, COLUMN, SPACE, TOUCH } from '../../ui/theme';
import type { FitnessAuthInfo } from './api';
import { BottomTabs } from './BottomTabs';

/** The Google Fit screen of somebody whose account the server reads. */
export function ConnectedFit({ info, logout }: { info: FitnessAuthInfo; logout: () => void }) {
  const navigation = useNavigation();
  // The name is that of the app's own user, while the picture comes from the connected Google
  // account, so the two may differ. Without a user in the store the greeting simply lacks a name.
  const name = typedUseSelector((state) => state.user?.name);
  return (
    <Screen style={styles.screen}>
      <LightStatusBar />
      <DefaultHeader iconColor="white" childStyle={styles.band}>
        <View style={styles.fill}>
          <BoldText size={18} color="white" numberOfLines={2} accessibilityRole="header">
            {`Hello, ${name ?? ''} 👋🏻`}
          </BoldText>
          <DefaultText size={14} color="white">
            Welcome back
          </DefaultText>
        </View>
        <Menu
          trigger={({ open, isOpen }) => (
            <Press accessibilityLabel="Google account" aria-expanded={isOpen} onPress={open}>
              <Portrait uri={info.userInfo.image} size={60} />
            </Press>
          )}
        >
          <MenuOption onSelect={logout}>
            <View style={styles.option}>
              <MaterialIcons name="logout" size={20} color={COLORS.textColorDark} />
              <DefaultText size={14}>Logout</DefaultText>
            </View>
          </MenuOption>
        </Menu>
      </DefaultHeader>
      <View style={styles.body}>
        <BottomTabs corp={info.corp} />
        <View style={styles.foot}>
          <Press onPress={() => navigation.navigate('FitTroubleShoot')} style={styles.help}>
            <DefaultText size={13} color={COLORS.blueDark}>
              Having Problems? Check FAQs
            </DefaultText>
          </Press>
        </View>
      </View>
    </Screen>
  );
}

/**
 * The dark blue of `screen` shows behind the header, whose text and icon are white for that
 * reason; `body` covers the rest with the normal background. `help` is made TOUCH high because its
 * small text alone would be a poor target.
 */
const styles = StyleSheet.create({
  // It goes on behind the status bar.
  screen: { backgroundColor: COLORS.blueDark },
  band: { gap: SPACE.md, paddingVertical: SPACE.md, paddingRight: SPACE.lg },
  fill: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  body: { flex: 1, backgroundColor: COLORS.screenBg },
  foot: { ...COLUMN, alignItems: 'flex-end' },
  help: { minHeight: TOUCH, justifyContent: 'center', paddingHorizontal: SPACE.lg },
});
