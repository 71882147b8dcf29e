import { button, comeBack, expect, openScreen, PROVIDER_APP, test } from './story.ts';

test('who has paid in the browser comes back to what was bought', async ({ openApp }) => {
  const page = await openApp({ as: 'noah@example.com' });
  const browser = page.waitForEvent('popup');
  await button(page, 'Signup for a plan').click();
  const shop = await browser;
  await shop.getByText('Fitness Month').click();
  await expect(shop.getByText('Payment success')).toBeVisible();
  await comeBack(page);
  await expect(button(page, 'Signup for a plan')).toBeHidden();
  await page.getByText('Experts', { exact: true }).last().click();
  await expect(page.getByText('(Fitness)')).toBeVisible();
});

test('an expert who accepts an invitation can be written to at once', async ({
  openApp,
  server,
}) => {
  const MAYA = 1;
  const maya = await openApp({ as: 'maya@example.com' });
  await openScreen(maya, 'SwitchList', { service_id: 1 });
  await maya
    .getByLabel(/^Invite, /)
    .first()
    .click();
  await expect(maya.getByText('Invite Sent')).toBeVisible();

  const clara = await openApp({ as: 'clara@people.example', edition: PROVIDER_APP });
  // The client's phone cannot be reached when the expert accepts.
  server.faults.sockets.set(MAYA, 'cut');
  server.faults.cutSockets(MAYA);
  await clara.getByRole('button', { name: /^Accept, / }).click();
  await expect(clara.getByText('Successfully accepted client request')).toBeVisible();
  server.faults.sockets.delete(MAYA);
  await openScreen(maya, 'Chat');
  await maya.getByRole('button', { name: /Clara Jensen/ }).click();
  await maya.getByPlaceholder('Type a message').fill('Hello, shall we begin?');
  await button(maya, 'Send').click();
  await clara.getByText('Chats', { exact: true }).click();
  await expect(clara.getByText('Hello, shall we begin?')).toBeVisible();
});
