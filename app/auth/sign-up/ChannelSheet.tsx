/*
 * Lists the ways on from a phone sign-up in a modal: a code by WhatsApp or SMS, an e-mail address
 * instead, or verification later. It keeps no state and sends nothing itself; a press on a row
 * goes straight to the caller's callback, and closing is the caller's decision too, through
 * isOpen. The rows share one layout, Choice, and the two channel rows also share a helper for
 * their common props.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Disc } from '../../ui/Disc';
import { ModalLayout } from '../../ui/ModalLayout';
import { Press } from '../../ui/Press';
import { Tag } from '../../ui/Tag';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { OtpChannel } from '../api';
import type { signUpTexts } from '../texts';

interface Props {
  t: (typeof signUpTexts)['english'];
  isOpen: boolean;
  /** The phone number as people of its country write it. */
  phone: string;
  /**
   * While this is undefined, neither channel row carries the badge.
   */
  lastUsed?: OtpChannel;
  /**
   * Without it the SMS row is left out altogether, not just disabled; the WhatsApp row does not
   * depend on it.
   */
  offersSms: boolean;
  /**
   * Disables both channel rows, so a second code cannot be asked for here while one is being sent.
   * The e-mail and later rows stay open.
   */
  isSending: boolean;
  onClose: () => void;
  onChannel: (channel: OtpChannel) => void;
  onUseEmail: () => void;
  onVerifyLater: () => void;
}

/** Other ways to a code, and round it. */
export function ChannelSheet({ t, isOpen, onClose, phone, lastUsed, isSending, ...rest }: Props) {
  // Builds what the two channel rows have in common. With lastUsed 'sms', the SMS row gets the
  // badge text and the WhatsApp row gets undefined, which Choice leaves out.
  const channel = (name: OtpChannel) => ({
    subtitle: phone,
    badge: name === lastUsed ? t.lastUsed : undefined,
    disabled: isSending,
    onPress: () => rest.onChannel(name),
  });
  return (
    <ModalLayout modalVisible={isOpen} changeVisibility={onClose}>
      <View style={styles.card}>
        <View style={styles.head}>
          <BoldText size={18} accessibilityRole="header" style={styles.fill}>
            {t.tryAnotherWay}
          </BoldText>
          <ToolButton label="Close" onPress={onClose}>
            <Ionicons name="close" size={24} color={PALETTE.gray[600]} />
          </ToolButton>
        </View>
        <Choice icon="logo-whatsapp" title={t.getCodeViaWhatsapp} {...channel('whatsapp')} />
        {rest.offersSms && (
          <Choice icon="chatbubble-outline" title={t.getCodeViaSms} {...channel('sms')} />
        )}
        <Choice
          icon="mail-outline"
          title={t.signUpViaEmail}
          subtitle={t.useEmailAddressInstead}
          onPress={rest.onUseEmail}
        />
        <Choice
          icon="time-outline"
          title={t.verifyLater}
          subtitle={t.skipPhoneVerification}
          onPress={rest.onVerifyLater}
        />
      </View>
    </ModalLayout>
  );
}

interface ChoiceProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  title: string;
  subtitle: string;
  badge?: string;
  /**
   * The e-mail and later rows do not pass this and so are enabled by default.
   */
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Joins the texts into one label, so that the row can be announced as a whole. Empty parts are
 * filtered out first: title 'SMS', subtitle '123' and no badge give 'SMS, 123' with no trailing
 * comma.
 */
const Choice = ({ icon, title, subtitle, badge, disabled = false, onPress }: ChoiceProps) => (
  <Press
    accessibilityLabel={[title, subtitle, badge].filter(Boolean).join(', ')}
    disabled={disabled}
    onPress={onPress}
    style={styles.choice}
  >
    <Disc color={PALETTE.blue[100]}>
      <Ionicons name={icon} size={22} color={PALETTE.blue[700]} />
    </Disc>
    <View style={styles.fill}>
      <BoldText size={14}>{title}</BoldText>
      <Small poppins color={PALETTE.gray[600]}>
        {subtitle}
      </Small>
    </View>
    {badge && <Tag label={badge} hue="blue" />}
  </Press>
);

/**
 * The zero minWidth in fill lets a text column shrink below the width of its content, so a long
 * title does not push the tag or the close button out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.sm, padding: SPACE.lg, borderRadius: RADIUS.lg, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  choice: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.xs,
  },
});
