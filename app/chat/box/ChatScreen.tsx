import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isProviderEdition } from '../../core/config/editions';
import { isRefusal } from '../../core/http/errors';
import { navigate, open } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { type ChatRoom, type ChatUser, sameId, typedUseSelector } from '../../core/store';
import { PrescriptionTool } from '../../provider/prescriptions';
import { useFreshQuery } from '../../ui/Loaded';
import { useClock } from '../../ui/useClock';
import { Notice } from '../room/Notice';
import { RoomFrame } from '../room/RoomFrame';
import { RoomProblem } from '../room/RoomProblem';
import { RoomWaiting } from '../room/RoomWaiting';
import { useOwnScreen } from '../room/useOwnScreen';
import { useOpenedRoom, useOtherPerson } from '../room/useRoom';
import { gatePopup } from './allotment';
import { type Allotment, allotmentKey, getAllotment } from './api';
import { ChatHeader } from './ChatHeader';

/** The conversation of a client and an expert. */
export function ChatScreen() {
  const { room_id } = useParams<'ChatBox'>();
  const { room, isLookedFor } = useOpenedRoom(room_id);
  const person = useOtherPerson(room);
  const isOwn = useOwnScreen(room, 'ChatBox');
  if (isLookedFor) return <RoomWaiting />;
  if (!room) return <RoomProblem text="Chat Room Not Found" />;
  if (!isOwn) return null;
  if (!person) return <RoomProblem text="Users not yet added in the Chat Room" />;
  // A session that is being ended belongs to this client, not to the next one who is opened here.
  return <Chat key={room.room_id} room={room} person={person} />;
}

function Chat({ room, person }: { room: ChatRoom; person: ChatUser }) {
  const { service_id, locked } = room;
  const service = typedUseSelector(({ chat }) =>
    chat.activeServices.find(
      (one) => sameId(one.service_id, service_id) && sameId(one.provider_id, person.user_id),
    ),
  );
  const hasPlan = !locked && Boolean(isProviderEdition ? service_id : service);
  const query = useQuery({
    queryKey: allotmentKey(service_id, person.user_id),
    queryFn: () => getAllotment(Number(service_id), isProviderEdition ? person.user_id : undefined),
    enabled: hasPlan,
  });
  useFreshQuery(query);
  // The chat with a former expert would find the plan that now belongs to the next one's.
  const allotment = hasPlan ? query.data : undefined;
  useGate(allotment, person.user_name);
  /** A client with a plan must not read that there is none, however late or lost its answer was. */
  const findPlan = async () => {
    if (!hasPlan || allotment) return allotment;
    const { data, error } = await query.refetch();
    // A refusal says that there is none.
    if (error && !isRefusal(error)) throw error;
    return data;
  };

  const isOver = useClock(
    () => service !== undefined && Date.parse(service.plan_end ?? '') < Date.now(),
  );
  const closed =
    service && !service.active ? (
      <Notice text="Your order is marked inactive" />
    ) : service && isOver ? (
      <Notice
        onPress={() => void navigate('OrderExpireActions', { service_id: service.service_id })}
        text="Your Plan has expired, Click for options"
      />
    ) : undefined;

  return (
    <RoomFrame
      room={room}
      header={<ChatHeader room={room} person={person} allotment={allotment} findPlan={findPlan} />}
      closed={isProviderEdition ? undefined : closed}
      tools={
        isProviderEdition && room.prescription_allowed ? (
          <PrescriptionTool userId={person.user_id} serviceId={service_id} />
        ) : null
      }
    />
  );
}

/** Half a second after the plan is known, a client learns what is wrong with it. */
function useGate(allotment: Allotment | undefined, providerName: string): void {
  const navigation = useNavigation();
  const popup = !isProviderEdition && allotment && gatePopup(allotment, providerName);
  // Opens again only with other news: other changes of the plan are no reason.
  const news = popup && JSON.stringify(popup);
  useEffect(() => {
    if (!news) return;
    const timer = setTimeout(() => {
      if (navigation.isFocused()) open(JSON.parse(news));
    }, 500);
    return () => clearTimeout(timer);
  }, [news, navigation]);
}
