/*
 * Draws the top of a chat between a client and an expert, and below it a bar while a chat session
 * runs. The edition decides the parts: a client reads the service name and, in an open room, gets
 * the cart and the calendar, while an expert sees the order type, the state of the plan and the
 * session bar. The plan comes down from the screen as `allotment`, and ending a session changes
 * that same cached plan, which takes the bar away.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { today } from '../../core/dates/day';
import { changeCached } from '../../core/http/changeCached';
import { queryClient } from '../../core/http/queryClient';
import { open } from '../../core/navigation/navigationRef';
import { type ChatRoom, type ChatUser, sameId, store, typedUseSelector } from '../../core/store';
import { stopChatSession } from '../../sessions';
import { FormButton } from '../../ui/FormButton';
import { Menu, MenuOption } from '../../ui/Menu';
import { showSnackbar } from '../../ui/snackbar';
import { Tag } from '../../ui/Tag';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, COLUMN, type Hue, PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useClock } from '../../ui/useClock';
import { useInFront } from '../../ui/useGoBack';
import { HeaderButton, RoomHeader } from '../room/RoomHeader';
import { buyPlan, planStatus } from './allotment';
import { type Allotment, allotmentKey } from './api';
import { chatOptions } from './options';

interface Props {
  room: ChatRoom;
  person: ChatUser;
  /**
   * Undefined while the plan is unknown or there is none. The badge and the session bar are then
   * left out.
   */
  allotment: Allotment | undefined;
}
interface HeaderProps extends Props {
  /**
   * Resolves to undefined where there is no plan, and rejects where that could not be found out.
   */
  findPlan: () => Promise<Allotment | undefined>;
}

export function ChatHeader({ room, person, allotment, findPlan }: HeaderProps) {
  // The default stands in for an undefined id alone; a null would pass through.
  const { service_id = 0, locked } = room;
  const { user_id, user_name } = person;
  const inFront = useInFront();
  // Asks at the press instead of using `allotment`, which may still be on its way: undefined would
  // then be taken for having no plan. If the request fails, no offer opens.
  const cart = useChange({
    mutationFn: findPlan,
    // The user is read when the answer is there, not when the header was drawn.
    onSuccess: (plan) => inFront(() => open(buyPlan(plan, store.getState().user, user_name))),
  });
  // The two editions lead to different screens, which also name the person differently: `user_id`
  // for experts, `id` for clients. A closed room leads to neither and says why.
  const showProfile = () => {
    if (locked) return showSnackbar('Cannot view profile, chat room is closed');
    open(
      isProviderEdition
        ? { screen: 'UserDetails', params: { service_id, user_id } }
        : { screen: 'ProviderProfile', params: { id: user_id, service_id } },
    );
  };
  return (
    <>
      <RoomHeader
        picture={person.img}
        isOnline={person.isOnline}
        onTitle={showProfile}
        actions={
          <>
            {isProviderEdition || locked ? null : (
              <>
                <HeaderButton
                  icon="cart-outline"
                  label="Buy a plan"
                  disabled={cart.isPending}
                  onPress={() => cart.mutate()}
                />
                <HeaderButton
                  icon="calendar-outline"
                  label="Schedule an appointment"
                  onPress={() =>
                    open({
                      screen: 'ScheduleAppointment',
                      params: { providerID: user_id, serviceID: service_id },
                    })
                  }
                />
              </>
            )}
            <Options room={room} person={person} allotment={allotment} />
          </>
        }
      >
        <View style={styles.name}>
          <BoldText size={15} numberOfLines={1} style={styles.shrink}>
            {user_name}
          </BoldText>
          {isProviderEdition ? <OrderTypeBadge type={allotment?.order_type} /> : null}
        </View>
        {isProviderEdition ? (
          <PlanStatus room={room} allotment={allotment} />
        ) : (
          <Small poppins color={PALETTE.gray[500]} numberOfLines={1}>
            {room.service_name}
          </Small>
        )}
      </RoomHeader>
      {isProviderEdition && allotment?.chat_session_active ? (
        <SessionBar userId={user_id} serviceId={allotment.service.id} />
      ) : null}
    </>
  );
}

function Options({ room, person, allotment }: Props) {
  // Hands out the stored object itself, so the menu is drawn again when that entry is replaced,
  // not at other changes of the chats.
  const service = typedUseSelector(({ chat }) =>
    chat.activeServices.find((one) => sameId(one.service_id, room.service_id)),
  );
  const facts = { room, member: person, service, allotment, isProvider: isProviderEdition };
  // The label is also the key, so no two entries shown together may have the same one.
  return (
    <Menu
      trigger={({ open: openMenu }) => (
        <ToolButton label="Options" onPress={openMenu}>
          <Ionicons name="ellipsis-vertical" size={20} color={COLORS.textColorMid} />
        </ToolButton>
      )}
    >
      {chatOptions(facts).map((option) => (
        <MenuOption key={option.label} onSelect={() => open(option)}>
          {option.label}
        </MenuOption>
      ))}
    </Menu>
  );
}

/**
 * An order type without an entry here, or a plan without a type, gets no badge.
 */
const orderTypes: Record<string, { label: string; hue: Hue } | undefined> = {
  B2B: { label: 'Corporate Client', hue: 'violet' },
  TRIAL: { label: 'Trial Order', hue: 'red' },
};

function OrderTypeBadge({ type = '' }: { type?: string }) {
  const look = orderTypes[type];
  return look ? <Tag {...look} /> : null;
}

function PlanStatus({ room, allotment }: Omit<Props, 'person'>) {
  // A plan ends at midnight.
  useClock(today);
  // This compares the plan's end with the current day while drawing. Without the clock above, a
  // chat left open overnight could go on showing yesterday's status.
  const status = planStatus(room, allotment);
  if (!status) return null;
  // The status has either a text or a pill; this check tells the two apart for the code below,
  // too.
  if ('text' in status)
    return (
      <Small poppins color={PALETTE.gray[500]}>
        {status.text}
      </Small>
    );
  // Amber marks an inactive order; 'Switched' and 'Plan expired' are red.
  return (
    <View style={styles.name}>
      <Tag label={status.pill} hue={status.pill === 'Inactive order' ? 'amber' : 'red'} />
    </View>
  );
}

/** A chat session runs until the expert ends it. */
function SessionBar({ userId, serviceId }: { userId: number; serviceId: number }) {
  // Has to be the key under which the screen loads the plan, with the service before the client.
  // Under another one the session would end and the bar would stay.
  const queryKey = allotmentKey(serviceId, userId);
  const { mutate, isPending } = useChange({
    mutationFn: () => stopChatSession({ user_id: userId, service_id: serviceId }),
    // Puts a changed copy into the cache, so the bar goes without another request for the plan.
    // Where none is cached, `old` is undefined and stays so.
    onSuccess: () =>
      void changeCached<Allotment>(
        { queryKey },
        (old) => old && { ...old, chat_session_active: false },
      ),
    onSettled: (_, failure) => {
      // It may have ended all the same, and could not be ended again.
      if (failure) void queryClient.invalidateQueries({ queryKey });
    },
  });
  return (
    <View style={styles.ground}>
      <View style={styles.session}>
        <BoldText size={14} color="white">
          Chat session in progress
        </BoldText>
        <FormButton isSmall isOnDark label="End" isBusy={isPending} onPress={() => mutate()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a small phone a long name keeps its line, and what follows it takes the next one.
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.sm },
  shrink: { flexShrink: 1 },
  ground: { backgroundColor: COLORS.blueDark },
  session: {
    ...COLUMN,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: SPACE.lg,
  },
});
