import { expect, test } from './story.ts';

test('Escape closes exactly what is on top: a menu, an alert, the modal beneath them', async ({
  page,
  server,
}) => {
  await page.goto(`${server.url}/kit#Overlays`);
  await page.getByRole('button', { name: 'Open' }).nth(1).click();
  const modal = page.getByText('Remove this person?');
  const choice = page.getByRole('menuitem', { name: 'For good' });
  const alert = page.getByRole('alertdialog', { name: 'Are you sure?' });

  await page.getByRole('button', { name: 'For a week' }).click();
  await expect(choice).toBeVisible();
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
  const select = page.getByRole('combobox', { name: 'Asia/Tokyo' });
  const row = page.getByRole('menuitem', { name: 'Asia/Tokyo', exact: true });
  await select.first().press('Enter');
  await expect(row).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(select.first()).toBeFocused();

  await select.nth(1).press('Enter');
  const search = page.getByPlaceholder('Search...');
  await search.fill('paris');
  await expect(row).toBeHidden();
  await search.fill('tokyo');
  await expect(row).toBeVisible();
  await expect(search).toBeFocused();
});
