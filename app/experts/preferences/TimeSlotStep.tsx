/*
 * Lets the client set a time zone and tick the times of day that suit. Nothing is stored here:
 * `slots` and `zone` come from the parent. A new zone or a whole new set of slots goes back
 * through `touch`, a press on one card through `toggleTimeSlot`.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ZoneSelect } from '../../ui/dates/ZoneSelect';
import { Press } from '../../ui/Press';
import { Tick } from '../../ui/Tick';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { FormTexts } from './texts';
import { allSlots, type SlotId, timeslotOptions } from './timeslots';

interface Props {
  slots: SlotId[];
  zone: string;
  /**
   * Each call here names just the part that changes, so a new zone says nothing about the slots.
   */
  touch: (part: { slots?: SlotId[]; zone?: string }) => void;
  toggleTimeSlot: (id: SlotId) => void;
  t: FormTexts;
}

/** The times of day that suit the client. */
export function TimeSlotStep({ slots, zone, touch, toggleTimeSlot, t }: Props) {
  // With large letters a word fills half of a small phone: then each stands alone in its row.
  const flexBasis = 120 * useWindowDimensions().fontScale;
  // Compares lengths only, which holds as long as `slots` has no id twice and none from outside
  // `allSlots`. The tick clears everything when all are chosen; with only some chosen it selects
  // all.
  const hasAll = slots.length === allSlots.length;
  return (
    <View style={styles.body}>
      <BoldText size={17} accessibilityRole="header" style={styles.centred}>
        {t.chooseTimes}
      </BoldText>
      <ZoneSelect
        searchable
        label={t.timezone}
        fontSize={12}
        value={zone}
        onChange={(next) => touch({ zone: next })}
      />
      <Tick
        label={t.allSlotsWork}
        isTicked={hasAll}
        onPress={() => touch({ slots: hasAll ? [] : allSlots })}
      />
      <View style={styles.cards}>
        {timeslotOptions.map(({ id }) => {
          // Each id needs two texts in `t`: one under the id itself and one under the id followed
          // by "-time".
          const isChosen = slots.includes(id);
          return (
            <Press
              key={id}
              accessibilityRole="checkbox"
              accessibilityLabel={`${t[id]}, ${t[`${id}-time`]}`}
              aria-checked={isChosen}
              onPress={() => toggleTimeSlot(id)}
              style={[styles.card, { flexBasis }, isChosen && styles.chosen]}
            >
              <MaterialIcons
                name={isChosen ? 'check-box' : 'check-box-outline-blank'}
                size={20}
                color={isChosen ? COLORS.blueDark : PALETTE.gray[500]}
              />
              <View style={styles.fill}>
                <BoldText size={12}>{t[id]}</BoldText>
                <Small poppins size={11} color={PALETTE.gray[600]}>
                  {t[`${id}-time`]}
                </Small>
              </View>
            </Press>
          );
        })}
      </View>
    </View>
  );
}

/**
 * A card starts from the width worked out at render, 120 at normal letters and 180 at a font scale
 * of 1.5. `flexWrap` moves cards that don't fit to the next row, and `flexGrow` shares out the
 * width left over.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { gap: SPACE.sm },
  centred: { textAlign: 'center' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  card: {
    flexGrow: 1,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    // The longest word fits beside the box on a small phone.
    gap: SPACE.xs,
    padding: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  chosen: { borderColor: COLORS.blueDark, backgroundColor: PALETTE.blue[50] },
});
