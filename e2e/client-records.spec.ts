/*
 * Checks that what an expert writes about a client is neither lost nor saved twice when answers
 * fail, the connection goes or the form is left. The notes start from the session that lastSession
 * finds in the server's world, and the client form is opened by the client's id. Faults are set
 * just before the press that is to meet them and lifted before the attempt that is to succeed. The
 * proof is in what the screens show when they are opened again and in counts of notes and
 * requests.
 */
import { meetings } from '../dev-server/care/meetings.ts';
import type { LocalServer } from '../dev-server/server.ts';
import {
  button,
  chooseFile,
  comeBack,
  expect,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  test,
  times,
} from './story.ts';

const amara = { as: 'amara@example.com', edition: PROVIDER_APP };

/** The last session that took place, about which there are notes already. */
function lastSession({ world }: LocalServer) {
  // Filter gives a new array, so the sort below leaves the order of the world's own sessions as it
  // is.
  const held = meetings(world).sessions.filter(
    ({ provider_id, state }) => provider_id === 11 && state === 'valid',
  );
  const [last] = held.sort((a, b) => Date.parse(b.time ?? '') - Date.parse(a.time ?? ''));
  if (!last) throw new Error('There is no session');
  // The fields are renamed to the parameters that the screen of a session's notes is opened with.
  const { id: session_id, type: session_type, service_id, client_id: user_id } = last;
  return { session_id, session_type, service_id, user_id };
}

const letter = { name: 'Letter.txt', mimeType: 'text/plain', buffer: Buffer.from('Dear Maya') };

test('a session note outlives a refusal and a lost answer, and comes back as it was written', async ({
  openApp,
  server,
}) => {
  // Where midnight in Greenwich is still the day before.
  const page = await openApp({ ...amara, timezoneId: 'America/Los_Angeles' });
  await openScreen(page, 'SessionNotesDetail', lastSession(server));
  const notes = page.getByRole('button', { name: /^View the note/ });
  await expect(notes).toHaveCount(2);
  await button(page, 'Add Notes').click();

  // Blanks at the ends, a tab, a line break and curly quotes are what careless trimming or
  // encoding would change. The edit form further down must show them exactly as they are here.
  await page.getByLabel('Summary *').fill('  Two lines\tand a tab ');
  await page.getByLabel('What we talked about *').fill('Sleep,\nand “work”');
  await page.getByRole('combobox', { name: 'Mood' }).click();
  await page.getByRole('menuitem', { name: 'Even' }).click();
  // Work is ticked before Sleep, yet the saved note lists Sleep first, so the order of the ticks
  // does not count.
  await page.getByRole('checkbox', { name: 'Work' }).click();
  await page.getByRole('checkbox', { name: 'Sleep' }).click();
  await button(page, 'To be looked at again on').click();
  await page.getByLabel('Date', { exact: true }).fill('2027-03-05');
  await button(page, 'OK').click();
  await chooseFile(page, button(page, 'Upload File'), [letter, { ...letter, name: 'Plan.txt' }]);
  // A file that was chosen and taken away again before saving must not be sent with the note.
  await button(page, 'Remove Plan.txt (new)').click();

  server.faults.fail('/ehr/template', 503, { message: 'Notes are being moved' }, 4);
  await button(page, 'Save Note').click();
  await expect(page.getByText('Notes are being moved')).toBeVisible();
  // Lifts what may be left of the four failures, so that the next save meets only the lost answer
  // set up below.
  server.faults.restore();
  await page.route(
    '**/ehr/template',
    async (route) => {
      // The request does reach the server and the note is stored there, but the page learns only
      // of a broken connection.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await pressTwice(button(page, 'Save Note'));
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Save Note').click();
  await expect(page.getByText('Note saved successfully')).toBeVisible();
  // There were two notes before, and three saves follow the refusal or the loss of one. A count of
  // three means that sending again did not store the note a second time.
  await expect(notes).toHaveCount(3);

  await notes.first().click();
  // Midnight of 5 March in Greenwich is 16:00 on 4 March in Los Angeles. A date that was turned
  // into local time on its way would show the 4th here.
  await expect(page.getByText('Mar 5th 2027')).toBeVisible();
  await expect(page.getByText('• Sleep\n• Work')).toBeVisible();
  await expect(button(page, 'Open Letter.txt')).toBeVisible();
  await button(page, 'Back').last().click();

  await page
    .getByRole('button', { name: /^Edit the note/ })
    .first()
    .click();
  await expect(page.getByLabel('Summary *')).toHaveValue('  Two lines\tand a tab ');
  await expect(page.getByLabel('What we talked about *')).toHaveValue('Sleep,\nand “work”');
  await expect(page.getByRole('combobox', { name: 'Mood, Even' })).toBeVisible();
  await expect(button(page, 'To be looked at again on, 5 Mar 2027')).toBeVisible();
  await button(page, 'Remove Letter.txt').click();
  await button(page, 'Update Note').click();
  await expect(page.getByText('Note updated successfully')).toBeVisible();
  // Of a field that was left empty, the server may send nothing at all.
  server.faults.alter = (_, answer) =>
    JSON.parse(
      JSON.stringify(answer).replace(/("type":"MultiSelect".*?"value":)\[.*?\]/, '$1null'),
    );
  // Answers are altered from here on: the list of the first MultiSelect arrives as null. The note
  // must still open, and show N/A in place of the choices.
  await notes.first().click();
  await expect(page.getByText('No files uploaded')).toBeVisible();
  await comeBack(page);
  await expect(page.getByText('N/A')).toBeVisible();
});

test('a note that was left before the connection went is sent again with all that was written', async ({
  openApp,
  server,
}) => {
  const page = await openApp(amara);
  await openScreen(page, 'SessionNotesDetail', lastSession(server));
  const notes = page.getByRole('button', { name: /^View the note/ });
  await expect(notes).toHaveCount(2);
  await button(page, 'Add Notes').click();
  await page.getByLabel('Summary *').fill('She sleeps again');
  await page.getByLabel('What we talked about *').fill('Evenings');

  server.faults.cut('/ehr');
  await button(page, 'Save Note').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  // Typed after the failed save, so the next attempt has to take the text from the form and not
  // from the first request.
  await page.getByLabel('Summary *').fill('She sleeps again, and eats');
  server.faults.restore();
  // Held requests wait until letGo is called and then meet the cut. This keeps the save under way
  // while more is typed and the form is closed.
  const letGo = server.faults.hold('/ehr');
  server.faults.cut('/ehr');
  await button(page, 'Save Note').click();
  // This was added after Save Note was pressed, so the request on its way does not have it. Trying
  // again must send it nevertheless, as the end of the test shows.
  await page.getByLabel('What we talked about *').fill('Evenings, and breakfast');
  await button(page, 'Back').last().click();
  await expect(page.getByLabel('Summary *')).toBeHidden();
  // The failure is let through only after the form has gone, so the warning and its button cannot
  // depend on the form.
  letGo();
  await expect(page.getByText('Your note may not have been saved')).toBeVisible();
  server.faults.restore();
  await button(page, 'Try again').click();
  await expect(page.getByText('Note saved successfully')).toBeVisible();
  await expect(notes).toHaveCount(3);
  await page.getByText('She sleeps again, and eats').click();
  await notes.first().click();
  await expect(page.getByText('Evenings, and breakfast')).toBeVisible();
});

test('what is typed about a client stays through deleted files, messages and other tabs', async ({
  openApp,
  server,
}) => {
  const page = await openApp(amara);
  const clientId = 1_100_001;
  await openScreen(page, 'EHRClientInfo', { clientId });
  // This stays unsaved while the other tab is used, and is looked for when the first tab is opened
  // again.
  await page.getByLabel('Nick Name').fill('May');
  await page.getByRole('tab', { name: 'Billing' }).click();
  const record = page.getByRole('button', { name: 'Private health insurance' });
  await record.click();
  const policy = page.getByLabel('Policy number *');
  await expect(policy).toHaveValue('204-118-77');
  await policy.fill('204-118-78');
  await button(page, 'Remove Medication').click();
  await expect(button(page, 'Remove Medication')).toBeHidden();
  await chooseFile(page, button(page, 'Upload File'), letter);
  await expect(page.getByText('Allowed file types')).toBeVisible();
  // The text file was refused for its type. This one has its ending in capitals and must be
  // accepted.
  await chooseFile(page, button(page, 'Upload File'), { ...letter, name: 'Back.PDF' });
  await button(page, 'Delete Card front.pdf').click();
  await expect(page.getByText('File deleted successfully')).toBeVisible();
  await expect(button(page, 'Delete Card front.pdf')).toBeHidden();

  // A tap beside the form, and a notification that leads elsewhere.
  await page.mouse.click(5, 5);
  await openScreen(page, 'SessionNoteView', { entry_id: 8110 });
  await expect(page.getByText('First conversation')).toBeVisible();
  await expect(policy).toBeHidden();
  await button(page, 'Back').last().click();
  // The policy number was still unsaved when another screen covered it, and neither the tap beside
  // the form nor the deleted file may have put the old one back.
  await expect(policy).toHaveValue('204-118-78');
  await button(page, 'Update').click();
  await expect(page.getByText('Insurance updated successfully')).toBeVisible();
  await record.click();
  // Opened anew after saving, the record must show the changed number and the added file.
  await expect(policy).toHaveValue('204-118-78');
  await expect(button(page, 'Delete Back.PDF')).toBeVisible();
  await button(page, 'Cancel').click();

  await page.getByRole('tab', { name: 'Client Info' }).click();
  await expect(page.getByLabel('Nick Name')).toHaveValue('May');
  await button(page, 'Update Client').click();
  await expect(page.getByText('Please fill all required fields')).toBeVisible();
  const born = page.getByRole('button', { name: 'Date of Birth *' });
  await expect(born).toHaveAttribute('aria-invalid', 'true');
  // A message alone would leave the expert searching a long form, so the missing field must be
  // marked and scrolled into view.
  await expect(born).toBeInViewport();

  // Nothing of it goes over to the next client.
  await openScreen(page, 'EHRClientInfo', { clientId: 3001 });
  // The form of the first client is still in the page beneath, with the same labels, so the last
  // match is the one on top.
  const last = (label: string) => page.getByLabel(label).last();
  await expect(last('First Name *')).toHaveValue('Aaliyah');
  await expect(last('Nick Name')).toHaveValue('');
  await last('Nick Name').fill('Ally');
  await button(page, 'Update Client').last().click();
  await expect(page.getByText('Client updated successfully')).toBeVisible();
  // The first client's update was stopped by the missing date of birth, so the one request that
  // was sent is for the second client.
  expect(times(server, 'PATCH /ehr/client/')).toBe(1);
});
