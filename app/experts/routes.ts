/*
 * Lists the screens about experts, each with its name, the kinds of its parameters and a function
 * that loads it.
 */
import { believed, flag, maybe, number, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

/**
 * `as const` keeps the names and parameters as literal types, while `satisfies` checks each entry
 * against Route without widening it.
 */
export const expertsRoutes = [
  {
    name: 'ProviderProfile',
    params: { id: number, service_id: number, is_switch: maybe(flag) },
    // The `require` sits inside the function, so asking for the screen is what loads its module,
    // not reading this list. `is_switch` may be left out, and PartnerProfile then takes it as
    // false.
    screen: () => require('./profile/PartnerProfile').PartnerProfile,
  },
  {
    name: 'PreferenceForm',
    params: { service_id: number },
    app: 'client',
    screen: () => require('./preferences/PreferenceForm').PreferenceForm,
  },
  {
    name: 'ViewPreference',
    params: { service_id: number },
    app: 'client',
    screen: () => require('./preferences/ViewPreference').ViewPreference,
  },
  {
    name: 'SwitchList',
    params: { service_id: number },
    app: 'client',
    screen: () => require('./list/SwitchList').SwitchList,
  },
  {
    name: 'SwitchFeedback',
    params: { service_id: number, provider_id: number },
    app: 'client',
    screen: () => require('./switch/SwitchFeedback').SwitchFeedback,
  },
  {
    name: 'InactiveProvider',
    params: {
      service: believed<{ id: number; display_name: string }>(),
      provider: believed<{ id: number; name: string }>(),
      is_provider_plan: flag,
      quelmo_plan_link: text,
    },
    app: 'client',
    as: 'sheet',
    screen: () => require('./switch/InactiveProvider').InactiveProvider,
  },
] as const satisfies readonly Route[];
