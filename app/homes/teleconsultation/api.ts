import { call } from '../../core/http/call';
import { id, list, maybe, number, type Read, record, text } from '../../core/kinds';

/** A kind of specialist that the user can consult. */
export const teleconsultationService = record({
  id: number,
  name: text,
  image: text,
  /** Both are there once the user has a specialist to write to. */
  provider_id: maybe(number),
  room_id: maybe(id),
});
export type TeleconsultationService = Read<typeof teleconsultationService>;

const services = list(teleconsultationService, 'id');
/** Null stands for an answer that tells nothing of services. */
const servicesAt = async (path: string, failure: string) =>
  services.read(await call(path, { failure })) ?? null;

/** Those that the user holds. Query key: ["teleconsultation-services"]. */
export const fetchServices = () => servicesAt('/user/teleconsultation', 'Failed to fetch services');

/** All that there are. Query key: ["teleconsultation-all-services"]. */
export const fetchAllTeleconsultationServices = () =>
  servicesAt('/user/teleconsultation/all', 'Failed to fetch all services');
