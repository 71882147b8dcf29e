/*
 * Plays the support chat in a browser against a local server that belongs to the one test. The
 * page acts as the user, while `say` and `sayInSupport` put support's words straight into the
 * server's world. Results are read at both ends, on the screen with `expectOnce` and in the world
 * with `stored`, so a lost message shows as well as a doubled one. A fault has to be laid just
 * before the step that is to meet it, or another request may use it up.
 */
import type { Page } from '@playwright/test';
import { addFile, sayInSupport, supportChat } from '../dev-server/features/supportWorld.ts';
import type { World } from '../dev-server/world.ts';
import {
  button,
  chooseFile,
  comeBack,
  expect,
  home,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  test,
  times,
} from './story.ts';

/**
 * This number goes into the keys of the chat and also picks whose sockets are cut, so both uses
 * have to mean the same user.
 */
const MAYA = 1;
const REST = '/sites/portal/rest';

/**
 * Here that makes 9001 and `visitor-1-4f1d`. The tests count on equal keys giving the same chat:
 * one call sets `isQuiet`, later ones add messages and count them.
 */
const chatOf = (world: World) => supportChat(world, 9000 + MAYA, `visitor-${MAYA}-4f1d`);
const say = (world: World, text: string) =>
  sayInSupport(world, chatOf(world), { author: 801, text });
const field = (page: Page) => page.getByLabel('Message', { exact: true });
/**
 * Both clicks fall before the page can draw anew, so each text written this way also tries whether
 * a double press sends it twice.
 */
const write = async (page: Page, text: string) => {
  await field(page).fill(text);
  await expect(button(page, 'Send')).toBeEnabled();
  await pressTwice(button(page, 'Send'));
};

/** These texts stand there once each, in this order. */
async function expectOnce(page: Page, texts: string[]): Promise<void> {
  // Two texts make a pattern like `^(It is for May|Which month)$`. They go in unescaped, so they
  // must hold no signs such as `?` or `(`. The list has to match in number and order: a doubled
  // message is one element too many and fails.
  const found = page.getByText(new RegExp(`^(${texts.join('|')})$`));
  // The list lies upside down.
  await expect(found).toHaveText([...texts].reverse());
}
/** How often the portal has stored this. */
const stored = (world: World, text: string) =>
  chatOf(world).messages.filter((message) => message.text === text).length;

test('support is asked, answers, and nothing is lost or doubled on a bad connection', async ({
  openApp,
  server: { world, faults },
}) => {
  chatOf(world).isQuiet = true;
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'Support', { app_specific: true });

  // The answer to the send gets lost on its way, and support writes meanwhile.
  faults.lose(`POST ${REST}/im.message.add`);
  await write(page, 'It is for May');
  // Support may write only once the message is in the world, or the order checked next would be
  // left to chance.
  await expect.poll(() => stored(world, 'It is for May')).toBe(1);
  say(world, 'Which month');
  await expectOnce(page, ['It is for May', 'Which month']);
  await expect(page.getByText('Not sent')).toBeHidden();

  // The socket breaks, and support writes before there is a new one.
  faults.sockets.set(MAYA, 'cut');
  faults.cutSockets(MAYA);
  say(world, 'Here it comes');
  // The 1 limits this to a single refusal, because the same request has to succeed when Send is
  // pressed after the return.
  faults.fail(`${REST}/im.message.add`, 503, {}, 1);
  await write(page, 'Thank you');
  await expect(page.getByText('Not sent. Tap to try again')).toBeVisible();
  // A refused text stays in the field, and that is what the later press of Send sends. It is empty
  // only after the success.
  await expect(field(page)).toHaveValue('Thank you');
  faults.sockets.clear();
  await comeBack(page);
  await button(page, 'Send').click();
  await expect(page.getByText('Not sent')).toBeHidden();
  await expectOnce(page, ['It is for May', 'Here it comes', 'Thank you']);
  await expect(field(page)).toHaveValue('');
  // One was stored though its answer got lost, the other was refused and sent again. A careless
  // repeat of either would make a 2 here.
  await expect
    .poll(() => ['It is for May', 'Thank you'].map((text) => stored(world, text)))
    .toEqual([1, 1]);
});

test('support is heard though its portal pushes nothing', async ({ openApp, server }) => {
  const page = await openApp({ as: 'maya@example.com' });
  server.faults.fail(`${REST}/pull.config.get`);
  await openScreen(page, 'Support', { app_specific: true });
  // Support writes only after the chat is ready. Otherwise the first reading could bring the
  // message, and the return would prove nothing.
  await expect(button(page, 'Send')).toBeEnabled();
  const chat = chatOf(server.world);
  const file = addFile(server.world, chat, '/static/images/evening-notes.pdf', 'Notes.pdf');
  sayInSupport(server.world, chat, { author: 801, text: 'Can you hear us', file });
  await comeBack(page);
  await expect(page.getByText('Can you hear us')).toBeVisible();
  await expect(button(page, 'Open Notes.pdf')).toBeVisible();
});

test('the way to support that did not load is there after coming back', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await expect(home(page)).toBeVisible();
  server.faults.fail('/chat/support-channel', 403, {}, 1);
  // The wait begins before the screen opens, as the notice may be gone again by the time
  // `openScreen` is done.
  const told = page.getByText('Failed to fetch support history.').waitFor();
  await openScreen(page, 'Chat');
  await told;
  await comeBack(page);
  await expect(page.getByText('Need help?')).toBeVisible();
});

test('an expert sends a file to support, and reads further back', async ({ openApp, server }) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'Support', { service_id: 1 });
  await expect(page.getByText('Jonas Weber (Therapy)')).toBeVisible();
  await button(page, 'Attach a file').click();
  // A space, `#`, `&` and `%` have meanings of their own in an address: put there unescaped, this
  // name would end before the `#`.
  const name = 'Week #2 & 100%.txt';
  await chooseFile(page, button(page, 'Document'), {
    name,
    mimeType: 'text/plain',
    buffer: Buffer.from('Plan'),
  });
  await page.keyboard.press('Escape');
  await expect(button(page, `Open ${name}`)).toBeEnabled();
  // Listening starts before the press, or the new page could open unheard.
  const opened = page.context().waitForEvent('page');
  await button(page, `Open ${name}`).click();
  await expect((await opened).getByText('Plan')).toBeVisible();

  // The newest messages are read at the opening, and again once the connection stands.
  const reads = () => times(server, `POST ${REST}/im.dialog.messages.get`);
  // Both readings must be over before the fault is laid. It holds for one request, and that has to
  // be the one for earlier messages.
  await expect.poll(reads).toBeGreaterThanOrEqual(2);
  server.faults.fail(`${REST}/im.dialog.messages.get`, 500, { error: 'Busy' }, 1);
  const again = page.getByText('Earlier messages could not be loaded. Try again');
  await page.getByText('Enjoy every step.').last().hover();
  // The list grows while it is read, so one turn of the wheel may not reach its end. The short
  // timeout lets the next turn follow soon.
  await expect(async () => {
    await page.mouse.wheel(0, -4000);
    await expect(again).toBeInViewport({ timeout: 300 });
  }).toPass();
  await again.click();
  await expect(async () => {
    await page.mouse.wheel(0, -4000);
    await expect(page.getByText('Welcome! Whatever it is')).toBeInViewport({ timeout: 300 });
  }).toPass();
});
