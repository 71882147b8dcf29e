import { View } from 'react-native';
import { ChatIcon, HomeIcon, ProfileIcon } from '../icons/navigation';
import { BottomNav } from './BottomNav';
import { DefaultHeader } from './DefaultHeader';
import { Screen } from './Screen';
import { useMediaBottomNav } from './useMediaBottomNav';

export function TabBarKit() {
  return (
    <Screen style={{ gap: 24, backgroundColor: '#F2F5F9' }}>
      <DefaultHeader bgColor="white" iconColor="black" />
      <View style={{ height: 80 }}>
        <BottomNav
          tabs={useMediaBottomNav()}
          active="MediaCategory"
          activeParams={{ categoryId: 10 }}
          bgColor="#0B2F66"
          activeColor="#ffffff"
          inactiveColor="#9fbbd5"
        />
      </View>
      <BottomNav
        active="Home"
        tabs={[
          { name: 'Home', screen: 'Home', params: {}, Icon: HomeIcon },
          { name: 'Expert', screen: 'Chat', Icon: ChatIcon },
          { name: 'Profile', screen: 'Profile', Icon: ProfileIcon },
        ]}
      />
    </Screen>
  );
}
