/*
 * Writes, corrects, signs and issues prescriptions in the browser, and checks the result in the
 * server's stored world. Most of the risk lies in timing, so requests are held, cut or lost while
 * the expert goes on tapping, and `kept` gives the stored prescription, which tests also alter to
 * play another phone. `choose`, `addDose` and `fillIn` build on one another to fill in a medicine,
 * and `sign` draws on the pad. Boxes lie over the screen beneath, so a button name can occur
 * twice, and `last()` picks the upper one.
 */
import type { Locator, Page } from '@playwright/test';
import { prescribing } from '../dev-server/features/prescriptionWorld.ts';
import type { LocalServer } from '../dev-server/server.ts';
import {
  boxOf,
  button,
  expect,
  fingersOn,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  tapOn,
  test,
  times,
} from './story.ts';

const amara = { as: 'amara@example.com', edition: PROVIDER_APP };

/**
 * The menu is found by the start of its label. The option is plain text, so names such as
 * "Week(s)" need no escaping.
 */
async function choose(page: Page, menu: RegExp, option: string) {
  await page.getByRole('combobox', { name: menu }).click();
  await page.getByRole('menuitem', { name: option }).click();
}

/**
 * Needs the dosage box open with its amount already entered, and closes the entry with "Add".
 */
async function addDose(page: Page, time: string, event: string) {
  await choose(page, /^Time/, time);
  await choose(page, /^Event/, event);
  await button(page, 'Add').click();
}

test('half a tablet is prescribed as half a tablet, once', async ({ openApp, server }) => {
  const page = await openApp(amara);
  await openScreen(page, 'ChatBox', { room_id: 101 });
  await button(page, 'Attach a file').click();
  await pressTwice(button(page, 'Prescription'));
  // A locator is looked up anew at each use. The same constant therefore means the Submit of the
  // complaint box, then that of the medicine, and finally that of the prescription.
  const submit = button(page, 'Submit').last();
  await button(page, 'Chief Complaints + Chief Complaints').click();
  await page.getByPlaceholder('Search').fill('Loud snoring');
  await submit.click();
  await expect(button(page, 'Chief Complaints Loud snoring')).toBeVisible();

  await button(page, '+ Add Medicine').click();
  await page.getByPlaceholder('Search').fill('parac');
  await expect(button(page, 'Add  "parac"')).toBeVisible();
  await page.getByText('Paracetamol (500 mg) Tablet').click();
  await button(page, '+ Add Dosage').click();
  const amount = page.getByPlaceholder('Enter amount');
  // A range is not an amount, so it is refused, and no number is guessed from it.
  await amount.fill('10-14');
  await button(page, 'Add').click();
  await expect(page.getByText('Please enter amount')).toBeVisible();
  // A slip beside the box takes nothing away.
  await page.mouse.click(5, 5);
  await amount.fill('0,5');
  await addDose(page, 'Evening', 'After the meal');
  await page.getByPlaceholder('Enter number').fill('5');
  await choose(page, /^Duration type/, 'Week(s)');

  // The medicine form closes after the first tap, and the second could meet the Submit of the
  // prescription beneath. The next steps show one medicine and a prescription that is still open.
  await pressTwice(submit);
  await expect(button(page, 'Paracetamol Nordhavn(Paracetamol) 500mg')).toHaveCount(1);
  await submit.click();
  await expect(page.getByLabel('Message', { exact: true })).toBeVisible();
  // Anything left in `others` would mean that a double tap on the way had started a second
  // prescription.
  const [issued, ...others] = prescribing(server.world).prescriptions.filter(
    ({ complaint }) => complaint === 'Loud snoring',
  );
  expect(others).toEqual([]);
  // The comma amount 0,5 is stored as the number 0.5, not as 5 or 0. "Evening" and "After the
  // meal" arrive as the ids 3 and 3.
  expect(issued).toMatchObject({
    completed: true,
    medicines: [{ dosage: [{ amount: 0.5, time_id: 3, event_id: 3 }], duration: 5 }],
  });
});

test('a client opens what was issued, and nothing that is still being written', async ({
  openApp,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'PrescriptionList', { user_id: 11, service_id: 1 });
  await expect(page.getByText('Incomplete')).toBeVisible();
  // The entry is listed, as the line before has shown, but it is no button and so cannot be
  // opened.
  await expect(page.getByRole('button', { name: /Incomplete/ })).toHaveCount(0);
  const sheet = page.waitForEvent('popup');
  await page.getByText('Id: 492').click();
  await expect((await sheet).getByText('1 × Au coucher, Après le repas')).toBeVisible();
});

/**
 * Gives the stored entry itself, not a copy, so a test that keeps it sees later changes and can
 * write to it as another phone would. A missing entry throws here, which spares the callers a
 * check.
 */
const kept = (server: LocalServer) => {
  const prescription = prescribing(server.world).prescriptions.find(({ id }) => id === 493);
  if (!prescription) throw new Error('It is gone');
  return prescription;
};

/** A medicine for some days, at noon when needed. */
async function fillIn(page: Page, amount: string, days: string) {
  // Expects the medicine form to be open and leaves it unsent, so the caller can set up faults
  // before pressing Submit.
  await button(page, '+ Add Dosage').click();
  await page.getByPlaceholder('Enter amount').fill(amount);
  await addDose(page, 'Noon', 'When needed');
  await page.getByPlaceholder('Enter number').fill(days);
  await choose(page, /^Duration type/, 'Day(s)');
}

test('a dose that was corrected after a failure is prescribed as corrected, whoever sends it again', async ({
  openApp,
  server,
}) => {
  const { medicines } = kept(server);
  const page = await openApp(amara);
  await openScreen(page, 'EditPrescription', { prescription_id: 493 });
  // Opened on top of the prescription, so leaving the form leads back to the list of medicines.
  await openScreen(page, 'AddPrescriptionMedicine', { medicine_id: 710, prescription_id: 493 });
  await fillIn(page, '2', '50');

  // It is stored, but neither the answer nor a look arrives.
  const adding = 'POST /prescription/user-prescription/493/medicine';
  server.faults.lose(adding);
  const reading = /user-prescription\/493$/;
  // The app cannot look up whether the medicine was stored. The pattern ends at the number, so the
  // request that adds a medicine is not caught by it.
  await page.route(reading, (route) => route.abort());
  const submit = button(page, 'Submit').last();
  await submit.click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await page.unroute(reading);
  // Reads the array taken at the start each time it is called, so it shows what the server holds
  // at that moment.
  const days = () => medicines.map(({ duration }) => duration);
  // The 50 days are stored although the app reports a failure. Sending the corrected form as a
  // plain addition would leave both 50 and 5.
  expect(days()).toEqual([4, 4, 50]);

  // The client is not to take both.
  const letGo = server.faults.hold(adding);
  // Takes effect once the held request is let go: the addition first hangs and then fails, by
  // which time the expert has left the form.
  server.faults.cut(adding);
  await page.getByPlaceholder('Enter number').fill('5');
  await submit.click();
  // The wrong entry goes first and the right one is added after it. Between the two steps the
  // client has neither, which is why the failure has to be reported even outside the form.
  await expect.poll(days).toEqual([4, 4]);
  await button(page, 'Back').last().click();
  await expect(page.getByPlaceholder('Enter number')).toBeHidden();
  letGo();
  await expect(page.getByText('The medicine may not have been added')).toBeVisible();
  server.faults.restore();
  await button(page, 'Try again').click();
  // Trying again sends the corrected 5 days, not the 50 of the first attempt.
  await expect.poll(days).toEqual([4, 4, 5]);
  await expect(button(page, 'Paracetamol Nordhavn(Paracetamol) 1000mg')).toBeVisible();
});

test('a prescription is issued as its expert sees it', async ({ openApp, server }) => {
  const prescription = kept(server);
  const page = await openApp(amara);
  await openScreen(page, 'EditPrescription', { prescription_id: 493 });
  await openScreen(page, 'AddPrescriptionMedicine', { medicine_id: 710, prescription_id: 493 });
  await fillIn(page, '2', '5');
  const submit = button(page, 'Submit').last();
  await submit.click();
  await expect(button(page, 'Paracetamol Nordhavn(Paracetamol) 1000mg')).toBeVisible();

  // Another phone has taken it out since then.
  prescription.allergies = null;
  await submit.click();
  await expect(page.getByText('This prescription was changed elsewhere.')).toBeVisible();
  // The change has to be on the screen before the next tap, as that tap issues what the expert can
  // see now.
  await expect(button(page, 'Allergies + Allergies')).toBeVisible();
  // Read after the message, when the server has answered: the first tap has issued nothing.
  expect(prescription.completed).toBe(false);
  await submit.click();
  await expect(submit).toBeHidden();
  expect(prescription.completed).toBe(true);
});

test('an allergy that was taken out stays out, though its name stands in the search, and takes no other along', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ ...amara, time: Date.now() });
  await openScreen(page, 'EditPrescription', { prescription_id: 493 });
  await button(page, 'Allergies Penicillin').click();
  const search = page.getByPlaceholder('Search');
  await search.fill('pollen');
  await button(page, 'Pollen').click();
  await button(page, 'Remove Pollen').click();
  await search.fill('latex');
  await button(page, 'Latex').click();
  // The name of the allergy stays in the search field while it is removed. Submit must not take
  // that text for a new entry.
  await search.fill('Penicillin');
  // The second tap meets the next allergy.
  const tap = await tapOn(button(page, 'Remove Penicillin'));
  // On a stopped clock both taps happen at the same moment for the app, however long the check
  // between them takes.
  await page.clock.setFixedTime(Date.now());
  await tap();
  await expect(button(page, 'Remove Penicillin')).toBeHidden();
  // Meets the same spot, where the next allergy has moved up by now. Latex must survive it, and it
  // is what is stored in the end.
  await tap();
  await button(page, 'Submit').last().click();
  await expect(button(page, 'Allergies Latex')).toBeVisible();
  expect(kept(server).allergies).toBe('Latex');
});

test('no allergy is lost by a tap beside the box, nor while another one is on its way', async ({
  openApp,
  server,
}) => {
  const prescription = kept(server);
  const page = await openApp(amara);
  await openScreen(page, 'EditPrescription', { prescription_id: 493 });
  await button(page, 'Allergies Penicillin').click();
  await page.getByPlaceholder('Search').fill('Rye flour');
  await button(page, '+ Add "Rye flour"').click();
  // A tap outside closes the box. The entry is not lost silently: the message offers "Undo", which
  // brings the box back with the unsaved name in it.
  await page.mouse.click(5, 5);
  await expect(page.getByText('Your changes to Allergies were not saved')).toBeVisible();
  await button(page, 'Undo').click();
  await expect(button(page, 'Remove Rye flour')).toBeVisible();

  // Entered on another phone since the box was opened.
  prescription.allergies = 'Penicillin,Latex';
  const letGo = server.faults.hold('/prescription/user-prescription/493');
  await button(page, 'Submit').last().click();
  // This time the change is already on its way, so the box may close without a warning, and
  // "Loading" stands in until the answer is there.
  await page.mouse.click(5, 5);
  await expect(button(page, 'Remove Rye flour')).toBeHidden();
  await expect(page.getByLabel('Loading')).toBeVisible();
  letGo();
  // Three sources come together: Penicillin was there, Latex came from the other phone, and Rye
  // flour was added here. Sending the list as the box first knew it would have dropped Latex.
  await expect(button(page, 'Allergies Penicillin Latex Rye flour')).toBeVisible();

  prescription.allergies = 'Penicillin,Latex,Rye flour,Nuts';
  await page.evaluate(() => window.phone.background());
  // Coming to the front makes the app read again, and that is how the Nuts of the other phone
  // appear.
  await page.evaluate(() => window.phone.foreground());
  await expect(button(page, 'Allergies Penicillin Latex Rye flour Nuts')).toBeVisible();
});

test('a medicine that is still on its way is not prescribed again', async ({ openApp, server }) => {
  const page = await openApp(amara);
  await openScreen(page, 'EditPrescription', { prescription_id: 493 });
  await button(page, '+ Add Medicine').click();
  await page.getByPlaceholder('Search').fill('junior');
  await expect(button(page, 'Add  "junior"')).toBeVisible();
  await page.getByText('Paracetamol Junior').click();
  await fillIn(page, '5', '3');
  const letGo = server.faults.hold('POST /prescription/user-prescription/493/medicine');
  await button(page, 'Submit').last().click();
  // Leaves the form while the medicine is still being sent. The list beneath has to show that
  // something is coming, or the expert would enter it a second time.
  await button(page, 'Back').last().click();
  await expect(page.getByPlaceholder('Enter number')).toBeHidden();
  await expect(page.getByLabel('Loading')).toBeVisible();
  letGo();
  // Locators are strict, so two entries of that name would fail this check too.
  await expect(page.getByText('Paracetamol Junior')).toBeVisible();
});

async function sign(page: Page) {
  // It holds still by then.
  await page.getByLabel('Signature pad').hover();
  // The position is null for an element that is not visible, hence the check before it is used.
  const pad = await page.getByLabel('Signature pad').boundingBox();
  if (!pad) throw new Error('There is no pad');
  // Starts one pixel inside the left edge and ends 20 pixels beyond the right one, with the button
  // released outside. A stroke that leaves the pad must still be finished properly. The steps make
  // several moves of each part, as a hand would.
  await page.mouse.move(pad.x + 1, pad.y + 60);
  await page.mouse.down();
  await page.mouse.move(pad.x + 150, pad.y + 120, { steps: 5 });
  await page.mouse.move(pad.x + pad.width + 20, pad.y + 20, { steps: 5 });
  await page.mouse.up();
}

test('an expert without a signature draws one, and keeps the drawing when the upload fails', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'jonas@example.com', edition: PROVIDER_APP });
  // Held so that the answer about the signature arrives only after another box has been opened.
  const letGo = server.faults.hold('/prescription/signature');
  await openScreen(page, 'EditPrescription', { prescription_id: 490 });
  // What comes late does not cover a box in which somebody is at work.
  await button(page, 'Chief Complaints Weight gain Fatigue').click();
  const answer = page.waitForResponse(/\/prescription\/signature$/);
  letGo();
  await answer;
  await button(page, 'Remove Fatigue').click();
  await button(page, 'Remove Weight gain').click();
  await page.mouse.click(5, 5);
  await button(page, 'Add E-Signature').click();
  const preview = page.getByAltText('Preview of your signature');
  await sign(page);
  await expect(preview).toBeVisible();
  await button(page, 'Clear').click();
  // Clearing removes the picture as well, and the next Submit is refused because nothing is drawn
  // any more.
  await expect(preview).toHaveCount(0);
  const submit = button(page, 'Submit').last();
  await submit.click();
  await expect(page.getByText('Please provide a signature before submitting.')).toBeVisible();

  await sign(page);
  server.faults.fail('/prescription/signature/upload', 413, { message: 'Too large' }, 1);
  await submit.click();
  await expect(page.getByText('Signature upload failed: Too large')).toBeVisible();
  await pressTwice(submit);
  await expect(page.getByAltText('Your signature', { exact: true })).toBeVisible();
  // One upload was refused and one accepted, which makes 2. The double tap in between has added
  // none.
  expect(times(server, 'POST /prescription/signature/upload')).toBe(2);
  // Who goes on tapping closes the box, and meets the button that issues the prescription.
  await page.mouse.click(5, 5);
  // With the box gone, `submit` now means the button of the prescription. It is closed to taps for
  // a moment, so one meant for the box cannot issue anything.
  await expect(submit).toBeDisabled();
  await expect(submit).toBeEnabled();
});

test('a prescription has the client as measured, speaks their language, and is not issued while it changes', async ({
  openApp,
  server,
}) => {
  const page = await openApp(amara);
  await openScreen(page, 'EditPrescriptionPatient', { prescription_id: 493 });
  const height = page.getByLabel('Height');
  // Feet and inches are two numbers, and the field takes one. Choosing a unit must not turn this
  // into some height, so saving is blocked until the value is corrected.
  await height.fill(`5'7"`);
  await page.getByRole('radio', { name: 'FT' }).click();
  await expect(page.getByText('Not saved: please enter one number')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  await height.fill('5,6');
  await button(page, 'Submit').click();

  // What is written about one value does not stand beside the next.
  await button(page, '+ Add Diagnosis').click();
  await button(page, 'Insomnia').click();
  await expect(page.getByLabel('Notes')).toHaveValue(/^For about three weeks/);
  await page.getByLabel('Back', { exact: true }).last().click();
  await page.getByText('Tension headache').click();
  await page.getByLabel('Notes').fill('Since March');
  await page.getByLabel('Back', { exact: true }).last().click();
  await page.getByText('Iron deficiency').click();
  // Insomnia came with a note and the headache has just been given one. The field starts empty for
  // the third diagnosis, so neither is stored with the wrong value.
  await expect(page.getByLabel('Notes')).toHaveValue('');
  await button(page, '+ Add').last().click();
  await expect(button(page, 'Remove Iron deficiency')).toBeVisible();

  await choose(page, /^Select Language/, 'Deutsch');
  await expect(page.getByRole('heading', { name: 'Rezept' })).toBeVisible();
  await expect(page.getByText('Schlaflosigkeit')).toBeVisible();
  // 5,6 is stored as 5.6 together with its unit, and the weight that nobody touched is still
  // there.
  expect(kept(server).patient).toMatchObject({ height: 5.6, height_unit: 'feet', weight: 64 });

  // The buttons have changed language too, so the English name would no longer find this one.
  const submit = button(page, 'Absenden');
  const letGo = server.faults.hold('DELETE /prescription/user-prescription/493/field/value');
  await button(page, 'Remove Schlaflosigkeit').click();
  // As long as the removal is pending, issuing could send out a diagnosis that the expert has just
  // taken away.
  await expect(submit).toBeDisabled();
  letGo();
  await expect(page.getByText('Schlaflosigkeit')).toHaveCount(0);
  await expect(submit).toBeEnabled();
});

/** Between which hundredths of its width a picture has ink. */
const inkOf = (picture: Locator) =>
  picture.evaluate(async (image: HTMLImageElement) => {
    // Waits until the picture can be drawn. Before that its size may still be 0, and there would
    // be no pixels to look at.
    await image.decode();
    const { naturalWidth: width, naturalHeight: height } = image;
    const context = new OffscreenCanvas(width, height).getContext('2d');
    context?.drawImage(image, 0, 0);
    const { data = [] } = context?.getImageData(0, 0, width, height) ?? {};
    // Starts the wrong way round, so the first dark pixel sets both ends. A picture without ink
    // gives [100, 0].
    let [left, right] = [100, 0];
    for (let pixel = 0; pixel < width * height; pixel += 1) {
      // There are four numbers to a pixel, and the first, red, decides: above 127 counts as paper.
      // A transparent pixel reads as 0 and would count as ink, so the picture needs a light
      // ground.
      if (Number(data[pixel * 4]) > 127) continue;
      // The remainder is the column. In a picture 200 wide, pixel 420 lies in column 20, which
      // gives 10.
      const x = Math.round(((pixel % width) / width) * 100);
      left = Math.min(left, x);
      right = Math.max(right, x);
    }
    return [left, right];
  });

test('a phone that is turned to sign on, and held by a thumb, stores the whole signature', async ({
  openApp,
}) => {
  const page = await openApp({ as: 'jonas@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'EditPrescription', { prescription_id: 490 });
  await button(page, 'Add E-Signature').click();
  await expect(button(page, 'Clear')).toBeVisible();
  await page.setViewportSize({ width: 844, height: 390 });
  // Measured after the turn, since the pad has another place and size in the wide view.
  const pad = await boxOf(page.getByLabel('Signature pad'));
  // Turns shares of the pad into a point on the page: 0.5 and 0.5 is its middle.
  const at = (x: number, y: number) => ({ x: pad.x + pad.width * x, y: pad.y + pad.height * y });
  const fingers = await fingersOn(page);
  // It lies beside the pad first, and then on it.
  for (const [thumb, ...across] of [
    [{ x: 4, y: pad.y + 20 }, 0.1, 0.3, 0.5],
    [at(0.02, 0.5), 0.5, 0.7, 0.9],
  ] as const) {
    // The thumb comes down first and alone, so the finger that draws is the second one. It is
    // passed along with each move because it stays on the glass, and the empty call lifts both.
    await fingers(thumb);
    for (const x of across) await fingers(thumb, at(x, x));
    await fingers();
  }
  await expect(page.getByAltText('Preview of your signature')).toBeVisible();
  // Turned back with the drawing still unsent, so the strokes have to survive the change of size.
  await page.setViewportSize({ width: 390, height: 844 });
  await button(page, 'Submit').last().click();
  const stored = page.getByAltText('Your signature', { exact: true });
  await expect(stored).toBeVisible();
  // The strokes run from 0.1 to 0.5 and from 0.5 to 0.9 of the width, hence 10 and 90. Ink from
  // the thumb at 0.02 would move the left end to about 2, and a lost half would show at 50.
  expect(await inkOf(stored)).toEqual([10, 90]);
});
