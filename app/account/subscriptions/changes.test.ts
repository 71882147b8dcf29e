/*
 * Checks which changes are offered for a pairing of status and gateway, including a status that
 * the code does not know.
 */
import { changesFor } from './changes';

test.each([
  ['active', 'razorpay', ['cancel', 'pause']],
  ['active', 'stripe', ['cancel']],
  ['paused', 'razorpay', ['cancel', 'resume']],
  ['paused', 'stripe', []],
  ['canceled', 'razorpay', []],
  ['completed', 'razorpay', []],
  ['on-hold', 'razorpay', []],
])('what can be done with a subscription that is %s at %s', (status, gateway, changes) => {
  expect(changesFor({ status, gateway })).toEqual(changes);
});
