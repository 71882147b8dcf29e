import { record } from './record';

const held = {
  user_id: 1,
  service_id: 2,
  type: 'chat',
  duration: '45',
  datetime: 1_700_000_040_000,
} as const;

it('who corrects a session after a lost answer hears first that it is there', async () => {
  const rows: object[] = [];
  let isOffline = false;
  global.fetch = jest.fn(async (_, init) => {
    if (init?.method === 'POST') {
      const { type, duration, datetime } = JSON.parse(String(init.body));
      const time = new Date(datetime).toISOString();
      rows.push({ id: rows.length + 1, type, duration: Number(duration), time });
      isOffline = rows.length === 1;
    }
    if (isOffline) throw new Error('No network');
    return Response.json(rows);
  });
  await expect(record(held)).rejects.toThrow('Unable to reach services');
  isOffline = false;
  const corrected = { ...held, duration: '50' };
  await expect(record(corrected)).rejects.toThrow('45 minutes, has been added after all');
  expect(rows).toHaveLength(1);
  await record(corrected);
  expect(rows).toHaveLength(2);
});
