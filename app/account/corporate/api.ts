import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';
import type { ActiveService, Id } from '../../core/store';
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
  const answer = await call<Answer | null>('/user/corp-info', { failure });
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

export const setUserDept = (deptId: Id) =>
  post<unknown>('/user/corporate', { deptId }, 'something went wrong');

/** What the account still has after a plan or the company was given up. */
type Left = { activeServices?: ActiveService[] } | null;

export const deleteCorpPlan = (coupon: string) =>
  call<Left>(path`/user/corp-info/${coupon}`, {
    method: 'DELETE',
    failure: 'something went wrong',
  });

export const disconnectCorp = () => call<Left>('/user/corporate', { method: 'DELETE' });
