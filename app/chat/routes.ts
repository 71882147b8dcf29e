import { isProviderEdition } from '../core/config/editions';
import type { Route } from '../core/navigation/route';

export const chatRoutes = [
  {
    name: 'Chat',
    screen: () =>
      isProviderEdition
        ? require('./lists/ChatRooms').ChatRooms
        : require('./lists/Experts').Experts,
  },
  { name: 'ChatBox', screen: () => require('./box/ChatScreen').ChatScreen },
  { name: 'EhrChatBox', screen: () => require('./ehr/EhrChatScreen').EhrChatScreen },
  { name: 'GroupChatBox', screen: () => require('./group/GroupChatBox').GroupChatBox },
  { name: 'ChatProfile', screen: () => require('./group/ChatProfile').ChatProfile },
  { name: 'ChatInvite', screen: () => require('./group/ChatInvite').ChatInvite },
  { name: 'ViewImage', screen: () => require('./viewer/ImageViewer').ImageViewer },
  { name: 'Support' },
  { name: 'Complaint', as: 'sheet', screen: () => require('./complaint/Complaint').Complaint },
  {
    name: 'CannedResponses',
    app: 'provider',
    as: 'popup',
    screen: () => require('./canned/CannedResponses').CannedResponses,
  },
  {
    name: 'ChatHistory',
    app: 'client',
    screen: () => require('./lists/ChatHistory').ChatHistory,
  },
  { name: 'AiAssistant', app: 'client' },
] as const satisfies readonly Route[];
