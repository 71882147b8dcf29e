import { useNavigation } from '@react-navigation/native';
import { isProviderEdition } from '../../core/config/editions';
import { safeParse } from '../../core/flow/json';
import { openFromOutside } from '../../core/navigation/navigationRef';

/** What pages of ours post. */
export interface PageMessage {
  /** What the page wants, in the words of the sites and of the web app. */
  name?: string;
  navigateTo?: string;
  params?: Record<string, unknown>;
  /** A screen by the name that the server has for it. */
  app_screen?: string;
  /** For the analytics service. */
  event?: string;
  /** What the page wants, in the words of the platform, and the route that it means. */
  action?: string;
  screen?: string;
}

/**
 * Lets pages steer the app, for a web view's `onMessage`. Only the screen on show obeys: where it is
 * covered or left, the user is somewhere else.
 */
export function usePageMessages(obey: (message: PageMessage) => void) {
  const navigation = useNavigation();
  return (text: string) => {
    const message = safeParse(text);
    if (message && typeof message === 'object' && navigation.isFocused()) obey(message);
  };
}

/** Opens the route that a page names. What the edition does not have opens nothing. */
export function useOpenForPage() {
  const navigation = useNavigation();
  return (name: string | undefined, params?: PageMessage['params']) => {
    // Back to it, so that homes do not pile up.
    if (name === 'Home') return navigation.navigate('Home', undefined, { pop: true });
    // Experts reach their own profile by the name of everybody's.
    const isOwn = isProviderEdition && name === 'ProviderProfile' && !params?.id;
    openFromOutside(isOwn ? 'ViewProfile' : name, params);
  };
}
