/** A client who asks for the signed-in expert. The start-up answer brings those that wait. */
export interface ClientRequest {
  ID: number;
  status: 'pending' | 'accepted' | 'rejected' | 'missed';
  /** "user" when the client made the request. */
  sent_by: string;
  created_at: string;
  accepted_at?: string;
  user?: { name: string; img?: string };
  service?: { service_name: string };
  preference?: { service_lookup: string; gender: string; language: string; country: string };
  /** The period of the client's plan. */
  order?: { plan_start: string; plan_end: string };
  /** In dollars; the local ones are in the client's currency. */
  price?: number;
  price_local?: number;
  next_order_price?: number;
  next_order_price_local?: number;
  currency?: { code: string };
}

/** A client looks for an expert, as a push message tells. */
export interface Bulletin {
  /** What the client needs, as JSON. */
  message_data: string;
}
