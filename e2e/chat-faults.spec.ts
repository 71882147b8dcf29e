/*
 * Breaks the connection between two chatting people in many ways and compares what both phones
 * show with what the server has stored. A story sets a fault for one user's sockets or for a path,
 * lets messages pass or fail, lifts the fault, and waits for the bubbles to agree. Messages come
 * either from a second app or straight from the server's world. The order of the steps carries the
 * meaning: a fault has to be in place before the sockets are cut, and lifted before a recovery is
 * expected. After each test the server must have refused no event.
 */
import type { Page } from '@playwright/test';
import { plansOf } from '../dev-server/care/orders.ts';
import { chatWorld, roomOf, say, sendTo } from '../dev-server/features/chatWorld.ts';
import {
  AMARA,
  asAmara,
  asMaya,
  CHATS,
  connected,
  expectBubbles,
  field,
  MAYA,
  ROOM,
  refusedEvents,
  stored,
  write,
} from './chatStory.ts';
import { chooseFile, comeBack, expect, test } from './story.ts';

// Whatever the connection does, both sides end with every message, once, in one order.

test.afterEach(({ server }) => expect(refusedEvents(server.world)).toEqual([]));

test('two gaps, the first not caught up before the second begins', async ({ openApp, server }) => {
  const maya = await openApp(asMaya());
  const amara = await openApp(asAmara());
  await connected(maya);
  await connected(amara);
  const { faults, world } = server;
  const banner = maya.getByText('Trying to reconnect');

  // Stays in force through both gaps, so the first reconnection cannot fetch what was missed.
  faults.fail('/chat/update/message');
  // Set before the cut below, or the app might be back at once and there would be no gap.
  faults.sockets.set(MAYA, 'cut');
  faults.cutSockets(MAYA);
  await expect(banner).toBeVisible();
  await write(amara, 'in the first gap');
  // Only the socket fault is lifted. The connection returns, but the failing path still keeps the
  // first message away.
  faults.sockets.clear();
  await expect(banner).toBeHidden();

  faults.sockets.set(MAYA, 'cut');
  faults.cutSockets(MAYA);
  await expect(banner).toBeVisible();
  await write(amara, 'in the second gap');
  // Lifts everything, so one catch-up now has to reach back over both gaps and not only over the
  // last.
  faults.restore();

  const all = ['in the first gap', 'in the second gap', 'and after both'];
  // Written a gap apart, both have to appear in the order in which they were sent.
  await expectBubbles(maya, all.slice(0, 2));
  await write(amara, 'and after both');
  await expectBubbles(maya, all);
  await expectBubbles(amara, all);
  // The catch-up brings messages that the user sees, so their author learns of it.
  await expect.poll(() => stored(world, 'in the first gap')[0]?.read[MAYA]).toBeTruthy();
});

test('a failed catch-up is repeated while the connection stands', async ({ openApp, server }) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  server.faults.sockets.set(MAYA, 'cut');
  server.faults.cutSockets(MAYA);
  await expect(maya.getByText('Trying to reconnect')).toBeVisible();
  // Put into the room by the server while she has no connection, so only a catch-up can bring it.
  say(server.world, ROOM, AMARA, 'while you were away');
  server.faults.restore();
  // Set after restore, which would have lifted it. It fails a single request; the repetition gets
  // through.
  server.faults.fail('/chat/update/message', 500, {}, 1);
  await connected(maya);
  // A live message arrives after one that was missed. If it were taken for the point up to which
  // all is known, the older one would be lost; it must also stand below it.
  say(server.world, ROOM, AMARA, 'welcome back');
  await expectBubbles(maya, ['while you were away', 'welcome back']);
});

test('the token expires while the chat is open', async ({ openApp, server }) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  // A draft that has to outlive the renewal of the token: sending her through a new start would
  // empty the field.
  await field(maya).fill('half a thought');
  server.world.expireTokens();
  // Without a name it cuts everybody's sockets, so the app has to connect anew when its old token
  // no longer counts.
  server.faults.cutSockets();
  say(server.world, ROOM, AMARA, 'still there?');
  await expectBubbles(maya, ['still there?']);
  await connected(maya);
  await expect(field(maya)).toHaveValue('half a thought');
  await write(maya, 'yes, here I am');
  await expect.poll(() => stored(server.world, 'yes, here I am')).toHaveLength(1);
});

// With 'deaf' the server does not get the message; with 'mute' it stores the message, but the
// sender does not hear of it. The app cannot tell the two apart, as both leave it at "Sending".
for (const [end, loss, fault] of [
  ['the connection dies', 'the message', 'deaf'],
  ['the connection dies', 'the echo', 'mute'],
  ['the app is killed', 'the message', 'deaf'],
  ['the app is killed', 'the echo', 'mute'],
] as const) {
  test(`${end} and takes ${loss} with it`, async ({ openApp, server }) => {
    const maya = await openApp(asMaya());
    const amara = await openApp(asAmara());
    await connected(maya);
    server.faults.sockets.set(MAYA, fault);
    await write(maya, 'the same words');
    // The same text again on purpose: whoever removes duplicates by comparing words would swallow
    // one of the two.
    await write(maya, 'the same words');
    await expect(maya.getByLabel('Sending')).toHaveCount(2);
    // Waits until both are stored, or the cut could take the message itself and the case would be
    // the same as 'deaf'.
    if (fault === 'mute') {
      await expect.poll(() => stored(server.world, 'the same words')).toHaveLength(2);
    }
    server.faults.restore();
    // A reload loses all that was only in memory, so the unsent messages must have been kept
    // elsewhere.
    if (end === 'the app is killed') await maya.reload();
    else server.faults.cutSockets(MAYA);
    await connected(maya);
    await expect(maya.getByLabel('Sending')).toHaveCount(0);
    for (const page of [maya, amara]) {
      await expect(page.getByText('the same words')).toHaveCount(2);
    }
    // Two and not four: with 'mute' both were stored already, and sending them again must not add
    // new ones.
    expect(stored(server.world, 'the same words')).toHaveLength(2);
  });
}

test.describe('a file', () => {
  const notes = { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('My notes') };
  // Leaves the file waiting beside the text field; the next write sends it along.
  const attach = async (page: Page) => {
    await page.getByLabel('Attach a file').click();
    await chooseFile(page, page.getByRole('button', { name: 'Document' }), notes);
    await expect(page.getByLabel('Remove the file')).toBeVisible();
  };

  test('that is slower than the next text', async ({ openApp, server }) => {
    const maya = await openApp(asMaya());
    const amara = await openApp(asAmara());
    await connected(maya);
    // The upload stays open until letGo() is called, so the text written second overtakes the
    // file.
    const letGo = server.faults.hold('/chat/upload');
    await attach(maya);
    await write(maya, 'with the file');
    await write(maya, 'without one');
    await expectBubbles(amara, ['without one']);
    // Neither a new connection nor a look at another app sends it once more.
    server.faults.cutSockets(MAYA);
    await expect(maya.getByText('Trying to reconnect')).toBeVisible();
    await connected(maya);
    await comeBack(maya);
    await connected(maya);
    // Still the one upload from the beginning. A second would have been held as well and made this
    // 2.
    expect(server.faults.held).toBe(1);
    letGo();
    // The server's order holds on both sides.
    await expectBubbles(amara, ['without one', 'with the file']);
    await expectBubbles(maya, ['without one', 'with the file']);
  });

  // The upload breaks either together with the chat's socket or alone. In the second case no
  // reconnection comes to set off the repetition.
  for (const chat of ['breaks off, too', 'has not noticed']) {
    test(`whose upload breaks off is sent by itself, where the chat ${chat}`, async ({
      openApp,
      server,
    }) => {
      const maya = await openApp(asMaya());
      const amara = await openApp(asAmara());
      await connected(maya);
      await attach(maya);
      server.faults.cut('/chat/upload');
      // Listens before the message is written, as the failure may come at once.
      const broken = maya.waitForEvent('requestfailed');
      await write(maya, 'with the file');
      // The fault is lifted only after the upload has really failed; otherwise it might get
      // through at the first try.
      await broken;
      if (chat === 'breaks off, too') server.faults.cutSockets(MAYA);
      server.faults.restore();
      await expectBubbles(amara, ['with the file']);
    });
  }

  test('whose upload fails can be sent again', async ({ openApp, server }) => {
    const maya = await openApp(asMaya());
    const amara = await openApp(asAmara());
    await connected(maya);
    // Here the server answers, with an error and just once. Unlike a broken connection, this is
    // not repeated by itself but waits for a tap.
    server.faults.fail('/chat/upload', 500, {}, 1);
    await attach(maya);
    await write(maya, 'with the file');
    await expect(maya.getByText('Message fail to send')).toBeVisible();
    await expect(maya.getByRole('button', { name: 'Open notes.txt' })).toBeVisible();
    await write(maya, 'without one');
    await expectBubbles(amara, ['without one']);
    // A message whose file did not arrive must not be stored as bare text.
    expect(stored(server.world, 'with the file')).toEqual([]);
    // It goes to the end in the server's order, behind the text that was written after it.
    await maya.getByText('Not sent. Tap to try again').click();
    await expectBubbles(amara, ['without one', 'with the file']);
    await expectBubbles(maya, ['without one', 'with the file']);
  });
});

test('who has left the room learns that their message did not arrive', async ({
  openApp,
  server,
}) => {
  const { faults, world } = server;
  const page = await openApp({ ...asAmara(), link: CHATS });
  await page.getByRole('button', { name: /Maya Lindqvist/ }).click();
  await connected(page);
  // The message leaves the app but does not reach the server, so it is still "Sending" when the
  // room is left.
  faults.sockets.set(AMARA, 'deaf');
  await write(page, 'I need you now');
  await expect(page.getByLabel('Sending')).toBeVisible();
  await page.keyboard.press('Escape');
  // A locator searches anew each time it is used, so this one also finds the row under "Closed"
  // and after the reload.
  const row = page.getByRole('button', { name: /Maya Lindqvist/ });
  await expect(row.getByLabel('Sending')).toBeVisible();
  // Locks the room in the world and then tells the phone, as changing the world alone sends
  // nothing.
  roomOf(world, ROOM).locked = true;
  const data = { room_id: ROOM, locked: true };
  sendTo(world, [AMARA], 'updates', { action: 'update', type: 'room', data });
  await page.getByText('Closed', { exact: true }).click();
  const mark = row.getByLabel('A message was not sent');
  await expect(row).toContainText('I need you now');
  // The mark is there before the sockets are cut, so learning that the room is closed is enough
  // for it.
  await expect(mark).toBeVisible();
  faults.cutSockets(AMARA);
  await expect(page.getByText('Message fail to send')).toBeVisible();

  // It hides nothing newer, after a restart neither.
  say(world, ROOM, MAYA, 'I feel much worse today');
  await expect(row).toContainText('I feel much worse today');
  await page.reload();
  await page.getByText('Closed', { exact: true }).click();
  await expect(row).toContainText('I feel much worse today');
  await expect(mark).toBeVisible();
});

test('in the background nothing counts as read', async ({ openApp, server }) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  const message = (text: string) => stored(server.world, text)[0];

  // The phone has put the app away, but its connection is still up.
  await maya.evaluate(() => {
    window.phone.state = 'background';
  });
  say(server.world, ROOM, AMARA, 'are you asleep?');
  await expect.poll(() => message('are you asleep?')?.delivered[MAYA]).toBeTruthy();
  // Asked only after the delivery is known. Any earlier, a missing read mark would prove nothing.
  expect(message('are you asleep?')?.read[MAYA]).toBeUndefined();
  await maya.evaluate(() => window.phone.foreground());
  await expect.poll(() => message('are you asleep?')?.read[MAYA]).toBeTruthy();

  // As usual, the app closes the connection itself.
  await maya.evaluate(() => window.phone.background());
  await expect(maya.getByText('Trying to reconnect')).toBeVisible();
  say(server.world, ROOM, AMARA, 'sleep well');
  await maya.evaluate(() => window.phone.foreground());
  await expectBubbles(maya, ['are you asleep?', 'sleep well']);
  await expect.poll(() => message('sleep well')?.read[MAYA]).toBeTruthy();
});

test('500 messages at once', async ({ openApp, server }) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  const texts = Array.from({ length: 500 }, (_, i) => `number ${i + 1}`);
  for (const text of texts) say(server.world, ROOM, AMARA, text);
  await expectBubbles(maya, texts.slice(-5));

  // Through the whole list, since only what is near the window is drawn.
  const seen: string[] = [];
  // The wheel acts on what is under the mouse, so the mouse has to be over the list first.
  await maya.getByText('number 500', { exact: true }).hover();
  await expect
    .poll(
      async () => {
        // Each round notes the numbers drawn now, checks that none is drawn twice, and scrolls up.
        // Only the texts gathered over all rounds can reach 500.
        const shown = await maya.getByText(/^number \d+$/).allTextContents();
        for (const text of shown) if (!seen.includes(text)) seen.push(text);
        expect(new Set(shown).size).toBe(shown.length);
        await maya.mouse.wheel(0, -2000);
        return seen.length;
      },
      { intervals: [50], timeout: 60_000 },
    )
    .toBe(500);
  await expect
    .poll(() => texts.every((text) => stored(server.world, text)[0]?.read[MAYA]))
    .toBe(true);
});

test('who taps the notification of a first message gets to it', async ({ openApp, server }) => {
  const { world } = server;
  const maya = await openApp(asMaya());
  await connected(maya);
  // The room travels as a JSON string inside the data, not as an object.
  const message = (id: number, isGroup: boolean) => ({
    notification: { title: 'You have a new message' },
    data: { type: 'chat', action: 'new-message', room: JSON.stringify({ id, isGroup }) },
  });
  for (const [id, like] of [
    [901, roomOf(world, 104)],
    [902, roomOf(world, ROOM)],
  ] as const) {
    await maya.evaluate(() => window.phone.background());
    // Added while the app is away and not announced, so the tap leads to a room that its list does
    // not know. The empty list comes after the spread, or the messages of the copied room would be
    // shared.
    chatWorld(world).rooms.push({ ...like, id, messages: [] });
    say(world, id, AMARA, `Welcome to ${id}`);
    await maya.evaluate(
      (push) => {
        // The push arrives in the background, and the tap follows once the app is in front again.
        window.phone.push(push);
        window.phone.foreground();
        window.phone.tap();
      },
      message(id, like.isGroup),
    );
    await expect(maya.getByText(`Welcome to ${id}`)).toBeVisible();
  }
});

test('who comes back sees what became of the chats meanwhile', async ({ openApp, server }) => {
  const chats = chatWorld(server.world);
  const amara = await openApp(asAmara());
  await connected(amara);
  await write(amara, 'Shall we go on?');
  await expect(amara.getByLabel('Sent').first()).toBeVisible();
  const ines = await openApp({ ...asMaya(106), as: 'ines@example.com' });
  const isOver = ines.getByText('Your Plan has expired, Click for options');
  await expect(isOver).toBeVisible();

  for (const phone of [amara, ines]) await phone.evaluate(() => window.phone.background());
  // Waits until the server has no connection left. What changes below can then reach the apps only
  // by being read again.
  await expect.poll(() => [...chats.phones.values()].every(({ size }) => size === 0)).toBe(true);
  const sent = stored(server.world, 'Shall we go on?')[0];
  // Written straight into the stored message, with no event sent: a read mark, a reaction, her
  // presence and new plan days all have to be noticed on return.
  if (sent) sent.read[MAYA] = new Date().toISOString();
  sent?.reactions.push({ reaction_type: 'heart', users: [MAYA] });
  chats.present.add(MAYA);
  for (const plan of plansOf(server.world, 3)) {
    plan.order.days = [0, 30];
    plan.is_extendable = false;
  }

  for (const phone of [amara, ines]) await phone.evaluate(() => window.phone.foreground());
  // "Sent" gives way once the message has been read.
  await expect(amara.getByLabel('Sent')).toHaveCount(0);
  await expect(amara.getByRole('button', { name: 'heart, 1' }).first()).toBeVisible();
  await expect(amara.getByLabel('Online')).toBeVisible();
  await expect(isOver).toBeHidden();

  await amara.evaluate(() => window.phone.background());
  // A second absence, this time with the open room being locked meanwhile.
  roomOf(server.world, ROOM).locked = true;
  await amara.evaluate(() => window.phone.foreground());
  await expect(amara.getByText('Chat room is closed')).toBeVisible();
});
