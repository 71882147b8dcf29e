/*
 * Shows the state of a client's invitation together with the button that fits it. The client is
 * sorted into a state first, and the branches are then tried in order: a button to invite, a plain
 * label, and at last a label with a button to send again. Letters are sent by the table, so the
 * cell has no state of its own.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, type TextColor, TOUCH } from '../../../ui/theme';
import { type Client, invitationOf } from './rows';

export interface Invitations {
  invite: (ehrClientId: number) => void;
  /**
   * One flag for the whole list: while one invitation is on its way, the invite buttons of the
   * other rows are disabled too.
   */
  isInviting: boolean;
  resend: (ehrClientId: number) => void;
  isResending: boolean;
}

/** How far a client has come on the way into the app, and the next step of the expert's. */
export function OnboardingCell({ client, ...by }: Invitations & { client: Client }) {
  const { ehrClientId, user_id, inviteStatus } = client;
  const name = client.name || 'Unknown Client';
  const invitation = invitationOf(client);
  // Inviting needs an ehrClientId to send for and is offered only to those without an account.
  if (invitation === 'none' && !user_id && ehrClientId) {
    return (
      <Press
        accessibilityLabel={`Invite ${name}`}
        disabled={by.isInviting}
        onPress={() => by.invite(ehrClientId)}
        style={styles.touch}
      >
        <View style={styles.invite}>
          <Feather name="user-plus" size={14} color={COLORS.blueDark} />
          <BoldText size={12} color={COLORS.blueDark}>
            Invite
          </BoldText>
        </View>
      </Press>
    );
  }
  if (invitation === 'accepted') return <Label text="Joined" color={PALETTE.green[700]} />;
  // Whoever is left with 'none' has an account already or lacks an ehrClientId. The inviteStatus
  // is shown as it came, and an empty one reads "Not Sent".
  if (invitation === 'none' || invitation === 'other') {
    return <Label text={inviteStatus || 'Not Sent'} color={PALETTE.gray[500]} />;
  }
  // Whatever is not 'sent' reads "Expired" here, so a state newly added to invitationOf needs a
  // branch above. Without an ehrClientId the button stays in its place but is disabled.
  return (
    <View style={styles.sent}>
      {invitation === 'sent' ? (
        <Label text="Invite Sent" color={PALETTE.orange[700]} />
      ) : (
        <Label text="Expired" color={PALETTE.yellow[700]} />
      )}
      <Press
        accessibilityLabel={`Send the invitation to ${name} again`}
        disabled={by.isResending || !ehrClientId}
        onPress={() => ehrClientId && by.resend(ehrClientId)}
        style={styles.again}
      >
        <Feather name="refresh-cw" size={14} color={COLORS.blueDark} />
      </Press>
    </View>
  );
}

const Label = ({ text, color }: { text: string; color: TextColor }) => (
  <DefaultText size={12} color={color} numberOfLines={2} style={styles.label}>
    {text}
  </DefaultText>
);

/**
 * The button to send again is only 30 wide, which leaves more of the column to the label, but it
 * keeps the full touch height.
 */
const styles = StyleSheet.create({
  touch: { minHeight: TOUCH, alignItems: 'flex-start', justifyContent: 'center' },
  invite: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    paddingVertical: SPACE.xs,
    borderWidth: 1,
    borderColor: COLORS.blueDark,
    borderRadius: RADIUS.sm,
  },
  sent: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
  again: { width: 30, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
