/*
 * Takes the store link once, when the module loads, and builds from it the list of share targets,
 * each with an icon, a name and an address ready to be opened.
 */
import { getStoreLink } from '../../core/config/editions';
import { shareTo } from '../../core/links/shareTo';

export const storeLink = getStoreLink();

export const shareServices = [
  {
    icon: 'facebook',
    name: 'Facebook',
    address: shareTo.facebook(storeLink),
  },
  {
    icon: 'linkedin',
    name: 'LinkedIn',
    address: shareTo.linkedIn(storeLink),
  },
  {
    icon: 'whatsapp',
    name: 'WhatsApp',
    address: `https://wa.me/?text=${encodeURIComponent(`Check out this app: ${storeLink}`)}`,
  },
  {
    icon: 'twitter',
    name: 'Twitter',
    address: shareTo.twitter(storeLink, 'Check out this app'),
  },
] as const;
