/*
 * Checks which way links.open sends an address and which failures it passes on. Both native ways
 * out are mocked, so the tests read the recorded calls. The system is replaced before each call,
 * because open looks at Platform.OS every time.
 */
import { openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { webApp } from '../config/servers';
import { links } from './links.ts';

jest.mock('expo-web-browser', () => ({
  // No preferred browser is given, so the first of the list is taken.
  getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['org.browser'] }),
  openBrowserAsync: jest.fn(),
}));

test('a page of our own leaves the app, which Android would open with it again', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const ours = `${webApp}/magic-link?token=T`;
  const others = ['https://video.example/watch', 'tel:112'];
  jest.replaceProperty(Platform, 'OS', 'android');
  for (const address of [ours, ...others]) await links.open(address);
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([
    [ours, { browserPackage: 'org.browser' }],
  ]);
  // Addresses of others go to the system even on Android; only the app's own page is kept from it.
  expect(open.mock.calls).toEqual(others.map((address) => [address]));

  jest.replaceProperty(Platform, 'OS', 'ios');
  await links.open(ours);
  expect(open).toHaveBeenLastCalledWith(ours);
});

test('only a phone that cannot call fails to, not one whose user decides against it', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Unable to open URL'));
  const canOpen = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  // The phone can open the address, so the rejection counts as the user's own decision and is
  // swallowed.
  await expect(links.open('telprompt:112')).resolves.toBeUndefined();
  canOpen.mockResolvedValue(false);
  await expect(links.open('telprompt:112')).rejects.toThrow('Unable to open URL');
});
