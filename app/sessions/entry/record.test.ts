/*
 * Plays a server that stores a session but loses its answer, and checks that sending again makes
 * no second row. The mocked fetch serves pages of 20 for reads and adds a row for each POST, so
 * the length of the list tells how often the session was recorded.
 */
import { record } from './record';

const held = {
  user_id: 1,
  service_id: 2,
  type: 'chat',
  duration: '45',
  datetime: Date.UTC(2027, 0, 2, 10),
} as const;

test.each(['invalid', 'expired'])(
  'a session that has arrived unheard is recorded once, until it is %s',
  async (state) => {
    // The newest first, as the server lists them.
    const older = (id: number) => ({ id, type: 'chat', time: new Date(held.datetime - id * 6e7) });
    // Each row is 1000 minutes older than the one before, so page 0 already ends before the held
    // time.
    const rows: object[] = Array.from({ length: 400 }, (_, id) => older(id + 1));
    let isLost = true;
    global.fetch = jest.fn(async (url, init) => {
      if (init?.method !== 'POST') {
        const page = Number(new URL(String(url)).searchParams.get('page'));
        return Response.json(rows.slice(page * 20, page * 20 + 20));
      }
      const { type, duration, datetime } = JSON.parse(String(init.body));
      const about = { type, duration: Number(duration), time: new Date(datetime) };
      rows.unshift({ id: 1000 + rows.length, ...about, state: 'pending' });
      if (isLost) throw new TypeError('Network request failed');
      return Response.json({});
    });
    await expect(record(held)).rejects.toThrow('Unable to reach services');
    isLost = false;
    await record(held);
    expect(rows).toHaveLength(401);
    // Nobody reads through all that lies behind it.
    expect(fetch).toHaveBeenCalledTimes(3);
    // In an unpaid state the stored row no longer counts as a match, so the same session is sent
    // once more.
    Object.assign(rows[0] ?? {}, { state });
    await record(held);
    expect(rows).toHaveLength(402);
  },
);
