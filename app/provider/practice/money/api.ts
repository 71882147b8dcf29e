import { MONTHS } from '../../../core/dates/dates';
import { call } from '../../../core/http/call';
import { listOf } from '../../../core/http/listOf';
import { path } from '../../../core/http/path';
import type { Amount } from './amounts';

export interface BillingTotals {
  earned?: Amount;
  /** What of it has been paid out. */
  paid?: Amount;
}

export interface BillingSession {
  id: number;
  type: 'video' | 'chat';
  user_name: string;
  img?: string | null;
  cost: Amount;
  /** Only a "valid" session is billed. */
  state: string;
  /** As ISO text or in milliseconds. */
  time: string | number;
}

export interface BillingMonth {
  validSessionMonth: BillingSession[];
  invalidSessionMonth: BillingSession[];
  earned?: Amount;
}

export interface EarningsMonth {
  /** From 1. */
  month: number;
  amount: Amount;
}
export interface EarningsYear {
  year: number;
  amount: Amount;
  months: EarningsMonth[];
}
export interface EarningsSummary {
  earn: EarningsYear[];
  receive: EarningsYear[];
}

/** No answer must not read as no money. */
async function ask<Answer>(address: string): Promise<Answer> {
  const answer = await call<Answer>(address);
  if (!answer) throw new Error('Something went wrong');
  return answer;
}

export const totalsKey = ['earnedPaidData'];
export const getTotalEarnedPaid = () => ask<BillingTotals>('/billing');

export const monthKey = (date: Date) => [`data${MONTHS[date.getMonth()]}, ${date.getFullYear()}`];

/** The month in which the date lies on this phone. */
export async function getSessionMonth(date: Date): Promise<BillingMonth> {
  const month = await ask<BillingMonth>(
    path`/billing/${date.getMonth() + 1}/${date.getFullYear()}`,
  );
  return {
    ...month,
    validSessionMonth: listOf(month.validSessionMonth, 'id'),
    invalidSessionMonth: listOf(month.invalidSessionMonth, 'id'),
  };
}

const yearsOf = (years: EarningsYear[]) =>
  listOf(years, 'year').map((one) => ({ ...one, months: listOf(one.months, 'month') }));

export const earningsKey = ['data'];
export async function getData(): Promise<EarningsSummary> {
  const { earn, receive } = await ask<EarningsSummary>('/billing/earn-receive');
  return { earn: yearsOf(earn), receive: yearsOf(receive) };
}
