import { lookInTime } from '../../core/http/look';
import type { Page } from '../../core/http/pages';
import { readSoon } from '../../core/http/readAgain';
import { carriedOver, isSame, type ListChanges, saveOver } from '../../core/http/saveOver';
import { sendOnce } from '../../core/http/sendOnce';
import { takeAway } from '../../core/http/takeAway';
import { type Id, store } from '../../core/store';
import {
  add_prescription_medicine,
  create_field_value,
  createMedicine,
  delete_prescription_field_value,
  delete_prescription_medicine,
  get_field_value,
  get_medicine_list,
  get_prescription,
  get_prescription_list,
  get_prescription_medicine,
  submit_prescription,
  update_prescription,
} from './api';
import { joinValues, splitValues } from './editor/fields';
import { strengthOf } from './names';
import { editorQuery } from './queries';
import type { CustomField, MedicineName, NewMedicine, OwnMedicine, Prescription } from './records';

/** A list that is one text: with what was put in and taken out, over what it holds by now. */
export const changeText = (id: Id, name: CustomField, changes: ListChanges<string>) =>
  saveOver(
    {
      key: ['prescription', id],
      read: async () => (await get_prescription(id))[name] || null,
    },
    (text) => joinValues(carriedOver(changes, splitValues(text))),
    (text) => update_prescription(id, { [name]: text }),
  );

export const removeValue = (id: Id, valueId: Id) =>
  takeAway(() => delete_prescription_field_value(id, valueId), editorQuery(id).queryKey);

export const removeMedicine = (prescribedId: Id) =>
  takeAway(() => delete_prescription_medicine(prescribedId));

/** A server may trim a name, or write it in capitals. */
const isAlike = (typed: string, stored: string) =>
  typed.trim().toLowerCase() === stored.trim().toLowerCase();

/** The first row that is meant. No page behind it is asked for. */
async function findRow<Row>(
  read: (page: number) => Promise<Page<Row>>,
  isMeant: (row: Row) => boolean,
): Promise<Row | undefined> {
  for (let page = 1; ; page += 1) {
    const { rows, isLast } = await read(page);
    const row = rows.find(isMeant);
    if (row || isLast) return row;
  }
}

const inAnyOrder = (doses: unknown[][]) => doses.map((dose) => dose.join(' ')).sort();

interface Prescribing {
  prescription: Id;
  name: MedicineName;
  medicine: NewMedicine;
  /** The same doses in words, as the server tells them of what is prescribed. */
  doses: { amount: number; time: string; event: string }[];
  /** What was prescribed before the form was opened. */
  before: Id[];
}

/** The id of what has been prescribed in this way. */
async function idOf({ prescription, name, medicine, doses, before }: Prescribing) {
  const wished = inAnyOrder(doses.map(({ amount, time, event }) => [amount, time, event]));
  for (const row of (await get_prescription(prescription)).medicine) {
    const { product_name } = row.medicine;
    if (
      before.includes(row.id) ||
      product_name !== name.product_name ||
      strengthOf(row.medicine) !== strengthOf(name)
    ) {
      continue;
    }
    const { dosage, ...one } = await get_prescription_medicine(row.id);
    if (
      isAlike(one.medicine.dosage_type, name.dosage_type) &&
      one.duration === medicine.duration &&
      one.duration_type === medicine.duration_type &&
      isSame(
        inAnyOrder(dosage.map(({ amount, time, event }) => [amount, time.name, event.name])),
        wished,
      )
    ) {
      return row.id;
    }
  }
  return undefined;
}

export const prescribe = sendOnce({
  send: ({ prescription, medicine }: Prescribing) =>
    add_prescription_medicine(prescription, medicine),
  find: idOf,
});

/** For a dose that is corrected: the client would take both. Nothing else may be added unless it is gone. */
export async function takeBack(tried: Prescribing): Promise<void> {
  const id = await lookInTime(idOf(tried));
  if (id !== undefined) await removeMedicine(id);
}

/** Enters a medicine in the catalogue, which belongs to everybody. */
export const enterMedicine = sendOnce<{ prescription: Id; form: OwnMedicine }, { id: Id }>({
  send: ({ form }) => createMedicine(form),
  async find({ prescription, form }) {
    const { service_id, patient } = await get_prescription(prescription);
    const search = {
      service_id,
      country_code: patient.country_code,
      prescription_id: prescription,
      query: form.name.trim(),
      size: 20,
    };
    return findRow(
      (page) => get_medicine_list({ ...search, page }),
      // One of another form or strength is another medicine, whatever its name.
      (one) =>
        isAlike(form.name, one.product_name) &&
        isAlike(form.salt, one.drug_name) &&
        isAlike(form.manufacturedBy, one.manufacture_name) &&
        isAlike(form.dosageType, one.dosage_type) &&
        !one.strength,
    );
  },
});

interface NewValue {
  field: Id;
  name: string;
  /** Where the field's values are looked up. */
  search: Omit<Parameters<typeof get_field_value>[0], 'field_id' | 'query' | 'page' | 'size'>;
}

/** The same for a value of a field. */
export const enterValue = sendOnce<NewValue, { id: Id }>({
  send: ({ field, name }) => create_field_value(field, { name }),
  find: ({ field, name, search }) =>
    findRow(
      (page) => get_field_value({ ...search, field_id: field, query: name, size: 20, page }),
      (one) => isAlike(name, one.name),
    ),
});

const byId = <Row extends { id: Id }>(rows: Row[]) =>
  [...rows].sort((a, b) => String(a.id).localeCompare(String(b.id)));
/** All that a prescription says. The address of a picture may be a new one each time that it is read. */
const wordsOf = ({ field, medicine, patient: { user, ...patient }, ...texts }: Prescription) => [
  texts,
  patient,
  byId(field.flatMap(({ values }) => values)),
  byId(medicine),
];

const isIssued = async (id: Id, service_id: number) =>
  (
    await findRow(
      (page) =>
        get_prescription_list({
          service_id,
          provider_id: store.getState().user?.id,
          page,
          size: 20,
        }),
      (one) => one.id === id,
    )
  )?.completed;

/** Issues a prescription as its expert sees it. One that was changed elsewhere is shown first. */
export async function issue(id: Id, seen: Prescription): Promise<void> {
  if (!isSame(wordsOf(await lookInTime(get_prescription(id))), wordsOf(seen))) {
    await readSoon(editorQuery(id).queryKey);
    throw new Error(
      'This prescription was changed elsewhere. Please check it before you submit it.',
    );
  }
  try {
    await submit_prescription(id);
  } catch (error) {
    // The answer alone may have got lost, now or at an earlier try, which the server refuses to repeat.
    if (!(await lookInTime(isIssued(id, seen.service_id)).catch(() => false))) throw error;
  }
}
