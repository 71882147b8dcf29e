import { call } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';

/** A kind of specialist that the user can consult. */
export interface TeleconsultationService {
  id: number;
  name?: string;
  image?: string;
  /** Both are there once the user has a specialist to write to. */
  provider_id?: number | null;
  room_id?: number | string | null;
}

/** Null stands for an answer that tells nothing of services. */
const servicesAt = async (path: string, failure: string) => {
  const answer = await call<TeleconsultationService[]>(path, { failure });
  return Array.isArray(answer) ? listOf(answer, 'id') : null;
};

/** Those that the user holds. Query key: ["teleconsultation-services"]. */
export const fetchServices = () => servicesAt('/user/teleconsultation', 'Failed to fetch services');

/** All that there are. Query key: ["teleconsultation-all-services"]. */
export const fetchAllTeleconsultationServices = () =>
  servicesAt('/user/teleconsultation/all', 'Failed to fetch all services');
