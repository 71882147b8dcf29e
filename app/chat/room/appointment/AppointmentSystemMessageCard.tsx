/*
 * Shows an appointment inside the conversation and lets the user answer, cancel, open or join it.
 * The message supplies just an id; the appointment is fetched by it, so the card shows the present
 * state and not that of the time of sending. The functions in `rules` decide from appointment,
 * time and edition which labels and buttons appear, and the card draws their answer. Changes run
 * through `useAppointmentChange`, and their outcome is told in a snackbar.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../../core/config/editions';
import { formatDate } from '../../../core/dates/dates';
import { messageOf } from '../../../core/http/errors';
import { number } from '../../../core/kinds';
import {
  appointmentKeys,
  type ChatAppointment,
  fetchSystemMessageAppointment,
  useAppointmentChange,
  whileOpen,
} from '../../../sessions';
import { useFreshQuery } from '../../../ui/Loaded';
import { Press } from '../../../ui/Press';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useClock } from '../../../ui/useClock';
import {
  actionsOf,
  formatCancelledBy,
  getAppointmentHeadline,
  getAppointmentPill,
  getSessionPill,
  tooShortHint,
} from './rules';

/** An appointment as it stands now, whenever the message about it was sent. */
export const AppointmentSystemMessageCard = memo(
  ({ appointment_id }: { appointment_id: unknown }) => {
    // The id comes out of a message and may be anything. One that cannot be read as a number ends
    // in `Failed` before a query is made.
    const id = number.read(appointment_id);
    return id === undefined ? <Failed /> : <Loader id={id} />;
  },
);

/**
 * A component of its own, because hooks may not be called conditionally: the query exists only
 * where there is a valid id.
 */
function Loader({ id }: { id: number }) {
  // Cards with the same id share one cache entry, so two messages about one appointment show the
  // same state.
  const query = useQuery({
    queryKey: appointmentKeys.card(id),
    queryFn: () => fetchSystemMessageAppointment(id),
    ...whileOpen,
  });
  useFreshQuery(query);
  const { data, isPending } = query;
  // True only until there is a first result or error. A later fetch in the background leaves the
  // card standing.
  if (isPending) {
    return (
      <View style={[styles.card, styles.loading]}>
        <ActivityIndicator color={ACCENT} accessibilityLabel="Loading" />
      </View>
    );
  }
  // Judged by the data and not by the error: if a later fetch fails, the data already there stays
  // on show.
  return data ? <Card id={id} appointment={data} /> : <Failed />;
}

const Failed = () => (
  <Small poppins color={PALETTE.red[600]} style={styles.failed}>
    Something went wrong
  </Small>
);

/**
 * Builds the two callbacks of a change. `told('accepted', 'accept')` reports "Appointment
 * accepted" on success, and on failure hands "Failed to accept appointment" to `messageOf` beside
 * the error.
 */
const told = (done: string, verb: string) => ({
  onDone: () => showSnackbar(`Appointment ${done}`),
  onFailed: (error: Error) => showFailure(messageOf(error, `Failed to ${verb} appointment`)),
});

function Card({ id, appointment }: { id: number; appointment: ChatAppointment }) {
  const navigation = useNavigation();
  // The time is state, not read during drawing, so labels and buttons that depend on it can change
  // while the card is just being looked at.
  const now = useClock(Date.now);
  // One flag for all changes to this appointment: while one runs, Accept, Decline and Cancel are
  // all disabled. The buttons that merely lead to another screen stay usable.
  const { change, isBusy } = useAppointmentChange(id);

  const { status, cancelled_by, ref_appointment_id, type, session } = appointment;
  // `canAnswer` and `canCancel` are drawn independently, so whether Accept, Decline and Cancel may
  // stand side by side is settled in `actionsOf`.
  const { canAnswer, canCancel, canJoin, waitsFor } = actionsOf(
    appointment,
    now,
    isProviderEdition,
  );
  // Asked for only when the status is cancelled, so a leftover `cancelled_by` on another status
  // shows nothing.
  const cancelledBy = status === 'cancelled' ? formatCancelledBy(cancelled_by) : undefined;
  // Compares with null and undefined instead of testing for truth, so an id of 0 would count as
  // well.
  const isRescheduled = ref_appointment_id !== null && ref_appointment_id !== undefined;
  const start = appointment.scheduled_at;
  // Used for the DATE detail and for the spoken names of the buttons. If it comes out empty, the
  // detail shows a dash.
  const date = formatDate(start, 'YYYY-MM-DD');
  // Makes the spoken name of a button unlike that of the same button on another card, as in
  // "Accept, appointment 2026-01-05".
  const subject = `appointment ${date}`;

  // Decline is `reject` in the provider edition and `cancel` in the other, yet both are reported
  // as declined. The session part needs an accepted appointment as well as a session, so `session`
  // can be read there without further checks.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <BoldText size={13} color={COLORS.textColorDark} style={styles.headline}>
          {getAppointmentHeadline(appointment, now, isProviderEdition)}
        </BoldText>
        <Tag {...getAppointmentPill(appointment, now)} />
      </View>
      {cancelledBy || isRescheduled ? (
        <View style={styles.row}>
          {cancelledBy ? (
            <Small poppins color={PALETTE.gray[500]}>{`Cancelled by ${cancelledBy}`}</Small>
          ) : null}
          {isRescheduled ? <Tag label="Rescheduled" /> : null}
        </View>
      ) : null}
      {waitsFor ? (
        <Small poppins color={PALETTE.gray[500]}>{`Awaiting ${waitsFor} confirmation`}</Small>
      ) : null}
      <View style={styles.details}>
        <Detail caption="DATE">{date || '—'}</Detail>
        <Detail caption="TIME SLOT">{formatDate(start, 'hh:mm A') || '—'}</Detail>
        <Detail caption="TYPE">{type?.toUpperCase() || '—'}</Detail>
      </View>
      <View style={styles.row}>
        {canAnswer ? (
          <>
            <ActionButton
              subject={subject}
              label="Accept"
              variant="primary"
              disabled={isBusy}
              onPress={() => change('accept', told('accepted', 'accept'))}
            />
            <ActionButton
              subject={subject}
              label="Decline"
              disabled={isBusy}
              onPress={() =>
                change(isProviderEdition ? 'reject' : 'cancel', told('declined', 'decline'))
              }
            />
          </>
        ) : null}
        {canCancel ? (
          <ActionButton
            subject={subject}
            label="Cancel"
            variant="danger"
            disabled={isBusy}
            onPress={() => change('cancel', told('cancelled', 'cancel'))}
          />
        ) : null}
        <ActionButton
          subject={subject}
          label="View details"
          onPress={() => navigation.navigate('AppointmentView', { appointmentID: appointment.id })}
        />
      </View>
      {status === 'accepted' && session ? (
        <View style={styles.session}>
          <View style={styles.row}>
            <BoldText size={13}>Session</BoldText>
            {type ? <Tag label={type.toUpperCase()} /> : null}
            <View style={styles.end}>
              <Tag {...getSessionPill(session, appointment, now)} />
            </View>
          </View>
          {session.status === 'valid' ? (
            <Small poppins color={PALETTE.emerald[700]}>
              Session completed
            </Small>
          ) : null}
          {tooShortHint(appointment) ? (
            <Small poppins color={PALETTE.amber[700]}>
              {tooShortHint(appointment)}
            </Small>
          ) : null}
          <View style={styles.row}>
            {canJoin ? (
              <ActionButton
                subject={`session ${date}`}
                label="Join Session"
                variant="success"
                onPress={() => navigation.navigate('JoinSession', { uuid: session.uuid })}
              />
            ) : null}
            <ActionButton
              subject={`session ${date}`}
              label="View details"
              onPress={() =>
                navigation.navigate('SessionView', { session_id: session.id, type: session.type })
              }
            />
          </View>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `children` is the value and never blank here, since each caller falls back to a dash.
 */
const Detail = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <View style={styles.detail}>
    <DefaultText size={10} color={PALETTE.gray[500]}>
      {caption}
    </DefaultText>
    <BoldText size={13}>{children}</BoldText>
  </View>
);

interface ActionProps {
  /**
   * Also the beginning of the spoken name, so that what is heard matches what is seen.
   */
  label: string;
  /** Tells it from the same button of other cards, for screen readers. */
  subject: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Limited to the keys of `variants`: a new look is added there and is then accepted here.
   */
  variant?: keyof typeof variants;
}
const ActionButton = ({
  label,
  subject,
  onPress,
  disabled = false,
  variant = 'secondary',
}: ActionProps) => {
  // The order matters: the ground comes first in each pair, the letters second.
  const [backgroundColor, color] = variants[variant];
  return (
    <Press
      accessibilityLabel={`${label}, ${subject}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.action, { backgroundColor }]}
    >
      <BoldText size={13} color={color}>
        {label}
      </BoldText>
    </Press>
  );
};

/**
 * Has to stand above `variants` and `styles`, which read it as soon as the module loads. The
 * components above read it only when they are drawn.
 */
const ACCENT = PALETTE.blue[600];
/**
 * `as const` keeps each entry a pair of fixed length; as plain arrays they would lose their
 * positions in the type.
 */
const variants = {
  primary: [ACCENT, 'white'],
  secondary: [PALETTE.slate[100], PALETTE.slate[700]],
  danger: [PALETTE.rose[50], PALETTE.rose[700]],
  success: [PALETTE.emerald[600], 'white'],
} as const;

/**
 * `loading` is added to `card` and reserves 180 points, so the conversation shifts less when the
 * appointment arrives. Rows wrap, so buttons that do not fit side by side move to the next line.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderLeftWidth: 4,
    borderLeftColor: ACCENT,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  loading: { minHeight: 180, justifyContent: 'center' },
  failed: { textAlign: 'center', paddingVertical: SPACE.sm },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.sm },
  headline: { flex: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.sm },
  end: { marginLeft: 'auto' },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.sm,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightBg,
  },
  // As wide as its words, so that a date stays in one line on a small phone.
  detail: { flexGrow: 1 },
  action: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.md,
  },
  session: {
    gap: SPACE.md,
    paddingTop: SPACE.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: PALETTE.gray[300],
  },
});
