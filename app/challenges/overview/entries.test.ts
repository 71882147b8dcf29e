/*
 * Checks that sendEntry neither doubles nor loses an entry when an answer goes missing. A mocked
 * fetch plays the server: it adds up what is entered and reports the sum as manual_total, the
 * figure that sendEntry compares to tell whether an entry arrived.
 */
import { type Entry, sendEntry } from './entries';

const lose = () => {
  throw new TypeError('Network request failed');
};

test('an entry that arrived unheard is not sent again, and keeps no other one', async () => {
  const stored: number[] = [];
  let isBroken = false;
  global.fetch = jest.fn(async (url, request) => {
    const { value } = JSON.parse(String(request?.body));
    if (isBroken) lose();
    if (String(url).endsWith('/aggregate-data')) {
      const manual_total = stored.reduce((sum, one) => sum + one, 0);
      return Response.json({ records: [{ date: '2024-05-10', manual_total }] });
    }
    // Stored before the failure, so the server has the entry while the phone hears of an error.
    stored.push(value);
    // The first answer gets lost, and the connection with it.
    isBroken = stored.length === 1;
    if (isBroken) lose();
    return Response.json({});
  });

  const send = (entry: Entry) => sendEntry({ tracker: 1, entry, opened: 0 });
  await expect(send({ value: 500 })).rejects.toThrow('Unable to reach services');
  isBroken = false;
  await send({ value: 600 });
  expect(stored).toEqual([500, 600]);
});

test('what another phone has entered meanwhile does not pass for an entry that never arrived', async () => {
  let manual_total = 0;
  const arrived: string[] = [];
  global.fetch = jest.fn(async (url, request) => {
    if (String(url).endsWith('/entry')) {
      manual_total += 300;
      // The sum has risen by 300 although 500 was sent. That is 200 off, well beyond the tolerance
      // of one, so the entry counts as not arrived and the second call posts it.
      if (manual_total === 300) lose();
      arrived.push(String(request?.body));
    }
    return Response.json({ records: [{ date: '2024-05-10', manual_total }] });
  });
  const send = () => sendEntry({ tracker: 1, entry: { value: 500 }, opened: 1 });
  await expect(send()).rejects.toThrow('Unable to reach services');
  await send();
  expect(arrived).toHaveLength(1);
});
