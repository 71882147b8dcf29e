import type { Route } from '../../core/navigation/route';

export const prescriptionsRoutes = [
  { name: 'PrescriptionList' },
  { name: 'EditPrescription', app: 'provider' },
  { name: 'EditPrescriptionPatient', app: 'provider' },
  { name: 'AddPrescriptionMedicine', app: 'provider' },
  { name: 'SignatureScreen', app: 'provider' },
  { name: 'CreateMedicine', app: 'provider' },
  { name: 'PrescriptionMedicine', app: 'provider' },
] as const satisfies readonly Route[];
