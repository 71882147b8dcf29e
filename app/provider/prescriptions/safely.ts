import { arrive } from '../../core/http/arrive';
import { carriedOver, type ListChanges, saveOver } from '../../core/http/saveOver';
import {
  add_prescription_field_value,
  add_prescription_medicine,
  create_prescription,
  createMedicine,
  delete_prescription_field_value,
  delete_prescription_medicine,
  get_medicine_list,
  get_prescription,
  get_prescription_list,
  submit_prescription,
  update_prescription,
} from './api';
import { joinValues, splitValues } from './editor/fields';
import { strengthOf } from './names';
import type { CustomField, MedicineName, NewMedicine, OwnMedicine } from './records';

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
      queryKey: ['prescription', id],
      queryFn: () => get_prescription(id),
      select: (prescription) => prescription[name] ?? null,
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
  arrive(
    () => delete_prescription_field_value(id, valueId),
    async () => !(await valuesOf(id)).some((one) => one.id === valueId),
  );

const medicinesOf = async (id: number, isMeant: (medicine: MedicineName) => boolean = () => true) =>
  (await get_prescription(id)).medicine
    .filter(({ medicine }) => isMeant(medicine))
    .map((prescribed) => prescribed.id);

export const removeMedicine = (id: number, prescribedId: number) =>
  arrive(
    () => delete_prescription_medicine(prescribedId),
    async () => !(await medicinesOf(id)).includes(prescribedId),
  );

/**
 * Prescribes a medicine for one opening of its screen. What an earlier press may have stored unheard
 * gives way to what is sent now: the expert can have changed the dose since then.
 */
export function prescriber(id: number) {
  let before: number[] | undefined;
  return async (medicine: NewMedicine, name: MedicineName): Promise<void> => {
    // Something else can have been added on another phone, and stays.
    const isSame = (one: MedicineName) =>
      one.product_name === name.product_name && strengthOf(one) === strengthOf(name);
    const added = async (known: number[]) =>
      (await medicinesOf(id, isSame)).filter((one) => !known.includes(one));
    if (before) for (const stray of await added(before)) await removeMedicine(id, stray);
    const known = before ?? (await medicinesOf(id));
    before = known;
    await arrive(
      () => add_prescription_medicine(id, medicine),
      async () => (await added(known)).length > 0,
    );
  };
}

/** Another try takes what the first may have left in the catalogue, which belongs to everybody. */
export async function enterMedicine(id: number, form: OwnMedicine, isAgain: boolean) {
  if (isAgain) {
    const { service_id, patient } = await get_prescription(id);
    const { rows } = await get_medicine_list({
      service_id,
      country_code: patient.country_code ?? '',
      prescription_id: id,
      query: form.name,
      page: 1,
      size: 10,
    });
    // One of another form or strength is another medicine, whatever its name.
    const known = rows.find(
      (one) =>
        one.product_name === form.name &&
        (one.drug_name ?? '') === form.salt &&
        (one.manufacture_name ?? '') === form.manufacturedBy &&
        (one.dosage_type ?? '') === form.dosageType &&
        !one.strength,
    );
    if (known) return known;
  }
  return createMedicine(form);
}

/** Another try goes on with the empty prescription that the first may have begun. */
export async function beginPrescription(
  user_id: number,
  service_id: number | undefined,
  isAgain: boolean,
): Promise<{ id: number }> {
  if (isAgain) {
    const { rows } = await get_prescription_list({ page: 1, size: 10, user_id, service_id });
    const begun = rows.find(({ completed, complaint }) => !completed && !complaint);
    // An older one may hold medicines or a diagnosis, which nobody expects on a new prescription.
    if (begun) {
      const { medicine, field } = await get_prescription(begun.id);
      if (medicine.length === 0 && field.every(({ values }) => values.length === 0)) return begun;
    }
  }
  return create_prescription(user_id, service_id);
}

export const issue = (id: number) =>
  arrive(
    () => submit_prescription(id),
    async () => {
      const { rows } = await get_prescription_list({ page: 1, size: 50 });
      return rows.some((one) => one.id === id && one.completed);
    },
  );
