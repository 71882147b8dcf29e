/*
 * Checks menus, alerts, dialogs, sheets and messages for what a user can reach while they are
 * open: by finger, by keyboard and by screen reader. Most of the basic behaviour is tried on the
 * /kit page of the local server, and the rest in the app itself, where waiting and refused answers
 * come from faults set on the server. Much here is about geometry or movement, so positions are
 * polled until they settle, and raw mouse or touch input is used where a locator's own click would
 * scroll or wait.
 */
import type { Locator } from '@playwright/test';
import { button, expect, openScreen, PROVIDER_APP, test } from './story.ts';

test('Escape closes exactly what is on top: a menu, an alert, the modal beneath them', async ({
  page,
  server,
}) => {
  await page.goto(`${server.url}/kit#Overlays`);
  // nth counts from zero, so this is the second of the Open buttons.
  await page.getByRole('button', { name: 'Open' }).nth(1).click();
  const modal = page.getByText('Remove this person?');
  const choice = page.getByRole('menuitem', { name: 'For good' });
  const alert = page.getByRole('alertdialog', { name: 'Are you sure?' });

  await page.getByRole('button', { name: 'For a week' }).click();
  await expect(choice).toBeVisible();
  // The menu lies on top now, so this press may take the menu only. The modal has to survive it,
  // or the Remove button below could not be pressed.
  await page.keyboard.press('Escape');
  await expect(choice).toBeHidden();

  await page.getByRole('button', { name: 'Remove' }).click();
  await expect(alert).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(alert).toBeHidden();
  await expect(modal).toBeVisible();

  await page.getByRole('button', { name: 'Remove' }).click();
  await alert.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Removed', { exact: true })).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(modal).toBeHidden();
});

test('with the keyboard alone a list opens at its choice, and a search keeps the focus', async ({
  page,
  server,
}) => {
  await page.goto(`${server.url}/kit#Selects`);
  // Both lists are found by the choice they show. The first opens without a search field, the
  // second with one, and each has to be reached without a click.
  const select = page.getByRole('combobox', { name: 'Asia/Tokyo' });
  const row = page.getByRole('menuitem', { name: 'Asia/Tokyo', exact: true });
  await select.first().press('Enter');
  await expect(row).toBeFocused();
  await page.keyboard.press('Escape');
  // Closing hands the focus back to where it came from. Otherwise somebody without a mouse would
  // have to start over from the top of the page.
  await expect(select.first()).toBeFocused();

  await select.nth(1).press('Enter');
  const search = page.getByPlaceholder('Search...');
  // The chosen row leaves the list and comes back as the search changes. Neither may pull the
  // focus out of the field, or the next letter typed would be lost.
  await search.fill('paris');
  await expect(row).toBeHidden();
  await search.fill('tokyo');
  await expect(row).toBeVisible();
  await expect(search).toBeFocused();
});

test('what cannot be taken back keeps everything shut for half a minute, then asks again', async ({
  openApp,
  server,
}) => {
  // The page runs on a clock that the test moves on by hand, so the half minute takes no real
  // time.
  const page = await openApp({ as: 'maya@example.com', time: Date.now() });
  await openScreen(page, 'Profile');
  await openScreen(page, 'DeleteAccount');
  const letGo = server.faults.hold('/user/delete-account', 1);
  await button(page, 'Continue').click();
  const going = page.getByText('Deleting your account…');
  await expect(going).toBeVisible();
  // Seeing the wait doesn't prove that the request has arrived. The clock moves on only once the
  // server holds it.
  await expect.poll(() => server.faults.held).toBe(1);
  await page.clock.runFor(1000);
  // By a finger, a keyboard or a screen reader: none of them gets anywhere.
  const cancel = await button(page, 'Cancel').boundingBox();
  // A tap by coordinates, because a tap on the locator would wait until nothing covers the button.
  // The 20 pixels lead from its corner to its inside.
  await page.touchscreen.tap((cancel?.x ?? 0) + 20, (cancel?.y ?? 0) + 20);
  await button(page, 'Cancel').press('Enter');
  await page.keyboard.press('Escape');
  // Together with the second above this makes 29 seconds, just short of the limit. The 2 seconds
  // further down make it 31, just beyond.
  await page.clock.runFor(28_000);
  await expect(going).toBeVisible();

  await page.clock.runFor(2000);
  await expect(page.getByText('No answer came, so it may have been done or not.')).toBeVisible();
  await expect(going).toBeHidden();
  // An ordinary click, which succeeds only if nothing covers the button any more.
  await button(page, 'Cancel').click();
  await expect(button(page, 'Continue')).toBeHidden();
  letGo();
});

test('the whole app waits from the first moment on, and nobody sees it who gets a quick answer', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'DeleteAccount');
  await expect(button(page, 'Cancel')).toBeVisible();
  // For every picture that the browser draws: since when the wait is there, how much of it is seen, and
  // whether a finger still reaches what lies beneath.
  const watching = page.evaluate(async () => {
    // Compares the whole text, so that no ancestor with more words in it is taken for the label.
    const find = (text: string) =>
      [...document.querySelectorAll('[dir="auto"]')].find((one) => one.textContent === text);
    // Measured before the wait appears, since this is the place where a finger would aim.
    const place = find('Cancel')?.getBoundingClientRect();
    const pictures: { ms: number; opacity: number; isFree: boolean }[] = [];
    let since: number | undefined;
    // Runs in the page, once for each frame, and ends with the first picture in which the wait is
    // fully seen. Frames before the wait exists are skipped and leave no entry.
    while (!pictures.some(({ opacity }) => opacity === 1)) {
      const now = await new Promise(requestAnimationFrame);
      const words = find('Deleting your account…');
      if (!words || !place) continue;
      // Set once only, so the first picture with the wait in it has ms 0.
      since ??= now;
      let opacity = 1;
      // A computed opacity tells nothing of the ancestors, though they fade the text as well.
      // Words at 1 within a layer at 0.5 are seen at 0.5, hence the product up to the root.
      for (let part: Element | null = words; part; part = part.parentElement)
        opacity *= Number(getComputedStyle(part).opacity);
      // Gives the topmost element that would take a tap there. If that is still Cancel, the wait
      // lets fingers through.
      const hit = document.elementFromPoint(place.x + 5, place.y + 5);
      pictures.push({ ms: now - since, opacity, isFree: hit?.textContent === 'Cancel' });
    }
    return pictures;
  });
  // Both faults meet the same request: its answer is held first, and is a refusal once let go. So
  // the account stays, and Continue can be pressed again.
  const letGo = server.faults.hold('/user/delete-account', 1);
  server.faults.fail('/user/delete-account', 409, {}, 1);
  await button(page, 'Continue').click();
  // The watching began before the click and was not awaited then, so the very first picture is
  // among those gathered.
  const pictures = await watching;
  // Comparing the list itself with an empty one makes a failure print the pictures that broke the
  // rule.
  expect(pictures.filter(({ isFree }) => isFree)).toEqual([]);
  // The cover works at once but stays nearly unseen, at an opacity of 0.1 or less, for the first
  // 300 ms. An answer within that time causes no flicker.
  expect(pictures.filter(({ ms, opacity }) => ms < 300 && opacity > 0.1)).toEqual([]);
  letGo();
  await expect(button(page, 'Continue')).toBeEnabled();
});

test.describe('on a small phone with the keyboard open', () => {
  // Stands for the little room that an open keyboard leaves.
  test.use({ viewport: { width: 320, height: 300 } });

  for (const name of ['Sheet taller than the screen', 'Dialog taller than the screen']) {
    test(`${name}: its buttons are in reach`, async ({ page, server }) => {
      await page.goto(`${server.url}/kit#Sheets and dialogs`);
      await button(page, name).click();
      const save = button(page, 'Save');
      // By hand, since a click would scroll what no finger can.
      await expect(page.getByText(name).last()).toBeInViewport();
      // The wheel scrolls what lies under the pointer, so the pointer has to be over the overlay
      // first. 5000 pixels are meant to reach its end.
      await page.mouse.move(160, 200);
      await page.mouse.wheel(0, 5000);
      await expect(save).toBeInViewport({ ratio: 1 });
      await save.click();
      await expect(save).toBeHidden();
    });
  }
});

test('a screen reader finds nothing of what a dialog or a sheet covers, until it closes', async ({
  openApp,
  page: kit,
  server,
}) => {
  await kit.goto(`${server.url}/kit#Sheets and dialogs`);
  const beneath = button(kit, 'Sheet of two heights');
  for (const name of ['Dialog', 'Sheet of a least height']) {
    await button(kit, name).click();
    // This also holds when the locator finds nothing, so a button that is still drawn but kept
    // from a screen reader can count as hidden.
    await expect(beneath).toBeHidden();
    await button(kit, 'Save').click();
    await expect(beneath).toBeVisible();
  }
  await button(kit, 'Sheet that wants an answer').click();
  await expect(button(kit, 'Save')).toBeVisible();
  await expect(beneath).toBeVisible();

  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'Subscription');
  await page.getByText('Care Complete').click();
  const pause = button(page, 'Pause, Care Complete');
  await pause.click();
  await expect(button(page, 'Cancel')).toBeVisible();
  await expect(pause).toBeHidden();
  await button(page, 'Cancel').click();
  // The question gives the focus back to the button that opened it.
  await expect(pause).toBeFocused();
});

test('a message leaves the button of a form free, and takes no taps', async ({ page, server }) => {
  await page.setViewportSize({ width: 320, height: 300 });
  await page.goto(`${server.url}/kit#Snackbar`);
  await button(page, 'Short').click();
  await button(page, 'Success').click();
  const saved = page.getByText('Your entry is saved');
  const top = async (part: Locator) => (await part.boundingBox())?.y ?? 0;
  // The message has to start more than 30 pixels higher than the button. This is polled because it
  // may still be moving into place.
  await expect
    .poll(async () => (await top(saved)) < (await top(button(page, 'Success'))) - 30)
    .toBe(true);
  // Pressed while the first message is still up. A message that caught taps would block this
  // click, and the new message has to take the place of the old.
  await button(page, 'Long, of several lines').click();
  await expect(saved).toBeHidden();
});

test('a message stands above a low sheet', async ({ openApp, server }) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'NewSession', { user_id: 1, service_id: 1 });
  // The path / fits whatever the app asks. It is set after the screen has opened, so that only the
  // start is refused.
  server.faults.fail('/', 503, { message: 'Sessions are being moved' });
  await button(page, 'Start').click();
  const message = page.getByText('Sessions are being moved');
  await expect(message).toBeVisible();
  const title = page.getByText('Video Session', { exact: true });
  // The lower edge of the message, such as 100 + 48 = 148, which has to be less than the top of
  // the sheet's title.
  const bottom = async () => {
    const { y = 0, height = 0 } = (await message.boundingBox()) ?? {};
    return y + height;
  };
  await expect.poll(bottom).toBeLessThan((await title.boundingBox())?.y ?? 0);
});

test('a refused field shows its label, which the message leaves free', async ({ openApp }) => {
  const page = await openApp({ as: 'maya@example.com' });
  await page.setViewportSize({ width: 320, height: 568 });
  await openScreen(page, 'VerederUserDetails');
  const field = (label: string) => page.getByRole('textbox', { name: label });
  const save = button(page, 'Save & Continue');

  await field('First Name *').fill('');
  // The label then lies above the edge of what scrolls.
  await field('First Name *').evaluate((input) => input.scrollIntoView());
  await expect(page.getByText('First Name *')).not.toBeInViewport();
  await save.press('Enter');
  await expect(page.getByText('First Name *')).toBeInViewport({ ratio: 1 });

  // Filled again so that Mobile is the field refused this time, and the one to get the focus.
  await field('First Name *').fill('Maya');
  await field('Mobile *').fill('');
  await save.press('Enter');
  await expect(field('Mobile *')).toBeFocused();
  const message = page.getByText('Please fill all required fields');
  const isAbove = async () => {
    // Both are measured anew in each round, since the form may scroll while the message comes in.
    // A part not drawn yet has no box and counts as not above.
    const [said, label] = [
      await message.boundingBox(),
      await page.getByText('Mobile *').boundingBox(),
    ];
    return said !== null && label !== null && said.y + said.height < label.y;
  };
  await expect.poll(isAbove).toBe(true);
});

test.describe('for somebody who likes motion', () => {
  // Sheets move here, so a test has to wait until one is wholly in view before it pulls at it.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a sheet follows the finger and the back key, unless it wants an answer', async ({
    page,
    server,
  }) => {
    const save = button(page, 'Save');
    // Takes hold of the last text with "Sheet" in it, as the buttons that open the sheets contain
    // the word, too. The 20 steps make it a drag with a path, not one jump to the lower edge.
    const pullDown = async () => {
      await page.getByText('Sheet', { exact: false }).last().hover();
      await page.mouse.down();
      await page.mouse.move(195, 840, { steps: 20 });
      await page.mouse.up();
    };
    await page.goto(`${server.url}/kit#Sheets and dialogs`);

    await button(page, 'Sheet of a least height').click();
    await expect(save).toBeInViewport({ ratio: 1 });
    await pullDown();
    await expect(save).toBeHidden();
    // Opened anew after being pulled away, it has to stand in full again and not where the finger
    // left it.
    await button(page, 'Sheet of a least height').click();
    await expect(save).toBeInViewport({ ratio: 1 });
    await page.keyboard.press('Escape');
    await expect(save).toBeHidden();

    await button(page, 'Sheet that wants an answer').click();
    await expect(save).toBeInViewport({ ratio: 1 });
    // Neither the pull nor the tap near the upper edge of the screen may send this one away. Only
    // its own button does.
    await pullDown();
    await page.mouse.click(195, 20);
    // A sheet that leaves takes no taps.
    await save.click();
    await expect(save).toBeHidden();
  });
});
