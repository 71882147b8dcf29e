/*
 * Checks that an empty answer and a missing one end in the same error.
 */
import type { Svg } from 'react-native-svg';
import { imageOf } from './drawing.ts';

test.each<[string, (tell: (data?: string) => void) => void]>([
  ['answers with nothing', (tell) => tell()],
  ['does not answer', () => {}],
])('a phone that cannot draw a signature and %s is told as a failure', async (_, toDataURL) => {
  jest.useFakeTimers();
  // Expected before the timers run, so the rejection finds a handler waiting.
  const image = expect(imageOf({ toDataURL } as Svg)).rejects.toThrow('Please try again');
  await jest.runAllTimersAsync();
  await image;
});
