import { DAY } from '../times.ts';

export interface Order {
  id: number;
  client_id: number;
  /** What was bought: "Care Complete". */
  name: string;
  type: 'B2B' | 'B2C' | 'TRIAL';
  /** The employer's invite code that it came by. */
  coupon?: string;
  /** In dollars. */
  price: number;
  /** Days from now: -50 to 40 runs since 50 days, for 40 more. */
  days: [from: number, to: number];
  /** False once it is marked inactive. */
  active: boolean;
  /** How many others may share it, and who does. */
  places: number;
  dependents: { order_id: number; name: string; email: string }[];
}

interface Sessions {
  total: number;
  taken: number;
}

/** What an order gives of one service, and who gives it. */
export interface Plan {
  order: Order;
  service_id: number;
  provider_id: number;
  chat: Sessions;
  video: Sessions;
  is_extendable: boolean;
  /** Bought from the expert directly. */
  is_provider_plan: boolean;
  is_provider_inactive: boolean;
  /** Where an employer takes requests for more sessions. */
  form_link: string;
  session_request_enabled: boolean;
  pending_request: boolean;
  chat_session_active: boolean;
  allowSwitch: boolean;
}

type NewOrder = Pick<Order, 'id' | 'client_id' | 'name'> & Partial<Order>;
type NewPlan = Pick<Plan, 'service_id' | 'provider_id'> & Partial<Plan>;

/** An order with what it gives: `order({ id, client_id, name }, { service_id, provider_id }, …)` */
export function order(about: NewOrder, ...plans: NewPlan[]): Plan[] {
  const whole: Order = {
    type: 'B2C',
    price: 120,
    days: [-50, 40],
    active: true,
    places: 0,
    dependents: [],
    ...about,
  };
  return plans.map((plan) => ({
    order: whole,
    chat: { total: 12, taken: 2 },
    video: { total: 4, taken: 1 },
    is_extendable: false,
    is_provider_plan: false,
    is_provider_inactive: false,
    form_link: '',
    session_request_enabled: false,
    pending_request: false,
    chat_session_active: false,
    allowSwitch: true,
    ...plan,
  }));
}

export const isOver = ({ days }: Order) => days[1] < 0;
export const left = ({ total, taken }: Sessions) => Math.max(0, total - taken);
const opened = Date.now();
/** An end of the order's time, as the app reads it. It is the same whenever the app asks. */
export const dayOf = (days: number) => new Date(opened + days * DAY).toISOString();
