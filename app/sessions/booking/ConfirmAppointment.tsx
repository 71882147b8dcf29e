/*
 * Shows a preview of the chosen hour and sends the booking when the user confirms. The route
 * brings the hour and the three ids, which feed the preview query, the booking itself and the key
 * under which the booking is tracked. That key also lets the screen notice a pending request for
 * another hour and hold back the button. The state of the booking drives ConfirmButton and, on
 * success, opens Submitted, which leads out of the booking.
 */
import Feather from '@expo/vector-icons/Feather';
import { useMutationState, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { Loaded } from '../../ui/Loaded';
import { ModalScreen } from '../../ui/ModalScreen';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { Tick } from '../../ui/Tick';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { appointmentKeys, fetchDetails } from '../appointmentApi';
import { sessionKeys } from '../sessionApi';
import { book } from './book';
import { Preview, PreviewSkeleton } from './Preview';
import { useLeaveBooking } from './useLeaveBooking';

/** Shows what is about to be booked, and books it. */
export function ConfirmAppointment() {
  const { date, type, zone, ref_id, userID, providerID, serviceID } =
    useParams<'ConfirmAppointment'>();
  const parties = { userID, providerID, serviceID };
  // Hour and parties are both in the key, so a preview for one hour is never shown for another.
  // Query keys are compared by content, so it does no harm that parties is a new object at each
  // render.
  const preview = useQuery({
    queryKey: appointmentKeys.preview(date, parties),
    queryFn: () => fetchDetails(parties, date),
  });

  const leave = useLeave();
  // In the provider edition a ref_id rules the booking out. Outside it, the ref_id is sent along
  // with the request.
  const isRefused = isProviderEdition && ref_id !== undefined;
  // Leaving is a side effect and has to wait until the render is over, hence the effect.
  useEffect(() => {
    if (!isRefused) return;
    showSnackbar('Not authorized to create appointment');
    leave();
  }, [isRefused, leave]);

  // On unless the user unticks it. The value goes out with the booking as call_reminder.
  const [wantsReminder, setWantsReminder] = useState(true);
  const time = readableTimeDateString(date);
  // The common start of the keys of all bookings with these three parties. The hour is appended
  // for a single booking, and must stay last because the search below reads it from the end.
  const subject = ['booking', serviceID, providerID, userID];
  const booking = useChange({
    about: [...subject, date],
    done: `Your appointment request for ${time} has been submitted`,
    lost: `Your appointment on ${time} was not booked`,
    mutationFn: () => book({ ...parties, date, type, ref_id, call_reminder: wantsReminder }),
    // After a failure the mutation is neither pending nor successful, so the button is back at
    // "ready" and the user can try again.
    onError: (error) => showFailure(messageOf(error)),
    // The hour is taken, by this or somebody else, and its user may look at one of these by now.
    onSettled: () => {
      // One key after another is marked as stale, without waiting for the refetches, so the
      // booking does not stay busy until they are done.
      const { allSlots, current } = appointmentKeys;
      for (const queryKey of [allSlots(), current(), sessionKeys.appointments()]) {
        void queryClient.invalidateQueries({ queryKey });
      }
    },
  });

  // Books nothing while a request for another hour with the same expert is on its way: it may be booked.
  const other = useMutationState({
    filters: { mutationKey: subject, status: 'pending' },
    select: ({ options }) => String(options.mutationKey?.at(-1)),
  }).find((hour) => hour !== date);

  // Success is asked for before pending, and anything else counts as ready. Submitted stands
  // outside Loaded, so it does not depend on the state of the preview.
  return (
    <Page title="Appointment Details">
      <Loaded
        query={preview}
        waiting={<PreviewSkeleton type={type} />}
        failed={(error, retry) => (
          <ErrorFallback message={messageOf(error)} error={error} action={{ action: retry }} />
        )}
      >
        {(data) => (
          <>
            <ScrollView style={styles.fill} contentContainerStyle={styles.body}>
              <Preview preview={data} date={date} zone={zone} type={type} />
            </ScrollView>
            <KeyboardFoot>
              <Tick
                label="Get a reminder for this appointment"
                isTicked={wantsReminder}
                onPress={() => setWantsReminder(!wantsReminder)}
              />
              {other && (
                <DefaultText size={14} color={PALETTE.orange[800]}>
                  {`Your request for ${readableTimeDateString(other)} is still on its way.`}
                </DefaultText>
              )}
              <ConfirmButton
                disabled={other !== undefined}
                state={booking.isSuccess ? 'done' : booking.isPending ? 'busy' : 'ready'}
                onPress={() => booking.mutate()}
              />
            </KeyboardFoot>
          </>
        )}
      </Loaded>
      <Submitted isVisible={booking.isSuccess} />
    </Page>
  );
}

/**
 * The keys are the possible states of the button, and ButtonProps takes its type from them. The
 * label for "busy" starts with a no-break space, which keeps it off the spinner before it.
 */
const LOOKS = {
  ready: { label: 'Confirm', color: COLORS.blueDark },
  busy: { label: '\u00a0Confirming...', color: COLORS.blueDark },
  done: { label: 'Confirmed', color: PALETTE.green[700] },
};

interface ButtonProps {
  state: keyof typeof LOOKS;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Once done, the button loses its handler but is not passed as disabled: it keeps its "Confirmed"
 * look, and a further press cannot book again. Assistive technology hears it as disabled in every
 * state but "ready".
 */
function ConfirmButton({ state, disabled, onPress }: ButtonProps) {
  const { label, color } = LOOKS[state];
  return (
    <Press
      accessibilityRole="button"
      aria-disabled={disabled || state !== 'ready'}
      disabled={disabled}
      isBusy={state === 'busy'}
      onPress={state === 'done' ? undefined : onPress}
      style={[styles.confirm, { backgroundColor: color }]}
    >
      {state === 'busy' && <ActivityIndicator color="white" />}
      <BoldText size={15} color="white">
        {label}
      </BoldText>
    </Press>
  );
}

function Submitted({ isVisible }: { isVisible: boolean }) {
  // The booking stays successful, so isVisible does not turn false again. This flag is what lets
  // the dialog close.
  const [isClosed, setClosed] = useState(false);
  const leaveBooking = useLeaveBooking();
  // The OK button and the dialog's own onClose both come through here, so either way of closing
  // also leaves the booking.
  const close = () => {
    setClosed(true);
    leaveBooking();
  };
  return (
    <ModalScreen modalVisible={isVisible && !isClosed} onClose={close}>
      <View style={styles.box}>
        <Feather name="check-circle" size={56} color={PALETTE.green[700]} />
        <BoldText size={18} accessibilityRole="header" style={styles.centred}>
          Request Submitted
        </BoldText>
        <DefaultText size={14} color={PALETTE.gray[600]} style={styles.centred}>
          The appointment request has been submitted. Please wait for the provider to accept the
          request.
        </DefaultText>
        <FormButton label="OK" onPress={close} style={styles.ok} />
      </View>
    </ModalScreen>
  );
}

/**
 * The dialog takes 86% of the width but stops at 400, which it reaches on screens wider than about
 * 465.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { padding: SPACE.lg },
  confirm: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
  },
  box: {
    width: '86%',
    maxWidth: 400,
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  centred: { textAlign: 'center' },
  ok: { minWidth: 140 },
});
