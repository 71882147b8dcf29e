import { useNavigation } from '@react-navigation/native';
import { showSnackbar } from '../../ui/snackbar';
import { get_screen_info } from './api';
import { type PageMessage, useOpenForPage } from './usePageMessages';

/** Opens a screen that a page knows only by the server's name for it. The page's params win. */
export function useAppNavigate() {
  const navigation = useNavigation();
  const openForPage = useOpenForPage();
  return async ({ app_screen = '', params }: PageMessage) => {
    const [info, failure] = await get_screen_info(app_screen);
    if (!navigation.isFocused()) return;
    if (failure) showSnackbar(`Failed to navigate to ${app_screen}`);
    else openForPage(info?.screen, { ...info?.params, ...params });
  };
}
