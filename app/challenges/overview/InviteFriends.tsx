/*
 * Renders a card that shares an invitation with the store link when pressed, or nothing when there
 * is no link.
 */
import { StyleSheet } from 'react-native';
import { getAppleId, getStoreLink } from '../../core/config/editions';
import { device } from '../../core/platform/device';
import { share } from '../../core/platform/share';
import { Card } from '../../ui/Card';
import { LinkRow } from '../../ui/LinkRow';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';

/**
 * Worked out once when the module loads. Android asks for the store link directly; other systems
 * do so only if there is an Apple id.
 */
const link = device.system === 'android' || getAppleId() ? getStoreLink() : undefined;
/**
 * Used only by the card, which is rendered only when link is set.
 */
const message = `Hey! 🌟I'm taking on a fun challenge and I thought you'd love it too! 💪 Download the app now using the link below, and let's tackle this challenge together! \n\n ${link}`;

/** Shares where the app is to be had. An edition that is in no store has nothing to share. */
export const InviteFriends = () =>
  link ? (
    <Press
      accessibilityLabel="Invite Friends"
      onPress={() => void share(message, link).catch(() => {})}
    >
      <Card style={styles.card}>
        <BoldText size={15}>Invite Friends</BoldText>
        <LinkRow link={link} />
      </Card>
    </Press>
  ) : null;

const styles = StyleSheet.create({ card: { gap: SPACE.sm } });
