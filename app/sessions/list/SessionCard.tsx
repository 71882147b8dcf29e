/*
 * Draws one appointment or session as a card, along with the placeholder cards shown while a list
 * loads. Nearly every prop is optional, and a part without its data is left out, so upcoming and
 * past lists can use the same card. Banners come first, then the portrait with its badge, the
 * details and, if given, a sign at the right end. The texts of the pending banner depend on the
 * edition of the app and on who asked.
 */
import Feather from '@expo/vector-icons/Feather';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { Disc } from '../../ui/Disc';
import { Portrait } from '../../ui/Portrait';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { useLocalTimes } from '../../ui/useClock';
import type { Appointment, SessionParty } from '../records';

type IconName = ComponentProps<typeof Feather>['name'];

/** How a session or a past appointment stands, at the right end of its card. */
export interface Sign {
  icon: IconName;
  color: string;
  /** What a screen reader says in its place. */
  label: string;
}

/**
 * The card is memoised and its props are compared by identity, so a sign or participant built anew
 * on each render of the list would draw the card again each time.
 */
interface Props {
  /** The other one of the two. */
  participant?: SessionParty;
  service?: { service_name: string };
  /**
   * Sets the badge on the portrait: a camera for video, a speech bubble for any other type, and no
   * badge without one.
   */
  type?: Appointment['type'];
  /**
   * An empty text counts as no time, and a duration of 0 is left out in the same way.
   */
  time?: string;
  /** In minutes. */
  duration?: number;
  sign?: Sign;
  /** One side has still to agree. */
  isPending?: boolean;
  /**
   * Independent of isPending: with both set, the two banners stand one above the other, the
   * pending one first.
   */
  isOngoing?: boolean;
  /**
   * Read just while isPending is set.
   */
  scheduled_by?: Appointment['scheduled_by'];
}

/** One appointment or session, the same in every list. */
export const SessionCard = memo(function SessionCard(props: Props) {
  // Called for its effect on rendering, as it gives nothing back that is used. Since memo stops
  // renders with unchanged props, a fresh reading of the times has to be started from inside the
  // card.
  useLocalTimes();
  const { participant, service, type, time, duration, sign } = props;
  return (
    <View style={styles.card}>
      {props.isPending && <PendingBanner name={participant?.name} by={props.scheduled_by} />}
      {props.isOngoing && <Banner icon="activity" hue="emerald" text="Session is ongoing" />}
      <View style={styles.row}>
        <View>
          <Portrait uri={participant?.img} size={50} />
          {type ? (
            <Disc size={20} style={styles.badge}>
              <Feather
                name={type === 'video' ? 'video' : 'message-circle'}
                size={12}
                color="white"
              />
            </Disc>
          ) : null}
        </View>
        <View style={styles.details}>
          <BoldText size={15} color={COLORS.blueDark} numberOfLines={1}>
            {participant?.name}
          </BoldText>
          {service ? <DefaultText size={11}>{service.service_name}</DefaultText> : null}
          <View style={styles.facts}>
            {time ? <Fact icon="calendar" text={readableTimeDateString(time)} /> : null}
            {duration ? <Fact icon="clock" text={`${duration} min`} /> : null}
          </View>
        </View>
        {sign ? (
          <Feather
            name={sign.icon}
            size={20}
            color={sign.color}
            accessibilityRole="image"
            accessibilityLabel={sign.label}
          />
        ) : null}
      </View>
    </View>
  );
});

/**
 * Both the fact and its text may shrink, so a long date wraps within the card instead of running
 * over its edge.
 */
const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.fact}>
    <Feather name={icon} size={12} color={COLORS.textColorDark} />
    <DefaultText size={11} color={COLORS.textColorDark} style={styles.factText}>
      {text}
    </DefaultText>
  </View>
);

/** Says which side has to answer the request. */
function PendingBanner({ name, by }: { name?: string; by: Appointment['scheduled_by'] }) {
  // The colour tells who asked, not who must answer: in both editions blue stands for a request by
  // the provider and orange for one by the client. A missing by therefore lands in the orange
  // branch, here as a new request.
  if (isProviderEdition) {
    return by === 'provider' ? (
      <Banner icon="check-square" hue="blue" text="Request sent. Awaiting client approval." />
    ) : (
      <Banner icon="alert-circle" hue="orange" text="New appointment request." />
    );
  }
  // An empty name is replaced as well as a missing one, so the text then begins "provider
  // requested an appointment."
  const expert = name || 'provider';
  // Without a word on who asked, it was the client, as the actions beneath have it.
  return by === 'provider' ? (
    <Banner
      icon="check-square"
      hue="blue"
      text={`${expert} requested an appointment. Press "Accept" to confirm.`}
    />
  ) : (
    <Banner
      icon="alert-circle"
      hue="orange"
      text={`Request sent. Awaiting ${expert}'s approval.`}
    />
  );
}

interface BannerProps {
  icon: IconName;
  /**
   * Each hue needs the shades 100 and 700 in PALETTE: the first for the ground, the second for
   * icon and text.
   */
  hue: 'blue' | 'orange' | 'emerald';
  text: string;
}
const Banner = ({ icon, hue, text }: BannerProps) => {
  const ink = PALETTE[hue][700];
  return (
    <View style={[styles.banner, { backgroundColor: PALETTE[hue][100] }]}>
      <Feather name={icon} size={18} color={ink} />
      <DefaultText size={12} color={ink} style={styles.bannerText}>
        {text}
      </DefaultText>
    </View>
  );
};

/** The place of a card while its list loads. */
const SkeletonCard = () => (
  <View style={[styles.card, styles.row]}>
    <Skeleton isStill style={styles.face} />
    <View>
      <Skeleton isStill style={styles.name} />
      <Skeleton isStill style={styles.service} />
    </View>
  </View>
);

/** In place of a list of cards. */
export const SkeletonCards = () => (
  <Skeletons count={8} style={styles.skeletons}>
    <SkeletonCard />
  </Skeletons>
);

/**
 * The placeholder shares card and row with the real card, and its face is 50 wide like the
 * portrait, so little moves when the data arrives. Change the portrait's size and the face must
 * follow, with a radius of half its width to stay round.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.md, padding: SPACE.lg, borderRadius: 20, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    borderWidth: 1,
    borderColor: 'white',
  },
  details: { flex: 1, gap: 2 },
  // On a narrow phone, or in large letters, the duration takes a line of its own.
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: SPACE.xs,
  },
  fact: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  factText: { flexShrink: 1 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    padding: SPACE.sm,
    borderRadius: SPACE.sm,
  },
  bannerText: { flex: 1 },
  skeletons: { gap: SPACE.md, padding: SPACE.lg },
  face: { width: 50, height: 50, borderRadius: 25 },
  name: { width: 100, height: 20 },
  service: { width: 50, height: 15, marginTop: 10 },
});
