/*
 * Draws the summary of an appointment before it is booked: both people, then a card with service,
 * time, duration and type. Preview fills the card with values and PreviewSkeleton with grey bars,
 * and both go through Rows, so the layout is the same before and after loading. ElsewhereText adds
 * a second line to the time when the zone of choice reads differently from the usual one.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate, readableTimeDateString } from '../../core/dates/dates';
import { inZone } from '../../core/dates/zones';
import { Portrait } from '../../ui/Portrait';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import type { BookingPreview } from '../records';
import type { Kind } from './slots';

/**
 * The date and type come from the caller and not from the loaded preview, which supplies only the
 * people and the service.
 */
interface Props {
  preview: BookingPreview;
  date: string;
  /** Where the time was chosen. */
  zone?: string;
  type: Kind;
}

/** The appointment about to be booked: who, for what, when and how. */
export const Preview = ({ preview: { user, provider, service }, date, zone, type }: Props) => (
  <>
    <View style={styles.people}>
      <Portrait uri={user.img} size={PICTURE} />
      <Portrait uri={provider.img} size={PICTURE} />
    </View>
    <BoldText size={15} style={styles.names}>
      {`${user.name} <> ${provider.name}`}
    </BoldText>
    <Rows
      type={type}
      values={{
        Service: <ValueText>{service.name}</ValueText>,
        Time: (
          <>
            <ValueText>{readableTimeDateString(date)}</ValueText>
            <ElsewhereText date={date} zone={zone} />
          </>
        ),
        Duration: <ValueText>{service.duration ? `${service.duration} minutes` : ''}</ValueText>,
        Type: <ValueText>{type === 'chat' ? 'Chat' : 'Video'}</ValueText>,
      }}
    />
  </>
);

/** The same time in the zone in which it was chosen, where that is another one. */
function ElsewhereText({ date, zone }: Pick<Props, 'date' | 'zone'>) {
  // Both times are written with this one pattern and compared as text. Two zones with different
  // names but the same reading therefore count as the same, and no second line appears. Without a
  // zone there is nothing to compare either.
  const pattern = 'MMM DD at HH:mm';
  const there = zone && formatDate(inZone(zone, date), pattern);
  if (!there || there === formatDate(date, pattern)) return null;
  // The place is the last part of the zone's name, with spaces for underscores:
  // "America/Argentina/Buenos_Aires" becomes "Buenos Aires".
  return (
    <Small poppins color={PALETTE.gray[500]} style={styles.valueText}>
      {`${there} in ${zone.split('/').at(-1)?.replaceAll('_', ' ')}`}
    </Small>
  );
}

/**
 * Takes the type because it is known before the preview loads, so the last row has its right icon
 * from the start. The one bar element can stand in all four rows, as React elements are only
 * descriptions.
 */
export const PreviewSkeleton = ({ type }: { type: Kind }) => {
  const bar = <Skeleton style={styles.valueBone} />;
  return (
    <Skeletons style={styles.waiting}>
      <View style={styles.people}>
        <Skeleton style={styles.pictureBone} />
        <Skeleton style={styles.pictureBone} />
      </View>
      <Skeleton style={styles.namesBone} />
      <Rows type={type} values={{ Service: bar, Time: bar, Duration: bar, Type: bar }} />
    </Skeletons>
  );
};

const ValueText = ({ children }: { children: ReactNode }) => (
  <BoldText size={14} color={COLORS.textColorMid} style={styles.valueText}>
    {children}
  </BoldText>
);

/**
 * The names serve as keys of the values, as React keys and as the labels on screen, so renaming
 * one changes what the user reads.
 */
type Field = 'Service' | 'Time' | 'Duration' | 'Type';
type Icon = ComponentProps<typeof Feather>['name'];

/**
 * The array fixes the order of the rows, whatever the order of the values. The Record type makes
 * callers supply all four, but an empty one is allowed: a service without a duration keeps its row
 * with a blank value.
 */
function Rows({ type, values }: { type: Kind; values: Record<Field, ReactNode> }) {
  const icons: [Field, Icon][] = [
    ['Service', 'clipboard'],
    ['Time', 'calendar'],
    ['Duration', 'clock'],
    ['Type', type === 'chat' ? 'message-circle' : 'video'],
  ];
  // The line is drawn on top of each row but the first, so the card has lines between rows and
  // none at its edges.
  return (
    <View style={styles.card}>
      {icons.map(([field, icon], i) => (
        <View key={field} style={[styles.row, i > 0 && styles.line]}>
          <Feather name={icon} size={18} color={COLORS.blueDark} />
          <DefaultText size={14} color={PALETTE.gray[500]}>
            {field}
          </DefaultText>
          <View style={styles.value}>{values[field]}</View>
        </View>
      ))}
    </View>
  );
}

/**
 * Shared by the portraits and their bones, so the pictures do not change size on loading. It has
 * to be defined before the styles, which use it at once.
 */
const PICTURE = 72;

/**
 * The value takes the rest of the row and aligns to its end, so long text wraps there without
 * pushing the icon and label. A row is at least 56 high but grows with a second line under the
 * time.
 */
const styles = StyleSheet.create({
  waiting: { flex: 1, padding: SPACE.lg },
  people: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: SPACE.lg,
    marginVertical: SPACE.md,
  },
  names: { textAlign: 'center' },
  card: {
    marginTop: SPACE.xl,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: PALETTE.gray[200] },
  value: { flex: 1, alignItems: 'flex-end', paddingVertical: SPACE.sm },
  valueText: { textAlign: 'right' },
  pictureBone: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  namesBone: { alignSelf: 'center', width: 220, height: 20 },
  valueBone: { width: 120, height: 18 },
});
