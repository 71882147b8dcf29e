/*
 * Builds the client's chat tab as one flat list out of rows of different kinds. Rooms, services,
 * assistants and support channels come in from hooks and the store; `clientActivity` turns the
 * first three into the activity and the services not yet opened. Each row carries a `kind`, by
 * which `draw` picks its card and `keyOf` its key. Focus on the screen refreshes the assistants,
 * and the rows follow through the store.
 */
import Entypo from '@expo/vector-icons/Entypo';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { FlatList } from 'react-native';
import { type ActiveService, type SupportChannel, typedUseSelector } from '../../core/store';
import { Menu, MenuOption } from '../../ui/Menu';
import { NoRows } from '../../ui/NoRows';
import { ToolButton } from '../../ui/ToolButton';
import { useRefetchOnFocus } from '../../ui/useRefetchOnFocus';
import { setAIServices } from '../bootstrap';
import { WaitingRow } from './ChatRow';
import { type Activity, clientActivity } from './entries';
import {
  AiAssistantExpertCard,
  ExpertsGroupCard,
  ExpertsRoomCard,
  ExpertsServiceCard,
  SupportChannelCard,
} from './expertsCards';
import { ListScreen } from './ListScreen';
import { usePreferences, useSupportData } from './queries';
import { useRoomEntries } from './useRoomEntries';

/**
 * `Activity` brings the kinds "room" and "assistant". A new kind needs a case in both `draw` and
 * `keyOf`; with strict null checks the compiler reports one missing in `keyOf`, as it must return
 * a string.
 */
type Row =
  | Activity
  | { kind: 'waiting' }
  | { kind: 'support'; channel: SupportChannel }
  | { kind: 'service'; service: ActiveService };

/** The client's chat tab: support, chats and assistants by latest activity, and what can be begun. */
export function Experts() {
  const entries = useRoomEntries();
  const services = typedUseSelector((state) => state.chat.activeServices);
  const assistants = typedUseSelector((state) => state.ai_services);
  const support = typedUseSelector((state) => state.support);
  const { isWaiting } = useSupportData();
  const hasPreferences = usePreferences();
  // Their cards show what was said last.
  useRefetchOnFocus(undefined, setAIServices);

  const rows = useMemo<Row[]>(() => {
    const { activity, unopened } = clientActivity(entries, services, assistants);
    // The order here is the order on screen. The waiting row stands in only while no support
    // channel is known, so loading again does not push channels already on show out of place.
    return [
      ...(isWaiting && support.length === 0 ? [{ kind: 'waiting' as const }] : []),
      ...support.map((channel) => ({ kind: 'support' as const, channel })),
      ...activity,
      ...unopened.map((service) => ({ kind: 'service' as const, service })),
    ];
  }, [entries, services, assistants, support, isWaiting]);

  // Made anew at each render, since it reads `hasPreferences`. `FlatList` skips rendering when its
  // props are unchanged, so a function kept stable could leave the service cards with old
  // preferences.
  const draw = ({ item }: { item: Row }) => {
    switch (item.kind) {
      case 'waiting':
        return <WaitingRow />;
      case 'support':
        return <SupportChannelCard channel={item.channel} />;
      case 'assistant':
        return <AiAssistantExpertCard assistant={item.assistant} />;
      case 'service':
        return (
          <ExpertsServiceCard
            service={item.service}
            hasPreferences={hasPreferences(item.service.service_id)}
          />
        );
      case 'room': {
        // Only a room that is no group shows a person, the first of `people`, which is undefined
        // when that list is empty.
        const { room, message, service, people } = item;
        if (room.isGroup) return <ExpertsGroupCard {...{ room, message, service }} />;
        return <ExpertsRoomCard {...{ room, message, service }} person={people[0]} />;
      }
    }
  };

  return (
    <ListScreen title="Experts" action={<MoreMenu />}>
      <FlatList data={rows} keyExtractor={keyOf} renderItem={draw} ListEmptyComponent={NoChats} />
    </ListScreen>
  );
}

/**
 * The prefix keeps ids of different sources apart: room 7 and assistant 7 become "room-7" and
 * "assistant-7". Support and service rows join two ids, so two rows with the same `service_id`
 * still differ as long as the second id does.
 */
function keyOf(row: Row): string {
  switch (row.kind) {
    case 'waiting':
      // A constant will do, as the list holds at most one such row.
      return 'waiting';
    case 'support':
      return `support-${row.channel.service_id}-${row.channel.livechat_id}`;
    case 'assistant':
      return `assistant-${row.assistant.id}`;
    case 'service':
      return `service-${row.service.service_id}-${row.service.provider_id}`;
    case 'room':
      return `room-${row.room.room_id}`;
  }
}

function MoreMenu() {
  const navigation = useNavigation();
  return (
    <Menu
      trigger={({ open, isOpen }) => (
        <ToolButton label="More" aria-expanded={isOpen} onPress={open}>
          <Entypo name="dots-three-vertical" size={20} color="black" />
        </ToolButton>
      )}
    >
      <MenuOption onSelect={() => navigation.navigate('ChatHistory')}>Chat History</MenuOption>
    </Menu>
  );
}

/**
 * Appears only when there is no row at all. The waiting row counts as one, so this text does not
 * flash up while support is still loading.
 */
const NoChats = () => <NoRows text="Your experts will appear here" />;
