import { entrySender } from './entries';

test('an entry that arrived unheard is neither sent again nor passes for a corrected one', async () => {
  const stored: number[] = [];
  let isBroken = false;
  global.fetch = jest.fn(async (url, request) => {
    const { value } = JSON.parse(String(request?.body));
    if (isBroken) throw new TypeError('Network request failed');
    if (String(url).endsWith('/aggregate-data')) {
      const manual_total = stored.reduce((sum, one) => sum + one, 0);
      return Response.json({ records: [{ date: '2024-05-10', manual_total }] });
    }
    stored.push(value);
    // The first answer gets lost, and the connection with it.
    isBroken = stored.length === 1;
    if (isBroken) throw new TypeError('Network request failed');
    return Response.json({});
  });

  const send = entrySender(1);
  await expect(send({ value: 500 })).rejects.toThrow('Unable to reach services');
  isBroken = false;
  await send({ value: 500 });
  expect(stored).toEqual([500]);

  await expect(send({ value: 600 })).rejects.toThrow('has arrived after all');
  expect(stored).toEqual([500]);
  await send({ value: 600 });
  expect(stored).toEqual([500, 600]);
});
