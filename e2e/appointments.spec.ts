/*
 * Plays the booking of an hour from both sides, client and expert, against a server whose world
 * the tests can read and change. Each story takes a free hour from that world, picks it on the
 * screen, and then checks both what the app says and what is really booked. Some hold or lose the
 * booking request, or change the appointment behind an open screen, so the order of the steps is
 * what each of them tests.
 */
import { addAppointment, appointmentsOf } from '../dev-server/care/meetings.ts';
import { DAY, HOUR } from '../dev-server/times.ts';
import type { World } from '../dev-server/world.ts';
import { clock, day, freeHour, pick, shown, therapy } from './appointmentStory.ts';
import { AMARA, asMaya, connected, MAYA } from './chatStory.ts';
import {
  button,
  colourAt,
  expect,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  SHADED_WHITE,
  test,
} from './story.ts';

const HANA = 6;
const withAmara = { providerID: AMARA, serviceID: 1 };
const asClient = { as: 'maya@example.com' };
const asExpert = { as: 'amara@example.com', edition: PROVIDER_APP };

/**
 * Compares instants, so a booking that is off by an hour is not found.
 */
const bookedAt = (world: World, start: number) =>
  appointmentsOf(world, MAYA).filter(({ time }) => Date.parse(time) === start);

/** The next day on which a zone's clocks are changed. */
function nextChange(zone: string): number {
  // Starts at the next noon in UTC and goes on until two noons in a row read differently on the
  // zone's clocks. In Berlin that is 13:00 in winter and 14:00 in summer, and the later noon is
  // returned. A zone that never changes its clocks would keep the loop going for ever.
  let noon = Math.ceil(Date.now() / DAY) * DAY + 12 * HOUR;
  while (clock(zone, noon) === clock(zone, noon + DAY)) noon += DAY;
  return noon + DAY;
}

test('an hour booked before the clocks change is the same moment for both sides', async ({
  openApp,
  server,
}) => {
  const change = nextChange('Europe/Berlin');
  // The hour lies after the change and the phone's time two days before it, so an app that
  // reckoned with today's offset would show and book the wrong hour.
  const start = freeHour(server.world, change + 12 * HOUR);
  const maya = await openApp({ ...asClient, time: change - 2 * DAY });
  await openScreen(maya, 'ScheduleAppointment', withAmara);

  // She will be elsewhere, and picks the hour that the clocks show there.
  await maya.getByRole('combobox', { name: 'Europe/Berlin' }).click();
  await maya.getByRole('menuitem', { name: 'Europe/Bucharest' }).click();
  // The labels are spelled in the zone just chosen; with the default of Berlin, pick would look
  // for an hour that is one off.
  await pick(maya, start, 'Europe/Bucharest');
  // The $ asks for the Berlin time at the very end of the text, which sets it apart from the line
  // that goes on with "in Bucharest".
  await expect(maya.getByText(new RegExp(`at ${clock('Europe/Berlin', start)}$`))).toBeVisible();
  await expect(maya.getByText(`at ${clock('Europe/Bucharest', start)} in Bucharest`)).toBeVisible();
  await button(maya, 'Confirm').click();
  await button(maya, 'OK').click();
  // Read from the world and not from the screen, as this alone shows which moment the server has
  // stored.
  const [appointment] = bookedAt(server.world, start);
  if (!appointment) throw new Error('Nothing is booked at that moment');

  const opened = { appointmentID: appointment.id };
  await openScreen(maya, 'AppointmentView', opened);
  await expect(maya.getByText('Awaiting approval')).toBeVisible();
  const amara = await openApp({ ...asExpert, timezoneId: 'Asia/Kolkata' });
  await openScreen(amara, 'AppointmentView', opened);
  // Kolkata is five and a half hours ahead of UTC, so the minutes differ as well: 09:00 UTC reads
  // 2:30 PM.
  const hers = shown('Asia/Kolkata', start, { hour: 'numeric', minute: '2-digit' });
  await expect(amara.getByText(hers)).toBeVisible();
  await button(amara, 'Accept').click();
  await expect(amara.getByText('Confirmed')).toBeVisible();

  // The news reaches the screen that is on show.
  await maya.evaluate((id) => {
    window.phone.push({ data: { type: 'appointment', appointmentId: String(id) } });
  }, appointment.id);
  await expect(maya.getByText('Confirmed')).toBeVisible();
});

test('nothing is booked twice, whatever the hand and the connection do', async ({
  openApp,
  server,
}) => {
  const start = freeHour(server.world, Date.now() + 30 * HOUR);
  const page = await openApp(asMaya());
  await connected(page);
  await page.getByLabel('Schedule an appointment').click();
  await pick(page, start);

  // Both faults have to be in place before Confirm is pressed. While the request is held,
  // "Confirming..." stays long enough to be seen, and letGo then releases it.
  const letGo = server.faults.hold('POST /appointment/schedule');
  server.faults.lose('POST /appointment/schedule');
  await pressTwice(button(page, 'Confirm'));
  await expect(page.getByText('Confirming...')).toBeVisible();
  letGo();
  await expect(page.getByText('Request Submitted')).toBeVisible();
  // Polled, because a single reading would catch the colour of one instant only.
  await expect.poll(() => colourAt(page, 5, 5)).toEqual(SHADED_WHITE);
  // Two presses and a lost request still have to leave a single booking.
  expect(bookedAt(server.world, start)).toHaveLength(1);

  // The chat, and only the booking is closed.
  await pressTwice(button(page, 'OK'));
  await connected(page);
  await expect(page.getByText('Maya Lindqvist has suggested an appointment')).toBeVisible();
});

test('who does not wait for the answer, and thinks of another hour, learns which one is booked', async ({
  openApp,
  server,
}) => {
  const start = freeHour(server.world, Date.now() + 30 * HOUR);
  // Searched from an hour after the first, so that the two cannot be the same.
  const later = freeHour(server.world, start + HOUR);
  const page = await openApp(asClient);
  await openScreen(page, 'ScheduleAppointment', withAmara);
  await pick(page, start);
  // Held until letGo, so that the first booking is still undecided while she goes back and picks
  // the other hour.
  const letGo = server.faults.hold('POST /appointment/schedule');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Confirming...')).toBeVisible();
  // Back can be found more than once in the page; last takes the one that comes latest in it.
  await page.getByLabel('Back').last().click();
  await pick(page, later);
  const hour = clock('Europe/Berlin', start);
  await expect(page.getByText(new RegExp(`${hour} is still on its way`))).toBeVisible();
  // The second hour cannot be confirmed while the first is open, or both might end up booked.
  await expect(button(page, 'Confirm')).toBeDisabled();
  letGo();
  await expect(page.getByText(new RegExp(`${hour} has been submitted`))).toBeVisible();
  await expect(button(page, 'Confirm')).toBeEnabled();
  // Going back neither withdrew the first booking nor made one of the second.
  expect(bookedAt(server.world, start)).toHaveLength(1);
  expect(bookedAt(server.world, later)).toHaveLength(0);
});

test('an hour that somebody else has taken meanwhile is refused, and gone', async ({
  openApp,
  server,
}) => {
  const start = freeHour(server.world, Date.now() + 30 * HOUR);
  const page = await openApp(asClient);
  await openScreen(page, 'ScheduleAppointment', withAmara);
  await pick(page, start);
  await expect(page.getByText('Appointment Details')).toBeVisible();
  const time = new Date(start).toISOString();
  // Put into the world only once the details are on show, so the app has no fresh list to warn it
  // and the refusal has to come in answer to Confirm.
  addAppointment(server.world, { ...therapy, client_id: HANA, time });
  await button(page, 'Confirm').click();
  await expect(page.getByText('This time is no longer available')).toBeVisible();
  // Only Maya's appointments are looked at, so the one just added for the other client does not
  // count.
  expect(bookedAt(server.world, start)).toEqual([]);

  await page.getByLabel('Back').last().click();
  // The day has to be there first: toBeHidden is also met by a screen that has loaded nothing yet.
  await expect(button(page, day('Europe/Berlin', start))).toBeVisible();
  await expect(button(page, clock('Europe/Berlin', start))).toBeHidden();
  await expect(button(page, 'Continue')).toBeHidden();
});

test('who answers what the other side has just called off learns of it', async ({
  openApp,
  server,
}) => {
  const time = new Date(freeHour(server.world, Date.now() + 30 * HOUR)).toISOString();
  const { id: appointmentID } = addAppointment(server.world, { ...therapy, time });
  const maya = await openApp(asClient);
  await openScreen(maya, 'AppointmentView', { appointmentID });
  await expect(button(maya, 'Cancel')).toBeVisible();
  // Only now: half a minute later her phone would look again, and offer nothing to answer.
  const amara = await openApp(asExpert);
  await openScreen(amara, 'AppointmentView', { appointmentID });
  await expect(button(amara, 'Accept')).toBeVisible();
  // Her expert's screen is open by now and still offers Accept, which is the outdated view this
  // story needs.
  await button(maya, 'Cancel').click();
  await expect(maya.getByText('Cancelled', { exact: true })).toBeVisible();

  await button(amara, 'Accept').click();
  await expect(amara.getByText('This appointment has been cancelled already')).toBeVisible();
  // Without exact, the text would also match the sentence "This appointment has been cancelled
  // already".
  await expect(amara.getByText('Cancelled', { exact: true })).toBeVisible();
  await expect(button(amara, 'Accept')).toBeHidden();
});
