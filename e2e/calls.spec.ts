/*
 * Runs video sessions between real browser pages and checks what each side sees, hears and is
 * told. The helpers look inside a page: one records its peer connections, one reads sound from
 * those records, and others count moving pictures and ask the page's phone whether a call is still
 * held. The first story takes a client and an expert through muting, the background, a cut
 * connection and hanging up; the others join several times in a row, or without leave to record.
 * Media and calls settle in their own time, so these values are polled.
 */
import type { Page } from '@playwright/test';
import { meetings } from '../dev-server/care/meetings.ts';
import { AMARA, asAmara, asMaya, connected, MAYA } from './chatStory.ts';
import { allowRecording, button, expect, openLink, test } from './story.ts';

/** Keeps the page's connections, so that a story can listen to them. */
const keepConnections = (page: Page) =>
  page.evaluate(() => {
    // Holds only connections made after this ran, so it has to come before the session is joined;
    // loading the page again would lose it.
    const kept: RTCPeerConnection[] = [];
    Object.assign(window, { kept });
    // The class looks up its parent while window still has the browser's own constructor, so super
    // does not end up calling this class again.
    window.RTCPeerConnection = class extends RTCPeerConnection {
      constructor(settings?: RTCConfiguration) {
        super(settings);
        kept.push(this);
      }
    };
  });
/** The fake microphones beep. */
const hears = (page: Page) =>
  page.evaluate(async () => {
    const { kept } = window as unknown as { kept: RTCPeerConnection[] };
    // Needs keepConnections on the same page first, or kept is undefined. Energy above zero means
    // that sound came in, not just silent packets.
    const stats = await Promise.all(kept.map((one) => one.getStats()));
    return stats
      .flatMap((one) => [...one.values()])
      .some(({ type, kind, totalAudioEnergy }) =>
        Boolean(type === 'inbound-rtp' && kind === 'audio' && totalAudioEnergy > 0),
      );
  });
/** How many pictures move. */
const sees = (page: Page) =>
  page.evaluate(
    () => [...document.querySelectorAll('video')].filter((one) => one.currentTime > 0.2).length,
  );
const taken = (page: Page) =>
  page.evaluate(() => [window.phone.calls.length, window.phone.isKeptAwake]);

test('a client and an expert meet, lose sight of each other, and part', async ({
  openApp,
  server,
}) => {
  // Two browsers that film and send keep a machine busy.
  test.slow();
  const maya = await openApp(asMaya());
  await connected(maya);
  await keepConnections(maya);
  const amara = await openApp(asAmara());
  await connected(amara);
  await amara.getByLabel('Options').click();
  await amara.getByRole('menuitem', { name: 'Video Session' }).click();
  await amara.getByText('Try this option').click();
  await expect(amara.getByText('Waiting for the others')).toBeVisible();

  await button(maya, 'Join session').click();
  await button(maya, 'Join').click();
  for (const page of [maya, amara]) await expect.poll(() => sees(page)).toBe(2);
  await expect.poll(() => hears(maya)).toBe(true);

  await button(maya, 'Turn the camera off').click();
  await expect(amara.getByText('Video is off')).toBeVisible();
  await button(maya, 'Turn the microphone off').click();
  await expect(amara.getByText('Audio & Video is off')).toBeVisible();
  await button(maya, 'Turn the camera on').click();
  await button(maya, 'Turn the microphone on').click();
  // Both notices contain these two words, so one check covers camera and microphone.
  await expect(amara.getByText('is off')).toBeHidden();

  // Nobody is filmed who cannot see that.
  await maya.evaluate(() => window.phone.background());
  await expect(amara.getByText('Video is off')).toBeVisible();
  await maya.evaluate(() => window.phone.foreground());
  await expect(amara.getByText('is off')).toBeHidden();

  // It may show for half a second only, which is as long as a locator waits before it looks again.
  const isLost = expect
    .poll(() => maya.getByText('Reconnecting…').isVisible(), { intervals: [50] })
    .toBe(true);
  // The poll above already runs, not yet awaited, when the sockets are cut; started afterwards, it
  // could miss the notice.
  server.faults.cutSockets(MAYA);
  await isLost;
  await expect(maya.getByText('Reconnecting…')).toBeHidden();
  await expect.poll(() => sees(amara)).toBe(2);

  // The back key ends the call, and only that.
  await maya.keyboard.press('Escape');
  await connected(maya);
  await expect(amara.getByText('Nobody else is here any more.')).toBeVisible();
  // This side is ended through the phone, not by a key or button of the app.
  await amara.evaluate(() => window.phone.endCall());
  await connected(amara);
  for (const page of [maya, amara]) await expect.poll(() => taken(page)).toEqual([0, false]);
  await expect
    .poll(() => meetings(server.world).sessions.at(-1))
    .toMatchObject({ client_id: MAYA, provider_id: AMARA, state: 'valid', duration: 1 });
});

test('whoever joins again, or joins another session, is in one call and hangs up once', async ({
  openApp,
}) => {
  const page = await openApp(asMaya());
  await connected(page);
  const first = 'b7c1f0de-5a3e-4a55-9d0c-2f6f5f1c8a10';
  // The same session twice, then another. After the third round the list has to be
  // ['session-1702'] alone, so the former call must be gone and not merely covered by a new
  // screen.
  for (const uuid of [first, first, 'session-1702']) {
    await openLink(page, `https://app.zevanor.example/session/${uuid}`);
    await button(page, 'Join').last().click();
    await expect
      .poll(() => page.evaluate(() => window.phone.calls.map(({ id }) => id)))
      .toEqual([uuid]);
    await expect(page.getByText('Waiting for the others').last()).toBeVisible();
  }
  await button(page, 'Hang up').last().click();
  await connected(page);
  await expect.poll(() => taken(page)).toEqual([0, false]);
  await expect(button(page, 'Hang up')).toBeHidden();
});

test('who lets nobody see or hear them is told why there is no session', async ({ openApp }) => {
  const page = await openApp(asMaya());
  await connected(page);
  await allowRecording(page, false);
  await openLink(page, 'https://app.zevanor.example/session/session-1702');
  await button(page, 'Join').click();
  await expect(page.getByText('A session needs your camera and your microphone.')).toBeVisible();
  await button(page, 'Ok').click();
  await connected(page);
});
