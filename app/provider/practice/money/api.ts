/*
 * Describes the billing answers as records, derives the TypeScript types from them, and pairs each
 * request with the query key under which its answer is cached. Changing a record changes both the
 * reading and the type.
 */
import { MONTHS } from '../../../core/dates/dates';
import { call } from '../../../core/http/call';
import { orNone } from '../../../core/http/orNone';
import { path } from '../../../core/http/path';
import {
  between,
  figure,
  instant,
  list,
  maybe,
  number,
  oneOf,
  type Read,
  record,
  text,
} from '../../../core/kinds';

const billingTotals = record({
  earned: figure,
  /** What of it has been paid out. */
  paid: figure,
});
export type BillingTotals = Read<typeof billingTotals>;

const billingSession = record({
  id: number,
  type: oneOf('chat', 'video').or('chat'),
  user_name: text,
  img: text,
  cost: maybe(figure),
  /** Only a "valid" session is billed. */
  state: text,
  time: instant,
});
export type BillingSession = Read<typeof billingSession>;

/**
 * The two lists are already separated by the server; the screens do not sort sessions by state.
 */
const billingMonth = record({
  validSessionMonth: list(billingSession, 'id'),
  invalidSessionMonth: list(billingSession, 'id'),
  earned: number,
});
export type BillingMonth = Read<typeof billingMonth>;

const earningsYear = record({
  year: number,
  amount: number,
  /** From 1. */
  months: list(record({ month: between(1, 12), amount: number }), 'month'),
});
export type EarningsYear = Read<typeof earningsYear>;

const earningsSummary = record({
  earn: list(earningsYear, 'year'),
  receive: list(earningsYear, 'year'),
});
export type EarningsSummary = Read<typeof earningsSummary>;

export const totalsKey = ['earnedPaidData'];
export const getTotalEarnedPaid = () => orNone(billingTotals, call('/billing'));

/**
 * getMonth counts from 0, which fits the index into MONTHS directly, while the request adds 1:
 * January 2024 has the key "dataJan, 2024" and the path /billing/1/2024.
 */
export const monthKey = (date: Date) => [`data${MONTHS[date.getMonth()]}, ${date.getFullYear()}`];

/** The month in which the date lies on this phone. */
export const getSessionMonth = (date: Date) =>
  orNone(billingMonth, call(path`/billing/${date.getMonth() + 1}/${date.getFullYear()}`));

/**
 * Does not match the month keys as a prefix, since key parts are compared whole.
 */
export const earningsKey = ['data'];
export const getData = () => orNone(earningsSummary, call('/billing/earn-receive'));
