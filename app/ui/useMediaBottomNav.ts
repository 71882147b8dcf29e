import { pageTexts, useTranslate } from '../core/i18n/useTranslate';
import { typedUseSelector } from '../core/store';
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
  const language = typedUseSelector((state) => state.language.prefix);
  const { translation } = useTranslate(language, texts);
  return [
    { name: translation.home, Icon: HomeIcon, screen: 'Home' },
    { name: translation.discover, Icon: HiMiniMagnifyingGlass, screen: 'DiscoverMedia' },
    {
      name: translation.meditate,
      Icon: BiLoaderCircle,
      screen: 'MediaCategory',
      params: { categoryId: 9 },
    },
    {
      name: translation.sleep,
      Icon: BsMoonStars,
      screen: 'MediaCategory',
      params: { categoryId: 10 },
    },
    { name: translation.profile, Icon: ProfileIcon, screen: 'Profile' },
  ];
}
