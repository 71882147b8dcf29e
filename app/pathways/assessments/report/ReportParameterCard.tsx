/*
 * Draws one parameter of a report as a card with its name, its graph and a verdict in words. The
 * score of this entry feeds both the ring and the verdict, while a bar or line chart draws the
 * parameter's values. A graph_type other than the three handled leaves only the text.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import type { EntryReport, ReportParameter } from '../api';
import { ScoreChart } from '../ScoreChart';
import { bandText, scoreOf } from './bands';
import { ScoreRing } from './ScoreRing';

interface Props {
  entry: EntryReport['entry'];
  parameter: ReportParameter;
}

/** What a report says of one parameter: its scores, and what this entry's score means. */
export function ReportParameterCard({ entry, parameter }: Props) {
  // What is not picked out here, the id included, ends up in limits and is passed on to bandText
  // and ScoreChart. It is spread last on the chart, so a field named like one of the props before
  // it would replace that prop.
  const { name, description, graph_type, values, ...limits } = parameter;
  const score = scoreOf(entry, parameter.id);
  const verdict = bandText(score, limits);
  return (
    <Card style={styles.card}>
      <BoldText size={20} color={COLORS.blueDark}>
        {name}
      </BoldText>
      {description ? (
        <DefaultText size={14} color={PALETTE.gray[600]}>
          {description}
        </DefaultText>
      ) : null}
      {(graph_type === 'bar' || graph_type === 'line') && (
        <ScoreChart kind={graph_type} points={values} label={name} height={220} {...limits} />
      )}
      {graph_type === 'progress_bar' && (
        <View style={styles.ring}>
          <ScoreRing value={score} maxScore={limits.high_score} size={150} />
        </View>
      )}
      {verdict ? <BoldText size={14}>{verdict}</BoldText> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.sm },
  ring: { alignItems: 'center', marginVertical: 20 },
});
