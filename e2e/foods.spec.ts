/*
 * Follows foods from the search, a form of one's own and an analysed photo into the client's diet
 * data, and body data from sliders and fields into the vitals. Requests are refused or lose their
 * answers on the way; the screens must keep what was entered, and the server must end up with it
 * once. That is checked against `dietOf`, which gives the server's own state, and against the
 * number of requests. The helpers allow for the browser's timing, as a field selects its text
 * shortly after the focus, and for two screens that show the same words.
 */
import type { Locator, Page } from '@playwright/test';
import { dietOf } from '../dev-server/features/mealDiary.ts';
import { boxOf, button, expect, fingersOn, openScreen, pressTwice, test, times } from './story.ts';

const MAYA = 'maya@example.com';
const FOOD = '/meal-tracker/food';
const searchFor = (page: Page, text: string) => page.getByLabel('Search for food').fill(text);
async function retype(field: Locator, text: string) {
  await field.click();
  // It selects its text by itself, a moment after it has got the focus.
  await field.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
  // Done after that moment, so that the late selection cannot fall between two keys and let the
  // next one replace what is already typed.
  await field.press('ControlOrMeta+a');
  await field.pressSequentially(text);
}
// The tracker beneath may say the same.
const sees = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true }).last()).toBeVisible();

test('foods are found by a few letters, wait through a failure, and are eaten once', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'MealTracker');
  await openScreen(page, 'MealSearch', { mealType: 'Evening Snack' });
  await sees(page, 'Frequent Searches');

  await searchFor(page, 'mango');
  await button(page, 'Mango').click();
  await button(page, 'More servings').click();
  await sees(page, '180.00\u00A0kcal');
  await button(page, 'ADD').click();
  await searchFor(page, 'skyr');
  await button(page, 'Skyr').click();
  await pressTwice(button(page, 'ADD'));
  await sees(page, 'Skyr and 1 others added.');

  const track = button(page, 'Track your meal');
  server.faults.fail(`${FOOD}/insertTrackedMeals/`, 500, {}, 1);
  await track.click();
  await sees(page, 'Something went wrong');
  await sees(page, 'Skyr and 1 others added.');

  // They arrive, and only the answer is lost. The tracker has the same button, which rests meanwhile.
  const letGo = server.faults.hold(`${FOOD}/insertTrackedMeals/`);
  server.faults.lose(`POST ${FOOD}/insertTrackedMeals/`);
  await pressTwice(track);
  // The tracker has to know of a request that the search has sent.
  await button(page, 'Back').last().click();
  await expect(track).toBeDisabled();
  letGo();
  await expect(track).toBeHidden();
  await sees(page, '1268.30');
  // One was refused and one lost its answer. A third would mean that the foods had been sent again
  // although they were there.
  expect(times(server, `POST ${FOOD}/insertTrackedMeals/`)).toBe(2);
});

test('foods that arrived while nobody could look are not sent again with those chosen since', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'MealSearch', { mealType: 'Lunch' });
  const choose = async (food: string) => {
    await searchFor(page, food);
    await button(page, food).click();
    // By a finger, the next press at that place would have to wait.
    await button(page, 'ADD').press('Enter');
  };
  await choose('Mango');
  const track = button(page, 'Track your meal');
  const letGo = server.faults.hold(`POST ${FOOD}/insertTrackedMeals/`);
  server.faults.lose(`POST ${FOOD}/insertTrackedMeals/`);
  await track.click();
  await expect.poll(() => server.faults.held).toBe(1);
  // The request is already on its way when the readings are cut, so the app can neither get its
  // answer nor look up whether the food arrived.
  server.faults.cut(`GET ${FOOD}/trackedmeals`);
  letGo();
  await sees(page, 'Unable to reach services');
  server.faults.restore();

  await choose('Skyr');
  await track.click();
  await expect(track).toBeHidden();
  const chosen = dietOf(server.world, 1).eaten.filter(({ food }) =>
    ['Mango', 'Skyr'].includes(food.name),
  );
  // One mango and one skyr. Sent again together with the skyr, the mango would be there twice.
  expect(chosen).toHaveLength(2);
});

test('a food of one’s own is stored once, its details open again, and it joins the chosen ones', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'MealSearch', { mealType: 'Dinner' });
  await searchFor(page, 'Lentil stew');
  await button(page, "Couldn't find what you were looking for?").click();
  await button(page, 'Next').click();
  const calories = page.getByLabel('Calories (kcal)');
  await calories.fill('250');
  await button(page, 'Next').click();
  await expect(page.getByLabel('Fat (g)')).toBeFocused();
  // Another field is set right first, and the focus stays there.
  await calories.fill('');
  // A browser selects what stands in the field a moment after the focus: more quickly than any hand.
  await calories.evaluate(() => new Promise((done) => setTimeout(done)));
  await calories.pressSequentially('300');
  await expect(calories).toHaveValue('300');
  await page.getByLabel('Protein (g)').fill('18');
  await button(page, 'Next').click();
  await page.getByLabel('Serving Type').fill('1 ladle');
  // With a decimal comma; the text has to stand there unchanged after the refusal.
  await page.getByRole('textbox', { name: 'Weight' }).fill('187,5');

  const add = button(page, 'Add');
  server.faults.fail(`${FOOD}/insertcustommeal/`, 500, {}, 1);
  await add.click();
  await sees(page, 'ERROR AT POSTING CUSTOM MEAL');
  await expect(page.getByRole('textbox', { name: 'Weight' })).toHaveValue('187,5');

  server.faults.lose(`POST ${FOOD}/insertcustommeal/`);
  await add.click();
  await sees(page, '300.00\u00A0kcal');
  await button(page, 'Back').last().click();
  // The food is stored already, so this opens its details again and must not store another, as the
  // count at the end shows.
  await add.click();
  await button(page, 'ADD').click();
  // The search shows it, since the form is done with.
  await expect(page.getByText('Lentil stew added.')).toBeVisible();
  await expect(add).toBeHidden();
  expect(dietOf(server.world, 1).own).toHaveLength(1);
});

test('a photo’s foods go by their place, and are stored for the chosen meal', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'MealAnalysis', {
    imageUri: `${server.url}/static/images/nodietPlan.jpg`,
    mealType: 'Lunch',
    dateSelected: '2026-01-05',
  });
  await sees(page, 'Dal with rice');
  const add = button(page, 'Add');
  const fingers = await fingersOn(page);
  const { x, y } = await boxOf(page.getByRole('combobox', { name: 'Lunch' }));
  // Moves one finger in steps and then lifts it by giving none. For a distance of 300 the finger
  // stands at 0, 12, 150 and 300 pixels from where it began.
  const swipe = async (from: number, by: number) => {
    for (const part of [0, 0.04, 0.5, 1]) await fingers({ x: x + 100, y: from + part * by });
    await fingers();
  };
  await expect(add).toBeInViewport();
  // Its content stays scrolled while the sheet is pulled down by its handle.
  await button(page, 'Remove Dal tadka').scrollIntoViewIfNeeded();
  // Begins just above the box of the meal, at the handle, and pulls the sheet down out of view.
  await swipe(y - 12, 300);
  await expect(add).not.toBeInViewport();
  // Here the finger goes from `y` + 450 up to `y` + 150, which brings the sheet back.
  await swipe(y + 450, -300);
  await expect(add).toBeInViewport();
  await button(page, 'Remove Kachumber').click();
  // The portions hold for the whole plate: both remaining foods are stored with a quantity of 2.
  await button(page, 'More portions').click();
  await sees(page, '2.00 x 1 plate');
  await page.getByRole('combobox', { name: 'Lunch' }).click();
  await page.getByText('Morning Snack', { exact: true }).last().click();
  server.faults.fail('/user/tracker/diet-planner/save-analyzed-meal', 500, {}, 1);
  await add.click();
  await sees(page, 'Failed to save meal');
  await add.click();
  await expect(button(page, 'Close')).toBeHidden();
  const stored = dietOf(server.world, 1).eaten.filter(({ day }) => day === '2026-01-05');
  expect(stored.map(({ food, quantity, type }) => [food.name, quantity, type])).toEqual([
    ['Basmati rice', 2, 'morning snack'],
    ['Dal tadka', 2, 'morning snack'],
  ]);
});

test('body data is stored as it is typed key by key, and kept until the server has it', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'MealSplashScreens');
  const next = button(page, 'Next');
  await page.getByRole('radio', { name: 'Pound' }).click();
  const weight = page.getByLabel('Weight in Pound');
  const slider = await page.getByRole('slider', { name: 'Weight' }).boundingBox();
  const { x = 0, y = 0, width = 0 } = slider ?? {};
  await page.mouse.move(x + width / 2, y + 20);
  await page.mouse.down();
  // A drag over half the width in five moves, after which the field must follow the slider.
  await page.mouse.move(x + width, y + 20, { steps: 5 });
  await page.mouse.up();
  await expect(weight).toHaveValue('333');
  await retype(weight, '150');
  await expect(weight).toHaveValue('150');
  await next.click();
  await page.getByRole('radio', { name: 'Feet & Inches' }).click();
  const height = page.getByLabel('Height in Feet & Inches');
  // Five feet ten are 70 inches or 177.8 centimetres, of which the server gets the whole 177.
  await retype(height, '5’10');
  await next.click();
  // A click lands in the middle of the slider, which stands for 47 years.
  await page.getByRole('slider', { name: 'Age' }).click();
  await expect(page.getByLabel('Age in Years')).toHaveValue('47');
  await next.click();
  // Leaves a step in which the test chooses nothing, so 'female' is stored from what stood there.
  await next.click();
  await page.getByRole('radio', { name: 'High' }).click();

  server.faults.fail(`${FOOD}/user-vitals`, 500, {}, 1);
  await next.click();
  await sees(page, 'Something went wrong');
  // Pressed once more with nothing typed again, so the values sent must be the ones kept through
  // the failure.
  await next.click();
  await expect(next).toBeHidden();
  await sees(page, 'Calories Eaten');
  expect(dietOf(server.world, 1).vitals).toEqual({
    weight: 67,
    height: 177,
    age: 47,
    sex: 'female',
    activity: 'high',
  });
});
