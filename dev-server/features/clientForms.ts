import type {
  InsuranceRecord,
  StoredFile,
  SubmittedNote,
  TemplateField,
} from '../../app/provider/clients/ehrRecords';
import { meetings } from '../care/meetings.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { DAY } from '../times.ts';
import { part, type World } from '../world.ts';
import { type Template, templates } from './clientTemplateSeeds.ts';
import { formOf, keepFile } from './uploads.ts';

export type KeptFile = Required<
  Pick<StoredFile, 'fileName' | 'fileType' | 'fileSize' | 'downloadUrl'>
>;
/** A text, a tick, the ids of the chosen options, or files. */
type Value = string | boolean | number[] | KeptFile[];

/** A form that an expert has filled in, about a session or about a client's insurance. */
export interface FilledForm {
  id: number;
  provider_id: number;
  about: { session_id: number } | { client_id: number };
  template: Template;
  country: string;
  language: string;
  submitted: string;
  answers: Map<number, Value>;
}

/** Files lie elsewhere, and open only by an address that is signed for a short while. */
export const STORAGE = 'https://records.zevanor.example';

function storeFile(world: World, file: Parameters<typeof keepFile>[1]): KeptFile {
  const downloadUrl = `${STORAGE}${keepFile(world, file)}?versionId=1&part=record`;
  return { fileName: file.name, fileType: file.type, fileSize: file.size, downloadUrl };
}

export const forms = part((world) => ({ filled: seedForms(world) }));

/** In the registry of her therapist. */
const MAYA = 1_100_001;

const page = (words: string) =>
  `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 260]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj
4 0 obj<</Length ${words.length + 33}>>stream
BT /F 18 Tf 40 180 Td (${words}) Tj ET
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>`;

function seedForms(world: World): FilledForm[] {
  const pdf = (name: string, words: string) =>
    storeFile(world, new File([page(words)], name, { type: 'application/pdf' }));
  const form = (
    id: number,
    about: FilledForm['about'],
    templateId: number,
    days: number,
    values: (Value | undefined)[],
  ): FilledForm => {
    const template = templateOf(templateId);
    const given = template.fields.flatMap(({ id }, i): [number, Value][] => {
      const value = values[i];
      return value === undefined ? [] : [[id, value]];
    });
    return {
      id,
      provider_id: 11,
      about,
      template,
      country: template.country ?? 'all',
      language: 'en',
      submitted: new Date(Date.now() - days * DAY).toISOString(),
      answers: new Map(given),
    };
  };
  const day = (days: number) =>
    `${new Date(Date.now() + days * DAY).toISOString().slice(0, 10)}T00:00:00.000Z`;
  const held = meetings(world)
    .sessions.filter(({ provider_id, state }) => provider_id === 11 && state === 'valid')
    .sort((a, b) => Date.parse(b.time ?? '') - Date.parse(a.time ?? ''));
  const talks = [
    [
      'Sleeps through three nights of five',
      'We kept to the sleep diary. The hour without a screen helps; coffee after four does not.',
    ],
    [
      'Worry hour tried for the first time',
      'Twenty minutes a day at the kitchen table. The thoughts came, and most of them went.',
    ],
    [
      'A hard week at work',
      'A colleague has left and the work has not. We wrote the letter to the manager together.',
    ],
  ] as const;
  const notes = held.slice(0, 3).flatMap(({ id }, i) => {
    const [summary, words] = talks[i] ?? talks[0];
    const files = i === 0 ? [pdf('Sleep diary.pdf', 'Sleep diary, week 3')] : undefined;
    const values = [summary, words, [410300 + i + 2], [410401, 410402 + i], i === 0, day(7), files];
    return [form(8100 + i, { session_id: id }, 41, 7 * i + 1, values)];
  });
  const first = { session_id: held[0]?.id ?? 0 };
  return [
    ...notes,
    form(8110, first, 42, 2, [
      'Has not slept well since spring.',
      undefined,
      [420302],
      day(-200),
      true,
    ]),
    form(8201, { client_id: MAYA }, 61, 40, [
      'Nordlicht Versicherung',
      '204-118-77',
      day(300),
      [610401],
      [610501, 610503],
      true,
      [pdf('Card front.pdf', 'Nordlicht 204-118-77')],
    ]),
    form(8202, { client_id: MAYA }, 63, 400, ['W2291 55310', '7741', [630302], day(-420)]),
  ];
}

export function templateOf(id: number | string): Template {
  const template = templates.find((one) => one.id === Number(id));
  if (!template) throw refuse(404, 'This template does not exist');
  return template;
}

export function formBy(world: World, me: Person, id: number | string): FilledForm {
  const found = forms(world).filled.find(
    (one) => one.id === Number(id) && one.provider_id === me.id,
  );
  if (!found) throw refuse(404, 'This record does not exist');
  return found;
}

const chosen = ({ options }: TemplateField, ids: Value | undefined) =>
  options
    .filter(({ id }) => Array.isArray(ids) && (ids as number[]).includes(id))
    .map(({ id, label }) => ({ id, label }));

interface Entry {
  id: number;
  type: string;
  value?: string | boolean;
  optionId?: number[];
  fileInfo?: StoredFile[];
}

/** What a form holds: its texts, and its answers with the files that came along or were there before. */
export async function readForm(
  world: World,
  request: Request,
  template?: Template,
  before?: FilledForm,
) {
  const sent = [...(await formOf(request))];
  const texts = Object.fromEntries(sent.filter(([, value]) => typeof value === 'string')) as Record<
    string,
    string | undefined
  >;
  const asked = template ?? templateOf(texts.template_id ?? '');
  const entries = JSON.parse(texts.fields ?? '[]') as Entry[];
  if (entries.length === 0) throw refuse(400, 'Please fill at least one field');
  const stored = [...(before?.answers.values() ?? [])].flat() as KeptFile[];
  const answers = new Map<number, Value>();
  for (const { id, type, value, optionId, fileInfo } of entries) {
    const field = asked.fields.find((one) => one.id === id);
    if (field?.type !== type) throw refuse(400, `The template has no field ${id} of this kind`);
    if (type === 'FileUpload') {
      const kept = (fileInfo ?? []).map((file) => file.downloadUrl ?? file.download_url);
      const added = sent.flatMap(([name, file]) =>
        name === `files_${id}` && typeof file !== 'string' ? [storeFile(world, file)] : [],
      );
      answers.set(id, [...stored.filter((file) => kept.includes(file?.downloadUrl)), ...added]);
    } else if (type === 'Select' || type === 'MultiSelect') {
      if (optionId?.some((option) => !field.options.some((one) => one.id === option))) {
        throw refuse(400, `"${field.label}" has no such option`);
      }
      answers.set(id, optionId ?? []);
    } else {
      answers.set(id, value ?? '');
    }
  }
  const loose = sent.find(
    ([name]) => name.startsWith('files_') && !answers.has(Number(name.slice('files_'.length))),
  );
  if (loose) throw refuse(400, `The files "${loose[0]}" belong to no answer`);
  return { texts, template: asked, answers };
}

export function noteOf({ template, answers, ...form }: FilledForm): SubmittedNote {
  return {
    template_id: template.id,
    template_name: template.name,
    submitted_at: form.submitted,
    language_code: form.language,
    country_code: form.country,
    fields: template.fields
      .filter(({ id }) => answers.has(id))
      .map((field) => {
        const { id, label, type, required } = field;
        const given = answers.get(id);
        const options = chosen(field, given);
        const byKind: Record<string, unknown> = { Select: options[0], MultiSelect: options };
        return { id, label, type, required, value: type in byKind ? byKind[type] : given };
      }),
  };
}

export function recordOf({ template, answers, country, language }: FilledForm): InsuranceRecord {
  const given = template.fields.filter(({ id }) => answers.has(id));
  const isChoice = ({ type }: TemplateField) => type === 'Select' || type === 'MultiSelect';
  return {
    template_id: template.id,
    country_code: country,
    language_code: language,
    extras: given
      .filter((field) => !isChoice(field))
      .map(({ id, type }) => {
        const value = answers.get(id);
        return { id, fieldType: type, value: Array.isArray(value) ? JSON.stringify(value) : value };
      }),
    fields: given.filter(isChoice).map(({ id, type }) => {
      const ids = answers.get(id) as number[];
      return { id, type, value: type === 'Select' ? String(ids[0] ?? '') : ids };
    }),
  };
}

export function add(
  world: World,
  me: Person,
  about: FilledForm['about'],
  texts: Record<string, string | undefined>,
  form: Pick<FilledForm, 'template' | 'answers'>,
): void {
  forms(world).filled.push({
    ...form,
    id: world.nextId(),
    provider_id: me.id,
    about,
    country: texts.country_short_code || 'all',
    language: texts.language_code || 'en',
    submitted: new Date().toISOString(),
  });
}
