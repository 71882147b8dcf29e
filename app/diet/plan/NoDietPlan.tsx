/*
 * Invites a user without a plan to get one and opens the web page for it through a magic link.
 * MealDietPlan shows it when its check says no, and drops it once a later check finds a plan.
 */
import { StyleSheet, View } from 'react-native';
import { api } from '../../core/config/servers';
import { useMagicLink } from '../../core/links/magicLink';
import { FormButton } from '../../ui/FormButton';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';

/**
 * Bundled with the app and handed to ServerPicture beside the server's address.
 */
const own = require('../../images/diet/nodietPlan.png');

/** Offers a dietitian's plan to who has none. It is bought in the web app. */
export function NoDietPlan() {
  // The mutation takes the path to open, and its pending state keeps the button busy until the
  // link is dealt with.
  const { mutate, isPending } = useMagicLink();
  return (
    <View style={styles.offer}>
      <ServerPicture uri={`${api}/static/images/nodietPlan.jpg`} own={own} style={styles.picture} />
      <BoldText size={20} color={PALETTE.slate[700]} accessibilityRole="header">
        Get your Diet Plan
      </BoldText>
      <View style={styles.rule} />
      <DefaultText size={14} color={PALETTE.gray[600]} style={styles.text}>
        Diet starts with what you eat
      </DefaultText>
      <FormButton
        label="Get Plan"
        isBusy={isPending}
        onPress={() => mutate('/plans/dietitian')}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The button stops growing at 280, which 70% reaches at a width of 400; the picture has no such
 * limit.
 */
const styles = StyleSheet.create({
  offer: { alignItems: 'center', gap: SPACE.md, padding: SPACE.lg },
  picture: { width: '70%', height: 250, borderRadius: RADIUS.lg },
  rule: { width: 80, height: 1, backgroundColor: PALETTE.gray[300] },
  text: { textAlign: 'center' },
  button: { width: '70%', maxWidth: 280 },
});
