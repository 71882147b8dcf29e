/*
 * Runs `book` against a fake `fetch` that plays the server: a POST to `/schedule` adds to
 * `booked`, and other requests get that list back. Tests steer it through `booked` and
 * `connection`, which are reset before each one.
 */
import { ServerError } from '../../core/http/errors';
import type { Sent } from '../../core/kinds';
import type { Appointment } from '../records';
import { book } from './book';

let booked: Sent<Appointment>[] = [];
/** It breaks when the next appointment has reached the server. */
let connection: 'good' | 'breaks' | 'gone' = 'good';

beforeEach(() => {
  booked = [];
  connection = 'good';
  global.fetch = jest.fn(async (url, init) => {
    if (String(url).endsWith('/schedule')) {
      const { date, providerID, serviceID, type } = JSON.parse(String(init?.body));
      const isTaken = booked.some(({ time }) => time === date);
      if (isTaken) return Response.json({ message: 'Taken' }, { status: 409 });
      booked.push({
        id: booked.length,
        status: 'pending',
        time: date,
        duration: 60,
        type,
        service_id: serviceID,
        Provider: { id: providerID, name: 'Dr. Singh' },
      });
    }
    // This comes after the push: the appointment exists, but its answer is lost. From then on each
    // request that gets this far fails, until a test sets the connection to 'good'.
    if (connection === 'breaks' && init?.method === 'POST') connection = 'gone';
    if (connection === 'gone') throw new TypeError('Network request failed');
    return Response.json(booked);
  });
});

/**
 * `hour` goes into the text unpadded, so it needs two digits.
 */
const at = (hour: number) => ({
  date: `2027-01-04T${hour}:00:00.000Z`,
  providerID: 11,
  serviceID: 1,
  type: 'video' as const,
  call_reminder: true,
});
const times = () => booked.map(({ time }) => new Date(time ?? '').getUTCHours());

it('the same hour, pressed again after a lost answer, is booked once', async () => {
  connection = 'breaks';
  await expect(book(at(10))).rejects.toThrow('Unable to reach services');
  connection = 'good';
  await book(at(10));
  // A second POST for ten o'clock would be answered with 409, so the retry must also end well by
  // recognising its own appointment.
  expect(times()).toEqual([10]);
});

it('who takes another hour after a lost answer gets it', async () => {
  connection = 'breaks';
  await expect(book(at(10))).rejects.toThrow('Unable to reach services');
  connection = 'good';
  await book(at(11));
  expect(times()).toEqual([10, 11]);
});

it('an hour that somebody else has taken stays refused', async () => {
  // Service 4 is not the one asked for, so `isFor` turns it down and the refusal is thrown on.
  booked = [
    { ...at(10), id: 1, status: 'pending', time: at(10).date, duration: 60, service_id: 4 },
  ];
  await expect(book(at(10))).rejects.toThrow(ServerError);
});

it('the other side has suggested the same hour first, and waits for an answer', async () => {
  const Provider = { id: 11, name: 'Dr. Singh' };
  const theirs = { ...at(10), id: 1, time: at(10).date, service_id: 1, Provider };
  // In the client's edition `scheduled_by: 'provider'` marks a wish of the other side, so it must
  // not pass for an own booking.
  booked = [{ ...theirs, status: 'pending', scheduled_by: 'provider' }];
  await expect(book(at(10))).rejects.toThrow('Dr. Singh has suggested this very time');
});
