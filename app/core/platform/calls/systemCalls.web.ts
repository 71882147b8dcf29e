/*
 * Plays the phone's call handling in a browser, on the state shared through `phone`. Calls are
 * stored and looked up by lowercase id, and their news comes later through `signals.call`.
 */
import { phone, signals } from '../phone.web';
import type { SystemCalls } from './systemCalls';

const callOf = (id: string) => phone.calls.find((one) => one.id === id.toLowerCase());

/** Phones answer later, never within the call of a function. */
const soon = (answer: () => void) => void Promise.resolve().then(answer);

export const systemCalls: SystemCalls = {
  on: signals.call.on,
  start(id) {
    phone.calls.push({ id: id.toLowerCase(), state: 'asked', isOnSpeaker: true });
    if (phone.acceptsCalls) soon(() => phone.acceptCall());
  },
  connected() {},
  setSpeaker(id, isOn) {
    const call = callOf(id);
    if (call) call.isOnSpeaker = isOn;
  },
  resume: () => soon(() => phone.holdCall(false)),
  end(id) {
    const call = callOf(id);
    // An unknown call, or one still 'asked', is left alone and no end is told.
    if (!call || call.state === 'asked') return;
    phone.calls = phone.calls.filter((one) => one !== call);
    soon(() => signals.call.tell({ type: 'ended', id: call.id }));
  },
};
