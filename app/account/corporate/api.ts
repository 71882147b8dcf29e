import { arrive, takeAway } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';
import { type ActiveService, type Id, sameId } from '../../core/store';
import { askOfCode } from '../api';

interface Included {
  service_name: string;
}

/** What an invite code stands for. */
export interface CorpPlan {
  coupon: string;
  corpName: string;
  planName: string;
  services: Included[];
}

export async function getCorpPlan(code: string): Promise<CorpPlan> {
  const failure = 'Something went wrong';
  // An empty code is the server's to refuse, too.
  const address = code ? path`/corporate/code/${code}` : '/corporate/code/';
  const plan = await askOfCode<CorpPlan>(address, { failure });
  if (!plan.planName && !plan.corpName) throw new Error(failure);
  return {
    coupon: plan.coupon ?? '',
    corpName: plan.corpName ?? '',
    planName: plan.planName ?? '',
    services: listOf(plan.services, 'service_name'),
  };
}

/** A plan code that has been applied to the account. */
export interface CorporatePlan {
  coupon: string;
  product_name: string;
  services: Included[];
}

export interface CorporateDepartment {
  id: Id;
  name: string;
}

/** The company that the client belongs to. */
export interface Company {
  corporate: {
    name: string;
    image?: string | null;
    userDeptId?: Id | null;
    plans: CorporatePlan[];
  };
  input: { departments: CorporateDepartment[] };
}
export type CorpInfo = Company | { notFound: true };

export const corpInfoKey = ['corporate-plan'];

export async function getCorpInfo(): Promise<CorpInfo> {
  const failure = 'something went wrong';
  type Answer = { notFound?: unknown; corporate?: Company['corporate']; input?: Company['input'] };
  const answer = await call<Answer>('/user/corp-info', { failure });
  if (answer?.notFound) return { notFound: true };
  if (!answer?.corporate) throw new Error(failure);
  const { corporate, input } = answer;
  return {
    corporate: {
      ...corporate,
      plans: listOf(corporate.plans, 'coupon').map((plan) => ({
        ...plan,
        product_name: plan.product_name ?? '',
        services: listOf(plan.services, 'service_name'),
      })),
    },
    input: { departments: listOf(input?.departments, 'id') },
  };
}

/** The company that the client belongs to now, if any. */
async function getCompany(): Promise<Company['corporate'] | undefined> {
  const info = await getCorpInfo();
  return 'notFound' in info ? undefined : info.corporate;
}

/** Whether the plan of this code is on the account. */
export async function hasCode(code: string): Promise<boolean> {
  const { plans = [] } = (await getCompany()) ?? {};
  return plans.some(({ coupon }) => coupon.toLowerCase() === code.toLowerCase());
}

export const setUserDept = (deptId: Id) =>
  arrive(
    () => post<unknown>('/user/corporate', { deptId }, 'something went wrong'),
    async () => sameId(deptId, (await getCompany())?.userDeptId),
  );

/** What the account still has after a plan or the company was given up. */
type Left = { activeServices?: ActiveService[] } | null;

export const deleteCorpPlan = (coupon: string) =>
  takeAway(() =>
    call<Left>(path`/user/corp-info/${coupon}`, {
      method: 'DELETE',
      failure: 'something went wrong',
    }),
  );

export const disconnectCorp = () =>
  arrive(
    () => call<Left>('/user/corporate', { method: 'DELETE' }),
    async () => !(await getCompany()),
  );
