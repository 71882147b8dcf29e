/*
 * Lets the user pick the zone, day, time and kind of an appointment and hands them on to the
 * confirmation; nothing is booked here. The choices live in `useBooking`: another zone or day
 * gives its query another key, the answer reaches `Offer` through `Loaded`, and the buttons there
 * report back through `chooseTime` and `chooseKind`. Once the hook returns a `booking`, the foot
 * shows "Continue".
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { formatDate } from '../../core/dates/dates';
import { useParams } from '../../core/navigation/useParams';
import { sameId, typedUseSelector } from '../../core/store';
import { DatePicker } from '../../ui/dates/DatePicker';
import { ZoneSelect } from '../../ui/dates/ZoneSelect';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { Loaded, RetryLine } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import type { AvailableSlots } from '../records';
import { Choice, Choices, SlotsSkeleton } from './Choices';
import { givenUpText, useGivenUp } from './givenUp';
import { isOffered } from './slots';
import { useBooking } from './useBooking';

/**
 * The order here is the order of the buttons. `as const` keeps each `kind` a literal, as
 * `isOffered` and `chooseKind` demand; a plain string would not compile.
 */
const KINDS = [
  { kind: 'chat', label: 'Chat' },
  { kind: 'video', label: 'Video' },
] as const;

/** Where a client or an expert picks the hour of an appointment. */
export function ScheduleAppointment() {
  // These travel on whole to the confirmation, so a `ref_id` set by `bookAnew` gets there too.
  // They are spread first: the date, type and zone chosen here win over params of the same name.
  const params = useParams<'ScheduleAppointment'>();
  const navigation = useNavigation();
  const { zone, setZone, day, chooseDay, query, chosen, booking, ...rest } = useBooking(params);
  // Only an appointment for the same service and with the same other side counts; of several, the
  // one given up last is shown.
  const givenUp = useGivenUp(params);
  // A refetch that fails keeps the earlier data, so the times stay on show beneath a retry line.
  // Only a failure without data counts here.
  const hasFailed = query.isError && !query.data;
  // The foot may stay empty. With "09:00" chosen and a wish to chat on a day with video alone,
  // `kind` is 'chat' but not on offer: `booking` is undefined, yet `chosen` is set, so neither
  // button nor link appears.
  return (
    <Page title="Book Appointment">
      <ZoneSelect value={zone} onChange={setZone} style={styles.zone} />
      <ScrollView style={styles.fill} contentContainerStyle={styles.body}>
        {givenUp && (
          <DefaultText size={14} color={PALETTE.orange[800]} style={styles.givenUp}>
            {givenUpText(givenUp)}
          </DefaultText>
        )}
        <Heading text="Pick a date" />
        <DatePicker value={day} onChange={chooseDay} />
        <Heading text="Select a time" />
        {query.isRefetchError && (
          <RetryLine error={query.error} retry={() => void query.refetch()} />
        )}
        <Loaded
          query={query}
          waiting={<SlotsSkeleton />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        >
          {(offer) => <Offer offer={offer} day={day} chosen={chosen} {...rest} />}
        </Loaded>
      </ScrollView>
      <KeyboardFoot>
        <View style={styles.foot}>
          {booking ? (
            <FormButton
              label="Continue"
              isBusy={false}
              onPress={() =>
                navigation.navigate('ConfirmAppointment', { ...params, ...booking, zone })
              }
            />
          ) : isProviderEdition || chosen || hasFailed ? null : (
            <SwitchLink serviceId={params.serviceID} />
          )}
        </View>
      </KeyboardFoot>
    </Page>
  );
}

const Heading = ({ text }: { text: string }) => (
  <BoldText size={15} accessibilityRole="header" style={styles.heading}>
    {text}
  </BoldText>
);

type Booking = ReturnType<typeof useBooking>;
/**
 * Picked from what the hook returns, so that a field renamed or retyped there fails to compile
 * here.
 */
type OfferProps = Pick<
  Booking,
  'day' | 'slots' | 'chosen' | 'chooseTime' | 'kind' | 'chooseKind'
> & { offer: AvailableSlots };

function Offer({ offer, day, slots, chosen, chooseTime, kind, chooseKind }: OfferProps) {
  // Under another week it would be taken for that one's without its day.
  if (slots.length === 0) {
    return <Note text="No slots available" about={`on ${formatDate(day, 'dddd D MMMM')}`} />;
  }
  // May be empty while there are still times. The times then stay on show, but `booking` remains
  // undefined whichever is pressed, so a note takes the place of the second choice.
  const kinds = KINDS.filter((one) => isOffered(one.kind, offer));
  return (
    <>
      <Choices>
        {slots.map(({ name, time, offset, isOver }) => (
          <Choice
            key={name}
            label={time}
            note={offset}
            isChosen={name === chosen?.name}
            disabled={isOver}
            onPress={() => chooseTime(name)}
          />
        ))}
      </Choices>
      {kinds.length === 0 ? (
        <Note text="No chat or video sessions left" />
      ) : (
        <>
          <Heading text="Select type" />
          <Choices>
            {kinds.map((one) => (
              <Choice
                key={one.kind}
                label={one.label}
                isChosen={one.kind === kind}
                onPress={() => chooseKind(one.kind)}
              />
            ))}
          </Choices>
        </>
      )}
    </>
  );
}

const Note = ({ text, about }: { text: string; about?: string }) => (
  <View style={styles.note}>
    <DefaultText size={15} color={PALETTE.gray[600]} style={styles.centred}>
      {text}
    </DefaultText>
    {about && (
      <DefaultText size={13} color={PALETTE.gray[500]} style={styles.centred}>
        {about}
      </DefaultText>
    )}
  </View>
);

function SwitchLink({ serviceId }: { serviceId: number }) {
  const navigation = useNavigation();
  // Undefined when the store has no such service; the label then falls back to "Switch Provider",
  // as it does for an empty role.
  const role = typedUseSelector(
    ({ services }) => services.find(({ id }) => sameId(id, serviceId))?.role,
  );
  return (
    <Press
      accessibilityRole="link"
      onPress={() => navigation.navigate('SwitchList', { service_id: serviceId })}
      style={styles.link}
    >
      <DefaultText size={13} style={styles.centred}>
        {'Timeslots not available ? '}
        <BoldText size={13} color={COLORS.blueDark}>
          {`Switch ${role || 'Provider'}`}
        </BoldText>
      </DefaultText>
    </Press>
  );
}

/**
 * `fill` gives the scrolled part all the height that is left, which keeps the foot at the bottom.
 * `body` needs no padding at its top, because the headings and the notice bring their own margin.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  zone: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.lg },
  body: { padding: SPACE.lg, paddingTop: 0 },
  givenUp: {
    marginTop: SPACE.lg,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.orange[100],
  },
  heading: { marginTop: SPACE.xl, marginBottom: SPACE.sm },
  note: { paddingVertical: SPACE.xl },
  // It keeps its height, so that the times stay in place when one is chosen.
  foot: { minHeight: 48, justifyContent: 'center' },
  link: { minHeight: TOUCH, justifyContent: 'center' },
  centred: { textAlign: 'center' },
});
