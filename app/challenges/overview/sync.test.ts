/*
 * Checks when handle_sync_data sends health data, from when to when, and when it returns a
 * decision for the user instead. The server's info, the access to health data and the sending are
 * mocked, and given sets the first two along with the phone's system. The last two tests cover
 * calls that overlap: simultaneous ones share a single send, while one made an hour later waits
 * for the running send and then does its own.
 */
import { device } from '../../core/platform/device';
import { HealthDataServices, has_health_access, send_device_data } from '../../health-sync';
import { handle_sync_data } from './sync';

jest.mock('../../health-sync', () => ({
  ...jest.requireActual('../../health-sync'),
  send_device_data: jest.fn(),
  has_health_access: jest.fn(),
  HealthDataServices: { get_info: jest.fn() },
}));

/**
 * The seconds matter: the expected end of a sync is 12:00:00, the present cut down to the whole
 * minute.
 */
const NOW = '2024-08-07T12:00:40.500Z';
const synced = {
  status: 'syncing' as const,
  is_current_device: true,
  device_id: 'this phone',
  device: 'Fairwind Mini 3',
  last_updated: '2024-08-07T09:30:12.000Z',
  tracker_app: { id: 1, name: 'Steps', bundle_id: 'app.steps' },
};
const send = jest.mocked(send_device_data);

/** How the server and the phone stand. */
function given({ info = {}, access = true, system = 'android' as typeof device.system }) {
  jest.mocked(HealthDataServices.get_info).mockResolvedValue({ ...synced, ...info });
  jest.mocked(has_health_access).mockResolvedValue(access);
  // The device object is shared by the tests, so given sets the system each time; the default
  // undoes an earlier 'ios'.
  device.system = system;
}
const always = () => true;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  // Also drops calls and one-time results left over from the test before.
  send.mockReset().mockResolvedValue();
});
afterEach(() => jest.useRealTimers());

test.each([
  [{ info: { status: 'not-syncing' } }, { screen: 'HealthAccess', status: 'not-syncing' }],
  [{ info: { is_current_device: false } }, { screen: 'NewDevice' }],
  [{ access: false }, { screen: 'HealthAccess', status: 'syncing' }],
  [{ info: { tracker_app: undefined } }, { screen: 'UpdateTrackerApp' }],
])('with %j the user has to decide first', async (state, need) => {
  given(state);
  expect(await handle_sync_data('steps', always)).toEqual(need);
  expect(send).not.toHaveBeenCalled();
});

// The start is three days before the last update: 7 August 09:30:12 gives 4 August 09:30:12. An
// update later than the present counts as the present, and with none at all the start is 30 days
// back.
test.each([
  [{}, '2024-08-04T09:30:12.000Z', 'app.steps'],
  // The phone's clock is days behind.
  [{ info: { last_updated: '2024-08-12T09:30:12.000Z' } }, '2024-08-04T12:00:00.000Z', 'app.steps'],
  [{ info: { last_updated: undefined } }, '2024-07-08T12:00:00.000Z', 'app.steps'],
  [
    { system: 'ios' as const, info: { tracker_app: undefined } },
    '2024-08-04T09:30:12.000Z',
    undefined,
  ],
])('with %j it syncs from %s on', async (state, start, source) => {
  given(state);
  const end = '2024-08-07T12:00:00.000Z';
  expect(await handle_sync_data('steps', always)).toBe('synced');
  expect(send).toHaveBeenCalledWith('steps', { start, end, source }, always);
});

test('two at once send the same steps once, and both learn of a failure', async () => {
  given({});
  // Only the first send would fail. That both calls are rejected shows that the second one got the
  // result of the first.
  send.mockRejectedValueOnce(new Error('The connection is gone'));
  const both = [handle_sync_data('steps', always), handle_sync_data('steps', always)];
  expect((await Promise.allSettled(both)).map(({ status }) => status)).toEqual([
    'rejected',
    'rejected',
  ]);
  expect(send).toHaveBeenCalledTimes(1);
});

test('who comes back while an earlier sync still runs has the steps since sent, too', async () => {
  given({});
  let breakOff = () => {};
  const first = new Promise<void>((_, fail) => {
    // The promise runs this function at once, so breakOff is already the real one when it is
    // called below.
    breakOff = () => fail(new Error('The connection is gone'));
  });
  send.mockReturnValueOnce(first);
  const before = handle_sync_data('steps', always);
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  const after = handle_sync_data('steps', always);
  await jest.advanceTimersByTimeAsync(1000);
  // The second call is waiting, as the first send has neither finished nor failed.
  expect(send).toHaveBeenCalledTimes(1);
  breakOff();
  await expect(before).rejects.toThrow();
  expect(await after).toBe('synced');
  // The second end is an hour on, so the steps taken in between are covered although the first
  // send failed.
  expect(send.mock.calls.map(([, { end }]) => end)).toEqual([
    '2024-08-07T12:00:00.000Z',
    '2024-08-07T13:00:00.000Z',
  ]);
});
