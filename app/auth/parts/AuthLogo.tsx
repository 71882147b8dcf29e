import { Image, StyleSheet, View } from 'react-native';
import { device } from '../../core/platform/device';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';

const name = device.displayName();
/** The longest name stays on one line of the smallest phone. */
const size = Math.min(32, 350 / name.length);

/** The mark that all editions share, with the name under which this one was installed. */
export const AuthLogo = () => (
  <View style={styles.logo}>
    <Image
      source={require('../../images/brand/app-logo.png')}
      accessibilityIgnoresInvertColors
      style={styles.mark}
    />
    <BoldText size={size} color={COLORS.navyBlue} allowFontScaling={false} numberOfLines={1}>
      {name}
    </BoldText>
  </View>
);

const styles = StyleSheet.create({
  logo: { height: 50, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  mark: { width: 44, height: 44 },
});
