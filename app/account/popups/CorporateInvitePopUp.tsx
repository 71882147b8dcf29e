/*
 * Shows the invite as a card over a dimmed layer, with two ways on: to the invite page of the web
 * app, or away. The tick box changes only state held here. A hook waits for the screen's removal
 * and then stores the wish under a key with the user's id, so the buttons need not know of the
 * tick.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STORAGE } from '../../core/config/constants/storage';
import { storage } from '../../core/platform/storage';
import { typedUseSelector } from '../../core/store';
import { BoxFrame } from '../../ui/BoxFrame';
import { FormButton } from '../../ui/FormButton';
import { Layer } from '../../ui/Layer';
import { Screen } from '../../ui/Screen';
import { Tick } from '../../ui/Tick';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { CLEAR, COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';

/** Invites a client to a plan that their employer has prepared. */
export function CorporateInvitePopUp() {
  const leave = useLeave();
  // Kept in memory until the popup goes: a tick that is taken back before then leaves nothing in
  // storage.
  const [isUnwanted, setUnwanted] = useState(false);
  useHiding(isUnwanted);
  // Wrapped, because leave takes a screen and its parameters: whatever a button or the layer hands
  // to its callback must not arrive there as a destination.
  const dismissCorpInvite = () => leave();
  const handleActivate = () => leave('WebApp', { path: '/corporate-invite' });

  return (
    <Layer onClose={dismissCorpInvite} style={styles.layer}>
      <Screen style={CLEAR}>
        <BoxFrame onDismiss={dismissCorpInvite} style={styles.frame}>
          <View style={styles.card}>
            <View style={styles.band}>
              <View style={styles.badge}>
                <MaterialIcons name="corporate-fare" size={28} color="white" />
              </View>
              <BoldText size={12} color="rgba(255, 255, 255, 0.8)" style={styles.label}>
                Corporate Benefits
              </BoldText>
              <BoldText size={18} color="white" accessibilityRole="header">
                You're invited to join your company's Corporate Benefits Plan
              </BoldText>
              <ToolButton label="Close" onPress={dismissCorpInvite} style={styles.close}>
                <View style={styles.cross}>
                  <MaterialIcons name="close" size={18} color="white" />
                </View>
              </ToolButton>
            </View>
            <View style={styles.body}>
              <DefaultText size={14} color={PALETTE.gray[500]}>
                Access your company-sponsored wellness benefits — at no cost to you.
              </DefaultText>
              <View style={styles.buttons}>
                <FormButton
                  label="Activate Benefits"
                  onPress={handleActivate}
                  style={styles.button}
                />
                <FormButton
                  isOutlined
                  label="Maybe later"
                  onPress={dismissCorpInvite}
                  style={styles.button}
                />
              </View>
              <View style={styles.tick}>
                <Tick
                  label="Don't show this again"
                  isTicked={isUnwanted}
                  onPress={() => setUnwanted(!isUnwanted)}
                />
              </View>
            </View>
          </View>
        </BoxFrame>
      </Screen>
    </Layer>
  );
}

/** Keeps the popup away from now on, whichever way the user leaves it. */
function useHiding(isUnwanted: boolean): void {
  const navigation = useNavigation();
  const userId = typedUseSelector((state) => state.user?.id);
  // Undefined means that there is nothing to store: the box is unticked, or the store has no user.
  // For user 42 the key ends in "_42", so one client's choice is not filed under another who signs
  // in on the same phone.
  const key = isUnwanted && userId ? `${STORAGE.hideCorpInviteModal}_${userId}` : undefined;
  // The listener below outlives the render that made it. Had it captured the key itself, it would
  // still see the first one, which is undefined because the box starts unticked.
  const latest = useRef(key);
  // Without a dependency list this runs after each render that reaches the screen, so the ref
  // follows both the tick and a change of user.
  useEffect(() => {
    latest.current = key;
  });
  // addListener returns its own unsubscribe function, which React calls as the cleanup. The write
  // is started but not awaited, so the removal is not held up by storage.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        // Where it cannot be kept, the popup may come again.
        if (latest.current) storage.set(latest.current, true).catch(() => {});
      }),
    [navigation],
  );
}

/**
 * The hidden overflow cuts the coloured band to the card's round corners. The closing cross lies
 * outside the flow, so it takes no room from the label and the title.
 */
const styles = StyleSheet.create({
  layer: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  frame: { padding: 20 },
  card: {
    width: '100%',
    maxWidth: 400,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.raised,
  },
  band: { gap: SPACE.sm, padding: SPACE.xl, backgroundColor: COLORS.blueDark },
  badge: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  label: { textTransform: 'uppercase', letterSpacing: 1.5 },
  close: { position: 'absolute', top: SPACE.sm, right: SPACE.sm },
  cross: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  body: { gap: SPACE.lg, padding: SPACE.xl, paddingBottom: SPACE.md },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
  // As wide as their words: none breaks in two.
  button: { flexGrow: 1 },
  tick: { alignItems: 'center' },
});
