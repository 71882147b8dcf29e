import { hide, preventAutoHideAsync } from 'expo-splash-screen';

export interface Splash {
  hide(): void;
}
void preventAutoHideAsync();

/** The splash screen is up from launch until it is hidden. */
export const splash: Splash = { hide };
