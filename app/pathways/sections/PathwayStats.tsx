/*
 * Draws rows of three coloured cards, each with a title, a figure and an icon: one row for a
 * client, one for an expert. Both take figures that are already loaded and hand them to StatCard,
 * which sees to long titles and figures. Missing figures are replaced before they reach a card, by
 * 0 or, where completed and total are written as a pair, by a dash.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { BoldText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { PathwayStats as Stats } from '../records';
import { pathwayTexts } from '../texts';

interface CardProps {
  title: string;
  value: number | string;
  icon: ReactElement;
  /** From the left edge to the right. */
  colors: [string, string];
}

/**
 * The card is one element to a screen reader, which reads title and figure together, as in "Your
 * Rank: 3". The figure shrinks with its length: up to 4 characters keep size 22, as 90 / 4 is
 * 22.5, while the 5 of "10/12" get 18.
 */
const StatCard = ({ title, value, icon, colors }: CardProps) => (
  <View
    accessible
    accessibilityLabel={`${title}: ${value}`}
    style={[styles.card, { backgroundImage: `linear-gradient(to right, ${colors.join(', ')})` }]}
  >
    <BoldText
      size={11}
      maxFontSizeMultiplier={1.2}
      numberOfLines={2}
      adjustsFontSizeToFit
      color="white"
    >
      {title}
    </BoldText>
    <View style={styles.foot}>
      <BoldText
        // A browser does not make it fit.
        size={Math.min(22, 90 / String(value).length)}
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.2}
        color="white"
        style={styles.value}
      >
        {value}
      </BoldText>
      {icon}
    </View>
  </View>
);

/**
 * Elements do not change once made, so the cards of both rows can share these two.
 */
const done = <MaterialIcons name="check-circle" size={24} color="white" />;
const stars = <MaterialIcons name="stars" size={24} color="white" />;

/**
 * The type is written out because a bare array would be inferred as string[], which does not fit
 * the pair that StatCard asks for.
 */
const BLUE: CardProps['colors'] = [PALETTE.blue[700], PALETTE.blue[600]];
const SKY: CardProps['colors'] = [PALETTE.sky[800], PALETTE.sky[700]];
const GOLD: CardProps['colors'] = [PALETTE.amber[800], PALETTE.amber[700]];
const VIOLET: CardProps['colors'] = [PALETTE.violet[700], PALETTE.violet[600]];

/** What a client has done today, what is left, and what they have earned. */
export const PathwayStats = memo(({ stats }: { stats: Stats }) => {
  const t = usePageTexts(pathwayTexts);
  // The middle card shows what is left: 5 in all with 2 completed gives 3. An undefined figure
  // makes the subtraction NaN, which || 0 turns into 0.
  const { total_activity: all, completed_activity: completed, total_point } = stats;
  return (
    <View style={styles.row}>
      <StatCard title={t['activity-completed']} value={completed ?? 0} icon={done} colors={BLUE} />
      <StatCard
        title={t['todays-activity']}
        value={Number(all) - Number(completed) || 0}
        icon={<MaterialIcons name="explore" size={24} color="white" />}
        colors={SKY}
      />
      <StatCard title={t['quelmo-points']} value={total_point ?? 0} icon={stars} colors={GOLD} />
    </View>
  );
});

/** An expert's standing. */
export function ProviderPathwayStats({ stats }: { stats: Stats & { provider_rank?: number } }) {
  // Score and rank fall back to 0, but the pair uses dashes, so that an unknown total does not
  // read as "2/0".
  const t = usePageTexts(pathwayTexts);
  return (
    <View style={styles.row}>
      <StatCard
        title={t['provider-score']}
        value={stats.total_point ?? 0}
        icon={stars}
        colors={GOLD}
      />
      <StatCard
        title={t['your-rank']}
        value={stats.provider_rank ?? 0}
        icon={<Ionicons name="medal" size={24} color="white" />}
        colors={VIOLET}
      />
      <StatCard
        title={t['activity-completed']}
        value={`${stats.completed_activity ?? '–'}/${stats.total_activity ?? '–'}`}
        icon={done}
        colors={BLUE}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.sm },
  card: {
    flex: 1,
    minHeight: 100,
    justifyContent: 'space-between',
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  // A long figure keeps the line to itself, with the icon above it.
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  value: { maxWidth: '100%' },
});
