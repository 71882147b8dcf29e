import type { PlanOrder } from '../../core/store';

/** Whether an order of the user covers a service, so that its home offers no plan for it. */
export type CoverRule = (orders: PlanOrder[], service: number) => boolean;

/** The order's entry for the service; the server may send its number as text. */
const entryFor = ({ active, services }: PlanOrder, service: number) =>
  active ? services?.find(({ service_id }) => Number(service_id) === service) : undefined;

export const isOrdered: CoverRule = (orders, service) =>
  orders.some((order) => entryFor(order, service));

/** A plan that is used up is offered again. */
export const hasQuota: CoverRule = (orders, service) =>
  orders.some((order) => {
    const { chats_remaining = 0, sessions_remaining = 0 } = entryFor(order, service) ?? {};
    return chats_remaining > 0 || sessions_remaining > 0;
  });

/** Only what is told in full counts: an entry that lacks one of its two numbers covers nothing. */
export const hasCountedQuota: CoverRule = (orders, service) =>
  orders.some(
    ({ active, services }) =>
      active &&
      services?.some(
        ({ service_id, sessions_remaining, chats_remaining }) =>
          Number(service_id) === service &&
          Number(sessions_remaining) + Number(chats_remaining) > 0,
      ),
  );
