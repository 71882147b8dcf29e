/*
 * A table of the chat's screens, kept as plain data: each entry has a name, mostly with the
 * parameters it takes, and a function that gives the component. Each `require` stands inside its
 * `screen` function, so importing this table loads no screen; a module is loaded when its function
 * is first called.
 */
import { isProviderEdition } from '../core/config/editions';
import { believed, id, maybe, number, text, yes } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { ChatRoom } from '../core/store';
import type { ViewedImage } from './viewer/ImageViewer';

/**
 * `as const` keeps each name a literal type, and `satisfies` checks the entries against `Route`
 * without widening them.
 */
export const chatRoutes = [
  {
    name: 'Chat',
    // Only the branch of the running edition is required, so the other list is not loaded from
    // here.
    screen: () =>
      isProviderEdition
        ? require('./lists/ChatRooms').ChatRooms
        : require('./lists/Experts').Experts,
  },
  {
    name: 'ChatBox',
    params: { room_id: id },
    screen: () => require('./box/ChatScreen').ChatScreen,
  },
  {
    name: 'EhrChatBox',
    params: { room_id: id },
    screen: () => require('./ehr/EhrChatScreen').EhrChatScreen,
  },
  {
    name: 'GroupChatBox',
    params: { roomId: id },
    // The key is `roomId` here, but `room_id` for ChatBox and EhrChatBox. Whoever sends a room to
    // another screen has to change the key too.
    screen: () => require('./group/GroupChatBox').GroupChatBox,
  },
  {
    name: 'ChatProfile',
    params: { roomId: id },
    screen: () => require('./group/ChatProfile').ChatProfile,
  },
  {
    name: 'ChatInvite',
    params: { inviteId: text },
    screen: () => require('./group/ChatInvite').ChatInvite,
  },
  {
    name: 'ViewImage',
    params: { attachment: believed<ViewedImage>() },
    screen: () => require('./viewer/ImageViewer').ImageViewer,
  },
  {
    name: 'Support',
    params: [{ service_id: number }, { app_specific: yes }],
    screen: () => require('./support/Support').Support,
  },
  {
    name: 'Complaint',
    params: { complaint_against: number },
    as: 'sheet',
    screen: () => require('./complaint/Complaint').Complaint,
  },
  {
    name: 'CannedResponses',
    params: { room: believed<ChatRoom>() },
    app: 'provider',
    as: 'popup',
    screen: () => require('./canned/CannedResponses').CannedResponses,
  },
  {
    name: 'ChatHistory',
    app: 'client',
    screen: () => require('./lists/ChatHistory').ChatHistory,
  },
  {
    name: 'AiAssistant',
    params: { serviceId: maybe(number) },
    app: 'client',
    screen: () => require('./assistant/AiAssistant').AiAssistant,
  },
] as const satisfies readonly Route[];
