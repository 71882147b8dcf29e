/*
 * Defines which payload belongs to which action and offers creators that build the action objects.
 * A creator shapes its arguments into the payload its key asks for and hands both to `action`,
 * which looks up the type string in ACTIONS. The reducer's cases take the same payload types, so
 * changing an entry of the table makes the compiler point at the creators and cases that no longer
 * fit. The creators only build plain objects; the state changes once the reducer receives them.
 */
import { ACTIONS } from '../config/constants/actions';
import type {
  ActiveService,
  AiService,
  ChatMessage,
  ChatRoom,
  ChatUser,
  NewChatUser,
  OwnChatMessage,
  ReactionUser,
  RoomMessages,
  SupportAgent,
  SupportChannel,
} from './chatRecords';
import type { AppConfig, LanguagePref, PlanOrder, Service, Tile, User } from './records';
import type { Id } from './sameId';
import type { MealDay, StoreState, UntrackedMeal } from './state';

/**
 * Adding and removing carry the same four fields, so one value can serve for both. The two ids
 * find the message, the user and the type say what changes in it.
 */
export interface ReactionChange {
  message_id: Id;
  room_id: Id;
  user: ReactionUser;
  reaction_type: string;
}

/** What each action carries. The reducer's cases and the creators below both follow this table. */
export interface Payloads {
  /**
   * Spread over the whole state, so a field that is present replaces the stored one entirely,
   * nested objects included.
   */
  SET_INITIAL: Partial<StoreState>;
  RESET_STORE: undefined;
  SET_LANGUAGE: { language: LanguagePref };
  SET_CURRENT_ROUTE: { name: string; params?: object };
  SET_APP_CONFIG: Partial<AppConfig>;
  SET_AUTH: { token: string; user: Partial<User> };
  SET_TOKEN: { token: string };
  UPDATE_USER: { user: Partial<User> };
  /**
   * Services left out reset the stored list to empty; they don't keep the former one.
   */
  SET_SUB: { user: Partial<User>; orders: PlanOrder[]; tiles: Tile[]; services?: Service[] };
  SET_SUB_ONLY: { orders: PlanOrder[]; tiles: Tile[]; services?: Service[] };
  ADD_SUB: PlanOrder;
  ADD_UNTRACKED_MEAL: UntrackedMeal;
  CLEAR_UNTRACKED_MEAL: undefined;
  UNDO_LAST_UNTRACKED_MEAL: undefined;
  UPDATE_SELECTED_DATE: MealDay | null;
  UPDATE_DIETPLANNER_DATE: string;

  SET_CHATROOMS: { rooms: ChatRoom[] };
  ADD_CHATROOM: ChatRoom;
  REMOVE_ROOM: { roomId: Id };
  /**
   * Merged over the stored room, so only the fields to change need to be given.
   */
  UPDATE_ROOM: { room_id: Id; updateVal: Partial<ChatRoom> };
  CLEAR_UNREAD: { room_id: Id; message_ids: Id[] };
  /**
   * The message id must be a number here, as it is put into the room's `unread` list as it comes.
   */
  SET_UNREADMESSAGE: { roomId: Id; messageId: number };
  SET_USERS: { users: ChatUser[] };
  ADD_NEWUSERS: { room_id: Id; users: NewChatUser[] };
  SET_USERSTATUS: { status: { user_id: Id; isOnline: boolean } };
  SET_CHATROOMSMESSAGES: { messages: RoomMessages[] };
  SET_CHATMESSAGE: ChatMessage;
  SET_CHATOWNMESSAGE: OwnChatMessage;
  /**
   * The page goes to the room named by `roomId`; the room ids inside the messages are not looked
   * at.
   */
  SET_OLDMESSAGES: { roomId: Id; messages: ChatMessage[] };
  /**
   * One flat list for several rooms: here each message's own `room_id` decides where it goes.
   */
  ADD_SKIPPED_MESSAGES: { messages: ChatMessage[] };
  ADD_MESSAGE_REACTION: ReactionChange;
  REMOVE_MESSAGE_REACTION: ReactionChange;
  SET_DELIVEREDMESSAGE: {
    message_id: Id;
    room_id: Id;
    delivered_at: string;
    receiver_id: Id;
  };
  /**
   * One receiver and one time for a whole batch of messages, while a delivery receipt concerns a
   * single message.
   */
  SET_READMESSAGE: { message_ids: Id[]; room_id: Id; read_at: string; receiver_id: Id };
  SET_DELETEDMESSAGE: { message_id: Id; room_id: Id };
  SET_CHATACTIVESERVICES: ActiveService[];
  UPDATE_CHAT_ACTIVESERVICE: { service_id: Id; updateVal: Partial<ActiveService> };
  SET_SUPPORT_DATA: { chats: SupportChannel[]; users: SupportAgent[] };
  SET_AI_SERVICES: { ai_services: AiService[] };
}

/**
 * Looser than the table: type and payload are no longer tied together here, so the check that they
 * match happens in `action`, not on the finished object.
 */
export interface Action {
  type: string;
  payload?: unknown;
}

/**
 * Leaves the payload out only when it is undefined. Null is a value of its own:
 * `updateSelectedDate(null)` keeps `payload: null` and so clears the date, while `resetStore()`
 * gives an object with just a type.
 */
function action<K extends keyof Payloads>(key: K, payload?: Payloads[K]): Action {
  return payload === undefined ? { type: ACTIONS[key] } : { type: ACTIONS[key], payload };
}

export const appActions = {
  setInitial: (state: Partial<StoreState>) => action('SET_INITIAL', state),
  resetStore: () => action('RESET_STORE'),
  setlanguage: (language: LanguagePref) => action('SET_LANGUAGE', { language }),
  setCurrentRoute: (name: string, params?: object) => action('SET_CURRENT_ROUTE', { name, params }),
  // Omitted services travel as undefined, for which the reducer's default of [] steps in.
  setSubs: (user: Partial<User>, orders: PlanOrder[], tiles: Tile[], services?: Service[]) =>
    action('SET_SUB', { user, orders, tiles, services }),
  setSubsOnly: (orders: PlanOrder[], tiles: Tile[], services?: Service[]) =>
    action('SET_SUB_ONLY', { orders, tiles, services }),
  addSub: (order: PlanOrder) => action('ADD_SUB', order),
  setAppConfig: (config: Partial<AppConfig>) => action('SET_APP_CONFIG', config),
};

export const authActions = {
  login: (token: string, user: Partial<User>) => action('SET_AUTH', { token, user }),
  updateUser: (user: Partial<User>) => action('UPDATE_USER', { user }),
  setToken: (token: string) => action('SET_TOKEN', { token }),
};

export const chatActions = {
  setChatUSER: (users: ChatUser[]) => action('SET_USERS', { users }),
  setRooms: (rooms: ChatRoom[]) => action('SET_CHATROOMS', { rooms }),
  // The array itself is the payload, unlike rooms and users, which are wrapped in an object. The
  // reducer's case expects exactly this shape.
  setActiveServices: (services: ActiveService[]) => action('SET_CHATACTIVESERVICES', services),
  setChatRoomsMessages: (messages: RoomMessages[]) => action('SET_CHATROOMSMESSAGES', { messages }),
  addRoom: (room: ChatRoom) => action('ADD_CHATROOM', room),
  addChatUsers: (joined: Payloads['ADD_NEWUSERS']) => action('ADD_NEWUSERS', joined),
  removeRoom: (roomId: Id) => action('REMOVE_ROOM', { roomId }),
  updateRoom: (room_id: Id, updateVal: Partial<ChatRoom>) =>
    action('UPDATE_ROOM', { room_id, updateVal }),
  updateActiveService: (service_id: Id, updateVal: Partial<ActiveService>) =>
    action('UPDATE_CHAT_ACTIVESERVICE', { service_id, updateVal }),
  clearUnread: (room_id: Id, message_ids: Id[]) => action('CLEAR_UNREAD', { room_id, message_ids }),
  setUnreadMessage: (unread: Payloads['SET_UNREADMESSAGE']) => action('SET_UNREADMESSAGE', unread),
  setChatMessage: (message: ChatMessage) => action('SET_CHATMESSAGE', message),
  // Needs the `tempId` of the temporary message, since the server's copy has a new id and could
  // not be matched by it.
  setChatOwnMessage: (message: OwnChatMessage) => action('SET_CHATOWNMESSAGE', message),
  setOldMessages: (roomId: Id, messages: ChatMessage[]) =>
    action('SET_OLDMESSAGES', { roomId, messages }),
  addSkippedMessages: (messages: ChatMessage[]) => action('ADD_SKIPPED_MESSAGES', { messages }),
  addMessageReaction: (change: ReactionChange) => action('ADD_MESSAGE_REACTION', change),
  removeMessageReaction: (change: ReactionChange) => action('REMOVE_MESSAGE_REACTION', change),
  setMessageDelivered: (receipt: Payloads['SET_DELIVEREDMESSAGE']) =>
    action('SET_DELIVEREDMESSAGE', receipt),
  setMessageRead: (receipt: Payloads['SET_READMESSAGE']) => action('SET_READMESSAGE', receipt),
  // Wraps the status once more, because the reducer's case unpacks it from a `status` field.
  setUserStatus: (status: Payloads['SET_USERSTATUS']['status']) =>
    action('SET_USERSTATUS', { status }),
  setDeletedMessage: (deleted: Payloads['SET_DELETEDMESSAGE']) =>
    action('SET_DELETEDMESSAGE', deleted),
  setSupportData: (data: Payloads['SET_SUPPORT_DATA']) => action('SET_SUPPORT_DATA', data),
  setAiServices: (ai_services: AiService[]) => action('SET_AI_SERVICES', { ai_services }),
};

export const mealTrackerActions = {
  addUntracked: (meal: UntrackedMeal) => action('ADD_UNTRACKED_MEAL', meal),
  clearUntracked: () => action('CLEAR_UNTRACKED_MEAL'),
  undoLastUntracked: () => action('UNDO_LAST_UNTRACKED_MEAL'),
  // Null means that no day is selected.
  updateSelectedDate: (day: MealDay | null) => action('UPDATE_SELECTED_DATE', day),
  updateDietPlannerDate: (date: string) => action('UPDATE_DIETPLANNER_DATE', date),
};
