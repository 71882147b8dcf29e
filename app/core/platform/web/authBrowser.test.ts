/*
 * Checks which end address the phone's sign-in session is given for an iOS version and a return
 * address, and how a link that opens the app can finish the session instead. The in-app browser is
 * mocked, so each test decides how its session ends.
 */
import * as browser from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { signOnReturn } from '../../config/servers';
import { links } from '../links.ts';
import { authBrowser } from './authBrowser.ts';

jest.mock('expo-web-browser');
// The phone's half, for `links` as well.
jest.mock('./authBrowser', () => jest.requireActual('./authBrowser.ts'));
jest.mock('../../config/servers', () => ({
  linkedServers: ['https://app.zevanor.example'],
  signOnReturn: 'https://app.zevanor.example/saml/sso',
}));
const { openAuthSessionAsync } = jest.mocked(browser);

const scheme = 'org.zevanor.quelmo.app://';
const foreign = 'https://sign-on.example/done';

// The version is read as a number: "16.7.12" gives 16.7, below 17.4, so the app's scheme becomes
// the end, while "17.4.1" gives 17.4 and just passes. On 18.1 the foreign page falls back to the
// scheme because it is on no linked server. A return address that is no https page is used as it
// is.
test.each([
  ['16.7.12', signOnReturn, scheme],
  ['17.4.1', signOnReturn, signOnReturn],
  ['18.1', foreign, scheme],
  ['18.1', `${scheme}saml/sso`, `${scheme}saml/sso`],
])('an iPhone with iOS %s comes back from %s by %s', async (version, returnUrl, end) => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  openAuthSessionAsync.mockResolvedValueOnce({ type: 'success', url: `${end}?code=C` });
  expect(await authBrowser.open('https://sign-on.example', returnUrl)).toEqual({
    type: 'success',
    url: `${end}?code=C`,
  });
  expect(openAuthSessionAsync.mock.lastCall?.[1]).toBe(end);
});

test('an old iPhone takes the link that opens the app for the end, and is unsure when there was none', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue('16.7.12');
  let open = (_: { url: string }) => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    open = listener;
    return { remove() {} } as ReturnType<typeof Linking.addEventListener>;
  });
  const followed = jest.fn();
  links.onLink(followed);
  const url = `${signOnReturn}?code=C`;

  // Never settles, so only the link can win the race inside `open`.
  openAuthSessionAsync.mockReturnValueOnce(new Promise(() => {}));
  const session = authBrowser.open('https://sign-on.example', signOnReturn);
  // No wait is needed before this: `open` notes the awaited address before its first await.
  open({ url });
  expect(await session).toEqual({ type: 'success', url });
  expect(followed).not.toHaveBeenCalled();
  expect(browser.dismissAuthSession).toHaveBeenCalled();

  openAuthSessionAsync.mockResolvedValueOnce({ type: 'cancel' as never });
  expect(await authBrowser.open('https://sign-on.example', signOnReturn)).toEqual({
    type: 'cancelled',
    isUnsure: true,
  });
  // The phone's own browser leads back later.
  open({ url });
  // The same address is now an ordinary link, since `open` forgets the awaited one when it
  // finishes, however it ends.
  expect(followed).toHaveBeenCalledWith(url);
});
