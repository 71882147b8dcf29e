/*
 * Lists the orders of a client in two sections, active and expired. The route says which service
 * to start with, and in the provider edition also whose orders to show. Clients can then switch
 * the service in a menu, which changes the query's key and so loads or reuses another list.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { isProviderEdition } from '../../core/config/editions';
import { useParams } from '../../core/navigation/useParams';
import { typedUseSelector } from '../../core/store';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { ServiceMenu } from '../../ui/ServiceMenu';
import { PlanSections } from '../PlanSections';
import { getOrders, type OrderHistoryEntry, type OrdersWanted, ordersKey } from './api';
import { Order } from './Order';

/** What the client has bought. An expert sees what a client has bought of their service. */
export function Orders() {
  const { service_id, user_id } = useParams<'Orders'>();
  // A client's request never carries a user_id, even if the route has one.
  const wanted = isProviderEdition ? { service_id, user_id } : { service_id };
  // Opened anew for another service, it forgets what was chosen here.
  return <OrderHistory key={Object.values(wanted).join()} {...wanted} />;
}

function OrderHistory({ service_id = 0, user_id }: OrdersWanted) {
  // The route's service is only the first value; afterwards the menu decides, and 0 means all
  // services.
  const [chosen, choose] = useState(service_id);
  const services = typedUseSelector((state) => state.services);
  const wanted = { service_id: chosen, user_id };
  // Key and request are built from the same object, so a list cannot be stored under another
  // service or user.
  const orders = useQuery({ queryKey: ordersKey(wanted), queryFn: () => getOrders(wanted) });
  return (
    <Page
      title="Orders"
      size={24}
      choice={
        !isProviderEdition && <ServiceMenu services={services} chosen={chosen} onChoose={choose} />
      }
    >
      <Loaded
        query={orders}
        waiting={<Sections />}
        failed={(error, retry) => (
          <ErrorFallback message="Something went wrong" error={error} action={{ action: retry }} />
        )}
      >
        {(list) => <Sections orders={list} />}
      </Loaded>
    </Page>
  );
}

function Sections({ orders }: { orders?: OrderHistoryEntry[] }) {
  // While waiting there is no list, so cards is undefined, not an empty array. That keeps "still
  // loading" apart from "No orders found".
  const half = (title: string, isOver: boolean) => ({
    title,
    none: 'No orders found',
    cards: orders
      ?.filter(({ expired }) => expired === isOver)
      .map((order) => <Order key={order.order_id} order={order} />),
  });
  return <PlanSections running={half('Active', false)} over={half('Expired', true)} />;
}
