/*
 * Drives the chat screens in a browser against the local server and compares what two people see
 * with what that server holds. A test opens a page per person with openApp, waits with connected
 * until the room is ready, then acts and waits for the outcome. Where the screen cannot tell, it
 * reads the messages straight from the server's world. That world and its faults are shared by the
 * pages of one test, so a fault or a seeded message has to be in place before the step that is to
 * meet it.
 */
import type { Locator, Page } from '@playwright/test';
import { chatWorld, say } from '../dev-server/features/chatWorld.ts';
import {
  AMARA,
  asAmara,
  asMaya,
  connected,
  expectBubbles,
  field,
  MAYA,
  ROOM,
  refusedEvents,
  stored,
  write,
} from './chatStory.ts';
import {
  boxOf,
  button,
  chooseFile,
  expect,
  fingersOn,
  openLink,
  pressTwice,
  test,
} from './story.ts';

// A test can look right on the screen and still fail here, because the world's list of refused
// events has to be empty when it ends.
test.afterEach(({ server }) => expect(refusedEvents(server.world)).toEqual([]));

/** Holds a finger on a bubble until its menu is there, which a busy phone opens late. */
async function hold(what: Locator): Promise<void> {
  const page = what.page();
  const { x, y, width, height } = await boxOf(what);
  // A box at x 20 that is 200 wide is pressed at 120, well away from neighbours and rounded edges.
  const middle = { x: x + width / 2, y: y + height / 2 };
  const fingers = await fingersOn(page);
  await fingers(middle);
  await expect(page.getByRole('menu')).toBeVisible();
  // A browser takes a hold of less than half a second for a tap, unless the finger slides.
  await fingers({ x: middle.x, y: middle.y + 30 });
  // Called without a point, this lifts the finger. It comes after the menu is seen, since lifting
  // earlier could end the press before a slow phone has opened it.
  await fingers();
}
/**
 * A reply repeats the text that it quotes, and newer messages come earlier in the page. The last
 * match is therefore the original bubble and not the quote.
 */
const words = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

/** The tick beside the text of an own message. */
const tickOf = (page: Page, text: string) =>
  page
    .getByText(text, { exact: true })
    .last()
    .locator('xpath=..')
    .getByLabel(/^(Sent|Read)$/);

test('a client and an expert write, answer, react and take back', async ({ openApp, server }) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  // The blanks at both ends have to go: stored compares the whole content, so the lookup of the
  // parent further down finds this message only under its trimmed text.
  await field(maya).fill('  Good morning!  ');
  await pressTwice(button(maya, 'Send'));
  await expect(tickOf(maya, 'Good morning!')).toHaveAttribute('aria-label', 'Sent');

  // Amara comes in after the tick was seen as Sent. Had her page been open before, the tick could
  // have turned to Read already and the first state would be missed.
  const amara = await openApp(asAmara());
  await expect(amara.getByText('Good morning!')).toBeVisible();
  await expect(tickOf(maya, 'Good morning!')).toHaveAttribute('aria-label', 'Read');
  await expect(maya.getByLabel('Online')).toBeVisible();

  await hold(words(amara, 'Good morning!'));
  await amara.getByRole('menuitem', { name: 'Reply' }).click();
  await field(amara).fill('Did you sleep well?');
  // The second of two quick presses meets another button in the same place. On a busy machine it would
  // come late, so the clock waits for it.
  await button(amara, 'Send').evaluate(async (send: HTMLElement) => {
    // Both clicks happen at one frozen moment for code that asks Date.now, however long the frame
    // between them takes. The frame lets the page redraw, so that the second click comes after the
    // field was emptied. The real clock has to be put back, or the page would go on with a time
    // that stands still.
    const { now } = Date;
    const moment = now();
    Date.now = () => moment;
    send.click();
    await new Promise(requestAnimationFrame);
    send.click();
    Date.now = now;
  });
  await expect(maya.getByText('Did you sleep well?')).toBeVisible();
  await expect
    .poll(() => stored(server.world, 'Did you sleep well?')[0]?.parent_id)
    .toBe(stored(server.world, 'Good morning!')[0]?.id);

  await hold(words(maya, 'Did you sleep well?'));
  await maya.getByRole('button', { name: 'heart', exact: true }).click();
  // The list is upside down: the newest message is the first one in the page.
  const pill = amara.getByRole('button', { name: 'heart, 1' }).first();
  await pill.click();
  await expect(amara.getByText('Reactions')).toBeVisible();
  await amara.keyboard.press('Escape');
  await maya.getByRole('button', { name: 'heart, 1' }).first().click();
  await maya.getByText('Tap to remove').click();
  // One pill with this label is expected to stay after Maya took hers back, which is also why the
  // presses above pick the first match.
  await expect(amara.getByRole('button', { name: 'heart, 1' })).toHaveCount(1);

  await hold(words(maya, 'Good morning!'));
  await maya.getByRole('menuitem', { name: 'Delete' }).click();
  // The menu entry asks for a confirmation first. The entry is a menuitem and the confirmation a
  // button, so the role keeps the two apart.
  await maya.getByRole('button', { name: 'Delete' }).click();
  await expect(amara.getByText('This message has been deleted')).toHaveCount(2);

  await amara.close();
  await expect(maya.getByLabel('Online')).toBeHidden();
});

test('a photo, a document and a quote are held as their bubble is', async ({ openApp }) => {
  const page = await openApp(asMaya());
  await connected(page);
  for (const part of [
    button(page, 'Open evening-notes.pdf'),
    page.getByRole('button', { name: 'My sleep diary of this week' }),
    button(page, 'Open picture'),
  ]) {
    // These parts do something of their own when pressed, yet a hold on them must open the
    // bubble's menu. The reply is cancelled at the end of a round, or the next round would find
    // its label there already and prove nothing.
    await hold(part);
    await page.getByRole('menuitem', { name: 'Reply' }).click();
    await expect(page.getByLabel('Cancel reply')).toBeVisible();
    await page.getByLabel('Cancel reply').click();
  }
  // A short tap must still open the picture after it has been held.
  await button(page, 'Open picture').tap();
  await expect(button(page, 'Download')).toBeVisible();
});

test('what cannot be sent stays in the field', async ({ openApp, server }) => {
  const page = await openApp(asMaya());
  await connected(page);
  // 2047 characters still go out, while the same text with a y behind it has 2048 and is refused.
  // The y also keeps the two apart in the store, where the content must match exactly.
  const longest = 'x'.repeat(2047);
  await write(page, `${longest}y`);
  await expect(page.getByText('text message should be less than 2047 character')).toBeVisible();
  await expect(field(page)).toHaveValue(`${longest}y`);
  await write(page, longest);
  await expect.poll(() => stored(server.world, longest)).toHaveLength(1);

  // The state for Maya is set before her open sockets are cut, so that an attempt to reconnect
  // does not get through and the notice stays long enough to write under it.
  server.faults.sockets.set(MAYA, 'cut');
  server.faults.cutSockets(MAYA);
  await expect(page.getByText('Trying to reconnect')).toBeVisible();
  await write(page, 'are you there?');
  await expect(page.getByText('Connection failed with Chat')).toBeVisible();
  await expect(field(page)).toHaveValue('are you there?');
});

test('half a message waits in its room for its end', async ({ openApp, server }) => {
  const page = await openApp(asAmara());
  await connected(page);
  // The id of this message is kept, because the reply that is sent much later must name it as its
  // parent.
  const { id } = say(server.world, ROOM, MAYA, 'I had a dream');
  await expect(page.getByText('I had a dream')).toBeVisible();
  await hold(words(page, 'I had a dream'));
  await page.getByRole('menuitem', { name: 'Reply' }).click();
  await field(page).fill('Was it of');

  // A notification leads to another client and back.
  const open = (roomId: number) => openLink(page, asAmara(roomId).link);
  await open(106);
  await expect(page.getByText('Ines Moreau')).toBeVisible();
  // Neither the draft nor its quote may show up in the room of another client.
  await expect(field(page)).toHaveValue('');
  await expect(page.getByLabel('Cancel reply')).toBeHidden();
  await open(ROOM);
  await expect(field(page)).toHaveValue('Was it of');

  await page.reload();
  await expect(field(page)).toHaveValue('Was it of');
  await connected(page);
  // This fills in the whole text anew but does not choose Reply again. The parent can therefore
  // come only from the draft, which went through a change of rooms and a reload.
  await write(page, 'Was it of the sea?');
  await expect.poll(() => stored(server.world, 'Was it of the sea?')[0]?.parent_id).toBe(id);
  await page.reload();
  await connected(page);
  await expect(field(page)).toHaveValue('');
});

test('what was sent from the same room on top does not wait beneath', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asMaya());
  await connected(page);
  await field(page).fill('See you at six');
  await page.getByText('Dr. Amara Singh').first().click();
  const profile = button(page, 'Report');
  await expect(profile).toBeVisible();
  // The press on a notification of that room.
  await openLink(page, asMaya().link);
  // The same room now lies in the page twice, with the profile between. Without the filter the
  // locator would match both fields.
  const shown = field(page).filter({ visible: true });
  await expect(shown).toHaveValue('See you at six');
  await button(page, 'Send').click();
  await expect.poll(() => stored(server.world, 'See you at six')).toHaveLength(1);
  // One Escape uncovers the profile, the next one the first chat. A locator is looked up afresh at
  // each use, so by then shown means the lower field, which must have lost its draft as well.
  for (const beneath of [profile, shown]) {
    await page.keyboard.press('Escape');
    await expect(beneath).toBeVisible();
  }
  await expect(shown).toHaveValue('');
});

test('a picture arrives and opens', async ({ openApp }) => {
  const maya = await openApp(asMaya());
  const amara = await openApp(asAmara());
  await connected(maya);
  await maya.getByLabel('Attach a file').click();
  const gallery = maya.getByRole('button', { name: 'Gallery' });
  await chooseFile(maya, gallery, 'app/assets/reactions/heart.png');
  await expect(maya.getByLabel('Remove the file')).toBeVisible();
  await write(maya, 'A heart');
  await expect(amara.getByText('A heart')).toBeVisible();
  // The newest message is the first in the page, so this is the picture that Maya has just sent.
  // Its naturalWidth is 0 until the image has loaded, so 84 shows that the file itself arrived.
  const picture = amara.getByLabel('Open picture').first();
  await expect
    .poll(() => picture.locator('img').evaluate((img: HTMLImageElement) => img.naturalWidth))
    .toBe(84);
  await picture.click();
  await expect(field(amara)).toBeHidden();
});

test('an appointment in the chat is accepted', async ({ openApp }) => {
  const maya = await openApp(asMaya());
  const card = maya.getByText('your appointment with Dr. Amara Singh is pending');
  await connected(maya);
  await field(maya).hover();
  await expect
    .poll(async () => {
      // The wheel acts on what is under the mouse, so the mouse returns to the list before each
      // turn. One turn may not reach the card, and isVisible answers at once without waiting, so
      // the poll keeps scrolling until the card is there.
      await maya.mouse.move(200, 400);
      await maya.mouse.wheel(0, -500);
      return card.isVisible();
    })
    .toBe(true);
  await maya.getByRole('button', { name: 'Accept' }).click();
  await expect(maya.getByText('Appointment accepted')).toBeVisible();
  await expect(maya.getByRole('button', { name: 'Join Session' })).toBeVisible();
});

test('older messages load while the user scrolls, each once', async ({ openApp, server }) => {
  // The room is emptied before the page opens, so that the 70 numbered lines are all it holds and
  // their order is known.
  const room = chatWorld(server.world).rooms.find(({ id }) => id === ROOM);
  if (room) room.messages = [];
  const texts = Array.from({ length: 70 }, (_, i) => `line ${i + 1}`);
  for (const text of texts) say(server.world, ROOM, AMARA, text);
  // One request for the room's messages is answered with 500, and the lines must turn up all the
  // same.
  server.faults.fail(`/chat/${ROOM}/`, 500, {}, 1);
  const page = await openApp(asMaya());
  await connected(page);
  await expectBubbles(page, ['line 69', 'line 70']);
  await page.getByText('line 70').hover();
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, -400);
      return page.getByText('line 1', { exact: true }).count();
    })
    .toBe(1);
  // The whole lists are compared, so a line that was loaded twice would give 13 entries instead of
  // 12 and fail.
  await expectBubbles(page, texts.slice(0, 12));
});

for (const { who, room, says, popup } of [
  { who: 'maya', room: 103, says: 'Chat room is closed' },
  { who: 'tomas', room: 107, says: 'Your order is marked inactive' },
  { who: 'ines', room: 106, says: 'Your Plan has expired, Click for options', popup: true },
]) {
  test(`nobody writes where it says "${says}"`, async ({ openApp, server }) => {
    // The table holds the beginning of the address, and the account is looked up in the world by
    // it.
    const as = server.world.people.find(({ email }) => email?.startsWith(who))?.email;
    // From asMaya only the link to the room is used here, as the second key replaces the account.
    const page = await openApp({ ...asMaya(room), as });
    await expect(page.getByText(says)).toBeVisible();
    await expect(field(page)).toBeHidden();
    if (popup) await expect(page.getByText('Your plan has expired.')).toBeVisible();
  });
}

test('a link leads to the screen of the kind of room', async ({ openApp }) => {
  const noah = await openApp({ ...asMaya(105), as: 'noah@example.com' });
  await expect(noah.getByText('Great. Do you need anything else from me?')).toBeVisible();
  await expect(noah.getByLabel('Buy a plan')).toBeHidden();
  const maya = await openApp(asMaya(104));
  await expect(maya.getByText('Sleep well circle')).toBeVisible();
  const lost = await openApp(asMaya(999));
  await expect(lost.getByText('Chat Room Not Found')).toBeVisible();
});
