import { id, number, oneOf, optional, record, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { PlanOffer } from './records';

export const accountRoutes = [
  { name: 'ConfirmLogout', as: 'popup', screen: () => require('./ConfirmLogout').ConfirmLogout },
  { name: 'DeleteAccount', screen: () => require('./DeleteAccount').DeleteAccount },
  { name: 'RateUs', as: 'popup' },
  { name: 'Orders', params: { service_id: optional(number), user_id: optional(number) } },
  { name: 'PaymentSuccess' },
  { name: 'Profile', app: 'client' },
  { name: 'AboutMe', app: 'client', screen: () => require('./profile/AboutMe').AboutMe },
  { name: 'Corporate', app: 'client' },
  { name: 'CorporateInvitePopUp', app: 'client', as: 'popup' },
  { name: 'InviteCode', app: 'client' },
  { name: 'DisconnectCorp', app: 'client', as: 'sheet' },
  { name: 'OrderExpireActions', params: { service_id: number }, app: 'client', as: 'popup' },
  { name: 'AddDependents', params: { orderId: id }, app: 'client', as: 'sheet' },
  { name: 'OrderDependents', params: { orderId: id }, app: 'client' },
  { name: 'Subscription', app: 'client' },
  { name: 'ShareApp', app: 'client', as: 'sheet' },
  { name: 'VerederHome', app: 'client' },
  { name: 'VerederUserDetails', app: 'client' },
  {
    name: 'VerederWeb',
    params: { url: text, auth_token: text },
    app: 'client',
    screen: () => require('./partner/VerederWeb').VerederWeb,
  },
  {
    name: 'BuyPlan',
    params: {
      type: oneOf('SessionAvail', 'ProviderPlan', 'NoActivePlans'),
      data: record<PlanOffer>(),
    },
    app: 'client',
    as: 'sheet',
  },
] as const satisfies readonly Route[];
