/*
 * Only notes the wish on the simulated phone, where it can be looked up.
 */
import type { keepAwake as KeepAwake } from './keepAwake';
import { phone } from './phone.web';

export const keepAwake: typeof KeepAwake = (isOn) => {
  phone.isKeptAwake = isOn;
};
