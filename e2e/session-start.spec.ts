/*
 * Lets an expert start, re-enter, end and record sessions while requests fail, hang or lose their
 * answers. The pages of expert and client talk to the same local server, so what one does shows up
 * on the other. Besides the screen, the tests look at how often a request was made, which sessions
 * lie in server.world and which addresses window.phone.opened holds. The rule behind most of these
 * checks is that a repeated press or a lost answer must not make a second session that the client
 * would pay for.
 */
import type { Page } from '@playwright/test';
import { meetings } from '../dev-server/care/meetings.ts';
import { clock, shown } from './appointmentStory.ts';
import { AMARA, asAmara, asMaya, connected, MAYA, write } from './chatStory.ts';
import { allowRecording, button, expect, openScreen, pressTwice, test, times } from './story.ts';

/**
 * Returns once the price is shown, so that a caller can press Start or the other option right
 * away.
 */
async function openSheet(amara: Page) {
  await amara.getByLabel('Options').click();
  await amara.getByRole('menuitem', { name: 'Video Session' }).click();
  await expect(amara.getByText('$ 45')).toBeVisible();
}

test('an expert starts one web meeting, whatever gets lost, and the client is led to it', async ({
  openApp,
  server,
}) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  const amara = await openApp(asAmara());
  await connected(amara);
  await openSheet(amara);

  // The one request is held and set to fail as well: while it hangs, Escape can be tried on the
  // sheet, and after letGo the 500 brings up "Not now".
  const letGo = server.faults.hold('/meet', 1);
  server.faults.fail('/meet', 500, { message: 'Not now' }, 1);
  await button(amara, 'Start').click();
  // Its client pays for it: no way out looks like one to stop it.
  await expect(amara.getByText('Starting the session…')).toBeVisible();
  await amara.keyboard.press('Escape');
  letGo();
  await expect(amara.getByText('Not now')).toBeVisible();
  // The meeting is there, but its address neither arrives nor opens.
  server.faults.lose('POST /meet');
  // splice(0) empties the list in place and hands back what was in it. With no scheme left the
  // phone opens no address, until the schemes are pushed back for the next attempt.
  const schemes = await amara.evaluate(() => window.phone.schemes.splice(0));
  // Two fingers at once.
  await amara.getByText('Try this option').evaluate(
    (other: HTMLElement, start) => {
      // Both clicks run in one turn of the page's own script, closer together than two separate
      // Playwright clicks could be. The first one has to win: the other option would send POST
      // /session/start, which is counted as 0 below.
      (start as HTMLElement).click();
      other.click();
    },
    await button(amara, 'Start').elementHandle(),
  );
  await expect(amara.getByText('Unable to open URL')).toBeVisible();
  await amara.evaluate((all) => window.phone.schemes.push(...all), schemes);
  await button(amara, 'Start').click();
  await expect(amara.getByText('Payable:')).toBeHidden();

  expect(times(server, 'POST /session/start')).toBe(0);
  // Matching against an array also compares its length, so there must be exactly one session with
  // an address after the refused start, the lost one and the repeated one.
  const started = meetings(server.world).sessions.filter(({ url }) => url);
  expect(started).toMatchObject([{ state: 'active', client_id: MAYA, provider_id: AMARA }]);
  const opened = () => amara.evaluate(() => window.phone.opened);
  await expect.poll(opened).toEqual([started[0]?.url]);
  // Looks through all tabs of the phone's browser context for the meeting's address. A tab sent to
  // about:blank no longer matches, which is how these tests leave a meeting.
  const meetingOf = (phone: Page) =>
    phone
      .context()
      .pages()
      .find((page) => page.url() === started[0]?.url);
  // The result is undefined as long as there is no such tab, so the poll goes on until the meeting
  // is there and shows its text.
  await expect.poll(() => meetingOf(amara)?.getByText('Close the page').isVisible()).toBe(true);
  // It is closed by mistake.
  await meetingOf(amara)?.goto('about:blank');
  await openSheet(amara);
  await button(amara, 'Start').click();
  const zone = 'Europe/Berlin';
  // The expected words are made from the start that the server noted, in a fixed time zone, so
  // they do not depend on when or where the test runs.
  const begun = Date.parse(started[0]?.time ?? '');
  const time = `${shown(zone, begun, { month: 'short', day: 'numeric' })}, ${clock(zone, begun)}`;
  await expect(amara.getByText(`Your session of ${time} is still open.`)).toBeVisible();
  // Cancel neither enters nor starts anything, so the next Start has to ask the same question
  // again.
  await button(amara, 'Cancel').click();
  await button(amara, 'Start').click();
  await button(amara, 'Enter it').click();
  // The same address twice: "Enter it" went back into the open meeting and did not make another
  // one.
  await expect.poll(opened).toEqual([started[0]?.url, started[0]?.url]);

  await button(maya, 'Join session').click();
  // A double press again, and the client's list of opened addresses must still end up with a
  // single entry.
  await pressTwice(button(maya, 'Join'));
  // The chat is there again, and the meeting has opened once.
  await expect(button(maya, 'Join')).toBeHidden();
  await connected(maya);
  await expect.poll(() => maya.evaluate(() => window.phone.opened)).toEqual([started[0]?.url]);

  // Both have met there, and go.
  for (const phone of [maya, amara]) {
    await expect.poll(() => meetingOf(phone)?.getByText('Close the page').isVisible()).toBe(true);
  }
  for (const phone of [maya, amara]) await meetingOf(phone)?.goto('about:blank');
  // The session was "active" while the two were in the meeting, and turns "valid" on the server
  // after both have left. That takes a moment, hence the poll.
  await expect.poll(() => started[0]?.state).toBe('valid');
});

test('whose web meeting does not open calls in the app, and comes back into that call', async ({
  openApp,
  server,
}) => {
  const amara = await openApp(asAmara());
  await connected(amara);
  await openSheet(amara);
  // Without schemes the meeting's address cannot open, which is what sends the expert to the
  // option of calling in the app.
  await amara.evaluate(() => window.phone.schemes.splice(0));
  await button(amara, 'Start').click();
  await expect(amara.getByText('Unable to open URL')).toBeVisible();

  await allowRecording(amara, false);
  // The server starts the call but its answer gets lost, and the camera is refused, too. So a call
  // is open that the expert has never been in.
  server.faults.lose('POST /session/start');
  await amara.getByText('Try this option').click();
  await expect(amara.getByText('A session needs your camera')).toBeVisible();
  await button(amara, 'Ok').click();
  await connected(amara);
  await allowRecording(amara, true);
  // Needs a call that is open already, since the sheet then asks whether to enter it or to start a
  // new one. The answer is the name of the button to press.
  const call = async (answer: string) => {
    await openSheet(amara);
    await amara.getByText('Try this option').click();
    await button(amara, answer).click();
    await expect(amara.getByText('Waiting for the others')).toBeVisible();
  };
  await call('Enter it');
  // The app is closed in the middle of it.
  await amara.reload();
  await connected(amara);
  await call('Enter it');
  // Two entries and still one start: both went into the call whose answer was lost. The one POST
  // /meet is the web meeting from the beginning.
  expect(times(server, 'POST /session/start')).toBe(1);
  expect(times(server, 'POST /meet')).toBe(1);

  // Whose client does not come calls anew.
  await amara.reload();
  await connected(amara);
  await call('Start a new one');
  expect(times(server, 'POST /session/start')).toBe(2);
});

test('an expert starts a chat session, finds it running, and ends it', async ({
  openApp,
  server,
}) => {
  const amara = await openApp(asAmara());
  await connected(amara);
  const start = async () => {
    await amara.getByLabel('Options').click();
    await amara.getByRole('menuitem', { name: 'Chat Session' }).click();
  };
  const bar = amara.getByText('Chat session in progress');
  // The first attempt gets a 500. start() runs once after it, so the app itself has to try again
  // to reach the single 200 counted below.
  server.faults.fail('POST /session/chat/start', 500, {}, 1);
  await start();
  await expect(amara.getByText('Chat Session started')).toBeVisible();
  await expect(bar).toBeVisible();
  expect(times(server, 'POST /session/chat/start 200')).toBe(1);

  const running = meetings(server.world).sessions.find(
    ({ type, state }) => type === 'chat' && state === 'active',
  );
  // Opens the running session by its id on the server, to see that its page leads back into the
  // chat.
  await openScreen(amara, 'SessionView', { session_id: running?.id ?? 0, type: 'chat' });
  await button(amara, 'View').click();
  await expect(button(amara, 'View')).toBeHidden();
  // The count takes in what is covered, too: one bar belongs to the chat from the beginning, one
  // to the chat that View has opened.
  await expect(bar).toHaveCount(2);
  await amara.getByLabel('Back').last().click();
  await connected(amara);

  // While a session is running, the same menu item offers to end it.
  await start();
  await button(amara, 'End Session').click();
  await expect(bar).toBeHidden();
  await expect(button(amara, 'End Session')).toBeHidden();

  // The bar ends it, too, and goes when only the answer gets lost.
  await start();
  await expect(bar).toBeVisible();
  server.faults.lose('POST /session/chat/end');
  await button(amara, 'End').click();
  await expect(bar).toBeHidden();
});

test('while a session is being ended on a slow line, its expert reads the client and answers', async ({
  openApp,
  server,
}) => {
  const maya = await openApp(asMaya());
  await connected(maya);
  const amara = await openApp(asAmara());
  await connected(amara);
  await amara.getByLabel('Options').click();
  await amara.getByRole('menuitem', { name: 'Chat Session' }).click();
  const end = button(amara, 'End');
  await expect(end).toBeVisible();
  await expect(amara.getByText('Chat Session started')).toBeHidden();

  // Keeps the ending on its way, so that everything up to letGo happens while it is undecided.
  const letGo = server.faults.hold('POST /session/chat/end', 1);
  await end.click();
  // Disabled while its request is out, so it cannot be sent a second time.
  await expect(end).toBeDisabled();
  await write(maya, 'I have chest pain');
  await expect(amara.getByText('I have chest pain')).toBeVisible();
  await write(amara, 'Call 112 now, I stay with you');
  await expect(maya.getByText('Call 112 now, I stay with you')).toBeVisible();
  // Messages went both ways and the button is still waiting: the chat neither stood still for the
  // held request nor took it for finished.
  await expect(end).toBeDisabled();
  letGo();
  await expect(end).toBeHidden();
});

test('an expert records a session once, and does not come back to the form', async ({
  openApp,
  server,
}) => {
  const amara = await openApp(asAmara());
  await connected(amara);
  await openScreen(amara, 'Sessions', { user_id: MAYA, service_id: 1, tab: 'All' });
  const duration = amara.getByLabel('Duration in minutes');
  // The list is found by the beginning of its name, the option by its exact text.
  const choose = async (list: RegExp, option: string) => {
    await amara.getByRole('combobox', { name: list }).click();
    await amara.getByRole('menuitem', { name: option, exact: true }).click();
  };
  const fill = async () => {
    await choose(/^Type/, 'Video');
    await choose(/^Hour/, '00');
    // Near enough to any minute to be drawn when the list opens.
    await choose(/^Minutes/, '30');
    await duration.fill('40');
  };
  await amara.getByText('Did we miss any session?').click();
  await button(amara, 'Add').click();
  await expect(amara.getByText('Please select a session type')).toBeVisible();
  await fill();
  // 29 minutes are refused and 40 are taken, so the least duration lies somewhere between them.
  await duration.fill('29');
  await button(amara, 'Add').click();
  await expect(amara.getByText('Duration value too low')).toBeVisible();
  await duration.fill('40');
  // The server stores the session and only its answer is lost, so the app reports an error for
  // something that has worked.
  server.faults.lose('POST /session');
  await pressTwice(button(amara, 'Add'));
  await expect(amara.getByText('Unable to reach services')).toBeVisible();
  // Who begins anew has its client pay for it once.
  await amara.reload();
  await openScreen(amara, 'Sessions', { user_id: MAYA, service_id: 1, tab: 'All' });
  await amara.getByText('Did we miss any session?').click();
  // The same type, time and duration as before the reload. The server has that session already,
  // and must still have just one of 40 minutes at the end.
  await fill();
  await pressTwice(button(amara, 'Add'));
  await expect(amara.getByText('Session added successfully')).toBeVisible();
  // The list was opened on "All", but a session just added is shown under "Pending".
  await expect(amara.getByRole('tab', { name: 'Pending' })).toHaveAttribute(
    'aria-selected',
    'true',
  );
  await expect(amara.getByRole('button', { name: /Maya Lindqvist.*40 min/ })).toBeVisible();
  const { sessions } = meetings(server.world);
  expect(sessions.filter(({ duration: minutes }) => minutes === 40)).toHaveLength(1);

  // One step back leads to the chat. The form must not lie in between, where it could be sent
  // again.
  await amara.getByLabel('Back').last().click();
  await connected(amara);
  await expect(duration).toBeHidden();
});
