import { button, expect, openScreen, pressTwice, test } from './story.ts';

test('on a night without a connection nothing written is lost, and help is one swipe away', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'Hotline');
  await expect(page.getByText('1 800 555 0100')).toBeVisible();
  await button(page, 'Back').last().click();

  await openScreen(page, 'SelfCare');
  await button(page, 'Diary').click();
  await button(page, 'Write your Journal').click();
  await page.getByLabel('Add title...').fill('Awake');
  await page.getByLabel('Start writing...').fill('It is three, and I cannot sleep.');
  server.faults.cut('/');
  await button(page, 'SAVE').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();

  // The phone ends the app; the session goes on without the server.
  server.faults.restore();
  server.faults.cut('/journal');
  server.faults.cut('/hotline');
  await page.reload();
  await openScreen(page, 'Hotline');
  await expect(page.getByText('1 800 555 0100')).toBeVisible();
  await button(page, 'US').click();
  await page.getByPlaceholder('Search countries').fill('austral');
  await page.getByText('Australia (AU)').click();
  const knob = button(page, 'Swipe to call emergency hotline');
  const box = await knob.boundingBox();
  if (!box) throw new Error('There is nothing to swipe');
  // Slowly, since a knob that is flung calls as well.
  const draw = async (way: number) => {
    await page.mouse.move(box.x + 20, box.y + 20);
    await page.mouse.down();
    for (let x = 0; x <= way; x += 4) {
      await page.mouse.move(box.x + 20 + x, box.y + 20);
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await page.mouse.up();
  };
  await draw(150);
  await draw(250);
  await expect.poll(() => page.evaluate(() => window.phone.opened)).toEqual(['tel:13550199']);

  await openScreen(page, 'Journal');
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Write your Journal').click();
  await expect(page.getByLabel('Start writing...')).toHaveValue('It is three, and I cannot sleep.');
  server.faults.restore();
  await pressTwice(button(page, 'SAVE'));
  await expect(page.getByText('Journal created successfully')).toBeVisible();
  await expect(page.getByText('Awake')).toHaveCount(1);

  await page.getByText('Awake').click();
  await page.getByLabel('Content').fill('It is three, and I cannot sleep. Tea helps.');
  await page.keyboard.press('Escape');
  await button(page, 'Read Awake').click();
  await expect(page.getByLabel('Content')).toHaveValue(/Tea helps/);
  await button(page, 'Save Changes').click();
  await expect(page.getByText('Journal updated successfully')).toBeVisible();
  await expect(page.getByText(/Tea helps/)).toHaveCount(1);
});
