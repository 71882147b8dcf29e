/*
 * Takes both the current state and its changes from the phone object.
 */
import type { AppStateFacility } from './appState';
import { phone, signals } from './phone.web';

export const appState: AppStateFacility = {
  isActive: () => phone.state === 'active',
  onChange: signals.state.on,
};
