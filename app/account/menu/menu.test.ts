/*
 * Checks which rows of the second menu section remain under different server switches: only an
 * explicit false takes one away, so a missing config hides nothing.
 */
import type { AppConfig } from '../../core/store';
import { menuFor } from './menu';

const plans = ['billing', 'buy-plan', 'invite-code', 'refer-a-friend'];

test.each<[Partial<AppConfig> | undefined, string[]]>([
  [undefined, []],
  [{ buyPlanEnabled: true }, []],
  [{ buyPlanEnabled: false }, ['buy-plan']],
  [{ referEarnEnabled: false }, ['refer-a-friend']],
  [{ buyPlanEnabled: false, referEarnEnabled: false }, ['buy-plan', 'refer-a-friend']],
])('with the switches %j the menu lacks %j', (config, missing) => {
  // Index 1 is the billing section, the only one whose rows have `needs`. The comparison covers
  // the order of the rows, too.
  const rows = menuFor(config)[1]?.rows.map(({ token }) => token);
  expect(rows).toEqual(plans.filter((token) => !missing.includes(token)));
});
