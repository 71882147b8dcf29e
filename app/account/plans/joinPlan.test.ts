/*
 * Lets two reads of the plans overlap and answers the first one last, to show that an overtaken
 * turn no longer writes to the store.
 */
import { authActions, store } from '../../core/store';
import { followPlans } from './joinPlan';

const plans = (...sub: object[]) => Response.json({ sub, tiles: [], services: [] });

test('a late answer from before a plan was joined does not take it away', async () => {
  store.dispatch(authActions.login('token', { id: 1 }));
  let answer: (response: Response) => void = () => {};
  global.fetch = jest.fn(async () => plans({ id: 7 }));
  jest.mocked(fetch).mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  const before = followPlans([]);
  await new Promise((resolve) => setTimeout(resolve, 5));
  await followPlans([]);
  // Holds no subs: stored, it would empty the list.
  answer(plans());
  await before;
  expect(store.getState().subs).toHaveLength(1);
});
