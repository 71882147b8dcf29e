/*
 * Wraps a session card with a row of buttons for what can be done now. actionsOf picks the buttons
 * by appointment, time and edition, and the run table turns each into a navigation or a change on
 * the server. Changes go through one hook bound to the appointment's id, whose busy flag lays a
 * loader over the item. Rescheduling is a cancellation followed by a new booking, so it passes
 * through the givenUp functions as well.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { BackDropLoader } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { useInFront } from '../../ui/useGoBack';
import { bookAnew, givenUpText, giveUp, otherOf } from '../booking/givenUp';
import type { Appointment } from '../records';
import { useAppointmentChange } from '../useAppointmentChange';
import { type Action, actionsOf, isOngoing } from './actions';
import { SessionCard } from './SessionCard';

interface Props {
  appointment: Appointment;
  /** For what the list does not know yet. */
  onReload: () => void;
}

/** An appointment that is still to come or under way, with what can be done about it. */
export const AppointmentListItem = memo(function AppointmentListItem(props: Props) {
  const { appointment, onReload } = props;
  const navigation = useNavigation();
  const { id, type, chat_room_id, session_uuid } = appointment;
  const { change, isBusy } = useAppointmentChange(id);
  const inFront = useInFront();
  // Takes the time afresh on each call, so the banner can come and go without new props.
  const isRunning = useClock(() => isOngoing(appointment, Date.now()));
  const other = otherOf(appointment);

  const join = () => {
    // A chat that has no room yet falls through to the session's uuid; with neither there is
    // nothing to open, and the list is asked to load again, as it may hold an old copy.
    if (type === 'chat' && chat_room_id) {
      navigation.navigate('ChatBox', { room_id: chat_room_id });
    } else if (session_uuid) {
      navigation.navigate('JoinSession', { uuid: session_uuid });
    } else {
      showSnackbar('The session is not open yet. Please try again in a moment.');
      onReload();
    }
  };

  const reschedule = () => {
    // Cancels nothing without knowing with whom to book the new time.
    if (!other) return showSnackbar('Something went wrong');
    // The old appointment is cancelled first, and everything else waits for onDone. If the
    // cancellation fails, nothing is given up and no booking is opened.
    change('cancel', {
      onDone: () => {
        // Stands ahead of the check for focus, so the appointment counts as given up even when the
        // user has moved to another screen meanwhile.
        giveUp(appointment);
        // Who is elsewhere may count on it, and not come back here for days.
        if (!navigation.isFocused()) showSnackbar(givenUpText(appointment), { long: true });
        inFront(() => bookAnew(appointment));
      },
    });
  };

  // Builds the options for a change that ends with a short message.
  const told = (text: string) => ({ onDone: () => showSnackbar(text) });
  // The type asks for a handler for each Action, so a new one fails to compile until it is added
  // here and in LOOKS.
  const run: Record<Action, () => void> = {
    Join: join,
    Reschedule: reschedule,
    Accept: () => change('accept', told('Appointment accepted successfully.')),
    // The button says Decline, but the change is called reject.
    Decline: () => change('reject', told('Appointment declined successfully.')),
    // Has no message of its own here, unlike the two above.
    Cancel: () => change('cancel'),
  };
  // An absent name is filtered out, so the label reads "Join, " and the time, without a stray
  // comma between.
  const about = [other?.name, readableTimeDateString(appointment.time)].filter(Boolean).join(', ');
  // Worked out when the item renders, so the buttons are as recent as the last render.
  const actions = actionsOf(appointment, Date.now(), isProviderEdition);
  return (
    <View style={styles.item}>
      <Press onPress={() => navigation.navigate('AppointmentView', { appointmentID: id })}>
        <SessionCard
          participant={other}
          service={appointment.Service}
          type={type}
          time={appointment.time}
          duration={appointment.duration}
          isPending={appointment.status === 'pending'}
          isOngoing={isRunning}
          scheduled_by={appointment.scheduled_by}
        />
      </Press>
      {actions.length > 0 && (
        <View style={styles.actions}>
          {actions.map((action) => (
            <ActionButton key={action} action={action} about={about} onPress={run[action]} />
          ))}
        </View>
      )}
      {isBusy && <BackDropLoader style={styles.busy} />}
    </View>
  );
});

/**
 * The keys are also the words on the buttons, so renaming an action changes what users read.
 */
const LOOKS: Record<Action, { icon: ComponentProps<typeof Feather>['name']; color: string }> = {
  Join: { icon: 'play-circle', color: PALETTE.emerald[600] },
  Reschedule: { icon: 'clock', color: COLORS.blueDark },
  Accept: { icon: 'check-circle', color: COLORS.blueDark },
  Cancel: { icon: 'slash', color: PALETTE.gray[500] },
  Decline: { icon: 'slash', color: PALETTE.gray[500] },
};

interface ActionProps {
  action: Action;
  /** The appointment, for screen readers: each has the same buttons. */
  about: string;
  onPress: () => void;
}

function ActionButton({ action, about, onPress }: ActionProps) {
  const { icon, color } = LOOKS[action];
  return (
    <Press accessibilityLabel={`${action}, ${about}`} onPress={onPress} style={styles.action}>
      <Feather name={icon} size={18} color={color} />
      <BoldText size={14} color={color}>
        {action}
      </BoldText>
    </Press>
  );
}

const styles = StyleSheet.create({
  item: { borderRadius: 20, backgroundColor: 'white' },
  actions: {
    marginHorizontal: SPACE.lg,
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: COLORS.lightGrey,
  },
  action: {
    minHeight: TOUCH + 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
  },
  busy: { borderRadius: 20 },
});
