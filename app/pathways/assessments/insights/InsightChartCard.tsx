/*
 * Draws the scores of one parameter over a window of time, with buttons that step to the window
 * before or after. The window is held in state and goes into both the query key and the read, so a
 * step only has to replace it and the matching points follow. Where a step may lead is left to
 * stepFrom, which gives nothing at the ends of the charts. The opening window counts at mount
 * only; after that the card moves by its own steps.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { InfoPop } from '../../../ui/InfoPop';
import { RetryLine } from '../../../ui/Loaded';
import { BackDropLoader } from '../../../ui/loaders';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, FILL, PALETTE, SPACE } from '../../../ui/theme';
import {
  assessmentKeys,
  getEntryParameterGraphData,
  type InsightParameter,
  type Whose,
} from '../api';
import { ScoreChart } from '../ScoreChart';
import { veil } from '../veil';
import { type ChartWindow, labelOf, type Period, stepFrom } from './windows';

interface Props extends ChartWindow, Whose {
  parameter: InsightParameter;
  period: Period;
}

/** The scores of one parameter, from its latest window on. */
export function InsightChartCard({ parameter, period, userId, ...opening }: Props) {
  // Later values of start and end in the props are not taken up. The parent has to give the card
  // another key to open it elsewhere, or a changed period would meet a window of the old length.
  const [shown, setShown] = useState<ChartWindow>({ start: opening.start, end: opening.end });
  const { start, end } = shown;
  const points = useQuery({
    queryKey: assessmentKeys.graph(parameter.id, start, end, { userId }),
    queryFn: () => getEntryParameterGraphData(parameter.id, start, end, { userId }),
  });
  // True only while there are no points to draw. A window that is read again keeps its chart
  // without the veil. A retry after a failure sets it again, which hides the retry line until the
  // answer is in.
  const isWaiting = points.isFetching && !points.data;
  // The target is worked out from the window on screen at each render. With the present in March
  // 2024 and February shown by month, -1 gives January; from January it gives undefined, since
  // that would leave the current year, and the button goes off.
  const step = (direction: -1 | 1) => ({
    to: stepFrom(shown, period, direction),
    isWaiting: points.isFetching,
    onStep: setShown,
  });
  const { name, description, range_text, min_score, max_score } = parameter;
  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <BoldText size={16} style={styles.name}>
          {name}
        </BoldText>
        {description ? <InfoPop label={`About ${name}`} text={description} /> : null}
      </View>
      {range_text ? (
        <BoldText size={10} color={PALETTE.gray[500]}>
          {range_text}
        </BoldText>
      ) : null}
      <View>
        <ScoreChart
          points={points.data ?? NONE}
          min_score={min_score}
          max_score={max_score}
          description={name}
          height={210}
        />
        {points.data?.length === 0 && (
          <View style={styles.note}>
            <DefaultText size={14} color={PALETTE.gray[500]} style={styles.words}>
              No entry found
            </DefaultText>
          </View>
        )}
        {points.error && !points.data && !isWaiting && (
          <View style={styles.note}>
            <View style={styles.words}>
              <RetryLine error={points.error} retry={() => void points.refetch()} />
            </View>
          </View>
        )}
      </View>
      <View style={styles.steps}>
        <Step icon="chevron-left" label={`Previous ${period}`} {...step(-1)} />
        <BoldText size={14} style={styles.window}>
          {labelOf(shown, period)}
        </BoldText>
        <Step icon="chevron-right" label={`Next ${period}`} {...step(1)} />
      </View>
      {isWaiting && <BackDropLoader isPatient style={veil} />}
    </Card>
  );
}

/**
 * One array for all renders, so the chart is handed the same empty list for as long as a window
 * has no points.
 */
const NONE: never[] = [];

interface StepProps {
  icon: 'chevron-left' | 'chevron-right';
  label: string;
  /** Nothing where the charts end. */
  to: ChartWindow | undefined;
  /**
   * Wider than the card's own isWaiting: it holds during each read, also one that renews points
   * already shown.
   */
  isWaiting: boolean;
  onStep: (to: ChartWindow) => void;
}
const Step = ({ icon, label, to, isWaiting, onStep }: StepProps) => {
  // The check of the target is repeated in onPress because the type still allows undefined there.
  const isOff = isWaiting || !to;
  return (
    <ToolButton label={label} disabled={isOff} onPress={() => to && onStep(to)}>
      <Feather name={icon} size={25} color={isOff ? COLORS.grey : COLORS.textColorDark} />
    </ToolButton>
  );
};

/**
 * With box-none the note itself takes no touches, so they reach the chart around the words, while
 * the retry line can still be pressed.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  title: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  name: { flex: 1 },
  note: { ...FILL, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  // The lines of the chart do not run through them.
  words: { padding: SPACE.sm, backgroundColor: 'white' },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  window: { flexShrink: 1, textAlign: 'center' },
});
