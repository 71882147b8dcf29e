/*
 * Follows the home screens of two editions: what they ask for at the start, how they age with the
 * clock, how they react to swipes and how they change language. Request counts come from
 * `server.log`, and time is moved by the page's fake clock. How it is moved matters: setting the
 * time leaves timers alone, while running or forwarding the clock fires them.
 */
import type { Page } from '@playwright/test';
import { appointmentsOf } from '../dev-server/care/meetings.ts';
import { MINUTE } from '../dev-server/times.ts';
import { button, comeBack, expect, openScreen, test, times } from './story.ts';

const MAYA = 'maya@example.com';
const NOAH = 'noah@example.com';
const THERAPY_APP = 'org.zevanor.therapy';

test('the home shows after three answers, and asks for nothing twice', async ({
  openApp,
  server,
}) => {
  // These answers are held back before the app opens, so the home has to appear without them. The
  // functions kept here let them go later.
  const held = (
    ['/user/updates', '/user/reminder', '/homescreen', '/pathway', '/static'] as const
  ).map((path) => server.faults.hold(path));
  const page = await openApp({ as: MAYA });
  await expect(page.getByText('Zevanor Programs')).toBeVisible();
  // All at once: whichever is answered first.
  const asked = () => [
    ...new Set(server.log.filter((line) => !line.includes('/update/message')).sort()),
  ];
  await expect
    .poll(asked)
    .toEqual([
      'GET /ai-assistant/get-app-services 200',
      'GET /chat/user 200',
      'POST /user/sub 200',
    ]);
  for (const letGo of held) letGo();
  await expect(page.getByText('Tasks')).toBeVisible();
  await expect(page.getByText('Your appointment is going to start')).toBeVisible();
  // Keeps a line if the same line stood earlier in the log: of A, B, A the last A is left. An
  // empty result means that nothing was asked twice.
  const again = server.log.filter((line, i) => server.log.indexOf(line) !== i);
  // What became of the chats before there was a connection is asked for once, when the start is over.
  expect([[], ['GET /chat/user 200']]).toContainEqual(again);
});

/** Time passes while the phone's timers stand still, as they do behind another app. */
async function sleepMinutes(page: Page, minutes: number) {
  // Reads the page's own clock, not that of the test, because the two are far apart once a story
  // has set a time.
  const now = await page.evaluate(() => Date.now());
  await page.clock.setSystemTime(now + minutes * 60_000);
}

test('an appointment comes nearer on the home', async ({ openApp, server }) => {
  // The first appointment of user 1 that is still ahead. Its time, less 10.9 minutes, becomes the
  // page's present.
  const next = appointmentsOf(server.world, 1).find(({ time }) => Date.parse(time) > Date.now());
  // Most of a minute more, which the story itself may take.
  const time = Date.parse(next?.time ?? '') - 10.9 * MINUTE;
  const page = await openApp({ as: MAYA, time });
  const startsIn = (minutes: number) =>
    expect(
      page.getByText(`Your appointment is going to start in ${minutes} minutes`),
    ).toBeVisible();
  // Minutes are rounded down: 10.9 shows as 10, which leaves 0.9 of a minute, or 54 seconds,
  // before the text would change by itself.
  await startsIn(10);

  // 10.9 less 2 is 8.9, shown as 8. As no timer has fired, it is the return to the app that has to
  // bring the text up to date.
  await sleepMinutes(page, 2);
  await comeBack(page);
  await startsIn(8);

  // This time the timers do run, and the app stays in front: 8.9 becomes 7.9, shown as 7.
  await page.clock.runFor(60_000);
  await startsIn(7);

  await page.getByRole('button', { name: 'Your profile' }).click();
  await expect(page.getByText('Your appointment is going to start')).toBeHidden();
  // The nine minutes pass while the profile covers the home. They are more than the 7.9 left, so
  // the appointment has begun on the way back.
  await page.clock.fastForward(9 * 60_000);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('Your appointment has started')).toBeVisible();
});

test('who comes back the next day finds its greeting and its quote', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA, time: Date.now() });
  const quotes = () => times(server, 'GET /homescreen/homepage/getquote');
  await expect(page.getByText('Zevanor Programs')).toBeVisible();
  await expect.poll(quotes).toBe(1);
  // It has arrived: what a day has passed over is asked anew.
  await expect(page.getByText('The journey of a thousand miles')).toBeHidden();
  // Hour 33 of today is nine o'clock tomorrow morning, which suits the greeting expected below.
  // `setHours` returns the moment in milliseconds, as the clock needs it.
  await page.clock.setFixedTime(await page.evaluate(() => new Date().setHours(24 + 9)));
  await comeBack(page);
  await expect(page.getByText('Good Morning, Maya')).toBeVisible();
  await expect.poll(quotes).toBe(2);
});

test('a swipe shows the next update, and a tap joins its session', async ({ openApp }) => {
  const page = await openApp({ as: MAYA });
  const box = await page.getByText('Dr. Amara Singh').boundingBox();
  if (!box) throw new Error('The appointment is not on show');
  // Negative values go to the left. The move is split into eight steps, so that the page sees a
  // drag and not a single jump.
  const swipe = async (way: number) => {
    await page.mouse.move(200, box.y);
    await page.mouse.down();
    await page.mouse.move(200 + way, box.y, { steps: 8 });
    await page.mouse.up();
  };
  const session = page.getByRole('button', { name: /video Session has started/ });
  // Too short to turn the page: the first update has to spring back. The 170 pixels of the next
  // swipe are enough.
  await swipe(-100);
  await expect(session).toBeHidden();
  await swipe(-170);
  await session.click();
  await expect(page.getByText('#1801')).toBeVisible();
});

test('the flagship home speaks the language that the user picks', async ({ openApp }) => {
  const page = await openApp({ as: MAYA });
  await expect(page.getByText('Chat with us now...')).toBeVisible();
  await openScreen(page, 'Language');
  await button(page, 'German (Deutsch)').click();
  await expect(page.getByText('Schreib jetzt mit uns ...')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Fachleute' })).toBeVisible();
  await expect(button(page, 'Leben mit Diabetes')).toBeVisible();
  await expect(page.getByText('Spannende Challenges')).toBeVisible();

  // The next start has no English word for a moment.
  await page.addInitScript(() => {
    // Runs at each change of the document and leaves a mark in `window.name` if the English text
    // shows up even briefly. A check after loading would miss such a flash.
    const look = () => {
      if (document.body?.textContent?.includes('Chat with us now')) window.name = 'English';
    };
    new MutationObserver(look).observe(document, { subtree: true, childList: true });
  });
  // The watcher was added after the first start, so it sees this one and not the English home from
  // before.
  await page.reload();
  await expect(page.getByText('Schreib jetzt mit uns ...')).toBeVisible();
  expect(await page.evaluate(() => window.name)).toBe('');
});

test('the therapy home shows its own service and offers a plan to who has none', async ({
  openApp,
  server,
}) => {
  const offer = 'Need Help? Book a therapy session.';
  const maya = await openApp({ as: MAYA, edition: THERAPY_APP });
  await expect(maya.getByText('Your appointment is going to start')).toBeVisible();
  await expect(maya.getByText('Your video Session has started')).toBeHidden();
  await expect(maya.getByText(offer)).toBeHidden();

  const page = await openApp({ as: NOAH, edition: THERAPY_APP });
  // The first tap gets an error and opens nothing. The list of opened pages must therefore hold a
  // single entry after the second tap.
  server.faults.fail('/auth/magic-link', 500, { message: 'No plans today' }, 1);
  await page.getByText(offer).click();
  await expect(page.getByText('No plans today')).toBeVisible();
  await page.getByText(offer).click();
  await expect
    .poll(() => page.evaluate(() => window.phone.opened))
    .toEqual([expect.stringContaining(encodeURIComponent('/plans/therapy'))]);
});

test('the therapy home has texts that a language lacks translated once', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA, edition: THERAPY_APP });
  await expect(button(page, 'Journal')).toBeVisible();
  await openScreen(page, 'Language');
  await button(page, 'Spanish (Español)').click();
  await expect(button(page, 'Journal (es)')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Journal (es)')).toBeVisible();
  // The translated label is there after the reload too, yet the translation was requested once in
  // all, so it has to outlast a restart.
  expect(times(server, 'POST /translation/es')).toBe(1);
});
