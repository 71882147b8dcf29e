/*
 * Shows when the figures were last fetched, beside a button that asks for a resync. Pressing the
 * time opens an explanation that closes again by itself. Whether it is open is the only state
 * here: the parent owns the sync, says through `isSyncing` that one is under way, and gets the
 * press through `resync`.
 */
import Feather from '@expo/vector-icons/Feather';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableTimeDateString } from '../../core/dates/dates';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';
import type { FitnessSeries } from './api';

const SHOWN_MS = 5000;

interface Props {
  /**
   * Text or milliseconds, as the answer had it; it goes to `readableTimeDateString` unchanged.
   */
  timestamp: FitnessSeries['timestamp'];
  isSyncing: boolean;
  resync: () => void;
}

/** When the server last heard from Google, and the way to have it ask now. */
export function SyncNote({ timestamp, isSyncing, resync }: Props) {
  const [isExplained, setExplained] = useState(false);
  // The time counts from the opening. A second press meanwhile sets true to true, which does not
  // run this effect again: pressed at 0 and at 3 seconds, the box still closes at 5.
  useEffect(() => {
    if (!isExplained) return;
    const timer = setTimeout(() => setExplained(false), SHOWN_MS);
    // Also runs when the row goes away early, so no timer is left behind.
    return () => clearTimeout(timer);
  }, [isExplained]);

  return (
    <View style={styles.row}>
      <Press
        accessibilityHint="Tells how long a sync takes"
        onPress={() => setExplained(true)}
        style={styles.fetched}
      >
        <DefaultText size={12} style={styles.shrink}>
          {`Last fetched: ${readableTimeDateString(timestamp)}\u00a0\u00a0`}
        </DefaultText>
        <Feather name="info" size={14} color={COLORS.blueDark} />
      </Press>
      <Press accessibilityLabel="Resync" isBusy={isSyncing} onPress={resync} style={styles.resync}>
        <Feather name="refresh-cw" size={14} color={COLORS.blueDark} />
        <DefaultText size={14} color={COLORS.blueDark}>
          {'\u00a0Resync'}
        </DefaultText>
      </Press>
      {isExplained && (
        <View accessibilityRole="alert" style={styles.box}>
          <DefaultText size={13}>
            {
              'Hey there! Sync between GoogleFit & Quelmo might take upto 24 hours or more depending on phone model/settings. So request you to be patient. If you are seeing data inaccuracies, try pressing the "Resync" button. Request you to follow steps in our Troubleshooting Guide.'
            }
          </DefaultText>
        </View>
      )}
    </View>
  );
}

/**
 * The box is absolute, so opening it moves nothing. `zIndex` has to be on the row, since siblings
 * that come later are otherwise drawn over it.
 */
const styles = StyleSheet.create({
  // The explanation lies over the chart beneath.
  row: { zIndex: 1, flexDirection: 'row', justifyContent: 'space-between', gap: SPACE.sm },
  fetched: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  shrink: { flexShrink: 1 },
  resync: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center' },
  box: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
});
