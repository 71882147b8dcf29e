import { call, post } from '../../core/http/call';
import { path } from '../../core/http/path';
import { takeAway } from '../../core/http/takeAway';
import { id, list, maybe, type Read, record, text } from '../../core/kinds';
import type { ActiveService, Id } from '../../core/store';
import { askOfCode } from '../api';

const included = list(record({ service_name: text }), 'service_name');

/** What an invite code stands for. */
const corpPlan = record({ coupon: text, corpName: text, planName: text, services: included });
export type CorpPlan = Read<typeof corpPlan>;

export async function getCorpPlan(code: string): Promise<CorpPlan> {
  const failure = 'Something went wrong';
  // An empty code is the server's to refuse, too.
  const address = code ? path`/corporate/code/${code}` : '/corporate/code/';
  const plan = corpPlan(await askOfCode(address, { failure }));
  if (!plan.planName && !plan.corpName) throw new Error(failure);
  return plan;
}

/** A plan code that has been applied to the account. */
const corporatePlan = record({ coupon: text, product_name: text, services: included });
export type CorporatePlan = Read<typeof corporatePlan>;

/** The company that the client belongs to. */
const company = record({
  corporate: record({
    name: text,
    image: text,
    userDeptId: maybe(id),
    plans: list(corporatePlan, 'coupon'),
  }),
  input: record({ departments: list(record({ id, name: text }), 'id') }),
});
export type Company = Read<typeof company>;
export type CorpInfo = Company | { notFound: true };

export const corpInfoKey = ['corporate-plan'];

export async function getCorpInfo(): Promise<CorpInfo> {
  const failure = 'something went wrong';
  const answer = (await call('/user/corp-info', { failure })) as {
    notFound?: unknown;
    corporate?: unknown;
  } | null;
  if (answer?.notFound) return { notFound: true };
  if (!answer?.corporate) throw new Error(failure);
  return company(answer);
}

/** Whether the plan of this code is on the account. */
export async function hasCode(code: string): Promise<boolean> {
  const info = await getCorpInfo();
  const plans = 'notFound' in info ? [] : info.corporate.plans;
  return plans.some(({ coupon }) => coupon.toLowerCase() === code.toLowerCase());
}

export const setUserDept = (deptId: Id) =>
  post('/user/corporate', { deptId }, 'something went wrong');

/** What the account still has after a plan or the company was given up. */
const left = (answer: unknown) => answer as { activeServices?: ActiveService[] } | null;

export const deleteCorpPlan = (coupon: string) =>
  takeAway(async () =>
    left(
      await call(path`/user/corp-info/${coupon}`, {
        method: 'DELETE',
        failure: 'something went wrong',
      }),
    ),
  );

export const disconnectCorp = () =>
  takeAway(async () => left(await call('/user/corporate', { method: 'DELETE' })));
