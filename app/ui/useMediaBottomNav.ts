import { pageTexts, usePageTexts } from '../core/i18n/useTranslate';
import { BiLoaderCircle, BsMoonStars, HiMiniMagnifyingGlass } from '../icons/glyphs';
import { HomeIcon, ProfileIcon } from '../icons/navigation';
import type { Tab } from './BottomNav';

// A key of its own: the media screens read more texts under theirs.
const texts = pageTexts('mediaTabs', {
  home: 'Home',
  discover: 'Discover',
  meditate: 'Meditate',
  sleep: 'Sleep',
  profile: 'Profile',
});

/** The tabs of the media library, with their labels in the chosen language. */
export function useMediaBottomNav(): Tab[] {
  const t = usePageTexts(texts);
  return [
    { name: t.home, Icon: HomeIcon, screen: 'Home' },
    { name: t.discover, Icon: HiMiniMagnifyingGlass, screen: 'DiscoverMedia' },
    {
      name: t.meditate,
      Icon: BiLoaderCircle,
      screen: 'MediaCategory',
      params: { categoryId: 9 },
    },
    {
      name: t.sleep,
      Icon: BsMoonStars,
      screen: 'MediaCategory',
      params: { categoryId: 10 },
    },
    { name: t.profile, Icon: ProfileIcon, screen: 'Profile' },
  ];
}
