import { record } from './record';

const held = {
  user_id: 1,
  service_id: 2,
  type: 'chat',
  duration: '45',
  datetime: 1_700_000_040_000,
} as const;

let rows: { id: number; state: string }[] = [];
let isOffline = false;
/** The connection breaks when the next one has arrived. */
let breaks = true;
beforeEach(() => {
  rows = [];
  isOffline = false;
  breaks = true;
  global.fetch = jest.fn(async (_, init) => {
    if (isOffline) throw new Error('No network');
    if (init?.method === 'POST') {
      const { type, duration, datetime } = JSON.parse(String(init.body));
      const time = new Date(datetime).toISOString();
      const about = { type, duration: Number(duration), time, state: 'pending' };
      rows.push({ id: rows.length + 1, ...about });
      isOffline = breaks;
      breaks = false;
    }
    if (isOffline) throw new Error('No network');
    return Response.json(rows);
  });
});

it.each(['invalid', 'expired'])(
  'who enters a session again after a lost answer has entered it once, until it is %s',
  async (state) => {
    await expect(record(held)).rejects.toThrow('Unable to reach services');
    isOffline = false;
    await record(held);
    await record(held);
    expect(rows).toHaveLength(1);
    for (const row of rows) row.state = state;
    await record(held);
    expect(rows).toHaveLength(2);
  },
);

it('who corrects a session after a lost answer hears first that it is there', async () => {
  await expect(record(held)).rejects.toThrow('Unable to reach services');
  const corrected = { ...held, duration: '50' };
  // Nobody can look yet.
  await expect(record(corrected)).rejects.toThrow('Unable to reach services');
  isOffline = false;
  await expect(record(corrected)).rejects.toThrow('45 minutes, has been added after all');
  expect(rows).toHaveLength(1);
  await record(corrected);
  expect(rows).toHaveLength(2);
});
