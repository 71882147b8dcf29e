/*
 * Works out what an expert has earned, as totals, by year and month, and session by session for
 * one month. The routes all start from the same list of priced sessions, keep the valid ones as
 * billed, and narrow these further to what is paid out already. Nothing is stored: the figures are
 * computed anew for each request, in UTC.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  BillingMonth,
  BillingSession,
  BillingTotals,
  EarningsSummary,
  EarningsYear,
} from '../../app/provider/practice/money/api';
import type { Api } from '../api.ts';
import { experts } from '../care/experts.ts';
import type { Session } from '../care/meeting.ts';
import { meetings } from '../care/meetings.ts';
import type { Person } from '../people.ts';
import type { World } from '../world.ts';

interface Held {
  session: Session;
  time: Date;
  cost: number;
}

const BILLABLE = ['valid', 'invalid', 'disputed', 'pending', 'active', 'expired'];

/** The expert's sessions that have begun, the latest first, at the expert's price. */
function heldBy(world: World, { id }: Person): Held[] {
  // An expert without a price, or without one for this type of session, still gets rows, at a cost
  // of 0.
  const price = experts.find((expert) => expert.id === id)?.price;
  return meetings(world)
    .sessions.filter(
      ({ provider_id, state }) => provider_id === id && BILLABLE.includes(state ?? ''),
    )
    .map((session) => ({
      session,
      time: new Date(session.time ?? session.scheduled_at ?? session.requested),
      cost: price?.[session.type] ?? 0,
    }))
    .sort((a, b) => b.time.getTime() - a.time.getTime());
}

/**
 * Sums are taken over valid sessions; the other states of BILLABLE appear in the month's list
 * without an amount.
 */
const isBilled = ({ session }: Held) => session.state === 'valid';
const sum = (held: Held[]) => held.reduce((all, { cost }) => all + cost, 0);

/** A month is paid out in the middle of the next one. */
const isPaid = ({ time }: Held) =>
  Date.UTC(time.getUTCFullYear(), time.getUTCMonth() + 1, 15) <= Date.now();

/**
 * The cost is null unless the session is valid, so a row never shows money that the sums leave
 * out.
 */
function rowOf(world: World, { session, time, cost }: Held): Sent<BillingSession> {
  const { id, type, state, client_id } = session;
  const { name, image } = world.byId(client_id);
  return {
    id,
    type,
    state,
    user_name: name,
    img: image,
    cost: state === 'valid' ? cost : null,
    time: time.toISOString(),
  };
}

const yearOf = ({ time }: Held) => time.getUTCFullYear();
/**
 * Counts from 1, as the month in the route's path does; getUTCMonth counts from 0.
 */
const monthOf = ({ time }: Held) => time.getUTCMonth() + 1;
const distinct = (numbers: number[]) => [...new Set(numbers)];

/**
 * A Set keeps the order of first appearance, so years and months come out latest first because
 * heldBy has sorted that way. Sessions of 50 and 70 in March and 60 in January give a year of 180
 * with months 3 (120) and 1 (60).
 */
const yearsOf = (held: Held[]): EarningsYear[] =>
  distinct(held.map(yearOf)).map((year) => {
    const ofYear = held.filter((one) => yearOf(one) === year);
    const months = distinct(ofYear.map(monthOf)).map((month) => ({
      month,
      amount: sum(ofYear.filter((one) => monthOf(one) === month)),
    }));
    return { year, amount: sum(ofYear), months };
  });

/** What experts earn by the sessions that they have held. */
export function earnings(api: Api): void {
  api.on('GET /billing', ({ me, world }): Sent<BillingTotals> => {
    const billed = heldBy(world, me).filter(isBilled);
    return { earned: sum(billed), paid: sum(billed.filter(isPaid)) };
  });

  api.on('GET /billing/earn-receive', ({ me, world }): Sent<EarningsSummary> => {
    const billed = heldBy(world, me).filter(isBilled);
    // What is received stands under the month of the session, not under the month of the payout.
    return { earn: yearsOf(billed), receive: yearsOf(billed.filter(isPaid)) };
  });

  api.on('GET /billing/:month/:year', ({ me, world, params }): Sent<BillingMonth> => {
    const held = heldBy(world, me).filter(
      (one) => monthOf(one) === Number(params.month) && yearOf(one) === Number(params.year),
    );
    const billed = held.filter(isBilled);
    return {
      validSessionMonth: billed.map((one) => rowOf(world, one)),
      invalidSessionMonth: held.filter((one) => !isBilled(one)).map((one) => rowOf(world, one)),
      earned: sum(billed),
    };
  });
}
