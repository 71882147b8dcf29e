import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** White signs in the status bar, for a screen that is dark there. Those beneath it keep their black ones. */
export const LightStatusBar = () =>
  useIsFocused() ? <StatusBar barStyle="light-content" /> : null;
