/*
 * Lets experts fill in a prescription and search the catalogues behind it. The checks given with a
 * route describe the body it expects, and the handlers add the rules that depend on stored data.
 * Handlers that change a prescription get it through open, the one that reads its language goes
 * through written, and both are given the signed-in person. New values and medicines join the
 * world's catalogue, while a prescription keeps their ids along with its own notes and dosages.
 */
import type { Sent } from '../../app/core/kinds';
import type { Id } from '../../app/core/store/sameId';
import type {
  FieldValue,
  MedicineParams,
  PrescribedMedicine,
} from '../../app/provider/prescriptions/records';
import { type Api, done } from '../api.ts';
import { pageOf } from '../paging.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import {
  type Check,
  filled,
  listOf,
  moment,
  nullable,
  number,
  oneOf,
  optional,
  record,
  text,
} from '../shape.ts';
import type { World } from '../world.ts';
import { bloodGroups, countries, events, fields, times } from './prescriptionCatalogue.ts';
import { inLanguage, type Words } from './prescriptionTexts.ts';
import { isOf, medicineOf, newId, open, prescribing, written } from './prescriptionWorld.ts';
import { formOf } from './uploads.ts';

/**
 * Whole numbers from zero up: 0 passes, 1.5 and "3" do not.
 */
const count: Check<number> = (value): value is number =>
  Number.isInteger(value) && number(value) && value >= 0;
/**
 * Unlike a count this allows fractions, so half a tablet can be entered as 0.5.
 */
const amount: Check<number> = (value): value is number => number(value) && value >= 0;
/** Those of prescriptions are numbers or text. */
const id: Check<Id> = (value): value is Id => number(value) || filled(value);
/**
 * Makes a check that accepts exactly the ids of a list, so a new time or event is accepted as soon
 * as it stands in the catalogue.
 */
const one = (list: { id: number }[]): Check<number> => oneOf(...list.map(({ id }) => id));

/** Finds what is typed anywhere in a name. */
const holds = (sought: string | undefined, ...names: (string | null | undefined)[]) =>
  names
    .join('\n')
    .toLowerCase()
    .includes((sought ?? '').trim().toLowerCase());

/** The prescribed medicine with its prescription. */
function prescribed(world: World, me: Person, id: string) {
  // The address names the medicine alone, so all prescriptions are searched. An entry on another
  // expert's prescription leads to the same 404 as one that does not exist.
  for (const prescription of prescribing(world).prescriptions) {
    const medicine = prescription.medicines.find(isOf(id));
    if (medicine && prescription.provider_id === me.id) return { prescription, medicine };
  }
  throw refuse(404, 'This medicine is not on the prescription');
}

const named = (list: { id: number; names: Words }[], language: string) =>
  list.map(({ id, names }) => ({ id, name: inLanguage(names, language) }));

/** What stands on a prescription, and the catalogues that it comes from. */
export function prescriptionEntries(api: Api): void {
  api.on(
    'GET /prescription/user-prescription/field/:fieldId/value',
    ({ world, params, query }): Sent<FieldValue[]> => {
      const { language_code = 'en' } = query;
      const found = prescribing(world)
        .values.filter(({ field_id }) => field_id === Number(params.fieldId))
        .map(({ id, names }) => ({ id, name: inLanguage(names, language_code) }));
      // The search runs on the names in the requested language. Without a search text everything
      // matches, since any name contains the empty text.
      return pageOf(
        found.filter(({ name }) => holds(query.query, name)),
        query,
        1,
        10,
      );
    },
  );
  api.on(
    'POST /prescription/user-prescription/field/:fieldId/value',
    { name: filled },
    ({ world, params, body: { name } }): Sent<FieldValue> => {
      const field_id = Number(params.fieldId);
      // Checked before anything is added, as a value with an unknown field would never be shown
      // under a heading.
      if (!fields.some(({ id }) => id === field_id)) throw refuse(404, 'There is no such field');
      // The expert types one name, which stands for all three languages, so looking it up works as
      // for the built-in values.
      const value = { id: newId(world), field_id, names: [name, name, name] as const };
      prescribing(world).values.push(value);
      return { id: value.id, name };
    },
  );
  api.on(
    'POST /prescription/user-prescription/:id/field/value',
    { field_value: record({ id, notes: nullable(filled) }) },
    ({ me, world, params, body: { field_value } }) => {
      const prescription = open(world, me, params.id);
      const value = prescribing(world).values.find(isOf(field_value.id));
      if (!value) throw refuse(404, 'There is no such value');
      // Both come from the catalogue and not from the request. The id may arrive as text, while
      // the strict comparison below needs it in its stored form.
      const { id, field_id } = value;
      // Choosing a value a second time replaces its notes and moves it to the end instead of
      // listing it twice.
      prescription.values = [
        ...prescription.values.filter((one) => one.id !== id),
        { id, field_id, notes: field_value.notes },
      ];
      return done;
    },
  );
  api.on(
    'DELETE /prescription/user-prescription/:id/field/value',
    { field_value_id: id },
    ({ me, world, params, body }) => {
      const prescription = open(world, me, params.id);
      const left = prescription.values.filter((one) => !isOf(body.field_value_id)(one));
      // Equal lengths mean that the filter removed nothing, so the value was not there.
      if (left.length === prescription.values.length) {
        throw refuse(404, 'This value is not on the prescription');
      }
      prescription.values = left;
      return done;
    },
  );

  // Product and drug name are both searched, so "sertra" finds Sertalin by way of Sertraline.
  // Medicines tied to certain countries are left out when the request names no country.
  api.on('GET /prescription/medicine', ({ world, query }) =>
    pageOf(
      prescribing(world).medicines.filter(
        ({ product_name, drug_name, countries }) =>
          holds(query.query, product_name, drug_name) &&
          (!countries || countries.includes(query.country_code ?? '')),
      ),
      query,
      1,
      10,
    ),
  );
  api.on('GET /prescription/medicine/:id', ({ world, params }) => medicineOf(world, params.id));
  api.on('POST /prescription/create-medicine', async ({ world, request }) => {
    const form = await formOf(request);
    const part = (name: string) => form.get(name)?.toString();
    const product_name = part('name');
    // Spaces alone do not count as a name, but a valid name is stored just as it was typed.
    if (!product_name?.trim()) throw refuse(400, 'A medicine needs a name');
    // It gets no countries, so the search offers it everywhere, and no strength, which the
    // document prints as empty text.
    const medicine = {
      id: newId(world),
      product_name,
      drug_name: part('salt'),
      manufacture_name: part('manufactured_by'),
      dosage_type: part('dosage_type'),
    };
    prescribing(world).medicines.push(medicine);
    return medicine;
  });
  api.on(
    'GET /prescription/user-prescription/:id/medicine-params',
    ({ me, world, params }): Sent<MedicineParams> => {
      const { language_code } = written(world, me, params.id);
      return { times: named(times, language_code), events: named(events, language_code) };
    },
  );

  api.on(
    'POST /prescription/user-prescription/:id/medicine',
    {
      medicine_id: id,
      dosage: listOf(record({ amount, time_id: one(times), event_id: one(events) })),
      duration: count,
      duration_type: oneOf('day', 'week', 'month'),
      notes: optional(text),
    },
    ({ me, world, params, body }) => {
      const prescription = open(world, me, params.id);
      // Looked up before anything is stored; the record itself is not needed here.
      medicineOf(world, body.medicine_id);
      if (body.dosage.length === 0) throw refuse(400, 'The dosage is missing');
      // Exactly 200 characters still pass.
      if ((body.notes ?? '').length > 200) throw refuse(400, 'The notes are too long');
      // The new id comes after the body so that nothing sent can replace it. It marks this entry
      // on the prescription, and the routes for reading and deleting a prescribed medicine expect
      // it, not medicine_id.
      prescription.medicines.push({ ...body, id: newId(world) });
      return done;
    },
  );
  api.on(
    'GET /prescription/user-prescription/medicine/:id',
    ({ me, world, params }): Sent<PrescribedMedicine> => {
      const { prescription, medicine } = prescribed(world, me, params.id);
      const nameIn = (list: { id: number; names: Words }[], id: Id) => ({
        name: named(list, prescription.language_code).find((one) => one.id === id)?.name ?? '',
      });
      // The later keys win over the spread: the dosage leaves with names in the prescription's
      // language in place of the stored ids. An id without a match gets an empty name.
      return {
        ...medicine,
        medicine: medicineOf(world, medicine.medicine_id),
        dosage: medicine.dosage.map(({ amount, time_id, event_id }) => ({
          amount,
          time: nameIn(times, time_id),
          event: nameIn(events, event_id),
        })),
      };
    },
  );
  api.on('DELETE /prescription/user-prescription/medicine/:id', ({ me, world, params }) => {
    const { prescription, medicine } = prescribed(world, me, params.id);
    // The search above has found the entry by its own id; open is then asked for the prescription
    // as in the other changes.
    const { medicines } = open(world, me, prescription.id);
    // The entry is found by identity, so this relies on both lookups giving the same stored
    // objects. With a copy indexOf would return -1, and splice would take the last medicine
    // instead.
    medicines.splice(medicines.indexOf(medicine), 1);
    return done;
  });

  api.on(
    'PATCH /prescription/user-prescription/:id/patient',
    {
      dob: optional(moment),
      gender: optional(oneOf('male', 'female')),
      weight: optional(amount),
      weight_unit: optional(oneOf('kilogram', 'pound')),
      height: optional(amount),
      height_unit: optional(oneOf('feet', 'centimeter')),
      blood_group: optional(oneOf(...bloodGroups)),
      country_code: optional(oneOf(...countries.map(({ short_code }) => short_code))),
    },
    ({ me, world, params, body }) => {
      // Merges what was sent into the patient's data, so fields left out of the request keep their
      // values.
      Object.assign(open(world, me, params.id).patient, body);
      return done;
    },
  );
}
