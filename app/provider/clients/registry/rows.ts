import { COLORS, PALETTE } from '../../../ui/theme';
import type { EhrClientRow } from '../ehrRecords';

export type Tab = 'joined' | 'invited';

/** A row with what tells it from the others. */
export interface Client extends EhrClientRow {
  key: string;
}

/** Some clients have no record yet, others no account, and a few neither. */
export function withKey(row: EhrClientRow, position: number): Client {
  const { ehrClientId, user_id, email } = row;
  const key = ehrClientId
    ? `ehr_${ehrClientId}`
    : user_id
      ? `user_${user_id}`
      : `client_${email || position}`;
  return { ...row, key };
}

/** What the expert chooses, and the word by which the server knows it. */
export const ONBOARDING = {
  All: 'All',
  Joined: 'Joined',
  Expired: 'Expired',
  'Invite Sent': 'Invited',
  'Not Sent': 'Not Sent',
} as const;
export type Onboarding = keyof typeof ONBOARDING;

export const STATUSES = [
  'All',
  'Active',
  'Inactive',
  'Archived',
  'Switched',
  'Prospective',
] as const;
export type Status = (typeof STATUSES)[number];

/** By the order alone: the label may know more. */
export const hasStatus = ({ orderStatus }: EhrClientRow, status: string): boolean =>
  (orderStatus || 'Prospective').toLowerCase() === status.toLowerCase();

export type Invitation = 'none' | 'sent' | 'accepted' | 'expired' | 'other';

const INVITATIONS: Record<string, Invitation | undefined> = {
  '': 'none',
  pending: 'sent',
  invited: 'sent',
  'invite sent': 'sent',
  accepted: 'accepted',
  joined: 'accepted',
  expired: 'expired',
};
export const invitationOf = ({ inviteStatus }: EhrClientRow): Invitation =>
  INVITATIONS[inviteStatus.toLowerCase()] ?? 'other';

const LABELS: Record<string, { label: string; color: string } | undefined> = {
  switched: { label: 'Switched', color: PALETTE.orange[700] },
  active: { label: 'Active', color: PALETTE.green[700] },
  inactive: { label: 'Inactive', color: PALETTE.yellow[700] },
  archived: { label: 'Archived', color: PALETTE.gray[600] },
};
const PROSPECTIVE = { label: 'Prospective', color: COLORS.blueDark };

/** How a client stands with the expert. */
export function getOrderStatusConfig(row: EhrClientRow): { label: string; color: string } {
  const status = row.isSwitched ? 'switched' : row.orderStatus.toLowerCase();
  if (status === 'prospective') return PROSPECTIVE;
  const joined = invitationOf(row) === 'accepted' ? LABELS.active : undefined;
  return LABELS[status] ?? joined ?? PROSPECTIVE;
}

/** The status of clients with an account follows their orders. */
export const canSetStatus = (row: EhrClientRow): boolean =>
  !row.isQuelmoClient && Boolean(row.ehrClientId) && invitationOf(row) !== 'accepted';
