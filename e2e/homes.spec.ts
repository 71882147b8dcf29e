/*
 * Checks the physiotherapy home and the community screens of clients and experts. The common
 * thread is which requests may go out: one magic link however often the buttons are pressed, and
 * no groups of a topic other than the one that was opened.
 */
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

const MAYA = 'maya@example.com';
const NOAH = 'noah@example.com';
const MAGIC_LINK = 'GET /auth/magic-link';

test('the exercise plans and the offer of the physiotherapy home open one page at a time', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: NOAH, edition: 'org.zevanor.physioquelmo' });
  const exercises = button(page, 'Tap to view all exercise plans');
  const offer = page.getByRole('button', { name: /Facing Pain/ });
  const opened = () => page.evaluate(() => window.phone.opened.map(decodeURIComponent));

  await button(page, 'More').click();
  await expect(button(page, 'Wrist')).toBeVisible();
  // The promise's callback runs at once, so `answer` is the real one before anything is pressed.
  // Until it is called, the link stays pending.
  let answer = () => {};
  server.faults.delay(
    '/auth/magic-link',
    new Promise<void>((resolve) => {
      answer = resolve;
    }),
    1,
  );
  await pressTwice(exercises);
  await expect(offer).toBeDisabled();
  // A third press while the link is still pending. It must add neither a request nor a page to the
  // checks below.
  await exercises.click();
  answer();
  await expect.poll(opened).toEqual([expect.stringMatching(/to=\/physiotherapy$/)]);
  expect(times(server, MAGIC_LINK)).toBe(1);
  // What was folded out stays so while links come and go.
  await expect(button(page, 'Wrist')).toBeVisible();

  await offer.click();
  await expect
    .poll(opened)
    .toEqual([expect.anything(), expect.stringMatching(/to=\/plans\/physiotherapy$/)]);
});

test('the community keeps its topic, and finds its groups after a failure', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  // No limit is given, so the failure lasts until `restore`. The screen has to settle without its
  // groups, which can take a while; hence the long timeout below.
  server.faults.fail('/community/tag/ocd', 400, {});
  await openScreen(page, 'Community', { tag: 'ocd' });
  await expect(button(page, 'Friends')).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText('Something went wrong')).toBeHidden();
  server.faults.restore();
  await comeBack(page);
  const group = button(page, 'Living with anxiety');
  await expect(group).toBeVisible();

  // This tab names no topic, so the earlier one has to stay. The log check finds any request for a
  // tag that does not begin with "ocd".
  await page.getByRole('tab', { name: 'Community' }).click();
  await expect(group).toBeVisible();
  expect(server.log.filter((line) => /community\/tag\/(?!ocd)/.test(line))).toEqual([]);

  await group.click();
  await expect(page.locator('iframe').last()).toHaveAttribute('src', /groups\/living-with-anxiety/);
});

test('experts see the groups for experts, whatever topic leads there', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'Community', { tag: 'therapy' });
  await expect(page.getByText('Private Groups')).toBeVisible();
  await expect(button(page, 'Practice and paperwork')).toBeVisible();
  // The link carries a topic, but no request for a tag may be made for an expert.
  expect(times(server, 'GET /community/tag')).toBe(0);
});
