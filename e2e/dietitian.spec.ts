/*
 * Follows a dietitian who plans meals for a client and books them on the client's day, and
 * compares the screens with the server's diet data. Requests are refused, lose their answers or
 * cross with those of a second phone, and no food may be booked twice for it. The first test moves
 * one food from the plan to the day and off it again, the second lets the client book before the
 * dietitian does, and the third changes clients between two searches. `queue` chooses a food in
 * the search, which plans nothing until the button for the plan is pressed.
 */
import type { Page } from '@playwright/test';
import { dietOf } from '../dev-server/features/mealDiary.ts';
import { button, expect, openScreen, PROVIDER_APP, pressTwice, test } from './story.ts';

const [MAYA, TOMAS] = [1, 4];
const JONAS = { as: 'jonas@example.com', edition: PROVIDER_APP };
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const option = (page: Page, name: string) => page.getByRole('menuitem', { name });

async function queue(page: Page, letters: string, food: string) {
  await page.getByRole('textbox', { name: 'Search for food' }).fill(letters);
  await button(page, food).click();
  // By a finger, the next press at that place would have to wait.
  await button(page, 'ADD').press('Enter');
}

test('from the chat a dietitian plans a meal and books it on the day, each once', async ({
  server,
  openApp,
}) => {
  const page = await openApp(JONAS);
  await openScreen(page, 'ChatBox', { room_id: 102 });
  await page.getByLabel('Options').click();
  await option(page, "Track Maya's Meals").click();
  await tab(page, 'Diet').click();
  await button(page, 'Add to Dinner').click();
  await queue(page, 'tofu', 'Tofu, fried');

  // A refusal keeps what was chosen; then only the answer gets lost.
  const post = 'POST /meal-tracker/food/ProviderInsertDietPlanMeals';
  server.faults.fail(post, 500, {}, 1);
  await button(page, 'Add To Diet Plan').click();
  await expect(page.getByText('Failed to add to diet plan. Please try again.')).toBeVisible();
  await expect(page.getByText('Tofu, fried added.')).toBeVisible();
  server.faults.lose(post);
  // One request was refused, one now loses its answer and the button is pressed twice, yet
  // `planned` must hold a single tofu below.
  await pressTwice(button(page, 'Add To Diet Plan'));

  await button(page, 'Options of Tofu, fried').click();
  server.faults.lose('POST /meal-tracker/food/provider/trackedmeals/insert');
  await option(page, 'Add').click();
  // Taken once and polled later, so this relies on the server changing the two lists in place.
  // Were a list replaced, the polls would go on looking at the old one.
  const { planned, eaten } = dietOf(server.world, MAYA);
  const tofu = ({ food }: { food: { name: string } }) => food.name === 'Tofu, fried';
  // While it is being added the plan is out of reach; a press just before would open what goes at once.
  await expect.poll(() => eaten.filter(tofu)).toHaveLength(1);
  await button(page, 'Options of Tofu, fried').click();
  // The menu offers removal instead of adding, so the app has found the food on the day although
  // the answer was lost.
  await expect(option(page, 'Remove From Tracked Meals')).toBeEnabled();
  expect(planned.filter(tofu)).toHaveLength(1);
  expect(eaten.filter(tofu)).toMatchObject([{ byDietitian: true, type: 'dinner' }]);

  await option(page, 'Remove From Tracked Meals').click();
  await button(page, 'Delete From Tracked').click();
  await button(page, 'Options of Tofu, fried').click();
  await expect(option(page, 'Add')).toBeVisible();
  await page.keyboard.press('Escape');

  // A plan may hold it twice: what stood there before does not pass for what never arrived.
  await button(page, 'Add to Dinner').click();
  await queue(page, 'tofu', 'Tofu, fried');
  server.faults.fail(post, 503, {}, 1);
  await button(page, 'Add To Diet Plan').click();
  await expect(page.getByText('Failed to add to diet plan. Please try again.')).toBeVisible();
  await button(page, 'Add To Diet Plan').click();
  // One from the first round and one from this. A check by name alone would have taken the older
  // tofu for the new one and sent nothing after the refusal.
  await expect.poll(() => planned.filter(tofu)).toHaveLength(2);
});

test('what the client has booked meanwhile is not booked once more', async ({
  server,
  openApp,
}) => {
  const jonas = await openApp(JONAS);
  await openScreen(jonas, 'ChatBox', { room_id: 102 });
  await jonas.getByLabel('Options').click();
  await option(jonas, "Track Maya's Meals").click();
  await tab(jonas, 'Diet').click();
  await jonas.getByText('Breakfast', { exact: true }).click();
  await button(jonas, 'Options of Boiled egg').click();
  // The menu is open before the client books, so what it offers is out of date by the time Add is
  // pressed.
  await expect(option(jonas, 'Add')).toBeEnabled();

  const maya = await openApp({ as: 'maya@example.com' });
  await openScreen(maya, 'MealTracker', { screenName: 'DietPlan' });
  await button(maya, 'Show Breakfast').click();
  await button(maya, 'Add Boiled egg to the day').click();
  await expect(button(maya, 'Remove Boiled egg from the day')).toBeVisible();

  await option(jonas, 'Add').click();
  await button(jonas, 'Options of Boiled egg').click();
  await expect(option(jonas, 'Remove From Tracked Meals')).toBeEnabled();
  const eggs = dietOf(server.world, MAYA).eaten.filter(({ food }) => food.name === 'Boiled egg');
  expect(eggs).toHaveLength(1);
});

test('what was chosen for one client is never planned for another', async ({ openApp }) => {
  const page = await openApp(JONAS);
  await openScreen(page, 'ProviderMealSearch', { mealType: 'Lunch', dieticianAccess: MAYA });
  await queue(page, 'lasagne', 'Lasagne');
  await expect(page.getByText('Lasagne added.')).toBeVisible();
  await openScreen(page, 'ProviderMealTracker', { user_id: TOMAS, name: 'Tomas Reyes' });
  await tab(page, 'Diet').click();
  await button(page, 'Add to Lunch').click();
  await queue(page, 'falafel', 'Falafel');
  // With the lasagne still chosen, the line would read 'Falafel and 1 others added.', which this
  // text does not match. The search opened for the other client may lie beneath, hence the last
  // one.
  await expect(page.getByText('Falafel added.').last()).toBeVisible();
});
