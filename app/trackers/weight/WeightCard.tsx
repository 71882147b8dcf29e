/*
 * Draws the weight of a day with its step buttons, the unit switch and the target. It keeps no
 * state: values come in as kilograms and are converted only when written, and every press goes
 * back to the caller through a callback. An unknown weight disables both steps and shows either
 * placeholders or the failure that the caller passes.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { EditButton, ToggleButton } from '../parts/buttons';
import { Card } from '../parts/Card';
import { EntryError } from '../parts/EntryField';
import { SkeletonLoader } from '../parts/info';
import { StepButton } from '../parts/StepButton';
import { LEAST, MOST, progressText, unitName, weightText } from './weight';

interface Props {
  /** In kilograms; nothing while it is not known. */
  weight: number | undefined;
  /**
   * In kilograms. While it is undefined, hasNoTarget decides between "Target: --" and a
   * placeholder.
   */
  target: number | undefined;
  /** It could not be read. The weight can be entered all the same. */
  hasNoTarget: boolean;
  /**
   * Changes only how weights are written. The steps and their limits stay in kilograms.
   */
  isKg: boolean;
  /**
   * Shown under the weight, and so only while a weight is known.
   */
  error: string;
  /** Nobody has entered a weight yet; it only begins with this one. */
  isFirst: boolean;
  /** In place of a weight that could not be loaded. */
  failure?: ReactNode;
  /**
   * Only asks for the switch; the caller must pass the new isKg back.
   */
  toggleUnit: () => void;
  /**
   * The button for it is disabled from LEAST downwards, so a weight of 3 cannot be lowered here.
   */
  decrementWeight: () => void;
  /**
   * Disabled from MOST upwards, so at 300 only the other button works.
   */
  incrementWeight: () => void;
  /**
   * Called by the target text as well as by the small button beside it.
   */
  onEdit: () => void;
}

/** The weight between the buttons that change it, and how far it is to the target. */
export function WeightCard({
  weight,
  target,
  hasNoTarget,
  isKg,
  error,
  isFirst,
  failure,
  toggleUnit,
  decrementWeight,
  incrementWeight,
  onEdit,
}: Props) {
  // Tests for undefined and not for truth, so a weight of 0 would still be shown. It also narrows
  // the type of weight, which is why the comparisons with LEAST and MOST need no check of their
  // own. When a failure is given, it takes the place of the weight, and the target's placeholder
  // is left out, so nothing seems to be loading beside it.
  const isKnown = weight !== undefined;
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        {isKnown && (target !== undefined || hasNoTarget) ? (
          <View style={styles.target}>
            <Press onPress={onEdit} style={styles.targetText}>
              <DefaultText
                size={15}
              >{`Target: ${target === undefined ? '--' : weightText(target, isKg)}`}</DefaultText>
            </Press>
            <EditButton label="Change the target" size={12} handleChange={onEdit} />
          </View>
        ) : (
          !failure && <SkeletonLoader customStyles={styles.targetLoads} />
        )}
        <WeightUnits isKg={isKg} toggleUnit={toggleUnit} />
      </View>
      <View style={styles.steps}>
        <StepButton
          icon="remove"
          label="One kilogram less"
          disabled={!isKnown || weight <= LEAST}
          onPress={decrementWeight}
        />
        <Image
          source={require('../../images/trackers/foodItems.png')}
          resizeMode="contain"
          style={styles.food}
        />
        <StepButton
          icon="add"
          label="One kilogram more"
          disabled={!isKnown || weight >= MOST}
          onPress={incrementWeight}
        />
      </View>
      {isKnown ? (
        <View style={styles.weight}>
          <BoldText size={28} accessibilityLiveRegion="polite">
            {weightText(weight, isKg)}
          </BoldText>
          <EntryError text={error} />
          <DefaultText size={15} color={PALETTE.gray[600]}>
            {isFirst
              ? 'Enter your weight with plus and minus.'
              : target !== undefined && progressText(weight, target, isKg)}
          </DefaultText>
        </View>
      ) : (
        failure || (
          <View style={styles.weight}>
            <SkeletonLoader customStyles={styles.weightLoads} />
            <SkeletonLoader customStyles={styles.progressLoads} />
          </View>
        )
      )}
    </Card>
  );
}

/**
 * Exported because the screen that sets a target offers the same choice. The first text belongs to
 * the active state, so kilograms must come first.
 */
export const WeightUnits = ({ isKg, toggleUnit }: Pick<Props, 'isKg' | 'toggleUnit'>) => (
  <ToggleButton
    isActive={isKg}
    text1={unitName(true)}
    text2={unitName(false)}
    toggleFunc={toggleUnit}
  />
);

/**
 * The placeholders hold room for the texts that follow: the one for the weight takes 34 + 2 × 4 =
 * 42 in height, the one for the progress 18 + 2 × 2 = 22. The top row wraps, so a long target
 * moves the unit switch to the next line and does not squeeze it.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  target: { flexDirection: 'row', alignItems: 'center' },
  targetText: { minHeight: TOUCH, justifyContent: 'center' },
  targetLoads: { width: 130, height: 20 },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  food: { flex: 1, height: 130, marginHorizontal: SPACE.sm },
  weight: { alignItems: 'center', gap: SPACE.xs },
  weightLoads: { width: 150, height: 34, marginVertical: 4 },
  progressLoads: { width: 180, height: 18, marginVertical: 2 },
});
