/*
 * Lists the screens for prescriptions as route entries: a name, the kinds of the parameters where
 * there are some, and a function that gives the component. Each `require` stands inside its
 * `screen` function, so a screen's module is loaded when that function is called and not when this
 * list is imported. `as const satisfies` checks the entries against `Route` and still keeps the
 * literal names and parameter kinds for whoever derives types from them.
 */
import { id, maybe, number, text } from '../../core/navigation/params';
import type { Route } from '../../core/navigation/route';

/**
 * `PrescriptionList` alone has no `app`, and `SignatureScreen` alone takes no parameters.
 */
export const prescriptionsRoutes = [
  {
    name: 'PrescriptionList',
    params: { user_id: number, service_id: maybe(number) },
    screen: () => require('./list/UserPrescriptionList').UserPrescriptionList,
  },
  {
    name: 'EditPrescription',
    params: { prescription_id: id },
    app: 'provider',
    screen: () => require('./editor/EditPrescription').EditPrescription,
  },
  {
    name: 'EditPrescriptionPatient',
    params: { prescription_id: id },
    app: 'provider',
    screen: () => require('./patient/EditPrescriptionPatient').EditPrescriptionPatient,
  },
  {
    name: 'AddPrescriptionMedicine',
    params: { medicine_id: id, prescription_id: id },
    app: 'provider',
    screen: () => require('./medicines/AddMedicine').AddMedicine,
  },
  {
    name: 'SignatureScreen',
    app: 'provider',
    screen: () => require('./signature/SignatureScreen').SignatureScreen,
  },
  {
    name: 'CreateMedicine',
    params: { prescription_id: id, name: maybe(text) },
    app: 'provider',
    screen: () => require('./medicines/CreateMedicine').CreateMedicine,
  },
  {
    name: 'PrescriptionMedicine',
    params: { prescription_medicine_id: id, prescription_id: id },
    app: 'provider',
    screen: () => require('./medicines/PrescriptionMedicine').PrescriptionMedicine,
  },
] as const satisfies readonly Route[];
