/*
 * Builds the printable HTML page of a prescription. It gathers the fields, the medicines and the
 * expert's signature from the world and turns ids into names at the moment of rendering. The
 * language is the one stored on the prescription, whoever opens it. Text from people and from the
 * catalogue passes through one escaping function on its way into the markup.
 */
import type { Id } from '../../app/core/store/sameId';
import { serviceOf } from '../care/services.ts';
import type { World } from '../world.ts';
import { events, fields, times } from './prescriptionCatalogue.ts';
import { inLanguage, texts, type Words } from './prescriptionTexts.ts';
import { type KeptPrescription, medicineOf, prescribing } from './prescriptionWorld.ts';

/**
 * Null and undefined become empty text, and "<" becomes "&#60;". The ampersand is handled in the
 * same pass, so references made here are not escaped again. Single quotes stay as they are, which
 * is why attributes filled with such text need double quotes.
 */
const safe = (text: unknown) =>
  String(text ?? '').replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** What a client opens, prints and takes to the pharmacy. */
export function documentOf(world: World, prescription: KeptPrescription): string {
  const { language_code, medicines, values, service_id } = prescription;
  const word = (words: Words | undefined) => safe(words && inLanguage(words, language_code));
  const text = (token: string) => word(texts[token]);
  const named = (list: { id: number; names: Words }[], id: Id) =>
    word(list.find((one) => one.id === id)?.names);
  // In the order of the first three catalogue fields, as they are matched by position further
  // down.
  const own = [prescription.complaint, prescription.medical_history, prescription.allergies];
  const catalogue = prescribing(world).values;
  const entries = fields.map(({ id, names }, n) => {
    const chosen = values
      .filter(({ field_id }) => field_id === id)
      .map((value) => {
        const name = word(catalogue.find((one) => one.id === value.id)?.names);
        return value.notes ? `${name} (${safe(value.notes)})` : name;
      });
    // The free text may hold a list joined by bare commas: "Pollen,Latex" is printed as "Pollen,
    // Latex". Chosen values are already escaped at this point and stand on lines of their own.
    const content = n < own.length ? safe(own[n]?.replaceAll(',', ', ')) : chosen.join('<br>');
    // An empty field yields empty text, so its heading is left out as well.
    return content && `<dt>${word(names)}</dt><dd>${content}</dd>`;
  });
  const rows = medicines.map(({ medicine_id, dosage, duration, duration_type, notes }) => {
    const { product_name, drug_name, strength, strength_unit } = medicineOf(world, medicine_id);
    // One line for each dose, such as "1 × Morning, Before the meal".
    const doses = dosage.map(
      ({ amount, time_id, event_id }) =>
        `${amount} &times; ${named(times, time_id)}, ${named(events, event_id)}`,
    );
    return `<section><h2>${safe(product_name)} ${safe(strength)} ${safe(strength_unit)}</h2><p>${safe(drug_name)}</p><p>${doses.join('<br>')}</p><p>${duration} ${text(duration_type)}</p><p><i>${safe(notes)}</i></p></section>`;
  });
  const provider = world.byId(prescription.provider_id);
  const signature = prescribing(world).signatures.get(provider.id)?.image;
  return `<!doctype html><html lang="${safe(language_code)}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${text('prescription')} ${prescription.id}</title>
<style>body{font:16px/1.5 sans-serif;max-width:40rem;margin:auto;padding:1.5rem;color:#111827}h1{color:#2954a1}h2{margin:0;font-size:1.1rem}section{padding:1rem;margin:1rem 0;border:1px solid #d1d5db;border-radius:10px}p{margin:.3rem 0}dt{color:#6b7280}dd{margin:0 0 .6rem}img{height:5rem}</style>
<h1>${text('prescription')}</h1><p><b>${safe(world.byId(prescription.client_id).name)}</b></p>
<dl>${entries.join('')}</dl>${rows.join('')}
<img alt="" src="${safe(signature)}"><p>${safe(provider.name)}, ${safe(serviceOf(service_id).name)}</p></html>`;
}
