import { record } from './record';

/** What happens on the way to the server, request by request. */
type Way = 'arrives' | 'is lost' | 'loses its answer' | 'fails';

const held = {
  user_id: 1,
  service_id: 2,
  type: 'chat',
  duration: '45',
  datetime: 1_700_000_040_000,
} as const;

test.each<[string, Way[]]>([
  ['nothing gets lost', []],
  ['the session gets lost', ['is lost', 'is lost']],
  ['the answer gets lost', ['loses its answer']],
  ['the answer gets lost, and the network is gone for a while', ['loses its answer', 'is lost']],
  ['nobody can look for longer', ['loses its answer', 'is lost', 'is lost']],
  ['the server fails first', ['fails', 'is lost']],
])('a session is recorded once when %s', async (_, ways) => {
  const rows: object[] = [];
  global.fetch = jest.fn(async (url, init) => {
    const way = ways.shift() ?? 'arrives';
    if (way === 'is lost') throw new Error('No network');
    if (way === 'fails') return Response.json({}, { status: 500 });
    if (init?.method === 'POST') {
      const { type, duration, datetime } = JSON.parse(String(init.body));
      const time = new Date(datetime).toISOString();
      rows.push({ id: rows.length + 1, type, duration: Number(duration), time });
    }
    if (way === 'loses its answer') throw new Error('No network');
    // The client is quick to approve it.
    return Response.json(String(url).includes('state=pending') ? [] : rows);
  });
  const press = () => record(held);
  // The expert presses until it has worked.
  while (
    !(await press().then(
      () => true,
      () => false,
    ))
  );
  expect(rows).toHaveLength(1);
});

it('who corrects a session after a lost answer hears first that it is there', async () => {
  const rows: object[] = [];
  let isOffline = true;
  global.fetch = jest.fn(async (_, init) => {
    if (init?.method === 'POST') {
      const { type, duration, datetime } = JSON.parse(String(init.body));
      const time = new Date(datetime).toISOString();
      rows.push({ id: rows.length + 1, type, duration: Number(duration), time });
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
