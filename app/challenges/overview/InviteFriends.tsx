import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { getAppleId, getStoreLink } from '../../core/config/editions';
import { device } from '../../core/platform/device';
import { share } from '../../core/platform/share';
import { Press } from '../../ui/Press';
import { BoldText, Small } from '../../ui/text';
import { RADIUS, SPACE, TOUCH } from '../../ui/theme';

const link = device.system === 'android' || getAppleId() ? getStoreLink() : undefined;
const message = `Hey! 🌟I'm taking on a fun challenge and I thought you'd love it too! 💪 Download the app now using the link below, and let's tackle this challenge together! \n\n ${link}`;

/** Shares where the app is to be had. An edition that is in no store has nothing to share. */
export const InviteFriends = () =>
  link ? (
    <Press
      accessibilityLabel="Invite Friends"
      onPress={() => void share(message, link).catch(() => {})}
      style={styles.card}
    >
      <BoldText size={14}>Invite Friends</BoldText>
      <View style={styles.link}>
        <Small poppins color={PALETTE.gray[600]} numberOfLines={1} style={styles.address}>
          {link}
        </Small>
        <Feather name="share-2" size={18} color={COLORS.blueDark} />
      </View>
    </Press>
  ) : null;

const styles = StyleSheet.create({
  card: {
    gap: SPACE.sm,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  link: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightGrey,
  },
  address: { flex: 1 },
});
