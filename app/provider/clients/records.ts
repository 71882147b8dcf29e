import { instant, list, number, type Read, record, text } from '../../core/kinds';

/** A client who asks for the signed-in expert. The start-up answer brings those that wait. */
const clientRequest = record({
  ID: number,
  /** "pending", "accepted", "rejected" or "missed". */
  status: text,
  /** "user" when the client made the request. */
  sent_by: text,
  created_at: instant,
  user: record({ name: text, img: text }),
  service: record({ service_name: text }),
  preference: record({ service_lookup: text, gender: text, language: text, country: text }),
  /** The period of the client's plan. */
  order: record({ plan_start: text, plan_end: text }),
  /** In dollars; the local ones are in the client's currency. */
  price: number,
  price_local: number,
  next_order_price: number,
  next_order_price_local: number,
  currency: record({ code: text }),
});
export const clientRequests = list(clientRequest, 'ID');
export type ClientRequest = Read<typeof clientRequest>;

/** A client looks for an expert, as a push message tells. */
export interface Bulletin {
  /** What the client needs, as JSON. */
  message_data: string;
}
