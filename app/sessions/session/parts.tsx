/*
 * Shared building blocks for showing how a session stands: its time as text, a coloured notice
 * box, a quiet text action, a row for a running session and a notice for an expired one. They hold
 * no state of their own and work from their props. The running row alone reaches further: it looks
 * up a chat room in the store and leaves the current screen for the chat or the video session.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { sameId, typedUseSelector } from '../../core/store';
import { FormButton } from '../../ui/FormButton';
import { Press } from '../../ui/Press';
import { DefaultText, H5 } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import type { Session } from '../records';

// What the two editions' screens of a session are made of.

export const LOCKED = 'This session has been locked. No actions will be accepted.';

/** When a session is, or was. */
export function timeOf({ scheduled_at, time }: Session): string {
  // Any empty scheduled_at, null and '' included, falls through to time. With neither set the
  // result is '', so callers can render it without a check.
  const moment = scheduled_at || time;
  return moment ? readableTimeDateString(moment) : '';
}

/**
 * The keys are the tones that a box accepts, so a new entry here is at once a valid tone. The
 * const assertion keeps the icon names literal, as Feather's name prop needs them.
 */
const TONES = {
  blue: { icon: 'info', ink: PALETTE.blue[700], ground: PALETTE.blue[100] },
  red: { icon: 'alert-triangle', ink: PALETTE.red[600], ground: PALETTE.red[100] },
  grey: { icon: 'clock', ink: PALETTE.slate[600], ground: PALETTE.slate[100] },
} as const;

/**
 * The texts double as React keys, so the strings given to one box must differ from each other. In
 * the red tone only title and icon take the ink, while the paragraphs keep the default text
 * colour.
 */
interface BoxProps {
  tone: keyof typeof TONES;
  /**
   * Takes the place of the tone's own icon.
   */
  icon?: ComponentProps<typeof Feather>['name'];
  /** What matters most, in the box's own colour. */
  title?: string;
  /** Each is a paragraph. */
  texts?: string[];
  children?: ReactNode;
}

/** Says how a session stands. */
export function Box({ tone, icon, title, texts = [], children }: BoxProps) {
  const { ink, ground, icon: usual } = TONES[tone];
  return (
    <View style={[styles.box, { backgroundColor: ground }]}>
      <Feather name={icon ?? usual} size={22} color={ink} />
      <View style={styles.words}>
        {title && (
          <H5 poppins color={ink}>
            {title}
          </H5>
        )}
        {texts.map((text) => (
          <DefaultText key={text} size={14} color={tone === 'red' ? undefined : ink}>
            {text}
          </DefaultText>
        ))}
        {children}
      </View>
    </View>
  );
}

interface LinkProps {
  label: string;
  isBusy?: boolean;
  isCentred?: boolean;
  onPress: () => void;
}

/** An action that is there, but not urged. */
export const Link = ({ label, isBusy, isCentred = false, onPress }: LinkProps) => (
  <Press
    isBusy={isBusy}
    onPress={onPress}
    // Only the words: nothing asks again before it acts.
    style={[styles.link, { alignSelf: isCentred ? 'center' : 'flex-start' }]}
  >
    <DefaultText size={18} color={COLORS.blueDark}>
      {label}
    </DefaultText>
  </Press>
);

/** A session that has not ended yet, and the way into it. */
export function InProgress({ session }: { session: Session }) {
  const leave = useLeave();
  // Being a hook, it runs for sessions of every type, though only a chat uses the result.
  const room = useRoomOf(session);
  const { uuid, type } = session;
  // Either a function or something falsy, and the button shows only for a function. A chat with
  // room 12 opens ChatBox with room_id 12; a chat without a room, or another session without a
  // uuid, just says that it is in progress.
  const view =
    type === 'chat'
      ? room && (() => leave('ChatBox', { room_id: room }))
      : uuid && (() => leave('JoinSession', { uuid }));
  return (
    <View style={styles.running}>
      <Feather name="clock" size={20} color={PALETTE.orange[500]} />
      <H5 poppins color={PALETTE.orange[700]} style={styles.words}>
        In progress
      </H5>
      {view ? <FormButton isOutlined label="View" onPress={view} style={styles.view} /> : null}
    </View>
  );
}

/** The chat of the two, in which their chat sessions are held. */
function useRoomOf({ user, provider, service_id }: Session): number | undefined {
  // The store is searched for the other side of the session: the client in the provider edition,
  // the provider otherwise.
  const other = isProviderEdition ? user : provider;
  // Group rooms are passed over even when the person takes part in them, and the service has to
  // match too, since the same two people may have a room for another service. The first match
  // wins; none gives undefined.
  return typedUseSelector(
    ({ chat }) =>
      chat.rooms.find(
        ({ isGroup, participants, ...room }) =>
          !isGroup &&
          sameId(service_id, room.service_id) &&
          participants.some(({ id }) => sameId(id, other?.id)),
      )?.room_id,
  );
}

export const Expired = ({ locked }: Pick<Session, 'locked'>) => (
  <Box tone="grey" title="This session has expired." texts={locked ? [LOCKED] : []} />
);

/**
 * The flex of words serves twice: it lets long text wrap beside the icon in a box, and pushes the
 * View button to the far end of the running row.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.md,
  },
  words: { flex: 1, gap: SPACE.sm },
  link: { minHeight: TOUCH, justifyContent: 'center' },
  running: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  view: { minHeight: TOUCH, paddingHorizontal: SPACE.xl },
});
