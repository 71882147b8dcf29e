/*
 * Checks that openAddress drops a repeated tap only while the same address is still being opened.
 */
import { links } from '../platform/links';
import { openAddress } from './openAddress';

test('two taps open one page, and the next tap opens it again', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  const page = 'https://page.example';
  expect(await Promise.all([openAddress(page), openAddress(page)])).toEqual([true, true]);
  expect(open).toHaveBeenCalledTimes(1);
  // The failed attempt must clear the pending address too, or the last call would return true
  // without opening anything.
  open.mockRejectedValueOnce(new Error('No browser'));
  expect(await openAddress(page)).toBe(false);
  expect(await openAddress(page)).toBe(true);
});
