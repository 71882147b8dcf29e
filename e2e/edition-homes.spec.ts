/*
 * Opens the app in several editions and checks what is particular to each home screen, from
 * handing on the photo of a meal to finding a listener. Links that the app opens are gathered in
 * `window.phone.opened`, which the tests read to see where a press led. Such a link needs an
 * answer from the server first, so requests for it are held or refused to see what becomes of the
 * presses meanwhile. The last test opens a gathered link in a second page, buys there and returns
 * to the app.
 */
import {
  button,
  chooseFile,
  comeBack,
  expect,
  openScreen,
  pressTwice,
  test,
  times,
} from './story.ts';

const MAYA = 'maya@example.com';
const NOAH = 'noah@example.com';
const photo = { name: 'lunch.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('a photo') };

test('the fitness home hands the photo of a meal on, and has its tabs back afterwards', async ({
  openApp,
}) => {
  const page = await openApp({ as: MAYA, edition: 'org.zevanor.quelmo.fit' });
  const tab = page.getByRole('tab', { name: 'Experts' });
  await page.getByText('AI Diet Tracker').click();
  await expect(button(page, 'Gallery')).toBeVisible();
  await expect(tab).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(tab).toBeVisible();

  await page.getByText('AI Diet Tracker').click();
  await chooseFile(page, button(page, 'Gallery'), photo);
  // Tabs and photo button are both hidden now: the choice of a photo is over, and the page that
  // follows covers the tabs as well.
  await expect(tab).toBeHidden();
  await expect(button(page, 'Gallery')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(tab).toBeVisible();
});

test('the exercise plans and the offer of the physiotherapy home open one page at a time', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: NOAH, edition: 'org.zevanor.physioquelmo' });
  const exercises = button(page, 'Tap to view all exercise plans');
  const offer = page.getByRole('button', { name: /Facing Pain/ });
  // The address within the link is encoded, so it is decoded before it is compared. The function
  // can go straight to `map`, as it ignores the index that comes second.
  const opened = () => page.evaluate(() => window.phone.opened.map(decodeURIComponent));

  await button(page, 'More').click();
  await expect(button(page, 'Wrist')).toBeVisible();
  const letGo = server.faults.hold('/auth/magic-link', 1);
  await pressTwice(exercises);
  await expect(offer).toBeDisabled();
  // The click waits for a button that can be pressed, and the link is let go after it, so this
  // button must still be enabled. The press itself has to come to nothing, as the single request
  // below shows.
  await exercises.click();
  letGo();
  await expect.poll(opened).toEqual([expect.stringMatching(/to=\/physiotherapy$/)]);
  expect(times(server, 'GET /auth/magic-link')).toBe(1);
  // What was folded out stays so while links come and go.
  await expect(button(page, 'Wrist')).toBeVisible();

  await offer.click();
  await expect
    .poll(opened)
    .toEqual([expect.anything(), expect.stringMatching(/to=\/plans\/physiotherapy$/)]);
});

test('the mind home finds a listener first, and then leads to the chat', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: NOAH, edition: 'org.zevanor.mindquelmo' });
  const offer = page.getByRole('button', { name: /^Need Profession Help/ });
  server.faults.fail('/auth/magic-link', 500, { message: 'No plans today' }, 1);
  await offer.click();
  await expect(page.getByText('No plans today')).toBeVisible();
  await pressTwice(offer);
  // Here the list is compared as it is, so the expected address is encoded instead. One entry also
  // means that the refused try and the second press opened nothing.
  await expect
    .poll(() => page.evaluate(() => window.phone.opened))
    .toEqual([expect.stringContaining(encodeURIComponent('/plans/yoga'))]);

  const listeners = page.getByRole('button', { name: /^Get a free session/ });
  await listeners.click();
  await button(page, 'Connect Listener').click();
  await expect(button(page, 'Connect Listener')).toBeHidden();
  await page.keyboard.press('Escape');
  // The same button now leads to the chat, since a listener has been found.
  await listeners.click();
  await expect(page.getByText('Samuel Adeyemi')).toBeVisible();
});

test('the PCOS home answers questions, each closed again after a look at the tips', async ({
  openApp,
}) => {
  const page = await openApp({ as: NOAH, edition: 'org.zevanor.pcos' });
  const answer = page.getByText('But no single gene decides it');
  await page.getByRole('tab', { name: 'FAQ' }).click();
  await page.getByText('Is PCOS inherited?').click();
  await expect(answer).toBeVisible();
  await page.getByRole('tab', { name: 'Tips' }).click();
  await page.getByText('Quit alcohol and smoking').click();
  await expect(page.getByText('nobody has to do it alone')).toBeVisible();
  await page.getByRole('tab', { name: 'FAQ' }).click();
  // Waited for first, because the answer would also count as hidden before the tab has been drawn.
  await expect(page.getByText('Is PCOS inherited?')).toBeVisible();
  await expect(answer).toBeHidden();
  await page.getByRole('tab', { name: 'Stories' }).click();
  await button(page, 'Living with PCOS: My story, 4 Min').click();
  await expect(page.frameLocator('iframe').getByText('I stopped fighting')).toBeVisible();
});

test('specialists show once they are paid for, whatever failed before', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: NOAH });
  server.faults.fail('/user/teleconsultation', 403, {}, 2);
  await openScreen(page, 'PaidTeleconsultation');
  await expect(page.getByText('Something went wrong while fetching services.')).toBeVisible();
  await button(page, 'Retry').click();
  await expect(page.getByText('No services available')).toBeVisible();
  const offer = page.getByText('Need Help? Book a consultation.');
  await offer.click();
  await expect.poll(() => page.evaluate(() => window.phone.opened)).toHaveLength(1);

  const [magicLink = ''] = await page.evaluate(() => window.phone.opened);
  const browser = await page.context().newPage();
  await browser.goto(magicLink);
  await browser.getByText('Specialists from afar').click();
  // The purchase was made in the other page, so the app has to ask again on return.
  await comeBack(page);
  await expect(button(page, 'Psychiatry')).toBeVisible();
  await expect(offer).toBeHidden();
});
