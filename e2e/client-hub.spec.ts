/*
 * Follows an expert through the pages about one client: the profile with its services, the list of
 * session notes and the statistics. The tests put sessions and faults into the local server, open
 * a screen by its name and go on from there as a user would. Screens pile up in the page, so
 * buttons that several of them have are taken from the last one.
 */
import { session } from '../dev-server/care/meeting.ts';
import { meetings } from '../dev-server/care/meetings.ts';
import { THERAPY } from '../dev-server/care/services.ts';
import {
  button,
  colourAt,
  comeBack,
  expect,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  SHADED_WHITE,
  test,
  times,
} from './story.ts';

test('an expert looks at a client in two services, and drops them in one', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'jonas@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'EHRClients');
  await button(page, 'Details of Maya Lindqvist').click();
  await expect(page.getByText("Maya Lindqvist's Profile")).toBeVisible();
  // The box carries the name of the chosen service, so after this choice it is found as Fitness.
  // That it still is after the other pages were visited shows that the choice was kept.
  await page.getByRole('combobox', { name: 'Nutrition' }).click();
  await page.getByRole('menuitem', { name: 'Fitness' }).click();
  await comeBack(page);

  await button(page, 'Prescription').click();
  await expect(page.getByText('Prescription not allowed for this service')).toBeVisible();
  // Covered screens keep their Back button in the page, and the last one belongs to the screen on
  // top.
  const back = () => button(page, 'Back').last().click();
  for (const [action, seen] of [
    ['Orders', '#4987'],
    ['Pathways', "Maya Lindqvist's Pathway"],
    ['Notes / Treatment', 'No sessions found'],
  ] as const) {
    await button(page, action).click();
    await expect(page.getByText(seen).last()).toBeVisible();
    await back();
  }

  await pressTwice(button(page, 'Request Feedback'));
  await expect(page.getByText('Feedback requested')).toBeVisible();
  // Two quick presses must lead to one request, which the screen alone could not show.
  expect(times(server, 'POST /provider/request-client-feedback')).toBe(1);

  await expect(page.getByRole('combobox', { name: 'Fitness' })).toBeVisible();
  await button(page, 'Drop').click();
  server.faults.fail(
    'POST /provider/unallocate-client',
    409,
    { message: 'A session is running' },
    1,
  );
  await button(page, 'Submit').click();
  await expect(page.getByText('A session is running')).toBeVisible();
  // First the server refuses and its own words are shown. Then the answer gets lost, so the expert
  // cannot know whether the client was dropped. The third press must still end in success.
  server.faults.lose('POST /provider/unallocate-client');
  await button(page, 'Submit').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('Client has been successfully dropped')).toBeVisible();
  // What led to the client lies beneath the chats, and the client's page no more.
  await back();
  await expect(button(page, 'Details of Maya Lindqvist')).toBeVisible();

  await openScreen(page, 'UserDetails', { user_id: 1, service_id: 10 });
  await expect(page.getByText("Maya Lindqvist's Profile")).toBeVisible();
  // Opened with a service_id, the profile offers no choice of services.
  await expect(page.getByRole('combobox')).toHaveCount(0);
});

test('the notes of a running session are offered once, and older ones are found behind full pages', async ({
  openApp,
  server,
}) => {
  const hana = { client_id: 6, provider_id: 11, service_id: THERAPY };
  // The 25 pending sessions lie one minute apart, from now back to 24 minutes ago. All are newer
  // than the valid one of March 2025, which the list has to reach past them.
  const later = (i: number) => new Date(Date.now() - i * 60_000).toISOString();
  meetings(server.world).sessions.push(
    ...Array.from({ length: 25 }, (_, i) =>
      session({ id: 90_000 + i, type: 'chat', state: 'pending', ...hana, time: later(i) }),
    ),
    session({ id: 91_000, type: 'chat', state: 'valid', ...hana, time: '2025-03-22T10:00:00Z' }),
  );
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  const client = { user_id: 6, service_id: THERAPY };
  await openScreen(page, 'SessionNotesList', client);
  const question = page.getByRole('heading', { name: 'Ongoing Session' });
  await expect(question).toBeVisible();
  // The heading alone does not prove that the page behind is covered, so the colour near the
  // corner is checked for the shade.
  await expect.poll(() => colourAt(page, 5, 5)).toEqual(SHADED_WHITE);
  await expect(page.getByText('Mar 22nd, 2025')).toBeVisible();

  await button(page, 'Yes').click();
  await expect(button(page, 'Add Notes')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByText('Created')).toBeVisible();
  await comeBack(page);
  // The question was answered once, so coming back to the list must not bring it up again.
  await expect(question).toBeHidden();

  // This refusal comes with status 200 and is told by the body alone. It lasts for one request, so
  // opening the screen a second time shows the statistics.
  server.faults.fail('/chat/user-stats', 200, { status: false, message: 'No statistics yet' }, 1);
  await openScreen(page, 'UserStats', client);
  await expect(page.getByText('No statistics yet')).toBeVisible();
  await expect(page.getByText('Mar 22nd, 2025')).toBeVisible();
  await openScreen(page, 'UserStats', client);
  await expect(page.frameLocator('iframe').getByText('Sessions held: 1')).toBeVisible();
});
