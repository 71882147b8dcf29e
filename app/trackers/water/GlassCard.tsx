/*
 * Shows the day's count against the goal as a figure, a bar and a glass, and reports taps on the
 * buttons by onAdd. It holds no count of its own: the parent changes it and passes it back. Only
 * the choice of unit lives here. While the day is loading, skeletons take the place of what is not
 * known, but the buttons go on working.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { EditButton, ToggleButton } from '../parts/buttons';
import { Card } from '../parts/Card';
import { SkeletonLoader } from '../parts/info';
import { StepButton } from '../parts/StepButton';
import { GLASS_HEIGHT, GLASS_SIZE_ML, getFooterTextIndex, waterFooterText } from '../tips';
import { Glass } from './Glass';
import { MOST_GLASSES } from './water';

/**
 * What one glass holds in the second unit: 3 glasses are shown as 25.35 fl/oz.
 */
const OUNCES = 8.45;

interface Props {
  count: number;
  /** Whether that is all of the day, or only what was tapped here. */
  isKnown: boolean;
  /**
   * The count is divided by it for the bar and the glass, so it must be above 0.
   */
  target: number;
  isLoading: boolean;
  /** What the server has could not be read; glasses count all the same. */
  failure?: ReactNode;
  /**
   * Gets the step and not the new count, so that the parent can add it to a figure more recent
   * than the one drawn here.
   */
  onAdd: (change: 1 | -1) => void;
  onEdit: () => void;
}

/** The day's glasses, between the buttons that count them. */
export function GlassCard({ count, isKnown, target, isLoading, failure, onAdd, onEdit }: Props) {
  // Starts with ml whenever the card is mounted; the choice is not stored.
  const [isMl, setMl] = useState(true);
  const footer = useMemo(() => waterFooterText[getFooterTextIndex(count, target)], [count, target]);
  const unit = isMl ? 'ml' : 'fl/oz';
  const amount = (count * (isMl ? GLASS_SIZE_ML : OUNCES)).toFixed(2);
  // Taps show before the day is known.
  const figure = isKnown ? `${count}` : count > 0 && `+${count}`;
  // A known count of 0 is the text "0", which is truthy and gets shown. Before the day is known,
  // two taps read "+2", and no taps leave figure false: then the head shows its skeleton, or "--"
  // if loading has ended in a failure. The goal is added only once loading is over.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        {isLoading && !figure ? (
          <SkeletonLoader customStyles={styles.countLoads} />
        ) : (
          <DefaultText size={18} accessibilityLiveRegion="polite" style={styles.count}>
            <BoldText size={22}>{figure || '--'}</BoldText>
            {!isLoading && ` of ${target} glasses${isKnown && count >= target ? ' 🏆' : ''}`}
          </DefaultText>
        )}
        <EditButton label="Change the goal" handleChange={onEdit} />
      </View>
      {isLoading ? (
        <SkeletonLoader customStyles={styles.bar} />
      ) : (
        <View style={styles.bar}>
          <View style={[styles.done, { width: `${100 * Math.min(1, count / target)}%` }]} />
        </View>
      )}
      {failure}
      <View style={styles.units}>
        <ToggleButton isActive={isMl} text1="ml" text2="fl/oz" toggleFunc={() => setMl(!isMl)} />
      </View>
      <View style={styles.glasses}>
        <StepButton
          icon="remove"
          label="One glass less"
          disabled={count <= 0}
          onPress={() => onAdd(-1)}
        />
        {isLoading ? (
          <SkeletonLoader customStyles={styles.glassLoads} />
        ) : (
          <Glass part={count / target} amount={figure ? `${amount} ${unit}` : '--'} />
        )}
        <StepButton
          icon="add"
          label="One glass more"
          disabled={count >= MOST_GLASSES}
          onPress={() => onAdd(1)}
        />
      </View>
      <DefaultText size={14} style={styles.centred}>
        {`1 Glass  (${isMl ? GLASS_SIZE_ML : OUNCES} ${unit})`}
      </DefaultText>
      {isKnown && count > 0 && !isLoading && footer && (
        <View>
          <BoldText size={16} color={COLORS.blueDark} style={styles.centred}>
            {footer.title}
          </BoldText>
          <DefaultText size={14} color={PALETTE.gray[600]} style={styles.centred}>
            {footer.para}
          </DefaultText>
        </View>
      )}
    </Card>
  );
}

/**
 * The skeleton of the glass has the width and height of the glass itself, so the buttons beside it
 * stay in place when loading ends.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { flexShrink: 1 },
  countLoads: { width: 180, height: 24 },
  bar: {
    height: 6,
    borderRadius: RADIUS.pill,
    overflow: 'hidden',
    backgroundColor: PALETTE.sky[100],
  },
  done: { height: 6, borderRadius: RADIUS.pill, backgroundColor: COLORS.blueLight },
  units: { alignItems: 'center' },
  glasses: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  glassLoads: { width: 100, height: GLASS_HEIGHT, borderRadius: RADIUS.lg },
  centred: { textAlign: 'center' },
});
