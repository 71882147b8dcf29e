/*
 * Draws one page for whichever route mounts it, with the route's own name as both the title and
 * the switch for what else appears. "Home" is the only name that gets no header, and "Home" and
 * "Profile" are the two that get the link to the ConfirmLogout route.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { Screen } from '../../ui/Screen';
import { BoldText, Small } from '../../ui/text';
import { COLORS } from '../config/constants/colors';

/** Stands for a screen that is still to be built. From a home the user can sign out. */
export function Placeholder() {
  // Taken from the route and not from a prop, so one component can serve several routes. The
  // comparisons below are exact: a route registered as "home" would get a header and no logout
  // link.
  const { name } = useRoute();
  const navigation = useNavigation();
  return (
    <Screen style={styles.screen}>
      {name !== 'Home' && <DefaultHeader bgColor="transparent" iconColor={COLORS.blueDark} />}
      <View style={styles.content}>
        <BoldText size={22} color={COLORS.blueDark}>
          {name}
        </BoldText>
        <Small poppins color={COLORS.textColorMid}>
          This screen is not built yet.
        </Small>
        {(name === 'Home' || name === 'Profile') && (
          <BoldText
            accessibilityRole="button"
            color={COLORS.royalBlue}
            style={styles.link}
            onPress={() => navigation.navigate('ConfirmLogout')}
          >
            Logout
          </BoldText>
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  link: { padding: 16 },
});
