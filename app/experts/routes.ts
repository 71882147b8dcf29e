import type { Route } from '../core/navigation/route';

export const expertsRoutes = [
  { name: 'ProviderProfile' },
  { name: 'PreferenceForm', app: 'client' },
  { name: 'ViewPreference', app: 'client' },
  { name: 'SwitchList', app: 'client' },
  { name: 'SwitchFeedback', app: 'client' },
  { name: 'InactiveProvider', app: 'client', as: 'sheet' },
] as const satisfies readonly Route[];
