import { getStoreLink } from '../../core/config/editions';

export const storeLink = getStoreLink();

const written = encodeURIComponent;

export const shareServices = [
  {
    icon: 'facebook',
    name: 'Facebook',
    address: `https://www.facebook.com/sharer/sharer.php?u=${written(storeLink)}`,
  },
  {
    icon: 'linkedin',
    name: 'LinkedIn',
    address: `https://www.linkedin.com/sharing/share-offsite/?url=${written(storeLink)}`,
  },
  {
    icon: 'whatsapp',
    name: 'WhatsApp',
    address: `https://wa.me/?text=${written(`Check out this app: ${storeLink}`)}`,
  },
  {
    icon: 'twitter',
    name: 'Twitter',
    address: `https://twitter.com/intent/tweet?url=${written(storeLink)}&text=${written('Check out this app')}`,
  },
] as const;
