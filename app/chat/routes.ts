import type { Route } from '../core/navigation/route';

export const chatRoutes = [
  { name: 'Chat' },
  { name: 'ChatBox' },
  { name: 'EhrChatBox' },
  { name: 'GroupChatBox' },
  { name: 'ChatProfile' },
  { name: 'ChatInvite' },
  { name: 'ViewImage' },
  { name: 'Support' },
  { name: 'Complaint', as: 'sheet' },
  { name: 'CannedResponses', app: 'provider', as: 'popup' },
  { name: 'ChatHistory', app: 'client' },
  { name: 'AiAssistant', app: 'client' },
] as const satisfies readonly Route[];
