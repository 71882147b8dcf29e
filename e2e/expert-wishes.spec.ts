/*
 * Checks that what a client has entered is neither lost nor stored twice when something goes
 * wrong. The first test fills in the form of wishes, reloads the app halfway, and then gets the
 * answers, the hours and the way of matching past two failures. The second opens an expert's
 * profile that is refused at first, compares the free hours with the phone's time zone, and sends
 * a review again after a refusal.
 */
import { searchOf } from '../dev-server/care/matching.ts';
import { meetings } from '../dev-server/care/meetings.ts';
import { button, comeBack, expect, openScreen, pressTwice, test, times } from './story.ts';

test('wishes outlive an app that was closed, and hours are saved once whatever fails', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  const next = button(page, 'Next');
  const option = (role: 'radio' | 'checkbox', name: string) =>
    page.getByRole(role, { name, exact: true });
  await openScreen(page, 'ViewPreference', { service_id: 1 });
  await button(page, 'Edit').click();
  await option('checkbox', 'Burnout').click();
  // Each step is awaited, since the next press could otherwise meet the step before.
  for (const step of [2, 3, 4]) {
    await next.click();
    await expect(page.getByText(`Step ${step} of 7`)).toBeVisible();
  }
  await option('radio', 'Male').click();
  await expect(option('radio', 'Male')).toBeChecked();

  await page.reload();
  await openScreen(page, 'PreferenceForm', { service_id: 1 });
  await expect(option('checkbox', 'Burnout')).toBeChecked();
  // The form begins at its first step again, with the answers still in it.
  for (const step of [2, 3, 4, 5, 6]) {
    await next.click();
    await expect(page.getByText(`Step ${step} of 7`)).toBeVisible();
  }
  await option('checkbox', 'Overnight, 2 AM - 5 AM').click();
  await next.click();
  await page.getByRole('radio', { name: /^Browse/ }).click();

  server.faults.lose('POST /preference/client-timeslots');
  // Two requests in a row go wrong in different ways: the hours arrive but their answer is lost,
  // and the choice of matching is refused once.
  server.faults.fail('/client-requests', 500, { message: 'Please wait a moment' }, 1);
  await pressTwice(button(page, 'Find Matches'));
  await expect(page.getByText('Error saving timeslots: Unable to reach services')).toBeVisible();
  await button(page, 'Find Matches').click();
  await expect(
    page.getByText('Error setting match preference: Please wait a moment'),
  ).toBeVisible();
  await button(page, 'Find Matches').click();
  // The list of experts is in the wizard's place.
  await expect.poll(() => times(server, 'POST /client-requests/disable')).toBe(2);
  await expect(page.getByText('Therapy Preferences')).toBeHidden();

  const { wishes, slots } = searchOf(server.world, 1, 1);
  expect(wishes?.answers).toMatchObject({ Specialization: [1, 2, 3], Gender: 'Male' });
  expect(slots).toHaveLength(7);
  // Sent by the first press alone: the later ones must have recognised that the hours are stored.
  expect(times(server, 'POST /preference/client-timeslots')).toBe(1);
});

test('a profile shows free hours on the phone’s clock, and keeps a review that could not be sent', async ({
  openApp,
  server,
}) => {
  // At some hours of the week, one of them would lie in the way.
  meetings(server.world).appointments = [];
  server.faults.fail('/appointment/available-slots/guest', 503, { message: 'No hours yet' });
  // Two refusals, one for the opening and one for the return to the app, so that Retry is the
  // first to succeed.
  server.faults.fail('/provider/profile', 503, { message: 'Back soon' }, 2);
  // An older name of the zone, which the page is expected to show as Asia/Kolkata.
  const page = await openApp({ as: 'maya@example.com', timezoneId: 'Asia/Calcutta' });
  await openScreen(page, 'ProviderProfile', { id: 13, service_id: 1 });
  // Who looks again before answering is asked once.
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('Back soon');
  // Listening starts before the return, or a quick answer could be missed.
  const again = page.waitForResponse(/provider\/profile/);
  await comeBack(page);
  await (await again).finished();
  await question.getByRole('button', { name: 'Retry' }).click();
  // A second question would still be open here if the return had raised one of its own.
  await expect(question).toBeHidden();
  await expect(page.getByText('Asia/Kolkata')).toBeVisible();
  await expect(button(page, 'Retry')).toBeVisible();
  server.faults.restore();
  await button(page, 'Retry').click();
  // A week ahead, so that the Wednesday has not passed, whatever day the test runs on.
  await button(page, 'Next week').click();
  await page.getByRole('button', { name: /^Wed/ }).nth(1).click();
  // She begins at ten, in India.
  await expect(page.getByText('10:00')).toBeVisible();

  await page.getByRole('radio', { name: '4 stars' }).click();
  const comment = page.getByRole('textbox', { name: 'Comment' });
  await comment.fill('She listens.');
  const isDown = { message: 'Please wait a moment' };
  server.faults.fail('/provider/13/feedback', 503, isDown, 1);
  await button(page, 'Save').click();
  await expect(page.getByText('Please wait a moment')).toBeVisible();
  await expect(comment).toHaveValue('She listens.');
  await button(page, 'Save').click();
  await expect(page.getByText('(Me)')).toBeVisible();
  await expect(page.getByText('She listens.')).toBeVisible();
});
