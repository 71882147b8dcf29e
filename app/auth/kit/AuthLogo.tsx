/*
 * Shows the brand logo, scaled to fit 230 by 50 without distortion or cropping.
 */
import { Image, StyleSheet } from 'react-native';

export const AuthLogo = () => (
  <Image
    source={require('../../images/brand/logo.png')}
    resizeMode="contain"
    accessibilityIgnoresInvertColors
    style={styles.logo}
  />
);

const styles = StyleSheet.create({ logo: { width: 230, height: 50 } });
