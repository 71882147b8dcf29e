/*
 * Checks that a second tap on the same spot does nothing when the first has put another control
 * under the finger, and that a later, deliberate tap works. The usual course is to open the
 * screen, take the place with tapOn, fix the page's clock, tap, wait until the new control is
 * there, and tap again. Moving the clock on then stands for a user who has waited. The taps must
 * go through the function from tapOn, as they have to hit the place and not the control that was
 * there first.
 */
import { addAppointment } from '../dev-server/care/meetings.ts';
import { chatWorld } from '../dev-server/features/chatWorld.ts';
import { prescribing } from '../dev-server/features/prescriptionWorld.ts';
import { DAY } from '../dev-server/times.ts';
import { therapy } from './appointmentStory.ts';
import { AMARA, asMaya, connected, MAYA, ROOM } from './chatStory.ts';
import { button, expect, openScreen, PROVIDER_APP, tapOn, test } from './story.ts';

const amara = { as: 'amara@example.com', edition: PROVIDER_APP };
const maya = { as: 'maya@example.com' };
const PRESCRIPTION = { prescription_id: 493 };

// The time stands still between two taps: however slow this machine is, the second one follows at once.

test('a second tap on a value neither picks the next one nor takes it out again', async ({
  openApp,
}) => {
  const page = await openApp({ ...amara, time: Date.now() });
  // Fixes what the page reads as the current time, while its timers keep running, so the page goes
  // on working between the taps.
  await page.clock.setFixedTime(Date.now());
  await openScreen(page, 'EditPrescription', PRESCRIPTION);
  const chosen = page.getByRole('button', { name: /^Remove / });
  for (const [field, value] of [
    // Its chip comes to lie where the row was; of the other list the next row does.
    ['Chief Complaints Trouble sleeping Headache', 'Fatigue'],
    ['Allergies Penicillin', 'Pollen'],
  ] as const) {
    await button(page, field).click();
    // Counted afresh for each list, because the chips of the first one are still there when the
    // second is opened.
    const before = await chosen.count();
    const tap = await tapOn(button(page, value));
    await tap();
    await expect(chosen).toHaveCount(before + 1);
    await tap();
    // One more would mean that the next row was picked, one less that the new chip was taken out
    // again.
    await expect(chosen).toHaveCount(before + 1);
    // A click in the corner closes the open list, which would otherwise cover the next field.
    await page.mouse.click(5, 5);
  }
});

test('a second tap on a bin takes no other food off a photographed meal', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ ...maya, time: Date.now() });
  await page.clock.setFixedTime(Date.now());
  const imageUri = `${server.url}/static/images/nodietPlan.jpg`;
  await openScreen(page, 'MealAnalysis', { imageUri, dateSelected: '2026-01-05' });
  const bins = page.getByRole('button', { name: /^Remove / });
  await expect(bins).toHaveCount(3);
  // The place of the first bin. When its food is gone, the next one's bin lies there.
  const tap = await tapOn(bins.first());
  await tap();
  await expect(bins).toHaveCount(2);
  await tap();
  await expect(bins).toHaveCount(2);
});

for (const [who, track, to] of [
  [maya, 'Track your meal', ['MealSearch', { mealType: 'Lunch' }]],
  [
    { as: 'jonas@example.com', edition: PROVIDER_APP },
    'Add To Diet Plan',
    ['ProviderMealSearch', { mealType: 'Lunch', dieticianAccess: 1 }],
  ],
] as const)
  test(`a second tap on ADD is none on "${track}"`, async ({ openApp, server }) => {
    const page = await openApp({ ...who, time: Date.now() });
    await openScreen(page, ...to);
    await page.getByLabel('Search for food').fill('mango');
    await button(page, 'Mango').click();
    // Taken while ADD is there. Afterwards the button that sends the meal lies in this place.
    const tap = await tapOn(button(page, 'ADD'));
    await page.clock.setFixedTime(Date.now());
    await tap();
    await expect(button(page, track)).toBeVisible();
    // The answer is never let go, so a request that went out would leave the button disabled.
    // Enabled after the quick tap means that nothing was sent; disabled after the one a second
    // later means that this one counted.
    server.faults.hold('POST /meal-tracker');
    await tap();
    await expect(button(page, track)).toBeEnabled();
    await page.clock.setFixedTime(Date.now() + 1000);
    await tap();
    await expect(button(page, track)).toBeDisabled();
  });

test('who taps "Submit" of a medicine again and again does not issue the prescription', async ({
  openApp,
  server,
}) => {
  // Kept as the server's own record, so its completed field can be read again after each step.
  const record = prescribing(server.world).prescriptions.find(({ id }) => id === 493);
  const page = await openApp({ ...amara, time: Date.now() });
  await openScreen(page, 'EditPrescription', PRESCRIPTION);
  // Opened on top of the prescription. When the medicine is submitted, the prescription comes back
  // with its own Submit in the same place.
  await openScreen(page, 'AddPrescriptionMedicine', { medicine_id: 710, ...PRESCRIPTION });
  const choose = async (menu: RegExp, option: string) => {
    await page.getByRole('combobox', { name: menu }).click();
    await page.getByRole('menuitem', { name: option }).click();
  };
  await page.getByPlaceholder('Enter number').fill('30');
  await choose(/^Duration type/, 'Day(s)');
  await button(page, '+ Add Dosage').click();
  await page.getByPlaceholder('Enter amount').fill('2');
  await choose(/^Time/, 'Noon');
  await choose(/^Event/, 'When needed');
  await button(page, 'Add').click();

  const submit = button(page, 'Submit').last();
  const tap = await tapOn(submit);
  // Stops the timers as well as the clock, so time passes only through runFor and the pauses
  // between taps are exact.
  await page.clock.pauseAt(Date.now() + 1000);
  await tap();
  await expect(button(page, 'Paracetamol Nordhavn(Paracetamol) 1000mg')).toBeVisible();
  // Taps at 600, 1200 and 1800 ms after the first. Submit is still disabled after the last of them
  // and enabled once 1000 ms have passed without a tap.
  for (const ms of [600, 600, 600]) {
    await page.clock.runFor(ms);
    await tap();
  }
  await expect(submit).toBeDisabled();
  await page.clock.runFor(1000);
  await expect(submit).toBeEnabled();
  expect(record?.completed).toBe(false);
  // It lies in the same place all the time.
  await tap();
  await expect.poll(() => record?.completed).toBe(true);
});

test('who taps "Accept" again and again does not cancel the appointment', async ({
  openApp,
  server,
}) => {
  const time = new Date(Date.now() + 2 * DAY).toISOString();
  // The server's own record: its status changes as the taps take effect.
  const asked = addAppointment(server.world, { ...therapy, time });
  const page = await openApp({ ...amara, time: Date.now() });
  await openScreen(page, 'AppointmentView', { appointmentID: asked.id });
  const tap = await tapOn(button(page, 'Accept'));
  const now = Date.now();
  await page.clock.setFixedTime(now);
  await tap();
  // It lies in the same place.
  await expect(button(page, 'Cancel')).toBeEnabled();
  // Both times count from the first tap. At 1500 ms a tap on Cancel must still do nothing, at 2500
  // ms it is meant and cancels.
  for (const [later, status] of [
    [1500, 'accepted'],
    [2500, 'cancelled'],
  ] as const) {
    await page.clock.setFixedTime(now + later);
    await tap();
    await expect.poll(() => asked.status).toBe(status);
  }
});

// The size of the screen decides what comes to lie under the finger, so the same taps are tried on
// several.
for (const [width, height] of [
  [320, 568],
  [360, 740],
  [430, 932],
] as const)
  test.describe(`on a phone of ${width} by ${height}`, () => {
    test.use({ viewport: { width, height } });

    test('who taps "Delete" twice has not deleted the account', async ({ openApp }) => {
      const page = await openApp({ ...maya, time: Date.now() });
      await openScreen(page, 'AboutMe');
      await page.getByRole('tab', { name: 'Security Settings' }).click();
      const remove = button(page, 'Delete');
      // What stands above it comes later.
      await expect(page.getByRole('button', { name: /^Revoke/ })).toHaveCount(2);
      await remove.evaluate((row) => row.scrollIntoView({ block: 'end' }));
      const tap = await tapOn(remove);
      const goOn = button(page, 'Continue');
      // Taps Delete and, as soon as Continue is wholly in view, the same place again, ms later by
      // the page's clock. After 900 ms the question must still stand open, after 2100 ms the
      // account is deleted.
      const tapTwice = async (ms: number) => {
        const now = await page.evaluate(() => Date.now());
        await page.clock.setFixedTime(now);
        await tap();
        await expect(goOn).toBeInViewport({ ratio: 1 });
        await page.clock.setFixedTime(now + ms);
        await tap();
      };
      await tapTwice(900);
      await button(page, 'Cancel').click();
      await expect(goOn).toBeHidden();
      // It lies in the same place.
      await tapTwice(2100);
      await expect(button(page, 'Get Started')).toBeVisible();
    });
  });

for (const [what, to, field] of [
  ['a sheet', ['Complaint', { complaint_against: 13 }], 'Specify the reason'],
  ['a form with a cross', ['AddDependents', { orderId: 881 }], 'Name'],
] as const)
  test(`a tap beside ${what} in which somebody types only puts the keyboard away`, async ({
    openApp,
  }) => {
    const page = await openApp({ ...maya, time: Date.now() });
    await openScreen(page, 'Profile');
    await openScreen(page, ...to);
    // Only the complaint needs this: its text field belongs to the choice Other.
    if (to[0] === 'Complaint') await page.getByRole('radio', { name: 'Other' }).click();
    const text = page.getByLabel(field, { exact: true });
    await text.fill('She never came');
    const now = Date.now();
    await page.clock.setFixedTime(now);
    // Twice, as a trembling hand does.
    for (const _ of [1, 2]) await page.touchscreen.tap(30, 30);
    // Both taps may only take the focus away. The sheet stays and the text with it, until a tap a
    // second later closes it.
    await expect(text).not.toBeFocused();
    await expect(text).toHaveValue('She never came');
    await page.clock.setFixedTime(now + 1000);
    await page.touchscreen.tap(30, 30);
    await expect(text).toBeHidden();
  });

test('a second tap on an own reaction does not open the file that its list has covered', async ({
  openApp,
  server,
}) => {
  const file = chatWorld(server.world)
    .rooms.find(({ id }) => id === ROOM)
    ?.messages.at(-1);
  // Eight people, Maya among them, so the label reads heart, 8 and must read heart, 7 once she has
  // taken hers back.
  file?.reactions.push({ reaction_type: 'heart', users: [MAYA, AMARA, 2, 3, 4, 5, 6, 7] });
  const page = await openApp({ ...asMaya(), time: Date.now() });
  await connected(page);
  await page.clock.setFixedTime(Date.now());
  await button(page, 'heart, 8').click();
  const tap = await tapOn(page.getByText('Tap to remove'));
  await tap();
  await expect(page.getByText('Reactions')).toBeHidden();
  // The list is gone, so this tap lands on the message with the file. No dialog may open, and the
  // reaction must not come back.
  await tap();
  await expect(button(page, 'heart, 7')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
