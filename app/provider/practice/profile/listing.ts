/*
 * Turns what is known of a service and its expert into what can be drawn: a badge for the
 * verification, a line of hours per weekday and the targets for a link. The functions don't call
 * each other and keep no state.
 */
import type Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { WEEKDAYS } from '../../../core/dates/dates';
import { shareTo } from '../../../core/links/shareTo';
import { PALETTE } from '../../../ui/theme';
import type { ProviderOwnProfile } from './api';

/**
 * These statuses share the pending badge. A status that is neither here nor "verified" falls
 * through to "Get Verified".
 */
const PENDING = ['submitted', 'resubmitted', 'request_submission'];

/** How far the verification of a service has come. */
export function getVerifiedBranding(status = '') {
  if (status === 'verified') {
    return { text: 'Verified', icon: 'shield-checkmark', color: PALETTE.green[600] } as const;
  }
  // For example, "resubmitted" gives the yellow pending badge, while an empty or unknown status
  // gives the green invitation.
  const isPending = PENDING.includes(status);
  return {
    text: isPending ? 'Pending Verification' : 'Get Verified',
    icon: 'shield-checkmark-outline',
    color: isPending ? PALETTE.yellow[500] : PALETTE.green[600],
  } as const;
}

/** The working hours from Sunday on: ["Mon", "09:00 - 12:00 | 14:00 - 18:00"]. */
export const timingsOf = (slots: ProviderOwnProfile['slots']): [string, string][] =>
  // Engines list such keys in ascending order.
  Object.entries(slots).map(([day, hours = []]) => [
    WEEKDAYS[Number(day)] ?? '',
    hours
      .filter(({ start, end }) => start && end)
      .map(({ start, end }) => `${start} - ${end}`)
      .join(' | '),
  ]);

interface Way {
  icon: ComponentProps<typeof Feather>['name'];
  name: string;
  address: string;
}

/** Where a link can be posted or sent at once. */
export function waysToShare(link: string): Way[] {
  // The mail body is encoded because an & or # in the link would end it early: "?x=1&y=2" goes in
  // as "%3Fx%3D1%26y%3D2".
  return [
    { icon: 'facebook', name: 'Facebook', address: shareTo.facebook(link) },
    { icon: 'twitter', name: 'Twitter', address: shareTo.twitter(link) },
    { icon: 'linkedin', name: 'LinkedIn', address: shareTo.linkedIn(link) },
    {
      icon: 'mail',
      name: 'E-mail',
      address: `mailto:?subject=Profile&body=${encodeURIComponent(link)}`,
    },
  ];
}
