import { expect, PROVIDER_APP, test } from './story.ts';

const MAYA = 'maya@example.com';

test('a link opens its screen, once', async ({ openApp }) => {
  const { page } = await openApp({ as: MAYA, link: 'https://app.zevanor.example/payment-success' });
  await expect(page.getByText('PaymentSuccess')).toBeVisible();
  // Signing out and in again begins at the home, not at the link.
  await page.evaluate(() => window.phone.openLink('https://app.zevanor.example/orders'));
  await expect(page.getByText('Home', { exact: true }).last()).toBeVisible();
});

test('a tapped notification opens its screen, also when the app was closed', async ({
  openApp,
}) => {
  const { page } = await openApp({ as: MAYA });
  await expect(page.getByText('Home', { exact: true }).last()).toBeVisible();
  const data = { type: 'appointment', appointmentId: '15' };
  const notification = { title: 'Your appointment', body: 'Today' };
  await page.evaluate(
    (message) => {
      window.phone.close();
      window.phone.push(message);
      window.phone.tap();
    },
    { data, notification },
  );
  await expect(page.getByText('AppointmentView')).toBeVisible();
});

test('an expired token is renewed without leaving the screen', async ({ openApp, server }) => {
  const { page } = await openApp({ as: MAYA });
  await page.evaluate(() => window.phone.openLink('https://app.zevanor.example/appointments/3'));
  await expect(page.getByText('AppointmentView')).toBeVisible();
  server.world.expireTokens();
  server.log.length = 0;
  await page.evaluate(() => window.phone.renewPushToken());
  await expect.poll(() => server.log).toContain('POST /push-token/add 200');
  // Whatever else asks at that moment waits for the same refresh.
  expect(server.log.filter((line) => line.includes('/auth/refresh'))).toHaveLength(1);
  await expect(page.getByText('AppointmentView')).toBeVisible();
});

test('a session that the server has ended is over on the phone too', async ({
  openApp,
  server,
}) => {
  const { page } = await openApp({ as: MAYA });
  await expect(page.getByText('Home', { exact: true }).last()).toBeVisible();
  server.faults.fail('/user/sub', 403, { code: 'AUTH401' });
  await page.reload();
  await expect(page.getByText('Your session has expired. Please login again')).toBeVisible();
  const secrets = () => Object.keys(localStorage).filter((key) => key.startsWith('secrets/'));
  expect(await page.evaluate(secrets)).toEqual([]);
});

test('without a connection the start can be tried again', async ({ openApp, server }) => {
  server.faults.cut('/chat/');
  const { page } = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  await page.getByText('Retry').click();
  await expect(page.getByText('Home', { exact: true }).last()).toBeVisible();
});
