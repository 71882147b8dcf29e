import { device } from '../../core/platform/device';
import { get_device_data, HealthDataServices, has_health_access } from '../../health-sync';
import { handle_sync_data } from './sync';

jest.mock('../../health-sync', () => ({
  get_device_data: jest.fn(),
  has_health_access: jest.fn(),
  HealthDataServices: { get_info: jest.fn(), push_data: jest.fn() },
}));

const NOW = '2024-08-07T12:00:40.500Z';
const sample = { timestamp: 1, value: 20, source: 'app.steps' };
const synced = {
  status: 'syncing' as const,
  is_current_device: true,
  last_updated: '2024-08-07T09:30:12.000Z',
  tracker_app: { id: 1, name: 'Steps', bundle_id: 'app.steps' },
};
const read = jest.mocked(get_device_data);
const push = jest.mocked(HealthDataServices.push_data);

/** How the server and the phone stand. */
function given({ info = {}, access = true, system = 'android' as typeof device.system }) {
  jest.mocked(HealthDataServices.get_info).mockResolvedValue({ ...synced, ...info });
  jest.mocked(has_health_access).mockResolvedValue(access);
  device.system = system;
}
const always = () => true;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  read.mockReset().mockResolvedValue([sample]);
  push.mockReset().mockResolvedValue();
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
  expect(read).not.toHaveBeenCalled();
});

test.each([
  [{}, '2024-08-07T09:30:00.000Z', 'app.steps'],
  [{ info: { last_updated: null } }, '2024-07-08T12:00:00.000Z', 'app.steps'],
  [
    { system: 'ios' as const, info: { tracker_app: undefined } },
    '2024-08-07T09:30:00.000Z',
    undefined,
  ],
])('with %j it syncs from %s on', async (state, start, source) => {
  given(state);
  const end = '2024-08-07T12:00:00.000Z';
  expect(await handle_sync_data('steps', always)).toBe('synced');
  expect(read).toHaveBeenCalledWith('steps', start, end, source);
  expect(push).toHaveBeenCalledWith('steps', [sample], start, end);
});

test('two at once send the same steps once', async () => {
  given({});
  await Promise.all([handle_sync_data('steps', always), handle_sync_data('steps', always)]);
  expect(push).toHaveBeenCalledTimes(1);
});

test('what was read of one user is not sent for the next', async () => {
  given({});
  let isSignedIn = true;
  read.mockImplementation(async () => {
    isSignedIn = false;
    return [sample];
  });
  await handle_sync_data('steps', () => isSignedIn);
  expect(push).not.toHaveBeenCalled();
});
