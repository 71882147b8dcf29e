/*
 * Turns the dates of one period into four small cards, and offers a skeleton of the same shape for
 * the time of loading. The calculation is left to `cycleInfo`; here its results are only
 * formatted. Without dates the cards stay in place and show "--", and the caution about the
 * assumed cycle is left out.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import type { Day } from '../../core/dates/day';
import { Disc } from '../../ui/Disc';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, type Hue, PALETTE, SPACE } from '../../ui/theme';
import { Card } from '../parts/Card';
import { cycleInfo } from './periods';

interface Props {
  title: string;
  value: string;
  icon: ComponentProps<typeof MaterialIcons>['name'];
  hue: Hue;
}

/**
 * Title and value are read out as one element, for example "Period Cycle Length: 4 days". The one
 * hue gives three shades: 100 for the disc, 600 for the icon and 700 for the value.
 */
const CycleCard = ({ title, value, icon, hue }: Props) => (
  <Card style={styles.card}>
    <View accessible accessibilityLabel={`${title}: ${value}`} style={styles.content}>
      <Disc color={PALETTE[hue][100]}>
        <MaterialIcons name={icon} size={22} color={PALETTE[hue][600]} />
      </Disc>
      <BoldText size={13} color={COLORS.textColorMid} style={styles.text}>
        {title}
      </BoldText>
      <DefaultText size={14} color={PALETTE[hue][700]} style={styles.text}>
        {value}
      </DefaultText>
    </View>
  </Card>
);

/**
 * Leaves out the year, as the fertile window puts two days on one card: "May 15 - May 21".
 */
const short = (day: Day) => formatDate(day, 'MMM D');
const long = (day: Day) => formatDate(day, 'MMM D, YYYY');

/** What follows from the dates of a period. People plan by it: without a period it says nothing. */
export function CycleCards({ dates }: { dates?: { start: Day; end: Day } }) {
  // Without dates this is undefined, and the values below fall back to "--". A period from
  // 2024-05-04 to 2024-05-07 has a length of 4 days, both ends counted, and the next one is
  // expected on 2024-06-01, 28 days after the start.
  const cycle = dates && cycleInfo(dates);
  return (
    <View style={styles.cards}>
      <CycleCard
        title="Period Cycle Length"
        value={cycle ? `${cycle.cycleLength} days` : '--'}
        icon="timer"
        hue="red"
      />
      <CycleCard
        title="Fertile Window"
        value={cycle ? `${short(cycle.fertileStart)} - ${short(cycle.fertileEnd)}` : '--'}
        icon="event-available"
        hue="orange"
      />
      <CycleCard
        title="Ovulation Day"
        value={cycle ? long(cycle.ovulationDay) : '--'}
        icon="local-florist"
        hue="green"
      />
      <CycleCard
        title="Next Period Expected"
        value={cycle ? long(cycle.nextPeriodStart) : '--'}
        icon="water-drop"
        hue="blue"
      />
      {cycle && (
        <Small poppins color={PALETTE.gray[500]} style={styles.caution}>
          Estimated for a cycle of 28 days. Yours may differ.
        </Small>
      )}
    </View>
  );
}

/**
 * Shares the layout styles of the real cards, so that little moves when the data arrives. The
 * count has to match the number of cards above.
 */
export const CycleCardsWait = () => (
  <Skeletons count={4} style={styles.cards}>
    <Card style={styles.card}>
      <View style={styles.content}>
        <Skeleton style={styles.discLoads} />
        <Skeleton style={styles.lineLoads} />
        <Skeleton style={styles.lineLoads} />
      </View>
    </Card>
  </Skeletons>
);

/**
 * With a basis of 40%, three cards would need 120% of the row, so the third one wraps, and growing
 * fills what two leave free. The caution takes a row of its own.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
  // Two in a row, whatever the width.
  card: { flexGrow: 1, flexBasis: '40%', padding: SPACE.md },
  content: { alignItems: 'center', gap: SPACE.xs },
  text: { textAlign: 'center' },
  discLoads: { width: 40, height: 40, borderRadius: 20 },
  lineLoads: { width: 90, height: 16, marginVertical: 2 },
  caution: { flexBasis: '100%', textAlign: 'center' },
});
