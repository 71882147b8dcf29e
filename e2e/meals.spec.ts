/*
 * Books, deletes and looks up meals in the tracker while answers are refused, lost or late, and
 * while days go by. The tests read the sum of calories from the screen and compare it with what
 * the server was asked. Waiting states are made with server.faults.hold, whose returned function
 * has to be called before the deletion can end. Each test signs in as the same person, whose day
 * begins with 962.30 eaten.
 */
import type { Page } from '@playwright/test';
import { dietOf } from '../dev-server/features/mealDiary.ts';
import {
  button,
  comeBack,
  comeBackAfter,
  expect,
  openScreen,
  pressTwice,
  test,
  times,
} from './story.ts';

const MAYA = 'maya@example.com';
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * Exact, because 'Insights' writes '962.30 cal' where 'Track' writes '962.30', and one must not
 * pass for the other.
 */
const eaten = (page: Page, kcal: string) =>
  expect(page.getByText(kcal, { exact: true })).toBeVisible();

test('a planned meal is booked once with one press, and the goal it reaches is celebrated once', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  // 1001 kcal a day, of which 962 have been eaten. On the phone's day, which the server knows by now.
  const vitals = { weight: 52, height: 140, age: 80, sex: 'female', activity: 'low' };
  Object.assign(dietOf(server.world, 1), { vitals });
  await openScreen(page, 'MealTracker', { screenName: 'DietPlan' });
  await button(page, 'Show Breakfast').click();

  // A refusal is told, and leaves the meal to be pressed again.
  const egg = button(page, 'Add Boiled egg to the day');
  server.faults.fail('POST /meal-tracker/food/trackedmeals/singleinsert', 500, {}, 1);
  await egg.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();

  // It arrives, and only the answer is lost.
  server.faults.lose('POST /meal-tracker/food/trackedmeals/singleinsert');
  await pressTwice(egg);
  await expect(page.getByText('Congratulations Maya!')).toBeVisible();
  await button(page, 'Continue').click();
  await expect(button(page, 'Remove Boiled egg from the day')).toBeVisible();
  // One request was refused and one lost its answer. Pressing twice has added just one, and the
  // app has not sent the meal again by itself.
  expect(times(server, 'POST /meal-tracker/food/trackedmeals/singleinsert')).toBe(2);

  await tab(page, 'Insights').click();
  // 962.30 and the egg's 85.30 make 1047.60, which is past the goal of 1001; hence the
  // congratulation above.
  await eaten(page, '1047.60 cal');
  await button(page, 'Delete Boiled egg').click();
  await button(page, 'Delete').click();
  await eaten(page, '962.30 cal');

  // What shows stays when the connection goes.
  server.faults.cut('/meal-tracker');
  await comeBack(page);
  await tab(page, 'Track').click();
  await eaten(page, '962.30');
});

test('who closes the question while a meal is deleted can go on with the next one', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'MealTracker');
  await tab(page, 'Insights').click();
  // The dot asks for a name after 'Delete ', which leaves out the plain 'Delete' button of the
  // question.
  const bins = page.getByRole('button', { name: /^Delete ./ });
  // evaluateAll does not wait, so both meals have to be there before their names are read.
  await expect(bins.nth(1)).toBeVisible();
  const [first = '', second = ''] = await bins.evaluateAll((all) =>
    all.map((bin) => bin.getAttribute('aria-label')?.replace('Delete ', '')),
  );
  // Starts a deletion, closes its question while the answer is held, and hands the release to the
  // caller. The hold and the optional refusal are set before the press and count for one request
  // each.
  const remove = async (name: string, isRefused = false) => {
    const letGo = server.faults.hold('DELETE /meal-tracker/food/deleteMeal', 1);
    if (isRefused) server.faults.fail('DELETE /meal-tracker/food/deleteMeal', 500, {}, 1);
    await button(page, `Delete ${name}`).click();
    await button(page, 'Delete').click();
    await expect(button(page, 'Cancel')).toBeDisabled();
    await page.keyboard.press('Escape');
    await expect(button(page, 'Cancel')).toBeHidden();
    return letGo;
  };
  const letGo = await remove(first);
  await button(page, `Delete ${second}`).click();
  // The second question must not take over the waiting state of the first deletion, which is still
  // under way.
  await expect(button(page, 'Cancel')).toBeEnabled();
  letGo();
  // By its words: the open question hides every button beneath it from a search by role.
  await expect(page.getByText(first, { exact: true })).toBeHidden();
  // The end of the first deletion must neither close nor block the question about the second meal.
  await expect(button(page, 'Cancel')).toBeEnabled();
  await page.keyboard.press('Escape');

  // What fails by then says of which meal it speaks.
  const refuse = await remove(second, true);
  refuse();
  await expect(page.getByText(`${second}: Something went wrong`)).toBeVisible();
  await expect(button(page, `Delete ${second}`)).toBeVisible();
});

test('who once chose today has the new day the next morning, and any other day stays', async ({
  openApp,
}) => {
  const page = await openApp({ as: MAYA, time: Date.now() });
  await openScreen(page, 'MealTracker');
  await eaten(page, '962.30');
  await button(page, 'Today, choose a day').click();
  // Choosing today by hand must not pin the date: a day later the tracker has to show the new day
  // with 0.00.
  await page.getByRole('button', { name: /, today$/ }).click();
  await page.keyboard.press('Escape');

  await comeBackAfter(page, 1);
  await eaten(page, '0.00');
  await button(page, 'Today, choose a day').click();
  await page.getByRole('button', { name: 'Prev month' }).click();
  await page
    .getByRole('button', { name: /^\d+ \w+$/ })
    .last()
    .click();
  // The button names today only while today is shown, so its absence means that the chosen day is
  // still open.
  await expect(button(page, 'Today, choose a day')).toBeHidden();
  await comeBackAfter(page, 1);
  await expect(button(page, 'Today, choose a day')).toBeHidden();
});
