/*
 * Shows the link to the app in a sheet, with two ways to pass it on: pressing the link's row hands
 * it to the platform's sharing, and each round icon opens the address of one service. The link and
 * the services come from shareLinks and no state is kept here, so the row of icons follows that
 * list. The icon serves as the React key, too, so no two entries may use the same one.
 */
import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '../../core/links/openAddress';
import { share } from '../../core/platform/share';
import { PopupScreen } from '../../ui/PopupScreen';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { shareServices, storeLink } from './shareLinks';

/** Invites the user to tell others of the app. */
export function ShareApp() {
  const shareLink = () => {
    // A rejected share is dropped without a message, and the popup stays open for another try.
    share(`Check out this app ${storeLink}`, storeLink).catch(() => {});
  };
  return (
    <PopupScreen snapPoints={['35%']}>
      <View style={styles.content}>
        <View style={styles.head}>
          <Feather name="send" size={30} color={COLORS.blueLight} />
          <BoldText size={20} accessibilityRole="header">
            Share Application!
          </BoldText>
          <DefaultText size={16} color={PALETTE.gray[500]} style={styles.centred}>
            Share this application with friend & colleagues
          </DefaultText>
        </View>
        <Press accessibilityLabel="Share the link" onPress={shareLink} style={styles.link}>
          <View style={styles.address}>
            <DefaultText size={14} numberOfLines={1}>
              {storeLink}
            </DefaultText>
          </View>
          <View style={styles.copy}>
            <Feather name="copy" size={20} color="white" />
          </View>
        </Press>
        <View style={styles.services}>
          {shareServices.map(({ icon, name, address }) => (
            <Press
              key={icon}
              accessibilityLabel={name}
              hitSlop={(TOUCH - DISC) / 2}
              onPress={() => void openAddress(address)}
              style={styles.service}
            >
              <FontAwesome name={icon} size={20} color={PALETTE.gray[500]} />
            </Press>
          ))}
        </View>
      </View>
    </PopupScreen>
  );
}

/**
 * The visible width of a round button. The hitSlop adds half of what is lacking on each side, so
 * the area to press is 35 + 2 × (TOUCH − 35) / 2, which is TOUCH. It has to stand above the
 * styles, which read it as the module loads; the component reads it only when it renders.
 */
const DISC = 35;

/**
 * The address takes the width that the square beside it leaves. It has a least height, not a fixed
 * one, so larger type can make it grow.
 */
const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-between', gap: SPACE.lg, padding: SPACE.lg },
  head: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  link: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  address: {
    flex: 1,
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.sm,
  },
  copy: {
    width: TOUCH,
    height: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.sm,
    backgroundColor: COLORS.blueDark,
  },
  services: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.xl },
  service: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: DISC / 2,
  },
});
