/*
 * Takes the fitness screen through two stories in a browser: one connects, resyncs and disconnects
 * a Google account while the server loses or refuses answers, the other moves the clock on by
 * weeks. The first story is one long chain whose request counts add up from its start, so a step
 * put in or moved shifts the numbers expected after it.
 */
import { button, comeBack, comeBackAfter, expect, openScreen, test, times } from './story.ts';

test('a client connects Google Fit on a bad network, looks at steps and boards, and lets it go', async ({
  openApp,
  server,
}) => {
  const noah = await openApp({ as: 'noah@example.com' });
  await openScreen(noah, 'FitnessData');
  // The wait for the popup begins before the click, since a popup that opens at once would
  // otherwise be missed.
  const google = async () => {
    const page = noah.waitForEvent('popup');
    await button(noah, 'Google Fit').click();
    return page;
  };
  await (await google()).close();
  await expect(noah.getByText('Something went wrong')).toBeVisible();
  server.faults.lose('POST /oauth/google');
  await (await google()).getByText('Noah').click();
  await expect(noah.getByText('Hello, Noah')).toBeVisible();

  await noah.getByRole('tab', { name: 'Leadersboard' }).click();
  await expect(noah.getByText(/^# \d+.You$/)).toBeVisible();
  await noah.getByRole('tab', { name: 'Overview' }).click();
  const manual: string[] = [];
  noah.on('request', (request) => {
    if (request.url().endsWith('&manual=1')) manual.push(request.url());
  });
  await button(noah, 'Resync').click();
  await expect.poll(() => times(server, 'GET /fitness/leaderboard/steps')).toBe(2);
  await comeBack(noah);
  await expect.poll(() => times(server, 'GET /fitness/step')).toBe(3);
  expect(manual).toHaveLength(1);

  await button(noah, 'Google account').click();
  // The last argument limits the refusal to one request, so the second Logout below goes through.
  server.faults.fail('DELETE /oauth/google', 409, {}, 1);
  await noah.getByText('Logout').click();
  await expect(noah.getByText("Oops! That didn't work.")).toBeVisible();
  await button(noah, 'Google account').click();
  await noah.getByText('Logout').click();
  await expect(button(noah, 'Google Fit')).toBeVisible();
  // Only at the start did the app have to be told so.
  expect(times(server, 'GET /fitness 404')).toBe(1);

  // Figures of the account before are not shown as those of the next one.
  server.faults.fail('/fitness/step', 403, { message: 'Nothing here yet' });
  await (await google()).getByText('Maya').click();
  await expect(noah.getByText('Nothing here yet')).toBeVisible();
});

test('a week that was shown for today gives way to the next one, and one chosen by hand stays', async ({
  openApp,
}) => {
  const maya = await openApp({ as: 'maya@example.com', time: Date.now() });
  await openScreen(maya, 'FitnessData');
  const title = maya.getByText(/^\d+ \w+ - \d+ \w+/);
  // The year stands behind it only while it is another one.
  const [before = ''] = (await title.textContent())?.split(',') ?? [];
  // Seven days always lead into another week, whatever weekday the story runs on. Nobody has
  // chosen a week yet, so the title has to move along.
  await comeBackAfter(maya, 7);
  await expect(title).not.toContainText(before);
  // One step back by hand lands on the week noted in `before`. From here on, seven more days must
  // leave it standing.
  await button(maya, 'Previous week').click();
  await expect(title).toContainText(before);
  await comeBackAfter(maya, 7);
  await expect(title).toContainText(before);
});
