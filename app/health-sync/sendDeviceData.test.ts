import { HealthDataServices } from './api';
import { get_device_data } from './deviceData';
import type { HealthDataType } from './records';
import { send_device_data } from './sendDeviceData';

jest.mock('./deviceData');

const sample = { timestamp: 1, value: 20, source: 'watch' };
const read = jest.mocked(get_device_data).mockResolvedValue([sample]);
const push = jest.spyOn(HealthDataServices, 'push_data').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

/** In August 2024, here. */
const at = (day: number, hour = 0, minute = 0) => new Date(2024, 7, day, hour, minute);
const iso = (dates: Date[]) => dates.map((date) => date.toISOString());
const send = (type: HealthDataType, start: Date, end: Date, goesOn = () => true) =>
  send_device_data(type, { start: start.toISOString(), end: end.toISOString() }, goesOn);
const sent = () => push.mock.calls.map(([, , start, end]) => [start, end]);

test.each([
  // One record a day begins at midnight, and its count goes up.
  ['steps', [at(7, 9, 30), at(7, 12)], [[at(7), at(7, 12)]]],
  [
    'steps',
    [at(6, 9), at(8, 7)],
    [
      [at(6), at(7)],
      [at(7), at(8)],
      [at(8), at(8, 7)],
    ],
  ],
  // Somebody has looked at the app before they fell asleep.
  ['sleep', [at(7, 0, 30), at(7, 8)], [[at(6, 12), at(7, 8)]]],
] as const)('%s of %j are sent by whole days', async (type, [start, end], days) => {
  await send(type, start, end);
  expect(sent()).toEqual(days.map((day) => iso([...day])));
});

test('what got through stays sent when the phone gives no more', async () => {
  read.mockResolvedValueOnce([sample]).mockRejectedValueOnce(new Error('API call quota exceeded'));
  await expect(send('steps', at(6), at(8))).rejects.toThrow('quota');
  expect(sent()).toEqual([iso([at(6), at(7)])]);
});

test('what was read of one user is not sent for the next', async () => {
  let isSignedIn = true;
  read.mockImplementationOnce(async () => {
    isSignedIn = false;
    return [sample];
  });
  await send('steps', at(6), at(8), () => isSignedIn);
  expect(push).not.toHaveBeenCalled();
});
