/*
 * Checks where a screen reader's delayed focus lands, with plain objects in place of the views.
 */
import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';
import { focusInto } from './focus.ts';

const text = (textContent: string) => ({ nodeName: 'RN:Paragraph', textContent, children: [] });
const layer = (...children: object[]) =>
  ({ nodeName: 'RN:View', children }) as unknown as HostInstance;

test('a screen reader on Android goes to the first words of what has opened last, and back', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValue(true);
  const settle = async () => {
    // Longer than the wait before a move. The recorded calls are emptied too, so each check sees
    // only new targets.
    await jest.advanceTimersByTimeAsync(1000);
    const calls = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mock.calls;
    return calls.splice(0).map(([target]) => target);
  };
  const button = layer();
  const title = text('Löschen?');
  // Neither sign is a letter or a digit, so the search goes on to the title.
  const icon = text('\uE8B6\u{F01B4}');

  const close = focusInto(layer(layer(icon), layer(title, text('No'))), button);
  expect(await settle()).toEqual([title]);
  close?.();
  // Opened within the wait, it replaces the pending way back to the button.
  focusInto(layer(text('2 left')), undefined);
  expect(await settle()).toEqual([text('2 left')]);
  close?.();
  expect(await settle()).toEqual([button]);
});
