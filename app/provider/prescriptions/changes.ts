import { allRows } from '../../core/http/allRows';
import { arrive, isGone, takeAway } from '../../core/http/arrive';
import { once } from '../../core/http/once';
import { carriedOver, type ListChanges, saveOver } from '../../core/http/saveOver';
import {
  add_prescription_field_value,
  add_prescription_medicine,
  create_field_value,
  create_prescription,
  createMedicine,
  delete_prescription_field_value,
  delete_prescription_medicine,
  get_field_value,
  get_medicine_list,
  get_medicine_params,
  get_prescription,
  get_prescription_list,
  get_prescription_medicine,
  submit_prescription,
  update_prescription,
} from './api';
import { joinValues, splitValues } from './editor/fields';
import { strengthOf } from './names';
import type {
  CustomField,
  MedicineName,
  MedicineParams,
  Named,
  NewMedicine,
  OwnMedicine,
  PrescribedMedicine,
  Prescription,
} from './records';

// Changes whose answer may get lost. The expert presses again, and nothing may be prescribed twice.

/** Or it would be issued in a language that the editor does not show. */
export const translateInto = (id: number, language_code: string) =>
  arrive(
    () => update_prescription(id, { language_code }),
    async () => (await get_prescription(id)).language_code === language_code,
  );

/** A list that is one text: with what was put in and taken out, over what it holds by now. */
export const changeText = (id: number, name: CustomField, changes: ListChanges<string>) =>
  saveOver(
    {
      key: ['prescription', id],
      read: async () => (await get_prescription(id))[name] || null,
    },
    (text) => joinValues(carriedOver(changes, splitValues(text))),
    (text) => update_prescription(id, { [name]: text }),
  );

const valuesOf = async (id: number) =>
  (await get_prescription(id)).field.flatMap(({ values }) => values);

export const addValue = (id: number, value: { id: number; notes: string | null }) =>
  arrive(
    () => add_prescription_field_value(id, value),
    async () =>
      (await valuesOf(id)).some(
        (one) => one.id === value.id && (one.notes || null) === value.notes,
      ),
  );

export const removeValue = (id: number, valueId: number) =>
  takeAway(() => delete_prescription_field_value(id, valueId));

export const removeMedicine = (prescribedId: number) =>
  arrive(
    () => delete_prescription_medicine(prescribedId),
    () => isGone(get_prescription_medicine(prescribedId)),
  );

interface Prescribing {
  prescription: number;
  medicine: NewMedicine;
  name: MedicineName;
  /** When its form was opened. Opened anew it prescribes another one, which can be of the same name. */
  opened: number;
}

/**
 * Prescribes a medicine. What an earlier press has stored unheard gives way to what is sent now: the
 * expert can have changed the dose since then.
 */
export const prescribe = once({
  send: ({ prescription, medicine }: Prescribing) =>
    add_prescription_medicine(prescription, medicine),
  async alike({ prescription, medicine, name }) {
    const [{ medicine: prescribed }, params] = await Promise.all([
      get_prescription(prescription),
      get_medicine_params(prescription),
    ]);
    const named = prescribed.filter(
      (one) =>
        one.medicine.product_name === name.product_name &&
        strengthOf(one.medicine) === strengthOf(name),
    );
    const whole = await Promise.all(named.map(({ id }) => get_prescription_medicine(id)));
    return named.filter((_, n) => isDosedAs(medicine, params, whole[n])).map(({ id }) => id);
  },
  about: ({ prescription, medicine, opened }) =>
    JSON.stringify([prescription, medicine.medicine_id, opened]),
  async changed(_, stray) {
    await removeMedicine(Number(stray));
  },
});

function isDosedAs(sent: NewMedicine, params: MedicineParams, stored?: PrescribedMedicine) {
  const nameIn = (list: Named[], id: number) => list.find((one) => one.id === id)?.name;
  return (
    stored?.duration === sent.duration &&
    stored.duration_type === sent.duration_type &&
    stored.notes === (sent.notes ?? '') &&
    stored.dosage.length === sent.dosage.length &&
    sent.dosage.every(({ amount, time_id, event_id }) =>
      stored.dosage.some(
        (row) =>
          row.amount === amount &&
          row.time.name === nameIn(params.times, time_id) &&
          row.event.name === nameIn(params.events, event_id),
      ),
    )
  );
}

/** Enters a medicine in the catalogue, which belongs to everybody. */
export const enterMedicine = once({
  send: ({ form }: { prescription: number; form: OwnMedicine }) => createMedicine(form),
  async alike({ prescription, form }) {
    const { service_id, patient } = await get_prescription(prescription);
    const search = {
      service_id,
      country_code: patient.country_code,
      prescription_id: prescription,
      query: form.name,
      size: 20,
    };
    return (await allRows((page) => get_medicine_list({ ...search, page }), 1))
      .filter(
        (one) =>
          one.product_name === form.name &&
          one.drug_name === form.salt &&
          one.manufacture_name === form.manufacturedBy &&
          one.dosage_type === form.dosageType &&
          !one.strength,
      )
      .map(({ id }) => id);
  },
  found: (id) => ({ id: Number(id) }),
});

interface NewValue {
  field: number;
  name: string;
  /** Where the field's values are looked up. */
  search: Omit<Parameters<typeof get_field_value>[0], 'field_id' | 'query' | 'page' | 'size'>;
}

/** The same for a value of a field. */
export const enterValue = once({
  send: ({ field, name }: NewValue) => create_field_value(field, { name }),
  async alike({ field, name, search }) {
    const asked = { ...search, field_id: field, query: name, size: 20 };
    const rows = await allRows((page) => get_field_value({ ...asked, page }), 1);
    return rows.filter((one) => one.name === name).map(({ id }) => id);
  },
  found: (id) => ({ id: Number(id) }),
});

interface Client {
  user_id: number;
  service_id: number | undefined;
}

/** Begins a prescription. Another try goes on with the empty one that the first may have begun. */
export const beginPrescription = once({
  send: ({ user_id, service_id }: Client) => create_prescription(user_id, service_id),
  async alike(client) {
    const rows = await allRows((page) => get_prescription_list({ ...client, page, size: 20 }), 1);
    const begun = rows.filter(({ completed, complaint }) => !completed && !complaint);
    const whole = await Promise.all(begun.map(({ id }) => get_prescription(id)));
    // Nobody expects medicines or a diagnosis on a new prescription.
    const isEmpty = ({ medicine, field }: Prescription) =>
      medicine.length === 0 && field.every(({ values }) => values.length === 0);
    return whole.filter(isEmpty).map(({ id }) => id);
  },
  found: (id) => ({ id: Number(id) }),
});

export const issue = (id: number) =>
  arrive(
    () => submit_prescription(id),
    async () => {
      const rows = await allRows((page) => get_prescription_list({ page, size: 50 }), 1);
      return rows.some((one) => one.id === id && one.completed);
    },
  );
