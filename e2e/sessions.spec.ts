/*
 * Follows clients and experts through the list of sessions and appointments: disputing,
 * commenting, rating, moving, adding and joining. Some tests first alter records in server.world
 * and then open the app on them. After that server.faults disturbs single requests: fail answers
 * with an error, lose lets the server act but drops its answer, and hold keeps a request waiting
 * until the returned function is called. The screens have to keep what was typed, act once on a
 * double press and end up showing what the server has stored. Ids such as 703, 1592 and 1901
 * belong to the data that the local server starts with.
 */
import type { Page } from '@playwright/test';
import { addAppointment, appointmentsOf, meetings } from '../dev-server/care/meetings.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { HOUR, MINUTE } from '../dev-server/times.ts';
import { freeHour, pick, therapy } from './appointmentStory.ts';
import { AMARA, MAYA } from './chatStory.ts';
import {
  button,
  comeBack,
  expect,
  home,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  test,
  times,
} from './story.ts';

const asMaya = { as: 'maya@example.com' };
const asAmara = { as: 'amara@example.com', edition: PROVIDER_APP };

/** The button of that name in each row. */
const ofRow = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}, `) });

/**
 * Refuses one report and lets the next one through, so a test can send the same words again.
 */
const refuseReport = (server: LocalServer) =>
  server.faults.fail('POST /session/report', 500, { message: 'Not now' }, 1);

test('a client disputes what an expert has entered, in words that nothing takes along', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'hana@people.example' });
  // Starts from the popup about added sessions, which is there again after the reload because the
  // first report was refused.
  const openReport = async () => {
    await button(page, 'Continue').click();
    await page.getByRole('button', { name: /50 min/ }).click();
    await button(page, "Session didn't happen?").click();
  };
  await expect(page.getByText('2 sessions have been added by experts')).toBeVisible();
  await openReport();
  await page.getByLabel('What happened').fill('We had to put it off.');
  refuseReport(server);
  await button(page, 'Submit').click();
  await expect(page.getByText('Not now')).toBeVisible();
  // The refused words are nowhere but in the app now, so it must have stored them to show them
  // again after this.
  await page.reload();
  await openReport();
  await expect(page.getByLabel('What happened')).toHaveValue('We had to put it off.');
  await pressTwice(button(page, 'Submit'));
  await expect(page.getByText('Response sent')).toBeVisible();
  // The refused report and one more: the double press counts once.
  expect(times(server, 'POST /session/report')).toBe(2);

  // Going back, the popup is gone, and so is the session from what is pending.
  await page.getByLabel('Back').last().click();
  await expect(page.getByRole('button', { name: /50 min/ })).toBeHidden();
  await page.getByRole('tab', { name: 'All' }).click();
  await expect(page.getByRole('button', { name: /50 min.*Dispute/ })).toBeVisible();

  // Of the next one the answer alone gets lost.
  await page.getByRole('button', { name: /Pending$/ }).click();
  await button(page, "Session didn't happen?").click();
  await page.getByLabel('What happened').fill('I was ill.');
  // The report has arrived, though the app is not told. It has to find that out and show the
  // dispute instead of an error.
  server.faults.lose('POST /session/report');
  await button(page, 'Submit').click();
  await expect(page.getByText('We are still investigating the issue')).toBeVisible();
});

test('an expert answers a dispute, and the client reads it', async ({ openApp, server }) => {
  const disputed = { session_id: 1901, type: 'video' } as const;
  const session = meetings(server.world).sessions.find(({ id }) => id === disputed.session_id);
  // Done before the app opens, so that the dispute is there when the list is first loaded. If no
  // session had that id, the change would go into an empty object and the screen would show no
  // dispute.
  Object.assign(session ?? {}, { state: 'disputed' });
  const amara = await openApp(asAmara);
  await openScreen(amara, 'Sessions', { tab: 'All' });
  await amara.getByRole('button', { name: /Hana Sato.*50 min/ }).click();
  await expect(amara.getByText("According to Hana, this session didn't happen.")).toBeVisible();
  await button(amara, 'Add a comment').click();
  // Without exact, a part of the label would do, in any case of letters, and "Add a comment" could
  // match as well.
  await amara.getByLabel('Comment', { exact: true }).fill('You are right, my mistake.');
  refuseReport(server);
  await button(amara, 'Submit').click();
  await expect(amara.getByText('Not now')).toBeVisible();
  await pressTwice(button(amara, 'Submit'));
  await expect(amara.getByText('Your comment')).toBeVisible();
  // One refused and one accepted, although Submit was pressed twice the second time.
  expect(times(server, 'POST /session/report')).toBe(2);

  const hana = await openApp({ as: 'hana@people.example' });
  await openScreen(hana, 'SessionView', disputed);
  await expect(hana.getByText('You are right, my mistake.')).toBeVisible();

  // Settles the dispute from the expert's side, which closes the session's page and leaves the
  // list open on "All".
  await button(amara, 'Mark as invalid?').click();
  await expect(amara.getByRole('tab', { name: 'All' })).toBeVisible();
  await expect(amara.getByLabel('Close')).toBeHidden();
});

test('a comment on a dispute stands there once, though nobody told that it arrived', async ({
  openApp,
  server,
}) => {
  const session = meetings(server.world).sessions.find(({ id }) => id === 1901);
  Object.assign(session ?? {}, { state: 'disputed' });
  const page = await openApp(asAmara);
  await openScreen(page, 'SessionView', { session_id: 1901, type: 'video' });
  await button(page, 'Add a comment').click();
  const comment = page.getByLabel('Comment', { exact: true });
  await comment.fill('You are right, my mistake.');
  server.faults.lose('POST /session/report');
  await button(page, 'Submit').click();
  // Submit is not pressed again here: the app has to learn by itself that the comment is stored,
  // show it and take the form away.
  await expect(page.getByText('Your comment')).toBeVisible();
  await expect(comment).toBeHidden();
});

test('a client rates a session, and then the expert', async ({ openApp, server }) => {
  const session = meetings(server.world).sessions.find(({ id }) => id === 1592);
  // Takes the rating off the server's record, so that the client is asked for one.
  Object.assign(session ?? {}, { rating: null });
  const page = await openApp(asMaya);
  await openScreen(page, 'SessionView', { session_id: 1592, type: 'video' });
  await page.getByLabel('4 stars').click();
  const comment = page.getByLabel('Comment', { exact: true });
  await comment.fill('We were cut off.');
  // Opens the report and leaves it again, which must not cost the comment that is half written.
  await button(page, "Session didn't happen?").click();
  await button(page, 'Cancel').click();
  await expect(comment).toHaveValue('We were cut off.');

  // First a refusal, after which the form stays and can be saved again, then a lost answer, after
  // which the rating counts as given.
  server.faults.fail('/session/video/1592/feedback', 500, { message: 'Not now' }, 1);
  await button(page, 'Save').click();
  await expect(page.getByText('Not now')).toBeVisible();
  server.faults.lose('POST /session/video/1592/feedback');
  await pressTwice(button(page, 'Save'));
  // The answer alone got lost.
  await expect(page.getByText('You rated this session')).toBeVisible();
  // session is the record found on the server at the start, so this reads what was stored and not
  // what the screen says.
  expect(session).toMatchObject({ rating: 4, comment: 'We were cut off.' });

  await button(page, 'Rate Jonas Weber').click();
  await page.getByLabel('4 stars').click();
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();
  await page.getByLabel('Close').click();
  // Closing the expert's page leads back to the same session, which no longer offers to rate the
  // expert.
  await expect(page.getByText('#1592')).toBeVisible();
  await expect(button(page, 'Rate Jonas Weber')).toBeHidden();
});

test('who moves an appointment does not end up without one', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'Sessions');
  const reschedule = ofRow(page, 'Reschedule');
  // It begins in ten minutes.
  await reschedule.first().click();
  await expect(page.getByText('can be cancelled until 3 hours before')).toBeVisible();

  // Kept from before the cancellation, so that its status can be compared afterwards.
  const [old] = appointmentsOf(server.world, MAYA).filter(({ id }) => id === 703);
  // The answer alone gets lost.
  server.faults.lose('GET /appointment/703/cancel');
  // The second row is appointment 703, far enough ahead to be cancelled. The first one is refused
  // because it starts within 3 hours.
  await pressTwice(reschedule.nth(1));
  const notice = page.getByText(/Your appointment with Jonas Weber .* is cancelled/);
  await expect(page.getByText('Pick a date')).toBeVisible();
  await expect(notice.last()).toBeVisible();
  // The app is closed there.
  await page.reload();
  await openScreen(page, 'Sessions');
  await expect(notice).toBeVisible();
  // The old appointment is given up before a new one is booked. From here on the notice is what
  // keeps the client from ending up with none, so it has to outlive the reload.
  expect(old?.status).toBe('cancelled');
  // Neither the double press nor the lost answer nor the reload has sent the cancellation again.
  expect(times(server, 'GET /appointment/703/cancel')).toBe(1);

  await button(page, 'Choose another time').click();
  // The new time has to be free for this client with this expert and service, the same as in the
  // appointment that was moved.
  const nutrition = { client_id: MAYA, provider_id: 12, service_id: 4 };
  await pick(page, freeHour(server.world, Date.now() + 30 * HOUR, nutrition));
  // Holds the list's own request, so the booking is done while the list is still the old one: one
  // appointment awaits approval before letGo, two after it. The notice must be gone in both
  // states.
  const letGo = server.faults.hold('GET /appointment/service');
  await button(page, 'Confirm').click();
  await button(page, 'OK').click();
  // The list does not know of it yet.
  await expect(page.getByText("Awaiting Jonas Weber's approval")).toHaveCount(1);
  await expect(button(page, 'Choose another time')).toBeHidden();
  letGo();
  await expect(page.getByText("Awaiting Jonas Weber's approval")).toHaveCount(2);
  await expect(button(page, 'Choose another time')).toBeHidden();
  // ref_id points to the appointment that was given up, so one match means that it was replaced
  // once.
  expect(appointmentsOf(server.world, MAYA).filter(({ ref_id }) => ref_id === 703)).toHaveLength(1);
});

test('who goes back to the list before a new time is booked finds it there', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'Sessions');
  await ofRow(page, 'Reschedule').nth(1).click();
  const nutrition = { client_id: MAYA, provider_id: 12, service_id: 4 };
  await pick(page, freeHour(server.world, Date.now() + 30 * HOUR, nutrition));
  // The booking hangs while the client leaves, first the confirmation and then the choice of a
  // time.
  const letGo = server.faults.hold('POST /appointment/schedule');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Confirming...')).toBeVisible();
  // By the phone's key: two quick taps on "Back" are one.
  await page.keyboard.press('Escape');
  // Waits until the first step back is done, so that the second press counts as a step of its own.
  await expect(page.getByText('Confirming...')).toBeHidden();
  await page.keyboard.press('Escape');
  // Nothing is booked yet, so the notice still offers another time. Once the answer comes, the
  // list has to change by itself, with nobody touching it.
  await expect(button(page, 'Choose another time')).toBeVisible();
  await expect(page.getByText("Awaiting Jonas Weber's approval")).toHaveCount(1);
  letGo();
  await expect(page.getByText("Awaiting Jonas Weber's approval")).toHaveCount(2);
  await expect(button(page, 'Choose another time')).toBeHidden();
});

test('who goes back to the list before a session is added finds it there', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asAmara);
  await openScreen(page, 'Sessions', { tab: 'Pending', user_id: MAYA, service_id: 1 });
  await page.getByText('Did we miss any session?').last().click();
  await page.getByRole('combobox', { name: /^Type/ }).click();
  await page.getByRole('menuitem', { name: 'Video' }).click();
  await page.getByLabel('Duration in minutes').fill('45');
  const letGo = server.faults.hold('POST /session');
  await button(page, 'Add').click();
  // Makes sure that the request has reached the server before the expert goes back. Otherwise the
  // page could be left before anything was sent.
  await expect.poll(() => server.faults.held).toBe(1);
  await page.getByLabel('Back').last().click();
  // The list is empty as long as the request is held. After letGo the session has to appear in it
  // without a reload.
  await expect(page.getByText('No Session found')).toBeVisible();
  letGo();
  await expect(page.getByText('Session added successfully')).toBeVisible();
  await expect(page.getByRole('button', { name: /Maya Lindqvist.*45 min/ })).toBeVisible();
});

test('no late answer opens anything over the way into a session', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'Sessions');
  // The cancellation is still on its way when the client opens the page for joining, so its answer
  // arrives under another screen.
  const letGo = server.faults.hold('/appointment/703/cancel');
  await ofRow(page, 'Reschedule').nth(1).click();
  await openScreen(page, 'JoinSession', { uuid: 'session-1702' });
  await expect(button(page, 'Join')).toBeVisible();
  // Set up before letGo, as the answer may follow at once.
  const answer = page.waitForResponse('**/appointment/703/cancel');
  letGo();
  // Only after the whole answer has arrived does it mean anything that "Pick a date" stays hidden.
  await (await answer).finished();
  await expect(button(page, 'Join')).toBeVisible();
  await expect(page.getByText('Pick a date')).toBeHidden();
  await page.getByLabel('Close').last().click();
  // The choice of a time was not lost: it has waited below and shows up once the way into the
  // session is closed.
  await expect(page.getByText('Pick a date')).toBeVisible();
  // Who wants no other time is not told for ever.
  await page.getByLabel('Back').last().click();
  // Closing the notice dismisses it for good, without a new time being booked.
  await button(page, 'Close').click();
  await expect(button(page, 'Choose another time')).toBeHidden();
});

test('of two appointments that are moved at once neither takes the place of the other', async ({
  openApp,
  server,
}) => {
  // Twenty hours ahead puts it second in the list, after the one that begins in ten minutes. The
  // dietitian's, second in the other tests, becomes the third.
  const time = new Date(Date.now() + 20 * HOUR).toISOString();
  const late = addAppointment(server.world, { ...therapy, time });
  const page = await openApp(asMaya);
  await openScreen(page, 'Sessions');
  // Holds the therapist's cancellation by its id, while the dietitian's goes through.
  const letGo = server.faults.hold(`/appointment/${late.id}/cancel`);
  const reschedule = ofRow(page, 'Reschedule');
  // The therapist's, and after it the dietitian's, whose answer comes first.
  await reschedule.nth(1).click();
  await reschedule.nth(2).click();
  await expect(page.getByText('Switch Dietitian')).toBeVisible();
  const answer = page.waitForResponse(`**/appointment/${late.id}/cancel`);
  letGo();
  await (await answer).finished();
  // The late answer has come and the dietitian's choice is still on top. Going back then uncovers
  // the therapist's, so both can be finished.
  await expect(page.getByText('Switch Dietitian')).toBeVisible();
  await page.getByLabel('Back').last().click();
  await expect(page.getByText('Switch Therapist')).toBeVisible();
});

test('an expert can book another time for an appointment that is given up', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asAmara);
  await openScreen(page, 'Sessions', { user_id: MAYA, service_id: 1 });
  await expect(page.getByText('Awaiting client approval')).toBeVisible();
  await ofRow(page, 'Reschedule').last().click();
  // A time in milliseconds, 50 hours ahead or later, which is used to pick the hour and to find
  // the booking again.
  const start = freeHour(server.world, Date.now() + 50 * HOUR);
  await pick(page, start);
  await button(page, 'Confirm').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Awaiting client approval')).toBeVisible();
  // The list showed the same words before, so the new appointment is looked up on the server.
  // Times are stored as text there and have to be parsed before they can be compared with start.
  const booked = appointmentsOf(server.world, AMARA).find(({ time }) => Date.parse(time) === start);
  // Booked by the expert, it stays pending until the client agrees.
  expect(booked).toMatchObject({ status: 'pending', scheduled_by: 'provider' });
});

test('who waits in the list can join when the time has come', async ({ openApp }) => {
  const page = await openApp({ ...asMaya, time: Date.now() });
  await openScreen(page, 'Sessions');
  await expect(ofRow(page, 'Reschedule').first()).toBeVisible();
  await expect(ofRow(page, 'Join')).toBeHidden();
  // Eleven minutes on, the appointment that was to begin in ten has been running for one. This
  // moves the page's clock alone and fires no timers, so comeBack is what makes the app look at
  // the time again.
  await page.clock.setSystemTime(Date.now() + 11 * MINUTE);
  await comeBack(page);
  await expect(page.getByText('Session is ongoing')).toBeVisible();
  await expect(ofRow(page, 'Join')).toBeVisible();
});

test('a figure leads to the sessions behind it, in the list that is open', async ({ openApp }) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'Sessions', { tab: 'Done' });
  // Opens the details with the figures, which are then narrowed to one service before a figure is
  // pressed.
  await page.getByText('34 sessions remaining').click();
  await button(page, 'All').last().click();
  await page.getByRole('menuitem', { name: 'Nutrition' }).click();
  await page.getByRole('button', { name: /^Done: / }).click();
  await expect(page.getByText('Sessions Details')).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Done' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: /Jonas Weber/ }).first()).toBeVisible();
  // The sessions of the other service must be gone, so the list has taken over the service along
  // with the tab.
  await expect(page.getByRole('button', { name: /Amara Singh.*60 min/ })).toHaveCount(0);
  // One step back reaches home, so the figure changed the list that was open and put no second one
  // on top.
  await page.getByLabel('Back').last().click();
  await expect(home(page)).toBeVisible();
});
