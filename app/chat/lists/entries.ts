import {
  type ActiveService,
  type AiService,
  type ChatMessage,
  type ChatRoom,
  type ChatUser,
  isPending,
  type RoomMessages,
  type StoreState,
  sameId,
} from '../../core/store';

/** A room as the lists show it. */
export interface RoomEntry {
  room: ChatRoom;
  /** The others in the room that the store knows, in the room's order. */
  people: ChatUser[];
  /** The newest one. */
  message?: ChatMessage;
  /** When something last happened in the room. */
  time: number;
}

type Chat = StoreState['chat'];

const timeOf = (value: string | Date | undefined): number =>
  (value && new Date(value).getTime()) || 0;

export const newestFirst = <T extends { time: number }>(entries: T[]): T[] =>
  [...entries].sort((a, b) => b.time - a.time);

/** What could not be sent before a restart stands above all that has come since. */
function newestOf(messages: ChatMessage[] = []): ChatMessage | undefined {
  const [first] = messages;
  const stored = messages.find((one) => !isPending(one));
  return first && stored && timeOf(stored.created_at) > timeOf(first.created_at) ? stored : first;
}

/** One entry a room, in the store's order. */
export function roomEntries(
  { rooms, messages, users }: Omit<Chat, 'activeServices'>,
  me: number | undefined,
): RoomEntry[] {
  const lists = new Map<number, RoomMessages>(messages.map((of) => [Number(of.room_id), of]));
  const people = new Map<number, ChatUser>(users.map((user) => [Number(user.user_id), user]));
  // The server names the user, too, when a room is opened while the app runs.
  people.delete(Number(me));
  return rooms.map((room) => {
    const message = newestOf(lists.get(Number(room.room_id))?.messages);
    return {
      room,
      message,
      people: room.participants.flatMap(({ id }) => people.get(Number(id)) ?? []),
      time: timeOf(message?.created_at ?? room.created),
    };
  });
}

/** A room belongs to a booked service while the service's expert takes part in it. */
const isServedIn = ({ service_id, provider_id }: ActiveService, room: ChatRoom): boolean =>
  sameId(service_id, room.service_id) &&
  room.participants.some(({ id, active }) => active && sameId(id, provider_id));

export type Activity =
  | { kind: 'assistant'; assistant: AiService; time: number }
  | ({ kind: 'room'; service?: ActiveService } & RoomEntry);

/** The client's chats and assistants by latest activity, and the services without an open chat. */
export function clientActivity(
  entries: RoomEntry[],
  services: ActiveService[],
  assistants: AiService[],
): { activity: Activity[]; unopened: ActiveService[] } {
  const open = entries.filter(({ room }) => !room.locked);
  return {
    activity: newestFirst<Activity>([
      ...assistants.map((assistant) => ({
        kind: 'assistant' as const,
        assistant,
        time: timeOf(assistant.created_at),
      })),
      ...open.map((entry) => ({
        ...entry,
        kind: 'room' as const,
        service: services.find((service) => isServedIn(service, entry.room)),
      })),
    ]),
    unopened: services.filter((service) => !open.some(({ room }) => isServedIn(service, room))),
  };
}

/** The rooms that the expert means, by a name or by the room's number. */
export function searchRooms(entries: RoomEntry[], text: string): RoomEntry[] {
  const wanted = text.trim().toLowerCase();
  // A room without a service may have none or null.
  const has = (name?: string | null) => (name ?? '').toLowerCase().includes(wanted);
  return newestFirst(
    entries.filter(
      ({ room, people }) =>
        has(people.map(({ user_name }) => user_name).join('')) ||
        has(room.service_name) ||
        (room.isGroup && has(room.room_name)) ||
        String(room.room_id) === wanted,
    ),
  );
}
