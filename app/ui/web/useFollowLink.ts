import { useNavigation } from '@react-navigation/native';
import { openAddress } from '../../core/links/openAddress';
import { isPage } from '../../core/platform/web/webBridge';
import { showSnackbar } from '../snackbar';

/** For a web view's `mayLoad`: pages load, all else opens outside the app. */
export function useFollowLink() {
  const navigation = useNavigation();
  return (url: string): boolean => {
    if (isPage(url)) return true;
    // A page can also lead on by itself, when the user is somewhere else.
    if (navigation.isFocused()) {
      void openAddress(url).then((isOpen) => isOpen || showSnackbar('Invalid URL'));
    }
    return false;
  };
}
