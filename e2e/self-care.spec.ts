/*
 * Takes the hotline and the journal through lost connections, reloads, a new sign-in and changes
 * made on a second page, and checks what the person still finds on the screen. The hotline tests
 * end on window.phone.opened, the list of addresses that the app has asked the phone to open. The
 * journal tests type a text, disturb its saving and then look for the same text, first as a draft
 * and later as a stored entry. Faults are set on the server between two steps of the page, so
 * their place in the order matters.
 */
import { enterEmail, signInWith } from './signInStory.ts';
import { button, expect, home, openScreen, pressTwice, tapOn, test } from './story.ts';

const MAYA = 'maya@example.com';

test('help is one swipe away, also without a connection and for another country', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  // The wait is set up before the screen opens, as a response that came earlier would be missed.
  // finished() then waits for the whole body, so that the reload cannot break off the list of
  // countries that is searched later.
  const countries = page.waitForResponse('**/hotline/countries');
  await openScreen(page, 'Hotline');
  await (await countries).finished();
  await expect(page.getByText('1 800 555 0100')).toBeVisible();

  // The phone has ended the app since.
  server.faults.cut('/hotline');
  // Reloading drops what the page held in memory, so with the hotline requests cut, the number and
  // the countries have to come from what the app has stored.
  await page.reload();
  await openScreen(page, 'Hotline');
  await expect(page.getByText('1 800 555 0100')).toBeVisible();
  await button(page, 'US').click();
  await page.getByPlaceholder('Search countries').fill('austral');
  await page.getByText('Australia (AU)').click();

  const knob = button(page, 'Swipe to call emergency hotline');
  // Nobody calls by a touch in passing.
  await (await tapOn(knob))();
  // Measured once for both draws, so the second one relies on the knob being back at its starting
  // place after the first.
  const box = await knob.boundingBox();
  if (!box) throw new Error('There is nothing to swipe');
  // Slowly, since a knob that is flung calls as well.
  const draw = async (way: number) => {
    await page.mouse.move(box.x + 20, box.y + 20);
    await page.mouse.down();
    // Six pixels a step: a way of 150 makes 26 moves and ends at 150, a way of 250 makes 42 moves
    // and ends at 246.
    for (let x = 0; x <= way; x += 6) {
      await page.mouse.move(box.x + 20 + x, box.y + 20);
      // One frame passes between two moves. Without it they would arrive in a burst, which is a
      // fling.
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await page.mouse.up();
  };
  await draw(150);
  await draw(250);
  // The list must hold this one entry and no more, so of the tap, the short draw and the long draw
  // just one has called.
  await expect.poll(() => page.evaluate(() => window.phone.opened)).toEqual(['tel:13550199']);
});

test('who has never seen the hotline’s number can call for help without a connection', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  // The app has to be up before everything is cut, since it could not load afterwards. The hotline
  // screen has not been opened in this test, so no number was fetched there.
  await expect(home(page)).toBeVisible();
  server.faults.cut();
  await openScreen(page, 'Hotline');
  // Who cannot swipe, as with a screen reader, presses.
  await button(page, 'Swipe to call emergency hotline').press('Enter');
  await page.getByText('Emergency Support: 112').last().click();
  await expect.poll(() => page.evaluate(() => window.phone.opened)).toEqual(['tel:112']);
});

test('a page of the journal outlives a lost connection, a closed app and the back key', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'SelfCare');
  await button(page, 'Diary').click();
  await button(page, 'Write your Journal').click();
  await page.getByLabel('Add title...').fill('Awake');
  await page.getByLabel('Start writing...').fill('It is three, and I cannot sleep.');
  // Creating an entry is all that is cut, so the reload and the screens after it still work.
  server.faults.cut('POST /journal');
  await button(page, 'SAVE').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();

  await page.reload();
  await openScreen(page, 'Journal');
  await page.getByText('Awake').click();
  await expect(page.getByLabel('Start writing...')).toHaveValue('It is three, and I cannot sleep.');
  server.faults.restore();
  // Pressed twice on purpose: the failed attempt, the draft and both presses together may leave
  // one entry, which the count of "Awake" checks.
  await pressTwice(button(page, 'SAVE'));
  await expect(page.getByText('Journal created successfully')).toBeVisible();

  await expect(page.getByText('Draft', { exact: true })).toBeHidden();
  await expect(page.getByText('Awake')).toHaveCount(1);
  // A stored entry opens in a form with the field "Content", while the draft opened in the one
  // with "Start writing...".
  await page.getByText('Awake').click();
  await page.getByLabel('Content').fill('It is three, and I cannot sleep. Tea helps.');
  // Leaves the form without saving. The added sentence has to be there when the entry is opened
  // again.
  await page.keyboard.press('Escape');
  await button(page, 'Read Awake').click();
  await expect(page.getByLabel('Content')).toHaveValue(/Tea helps/);
  await button(page, 'Save Changes').click();
  await expect(page.getByText('Journal updated successfully')).toBeVisible();
  // Counted once, so the change went into the entry and left no copy beside it.
  await expect(page.getByText(/Tea helps/)).toHaveCount(1);
});

test('while a page of the journal hangs on its way, the next one is written', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'Journal');
  const fill = async (title: string) => {
    await button(page, 'Write your Journal').click();
    // An empty title shows that this is a new page and not the one that is still being sent.
    await expect(page.getByLabel('Add title...')).toHaveValue('');
    await page.getByLabel('Add title...').fill(title);
    await page.getByLabel('Start writing...').fill(`All about ${title}`);
  };
  // Keeps the first POST waiting until letGo is called, so "Awake" is neither stored nor refused
  // while the second page is written.
  const letGo = server.faults.hold('POST /journal', 1);
  await fill('Awake');
  await button(page, 'SAVE').click();
  await button(page, 'Back').click();
  await fill('Still awake');
  await button(page, 'Back').click();
  // Two drafts: "Awake", whose request hangs, and "Still awake", which was left without being
  // saved.
  await expect(page.getByText('Draft', { exact: true })).toHaveCount(2);
  // The one that was left is gone on with.
  await button(page, 'Write your Journal').click();
  await expect(page.getByLabel('Add title...')).toHaveValue('Still awake');
  letGo();
  // The success belongs to "Awake", though "Still awake" is the page in the form. The next SAVE
  // must still send the second one, and the loop below finds both as entries.
  await expect(page.getByText('Journal created successfully')).toBeVisible();
  await button(page, 'SAVE').click();
  await expect(page.getByText('Draft', { exact: true })).toBeHidden();
  for (const title of ['Awake', 'Still awake']) {
    await expect(button(page, `Read ${title}`)).toBeVisible();
  }
});

test('what is written in an entry that another phone changes or deletes is saved as a new one', async ({
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  const other = await openApp({ as: MAYA });
  // Both lists are loaded before anything changes, so each page starts from the same entries.
  await openScreen(page, 'Journal');
  await openScreen(other, 'Journal');
  const save = async (elsewhere: string) => {
    await button(page, 'Save Changes').click();
    await expect(page.getByText(`This entry was ${elsewhere} elsewhere.`)).toBeVisible();
    // Behind the form the list is hidden anyway.
    await expect(button(page, 'Save Changes')).toBeHidden();
  };
  await button(page, 'Read A quiet evening').click();
  await page.getByLabel('Content').fill('One word more.');
  await button(other, 'Read A quiet evening').click();
  await other.getByLabel('Content').fill('Three hours of writing.');
  await button(other, 'Save Changes').click();
  await expect(other.getByText('Journal updated successfully')).toBeVisible();
  // This save rests on a text that has been replaced meanwhile. Neither text may win over the
  // other: both have to stand in the list afterwards.
  await save('changed');
  await expect(page.getByText('One word more.')).toBeVisible();
  await expect(page.getByText('Three hours of writing.')).toBeVisible();

  await button(page, 'Read Rain').click();
  await page.getByLabel('Content').fill('Slept badly. Walked for an hour.');
  await button(other, 'Delete Rain').click();
  await other.getByText('Delete', { exact: true }).click();
  await expect(other.getByText('Journal entry deleted successfully')).toBeVisible();
  await save('deleted');
  // The old entry is gone, so the one "Read Rain" that is left is the new entry with the longer
  // text.
  await expect(button(page, 'Read Rain')).toHaveCount(1);
  await expect(page.getByText('Slept badly. Walked for an hour.')).toBeVisible();
});

test('whoever has to sign in again finds the page that they were writing', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'JournalAdd');
  await page.getByLabel('Add title...').fill('Awake');
  await page.getByLabel('Start writing...').fill('It is three, and I cannot sleep.');
  const letGo = server.faults.hold('POST /journal');
  await button(page, 'SAVE').click();
  // The sign-out comes while the POST is held, so the request left with a valid session and is let
  // go when that has ended. The other way round, the app could have noticed before it sent
  // anything.
  server.world.signOutEverywhere(server.world.byId(1));
  letGo();
  await expect(page.getByText('Your session has expired. Please login again')).toBeVisible();
  await enterEmail(page, MAYA);
  await signInWith(page, 'Welcome1');
  await openScreen(page, 'Journal');
  await page.getByText('Awake').click();
  await expect(page.getByLabel('Start writing...')).toHaveValue('It is three, and I cannot sleep.');
});
