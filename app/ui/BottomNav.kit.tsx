/*
 * Shows the bar in two forms to look at: media tabs in colours of their own, and three plain tabs
 * in the default colours.
 */
import { View } from 'react-native';
import { ChatIcon, HomeIcon, ProfileIcon } from '../icons/navigation';
import { BottomNav } from './BottomNav';
import { DefaultHeader } from './DefaultHeader';
import { Screen } from './Screen';
import { COLORS } from './theme';
import { useMediaBottomNav } from './useMediaBottomNav';

/**
 * The category must be the number 10, as parameters are compared with their types. The hook inside
 * the JSX runs on every render, so the order of hooks holds.
 */
export function TabBarKit() {
  return (
    <Screen style={{ gap: 24, backgroundColor: COLORS.screenBg }}>
      <DefaultHeader />
      <View style={{ height: 80 }}>
        <BottomNav
          tabs={useMediaBottomNav()}
          active="MediaCategory"
          activeParams={{ categoryId: 10 }}
          bgColor={COLORS.navyBlue}
          activeColor="white"
          inactiveColor={COLORS.textWBlueBack}
        />
      </View>
      <BottomNav
        active="Home"
        tabs={[
          { name: 'Home', screen: 'Home', Icon: HomeIcon },
          { name: 'Expert', screen: 'Chat', Icon: ChatIcon },
          { name: 'Profile', screen: 'Profile', Icon: ProfileIcon },
        ]}
      />
    </Screen>
  );
}
