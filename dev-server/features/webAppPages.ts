/*
 * Turns a path of the web app into a page, a path to go to next, or undefined when it knows
 * neither. The links of the offers lead back here as /checkout/ and a number, which is the offer's
 * place in the list. The purchase becomes an order, and the billing page reads the orders back.
 * Invite codes are handed to joinPlan, and a refusal returns as text in the same form.
 */
import { dayOf, isOver, left } from '../care/order.ts';
import { addOrder, ordersOf } from '../care/orders.ts';
import {
  COACHING,
  FITNESS,
  NUTRITION,
  serviceOf,
  TELECONSULTATION,
  THERAPY,
} from '../care/services.ts';
import type { Person } from '../people.ts';
import { Refusal } from '../refusal.ts';
import { type Html, html } from '../sites/html.ts';
import type { World } from '../world.ts';
import { joinPlan } from './corporate.ts';

// What a client finds in the web app. What is bought or joined here is there in the phone app as well.

const OFFERS = [
  { name: 'Therapy Month', price: 90, days: 30, gives: [[THERAPY, 11]] },
  {
    name: 'Care Complete',
    price: 240,
    days: 90,
    gives: [
      [THERAPY, 11],
      [NUTRITION, 12],
    ],
  },
  { name: 'Fitness Month', price: 49, days: 30, gives: [[FITNESS, 14]] },
  { name: 'New Job', price: 130, days: 60, gives: [[COACHING, 15]] },
  { name: 'Specialists from afar', price: 60, days: 30, gives: [[TELECONSULTATION, 11]] },
] as const;

const namesOf = (services: readonly number[]) =>
  services.map((id) => serviceOf(id).name).join(' and ');
const day = (days: number) => dayOf(days).slice(0, 10);

const plans = (): Html =>
  html`<section>${OFFERS.map(
    ({ name, price, days, gives }, i) =>
      html`<a href="/checkout/${i}"><b>${name}</b><br><small>${namesOf(gives.map(([id]) => id))}, ${days} days, $${price}</small></a>`,
  )}</section>`;

function billing(world: World, person: Person): Html {
  const orders = ordersOf(world, person.id);
  if (orders.length === 0) return html`<p>You have bought nothing yet.</p>${plans()}`;
  return html`<section>${orders.map(
    ({ order, plans }) =>
      html`<p><b>${order.name}</b>${isOver(order) && ' (over)'}<br>
<small>#${order.id}, $${order.price}, ${day(order.days[0])} to ${day(order.days[1])}<br>
${plans.map(({ service_id, video }) => html`${serviceOf(service_id).name}: ${left(video)} calls left<br>`)}</small></p>`,
  )}</section>`;
}

/**
 * The form names no method, so the browser sends it by GET and the code comes back as ?code= on
 * this same path. Without a refusal the usual hint stands in its place.
 */
const invite = (code = '', refusal?: string): Html => html`<form action="/corporate-invite">
<p>${refusal ?? 'Your employer may have given you a code.'}</p>
<p><input name="code" placeholder="Invite code" aria-label="Invite code" value="${code}"></p>
<button class="button">Join</button></form>`;

/** What stands on a page of the web app, or where it leads on to. */
export function webAppPage(
  world: World,
  person: Person,
  path: string,
  query: URLSearchParams,
): Html | string | undefined {
  // A path that does not match makes this OFFERS[NaN], which is undefined, so the checks below
  // take over. The same holds for a digit without an offer, such as /checkout/7, while /checkout/1
  // is Care Complete.
  const offer = OFFERS[Number(/^\/checkout\/(\d)$/.exec(path)?.[1])];
  if (offer) {
    const { name, price, days, gives } = offer;
    const services = gives.map(([service_id, provider_id]) => ({ service_id, provider_id }));
    const about = { id: world.nextId(), client_id: person.id, name, price };
    addOrder(world, { ...about, days: [0, days] }, ...services);
    // The new path has no digit at its end, so loading it again buys nothing more.
    return '/checkout/payment-success';
  }
  // /plans/all matches, and so does a path that ends in -plan, but /plans alone does not.
  if (/^\/plans\/|-plan$/.test(path)) return plans();
  if (path === '/billing') return billing(world, person);
  if (path !== '/corporate-invite') return undefined;
  const code = query.get('code');
  if (!code) return invite(person.offer);
  try {
    joinPlan(world, person, code);
    return html`<p>Welcome! Your plan is open in the app.</p>`;
  } catch (error) {
    // A Refusal is shown to the person, with the typed code still in the field; other errors go on
    // up.
    if (error instanceof Refusal) return invite(code, error.message);
    throw error;
  }
}
