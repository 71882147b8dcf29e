/*
 * Loads one appointment by the id in the route and draws it as a card, with buttons below for what
 * the viewer may still do. The query result passes through Loaded, which picks between the
 * skeleton, an error with retry, and Details. Details draws the facts and hands the same record to
 * StateBlock for its standing and to Actions for its buttons. Actions asks offersFor what is
 * allowed at the present time and sends a choice through useAppointmentChange, whose outcome ends
 * in a snackbar.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { formatDate } from '../../core/dates/dates';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { ButtonPair } from '../../ui/ButtonPair';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { Loaded } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Portrait } from '../../ui/Portrait';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { appointmentKeys, fetchAppointment } from '../appointmentApi';
import { whileOpen } from '../appointmentNews';
import type { Appointment } from '../records';
import { useAppointmentChange } from '../useAppointmentChange';
import { offersFor } from './rules';
import { StateBlock } from './StateBlock';

/** One appointment, with what the viewer can still do about it. */
export function AppointmentView() {
  const { appointmentID: id } = useParams<'AppointmentView'>();
  // The id is part of the key, so each appointment has its own cache entry and a change of id
  // reads another one instead of showing the former record.
  const query = useQuery({
    queryKey: appointmentKeys.detail(id),
    queryFn: () => fetchAppointment(id),
    ...whileOpen,
  });
  // Details is keyed by id, so React mounts it anew when the screen gets another appointment.
  // State held below it, such as a running change in Actions, does not carry over to the next
  // record.
  return (
    <Page title={null}>
      <Loaded
        query={query}
        waiting={<Waiting />}
        failed={(error, retry) => <ErrorFallback error={error} action={{ action: retry }} />}
      >
        {(appointment) => <Details key={id} appointment={appointment} />}
      </Loaded>
    </Page>
  );
}

/**
 * The buttons stand outside the ScrollView, so they keep their place while the card scrolls.
 * Duration, type and both people may be missing: no duration, or 0, drops its line, a missing type
 * shows a question mark with "Unknown", and a missing person still gets a Portrait, without a uri.
 * A type other than "chat" gets the video icon, and its label is the type with a capital first
 * letter: "chat" becomes "Chat".
 */
function Details({ appointment }: { appointment: Appointment }) {
  const { time, duration, type, User, Provider } = appointment;
  return (
    <>
      <ScrollView style={styles.fill} contentContainerStyle={styles.body}>
        <View style={styles.card}>
          <BoldText size={22} accessibilityRole="header">
            {formatDate(time, 'MMM D YYYY,')}
          </BoldText>
          <BoldText size={17}>{formatDate(time, 'h:mm A')}</BoldText>
          {duration ? (
            <DefaultText size={14} color={PALETTE.gray[500]}>
              {`(${duration} mins)`}
            </DefaultText>
          ) : null}
          <View style={styles.type}>
            <Feather
              name={!type ? 'help-circle' : type === 'chat' ? 'message-circle' : 'video'}
              size={18}
              color={COLORS.blueDark}
            />
            <DefaultText size={15} color={COLORS.blueDark}>
              {type ? type.charAt(0).toUpperCase() + type.slice(1) : 'Unknown'}
            </DefaultText>
          </View>
          <View style={styles.people}>
            <Portrait uri={User?.img} size={PICTURE} />
            <Portrait uri={Provider?.img} size={PICTURE} />
          </View>
          <StateBlock appointment={appointment} />
        </View>
      </ScrollView>
      <Actions appointment={appointment} />
    </>
  );
}

/**
 * At most one of the two feet shows. Answering needs a pending appointment and the provider
 * edition, while cancelling needs an accepted one, or a pending one outside that edition. One
 * isBusy covers all the buttons, so a second change cannot be pressed while the first is running.
 */
function Actions({ appointment }: { appointment: Appointment }) {
  const { change, isBusy } = useAppointmentChange(appointment.id);
  // Builds the callbacks for one change from its past participle: "rejected" gives "Appointment
  // rejected successfully." The words passed to change are the actions themselves, "reject",
  // "accept" and "cancel", and must not be mixed up with these.
  const told = (done: string) => ({
    onDone: () => showSnackbar(`Appointment ${done} successfully.`),
    onFailed: (error: Error) => showFailure(messageOf(error, 'Something went wrong.')),
  });
  // A function and not a value, so that Date.now() is read at each call. An accepted appointment
  // at 15:00 can be cancelled at 12:00, when exactly 3 hours are left, but no longer a minute
  // later, though the record itself has not changed.
  const offers = () => offersFor(appointment, Date.now(), isProviderEdition);
  // Each clock gets a plain boolean. The object from offersFor is new at every call and would
  // never compare equal to the one before.
  const canAnswer = useClock(() => offers().canAnswer);
  const canCancel = useClock(() => offers().canCancel);
  return (
    <>
      {canAnswer && (
        <KeyboardFoot>
          <ButtonPair
            no={{
              label: 'Decline',
              disabled: isBusy,
              onPress: () => change('reject', told('rejected')),
            }}
            yes={{
              label: 'Accept',
              disabled: isBusy,
              onPress: () => change('accept', told('accepted')),
            }}
          />
        </KeyboardFoot>
      )}
      {canCancel && (
        <KeyboardFoot>
          <FormButton
            isOutlined
            label="Cancel"
            tone="danger"
            disabled={isBusy}
            onPress={() => change('cancel', told('cancelled'))}
          />
        </KeyboardFoot>
      )}
      {isBusy && <BackDropLoader isPatient />}
    </>
  );
}

/**
 * Borrows the body, card and people styles of the loaded view, so the card keeps its padding and
 * the two pictures their places when the data arrives. A change to the lines in Details needs a
 * matching bone here.
 */
const Waiting = () => (
  <Skeletons style={styles.body}>
    <View style={styles.card}>
      <Skeleton style={{ width: 160, height: 26 }} />
      <Skeleton style={{ width: 90, height: 20 }} />
      <Skeleton style={{ width: 70, height: 16 }} />
      <Skeleton style={{ width: 80, height: 18, marginTop: SPACE.sm }} />
      <View style={styles.people}>
        <Skeleton style={styles.pictureBone} />
        <Skeleton style={styles.pictureBone} />
      </View>
      <Skeleton style={{ width: 220, height: 18, marginTop: SPACE.lg }} />
      <Skeleton style={{ width: 140, height: 28, borderRadius: 14, marginTop: SPACE.sm }} />
    </View>
  </Skeletons>
);

/**
 * Must stand above the styles, which read it as soon as the module loads. The components above
 * read it only when they render.
 */
const PICTURE = 72;

/**
 * The bone's radius is half its side, 36 of 72, which makes it a circle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { padding: SPACE.lg },
  card: {
    alignItems: 'center',
    gap: SPACE.xs,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  type: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, marginTop: SPACE.sm },
  people: { flexDirection: 'row', gap: SPACE.lg, marginTop: SPACE.lg },
  pictureBone: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
});
