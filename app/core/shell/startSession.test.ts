import { phone } from '../platform/phone.web';
import type { SubscriptionInfo } from '../session/bootstrap';
import { afterStart } from './startSession';

test('the phone learns of the app’s calls after every start that was not put off', () => {
  afterStart({ auth: true, body: { message: 'Back in an hour' } as SubscriptionInfo });
  expect(phone.callUi).toBeNull();
  afterStart({ auth: false });
  expect(phone.callUi).not.toBeNull();
});
