/*
 * Runs the appointment calls against a stubbed `fetch`, so that building the request and reading
 * the answer are tested along with them. `answer` sets what the server replies, and the tests look
 * at the result, the error or the body that was sent.
 */
import {
  createAppointment,
  fetchAppointments,
  fetchPastPage,
  fetchSlots,
  fetchTimeslots,
} from './appointmentApi';

const server = jest.fn();
// The reset also forgets earlier calls, so `mock.calls[0]` is the request of the running test.
beforeEach(() => {
  server.mockReset();
  global.fetch = server;
});
/**
 * Makes a new `Response` for each call, since a body can be read only once and some tests ask
 * twice.
 */
const answer = (body: string, status = 200) =>
  server.mockImplementation(async () => new Response(body, { status }));

const parties = { providerID: 11, serviceID: 1 };
const DATE = '2024-05-01T18:30:00.000Z';

it.each([
  ['{}', 'Something went wrong'],
  ['{"status":false,"message":"Back soon"}', 'Back soon'],
])('the answer %j does not say that there is nothing', async (body, message) => {
  answer(body);
  for (const ask of [fetchAppointments, () => fetchPastPage(0)])
    await expect(ask()).rejects.toThrow(message);
});

// Twenty rows fill a page. The `null` is dropped and 19 remain, yet `isLast` has to stay false, or
// the list would end early.
it('an odd record does not end the pages', async () => {
  const rows = Array.from({ length: 20 }, (_, i) => (i === 3 ? null : { id: i }));
  answer(JSON.stringify(rows));
  expect(await fetchPastPage(0)).toMatchObject({ isLast: false, rows: { length: 19 } });
});

it('a booking names only what is known', async () => {
  answer('{}');
  await createAppointment({ ...parties, date: DATE, type: 'chat', call_reminder: false });
  expect(JSON.parse(server.mock.calls[0][1].body)).toEqual({
    ...parties,
    date: DATE,
    type: 'chat',
    call_reminder: false,
  });
});

it('only the hours of the week keep the server’s message to themselves', async () => {
  answer('{"message":"Not today"}', 500);
  await expect(fetchTimeslots()).rejects.toThrow('Something went wrong');
  await expect(fetchSlots(parties, DATE)).rejects.toThrow('Not today');
});
