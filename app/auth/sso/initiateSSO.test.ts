/*
 * Covers the two ways in which `initiateSSO` ends without an address: a page that was closed, and
 * one that never came up. The browser is replaced in both, so no page opens.
 */
import { phone } from '../../core/platform/phone.web';
import { authBrowser } from '../../core/platform/web/authBrowser';
import { initiateSSO } from './initiateSSO';

const page = 'https://sign-on.example/login?company=corp';

test('who closed a page that may have led nowhere is offered the same one in the browser', async () => {
  jest.spyOn(authBrowser, 'open').mockResolvedValue({ type: 'cancelled', isUnsure: true });
  await expect(initiateSSO(page)).rejects.toMatchObject({ code: 'UserCancelled' });
  const offer = phone.alerts.pop()?.buttons.find(({ text }) => text === 'Open browser');
  offer?.onPress?.();
  // It must be the very same address: its challenge was made from the verifier stored last, and a
  // new one would not match.
  expect(phone.opened).toEqual([jest.mocked(authBrowser.open).mock.lastCall?.[0]]);
});

test('a phone that shows no page is told as one without a safe browser', async () => {
  jest.spyOn(authBrowser, 'open').mockRejectedValue(new Error('The session could not be started.'));
  await expect(initiateSSO(page)).rejects.toMatchObject({ code: 'SafeBrowserUnavailable' });
});
