/*
 * Checks the web view of the kit page, which shows other sites in a frame and listens to their
 * messages. The first test signs a user in with a one-time token and expects the site to be heard
 * and answered. The others load pages of strangers, directly, nested or after a redirect, and
 * expect their requests to go unanswered. siteAddress builds the addresses from the server's own,
 * so it needs a request made from server.url.
 */
import { siteAddress } from '../dev-server/sites/hosts.ts';
import { passFor } from '../dev-server/sites/visitors.ts';
import { button, expect, pressInFrame, test } from './story.ts';

test('a one-time token signs the user in to a site, whose pages are heard', async ({
  page,
  server,
}) => {
  const request = new Request(server.url);
  const token = passFor(server.world, server.world.byId(1));
  const redirect = siteAddress(request, 'events', '/calendar/');
  // The redirect is an address inside an address. URLSearchParams encodes it, so its slashes and
  // any query of its own stay within one value.
  const verify = siteAddress(
    request,
    'programs',
    `/verify/?${new URLSearchParams({ token, redirect })}`,
  );
  const site = page.frameLocator('iframe');

  await page.goto(`${server.url}/kit#Web view`);
  await expect(site.getByText('Not signed in')).toBeVisible();
  await page.getByLabel('Address').fill(verify);
  await button(page, 'Open').click();
  await expect(site.getByText('Calendar')).toBeVisible();
  await expect(site.getByText('Maya Lindqvist')).toBeVisible();
  // This text stands on our page, not in the frame, so it shows that the site's message has
  // arrived.
  await expect(page.getByText('The page has said hello')).toBeVisible();

  await pressInFrame(site.getByText('More like this'));
  await expect(site.getByText('Good to see you, Maya')).toBeVisible();
  await button(page, 'Page before').click();
  await expect(site.getByText('Calendar')).toBeVisible();

  await page.getByLabel('Address').fill(siteAddress(request, 'programs', '/broken/'));
  await button(page, 'Open').click();
  await expect(page.getByText('No page came')).toBeVisible();
});

for (const [how, path] of [
  ['a page of its own', undefined],
  ['a frame inside ours', '/embed/'],
  ['a page after a redirect', '/leave/'],
] as const) {
  test(`strangers are not heard: ${how}`, async ({ page, server }) => {
    const request = new Request(server.url);
    // Without a path the page comes from a different site altogether. The other two start on the
    // programs site and reach the strangers from there.
    const address = path ? siteAddress(request, 'programs', path) : siteAddress(request, 'outside');
    await page.goto(`${server.url}/kit#Web view`);
    await expect(page.getByText('The page has said hello')).toBeVisible();
    await page.getByLabel('Address').fill(address);
    await button(page, 'Open').click();
    const site = page.frameLocator('iframe');
    // The embedding page adds a level, so its strangers sit in a frame within the frame.
    const guest = path === '/embed/' ? site.frameLocator('iframe') : site;
    await expect(guest.getByText('A page of strangers')).toBeVisible();
    // This has to come first: that nobody has answered means something once the page has asked.
    await expect(guest.getByText('It has asked twice')).toBeVisible();
    await expect(guest.getByText('Nobody has answered')).toBeVisible();
    await expect(page.getByText('The page has said hello')).toBeVisible();
  });
}
