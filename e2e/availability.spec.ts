/*
 * Plays an expert and a client against the local server to check opening hours, days off and
 * calendar linking. The first story passes one Sunday hour along: the expert opens it in India,
 * the client picks the same instant on a Berlin clock, and a full day off then takes it away
 * again. Both stories lose answers on purpose, so the screens have to end up showing what the
 * server holds. Days off and appointments are emptied before the first app opens, since either
 * could hide the hour.
 */
import { practice } from '../dev-server/care/hours.ts';
import { meetings } from '../dev-server/care/meetings.ts';
import { DAY, HOUR, MINUTE } from '../dev-server/times.ts';
import { clock, day, pick } from './appointmentStory.ts';
import { AMARA } from './chatStory.ts';
import {
  button,
  comeBack,
  expect,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  test,
  times,
} from './story.ts';

const asExpert = { as: 'amara@example.com', edition: PROVIDER_APP };

/** Nine in the morning in India, on a Sunday that is not too near. */
function sundayInIndia(): number {
  // The coming UTC midnight plus a day, so the result is at least 24 hours off. On a Wednesday
  // noon that gives Friday, day 5, and (7 - 5) % 7 = 2 more days reach Sunday; the outer % 7 keeps
  // a Sunday where it is instead of adding a week. 3:30 UTC is 9:00 in India, which has no summer
  // time.
  const date = new Date(Math.ceil(Date.now() / DAY) * DAY + DAY);
  return date.getTime() + ((7 - date.getUTCDay()) % 7) * DAY + 3 * HOUR + 30 * MINUTE;
}

test('an hour that an expert opens can be booked at once, and not on a day off', async ({
  openApp,
  server,
}) => {
  const start = sundayInIndia();
  practice(server.world).daysOff = [];
  // At some hours of the week, one of them would lie in the way.
  meetings(server.world).appointments = [];
  const amara = await openApp({ ...asExpert, timezoneId: 'Asia/Calcutta' });
  await openScreen(amara, 'Availability');
  await button(amara, 'Add Time Slots').click();
  await amara.getByRole('checkbox', { name: 'Sun' }).click();
  server.faults.lose('POST /appointment/timeslots');
  await pressTwice(button(amara, 'Save'));
  await expect(amara.getByText('Added successfully')).toBeVisible();
  await expect(amara.getByLabel('Remove Sunday, 9:00 AM - 5:00 PM')).toBeVisible();
  const sundays = practice(server.world).hours.filter(
    ({ expert_id, weekday }) => expert_id === AMARA && weekday === 0,
  );
  // Two presses and a lost answer still leave one Sunday entry.
  expect(sundays).toHaveLength(1);

  const maya = await openApp({ as: 'maya@example.com' });
  await openScreen(maya, 'ScheduleAppointment', { providerID: AMARA, serviceID: 1 });
  await pick(maya, start);
  await expect(maya.getByText(new RegExp(`at ${clock('Europe/Berlin', start)}`))).toBeVisible();

  await amara.getByRole('tab', { name: 'Days Off' }).click();
  await button(amara, 'Add Day Off').click();
  await amara.getByText(day('Asia/Kolkata', Date.now()).split(' ').slice(1).join(' ')).click();
  // The UTC date is also the Indian one here, since 3:30 UTC and 9:00 in India fall on the same
  // day.
  await amara.getByLabel('Date').fill(new Date(start).toISOString().slice(0, 10));
  await button(amara, 'OK').click();
  await amara.getByRole('checkbox', { name: 'Full Day' }).click();
  await button(amara, 'Add Day Off').last().click();
  await expect(amara.getByText('Successfully added')).toBeVisible();

  await maya.getByLabel('Back').last().click();
  await expect(maya.getByText('No slots available')).toBeVisible();
  await expect(button(maya, day('Europe/Berlin', start))).toBeInViewport();
  // Which says nothing of the next week.
  await button(maya, 'Next week').click();
  await expect(maya.getByText(/^on Sunday /)).toBeVisible();

  await pressTwice(amara.getByLabel(/^Remove .*Full Day$/));
  await expect(amara.getByText('Successfully removed day-off')).toBeVisible();
  expect(times(server, 'DELETE /appointment/daysoff')).toBe(1);
  // It keeps its place until the list is read again, or a second tap would take the next one, too.
  await expect(amara.getByText('Removed', { exact: true })).toBeVisible();
  await comeBack(amara);
  await expect(amara.getByText('Full Day')).toBeHidden();
});

test('an expert links a calendar after a first try that was cancelled, and unlinks it', async ({
  openApp,
  server,
}) => {
  const amara = await openApp(asExpert);
  await openScreen(amara, 'Availability', { key: 'googlecalendar' });
  const google = async () => {
    // Listens before the click, as a popup that opened first would be missed.
    const page = amara.waitForEvent('popup');
    await button(amara, 'Connect Google').click();
    return page;
  };
  await (await google()).close();
  await expect(amara.getByText('The sign-in was cancelled.')).toBeVisible();
  server.faults.lose('POST /oauth/google');
  await (await google()).getByText('Amara').click();
  // What the server has taken shows, though its answer got lost.
  await expect(amara.getByText('Unable to reach services')).toBeVisible();
  await expect(amara.getByText(asExpert.as)).toBeVisible();
  server.faults.lose('DELETE /oauth/google');
  await button(amara, 'Disconnect').click();
  // The button comes back although the answer to the removal was lost.
  await expect(button(amara, 'Connect Google')).toBeVisible();
});
