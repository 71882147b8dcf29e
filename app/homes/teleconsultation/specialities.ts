import type { QuickToolItem } from '../cards/quickTools';
import type { TeleconsultationService } from './api';

/** Leads to the user's specialist, or first to the choice of one. */
export const specialityOf = ({
  id,
  name,
  image,
  provider_id,
  room_id,
}: TeleconsultationService): QuickToolItem => ({
  title: name || 'Service',
  content: { image },
  ...(provider_id && room_id
    ? { screen: 'ChatBox', params: { room_id: Number(room_id) } }
    : { screen: 'PreferenceForm', params: { service_id: id } }),
});

/** Whether there is nothing left to buy. Without a list of all there may be. */
export const hasAllServices = (held: unknown[] | null = null, all: unknown[] | null = null) =>
  Boolean(all?.length) && (held?.length ?? 0) >= (all?.length ?? 0);
