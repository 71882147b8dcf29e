import type Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { PALETTE } from '../../../core/config/constants/colors';
import { WEEKDAYS } from '../../../core/dates/dates';
import type { ProviderOwnProfile } from './api';

const PENDING = ['submitted', 'resubmitted', 'request_submission'];

/** How far the verification of a service has come. */
export function getVerifiedBranding(status: string | null | undefined) {
  if (status === 'verified') {
    return { text: 'Verified', icon: 'shield-checkmark', color: PALETTE.green[600] } as const;
  }
  const isPending = PENDING.includes(status ?? '');
  return {
    text: isPending ? 'Pending Verification' : 'Get Verified',
    icon: 'shield-checkmark-outline',
    color: isPending ? PALETTE.yellow[500] : PALETTE.green[600],
  } as const;
}

/** The working hours from Sunday on: ["Mon", "09:00 - 12:00 | 14:00 - 18:00"]. */
export const timingsOf = (slots: NonNullable<ProviderOwnProfile['slots']>): [string, string][] =>
  Object.keys(slots)
    .sort((a, b) => Number(a) - Number(b))
    .map((day) => [
      WEEKDAYS[Number(day)] ?? '',
      (slots[day] ?? []).map(({ start, end }) => `${start} - ${end}`).join(' | '),
    ]);

interface Way {
  icon: ComponentProps<typeof Feather>['name'];
  name: string;
  address: string;
}

/** Where a link can be posted or sent at once. */
export function waysToShare(link: string | null | undefined): Way[] {
  const written = encodeURIComponent(link ?? '');
  return [
    {
      icon: 'facebook',
      name: 'Facebook',
      address: `https://www.facebook.com/sharer/sharer.php?u=${written}`,
    },
    {
      icon: 'twitter',
      name: 'Twitter',
      address: `https://twitter.com/intent/tweet?url=${written}`,
    },
    {
      icon: 'linkedin',
      name: 'LinkedIn',
      address: `https://www.linkedin.com/sharing/share-offsite/?url=${written}`,
    },
    { icon: 'mail', name: 'E-mail', address: `mailto:?subject=Profile&body=${written}` },
  ];
}
