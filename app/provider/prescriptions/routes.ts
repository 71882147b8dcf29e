import { number, optional, text } from '../../core/navigation/params';
import type { Route } from '../../core/navigation/route';

export const prescriptionsRoutes = [
  { name: 'PrescriptionList', params: { user_id: number, service_id: optional(number) } },
  { name: 'EditPrescription', params: { prescription_id: number }, app: 'provider' },
  { name: 'EditPrescriptionPatient', params: { prescription_id: number }, app: 'provider' },
  {
    name: 'AddPrescriptionMedicine',
    params: { medicine_id: number, prescription_id: number },
    app: 'provider',
  },
  { name: 'SignatureScreen', app: 'provider' },
  {
    name: 'CreateMedicine',
    params: { prescription_id: number, name: optional(text) },
    app: 'provider',
  },
  {
    name: 'PrescriptionMedicine',
    params: { prescription_medicine_id: number, prescription_id: number },
    app: 'provider',
  },
] as const satisfies readonly Route[];
