import type { Route } from '../core/navigation/route';

export const accountRoutes = [
  { name: 'ConfirmLogout', as: 'popup', screen: () => require('./ConfirmLogout').ConfirmLogout },
  { name: 'DeleteAccount' },
  { name: 'RateUs', as: 'popup' },
  { name: 'Orders' },
  { name: 'PaymentSuccess' },
  { name: 'Profile', app: 'client' },
  { name: 'AboutMe', app: 'client' },
  { name: 'Corporate', app: 'client' },
  { name: 'CorporateInvitePopUp', app: 'client', as: 'popup' },
  { name: 'InviteCode', app: 'client' },
  { name: 'DisconnectCorp', app: 'client', as: 'sheet' },
  { name: 'OrderExpireActions', app: 'client', as: 'popup' },
  { name: 'AddDependents', app: 'client', as: 'sheet' },
  { name: 'OrderDependents', app: 'client' },
  { name: 'Subscription', app: 'client' },
  { name: 'ShareApp', app: 'client', as: 'sheet' },
  { name: 'VerederHome', app: 'client' },
  { name: 'VerederUserDetails', app: 'client' },
  { name: 'VerederWeb', app: 'client' },
  { name: 'BuyPlan', app: 'client', as: 'sheet' },
] as const satisfies readonly Route[];
