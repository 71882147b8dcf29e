import { queryOptions } from '@tanstack/react-query';
import { queryClient } from '../../core/http/queryClient';
import type { Id } from '../../core/store';
import {
  get_medicine,
  get_medicine_params,
  get_patient_params,
  get_prescription,
  get_prescription_language_code,
  get_prescription_medicine,
  get_prescription_params,
  get_prescription_patient,
  get_signature,
} from './api';
import { ADD_MEDICINE, EDITOR, getTexts, PATIENT, PRESCRIBED_MEDICINE } from './texts';

export const LISTS = ['prescription-list'];
const medicinesKey = (id: Id) => ['add-medicine', id];

/**
 * Read when a screen opens and after each change. Only the editor is read whenever the user comes back,
 * and waits while it is: nobody types there.
 */
const ON_OPENING = { staleTime: Number.POSITIVE_INFINITY, refetchOnMount: 'always' } as const;

export const editorQuery = (id: Id) =>
  queryOptions({
    ...ON_OPENING,
    queryKey: ['edit_prescription', id],
    queryFn: async () => {
      const prescription = await get_prescription(id);
      const [prescription_params, translation] = await Promise.all([
        get_prescription_params(prescription.language_code),
        getTexts(EDITOR, prescription.language_code),
      ]);
      return { prescription, prescription_params, translation };
    },
  });

/** The medicines that the editor shows. */
export const prescribedIn = (id: Id): Id[] =>
  queryClient.getQueryData(editorQuery(id).queryKey)?.prescription.medicine.map((one) => one.id) ??
  [];

export const signatureQuery = queryOptions({
  queryKey: ['doctorSignature'],
  queryFn: get_signature,
});

export const medicineQuery = (id: Id, medicineId: Id) =>
  queryOptions({
    ...ON_OPENING,
    queryKey: [...medicinesKey(id), medicineId],
    queryFn: async () => {
      const { language_code } = await get_prescription_language_code(id);
      const [medicine, medicine_params, translation] = await Promise.all([
        get_medicine(medicineId),
        get_medicine_params(id),
        getTexts(ADD_MEDICINE, language_code),
      ]);
      return { medicine, medicine_params, translation };
    },
  });

export const prescribedQuery = (id: Id, prescribedId: Id) =>
  queryOptions({
    ...ON_OPENING,
    queryKey: ['prescription_medicine', prescribedId],
    queryFn: async () => {
      const { language_code } = await get_prescription_language_code(id);
      const [prescription_medicine, translation] = await Promise.all([
        get_prescription_medicine(prescribedId),
        getTexts(PRESCRIBED_MEDICINE, language_code),
      ]);
      return { prescription_medicine, translation };
    },
  });

export const patientQuery = (id: Id) =>
  queryOptions({
    ...ON_OPENING,
    queryKey: ['prescription-patient', id],
    queryFn: async () => {
      const [patient, params, { language_code }] = await Promise.all([
        get_prescription_patient(id),
        get_patient_params(),
        get_prescription_language_code(id),
      ]);
      return { patient, params, translation: await getTexts(PATIENT, language_code) };
    },
  });

/**
 * All changes of one prescription have this mutation key: it is not issued while one of them runs, or
 * it would go out with what the expert has just taken out.
 */
export const changesOf = (id: Id) => ['prescription-change', id];

/**
 * Of these, the ones that the editor waits for, also when their form was closed before the answer. A
 * medicine that does not show yet would be prescribed again.
 */
export const awaitedOf = (id: Id) => [...changesOf(id), 'awaited'];

/** After a change: the editor shows it, and so does every list when it is seen again. */
export function refreshPrescription(id: Id): Promise<void> {
  void queryClient.invalidateQueries({ queryKey: LISTS });
  return queryClient.invalidateQueries({ queryKey: editorQuery(id).queryKey });
}

/** After a change of the language, which all that has been read of the prescription was in. */
export function readInNewLanguage(id: Id): void {
  void queryClient.invalidateQueries({ queryKey: LISTS });
  queryClient.removeQueries({ queryKey: medicinesKey(id) });
  queryClient.removeQueries({ queryKey: patientQuery(id).queryKey });
  void queryClient.resetQueries({ queryKey: editorQuery(id).queryKey });
}
