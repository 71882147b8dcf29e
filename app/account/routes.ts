/*
 * Lists the screens of the account area for the navigation: the name each is opened by, the
 * parameters it takes and how it is presented. Every screen is a function that requires its module
 * when called, so reading this list does not load the screens themselves.
 */
import { believed, id, maybe, number, oneOf, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { PlanOffer } from './records';

/**
 * The closing "as const" keeps the names and options as literal types, and "satisfies" checks the
 * entries against Route without widening them. An annotation with Route[] instead would lose the
 * exact names.
 */
export const accountRoutes = [
  { name: 'ConfirmLogout', as: 'popup', screen: () => require('./ConfirmLogout').ConfirmLogout },
  { name: 'DeleteAccount', screen: () => require('./DeleteAccount').DeleteAccount },
  { name: 'RateUs', as: 'popup', screen: () => require('./popups/RateUs').RateUs },
  {
    name: 'Orders',
    params: { service_id: maybe(number), user_id: maybe(number) },
    // Both parameters may be left out: an order row on a subscription card opens this screen with
    // none.
    screen: () => require('./orders/Orders').Orders,
  },
  { name: 'PaymentSuccess', screen: () => require('./plans/PaymentSuccess').PaymentSuccess },
  { name: 'Profile', app: 'client', screen: () => require('./menu/Profile').Profile },
  { name: 'AboutMe', app: 'client', screen: () => require('./profile/AboutMe').AboutMe },
  { name: 'Corporate', app: 'client', screen: () => require('./corporate/Corporate').Corporate },
  {
    name: 'CorporateInvitePopUp',
    app: 'client',
    as: 'popup',
    screen: () => require('./popups/CorporateInvitePopUp').CorporateInvitePopUp,
  },
  {
    name: 'InviteCode',
    app: 'client',
    // Opened as 'InviteCode', although the component is called CorporateInvite; callers depend on
    // the route name alone.
    screen: () => require('./corporate/CorporateInvite').CorporateInvite,
  },
  {
    name: 'DisconnectCorp',
    app: 'client',
    as: 'sheet',
    screen: () => require('./corporate/DisconnectCorp').DisconnectCorp,
  },
  {
    name: 'OrderExpireActions',
    params: { service_id: number },
    app: 'client',
    as: 'popup',
    // Unlike in Orders, service_id is not wrapped in maybe here, so whoever opens this popup has
    // to pass it.
    screen: () => require('./plans/OrderExpireActions').OrderExpireActions,
  },
  {
    name: 'AddDependents',
    params: { orderId: id },
    app: 'client',
    as: 'sheet',
    screen: () => require('./dependents/AddDependents').AddDependents,
  },
  {
    name: 'OrderDependents',
    params: { orderId: id },
    app: 'client',
    screen: () => require('./orders/OrderDependents').OrderDependents,
  },
  {
    name: 'Subscription',
    app: 'client',
    screen: () => require('./subscriptions/Subscription').Subscription,
  },
  {
    name: 'ShareApp',
    app: 'client',
    as: 'sheet',
    screen: () => require('./popups/ShareApp').ShareApp,
  },
  {
    name: 'VerederHome',
    app: 'client',
    screen: () => require('./partner/VerederScreen').VerederScreen,
  },
  {
    name: 'VerederUserDetails',
    app: 'client',
    screen: () => require('./partner/VerederUserDetails').VerederUserDetails,
  },
  {
    name: 'VerederWeb',
    acts: true,
    params: { url: text, auth_token: text },
    app: 'client',
    screen: () => require('./partner/VerederWeb').VerederWeb,
  },
  {
    name: 'BuyPlan',
    params: {
      type: oneOf('SessionAvail', 'ProviderPlan', 'NoActivePlans'),
      data: believed<PlanOffer>(),
    },
    app: 'client',
    as: 'sheet',
    // The type picks one of three fixed views. Every field of PlanOffer is optional, so a view has
    // to cope with the absence of the ones it reads.
    screen: () => require('./offer/BuyPlan').BuyPlan,
  },
] as const satisfies readonly Route[];
