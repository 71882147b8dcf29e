/*
 * Lets experts list form templates, fill them in for a session or for a client's insurance, and
 * read or change the result. Both sorts of filled form lie in one store and are told apart by what
 * they are about: a session_id or a client_id. Handlers first find the session, client or form for
 * the calling expert, then read the submitted form, and store the answers last, so a refusal on
 * the way leaves the stored answers as they were.
 */
import type {
  InsuranceRecordSummary,
  SessionNotesPage,
  TemplateSummary,
} from '../../app/provider/clients/ehrRecords';
import { type Api, done } from '../api.ts';
import { meetings } from '../care/meetings.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled } from '../shape.ts';
import type { World } from '../world.ts';
import {
  add,
  type FilledForm,
  formBy,
  forms,
  type KeptFile,
  noteOf,
  readForm,
  recordOf,
  STORAGE,
  templateOf,
} from './clientForms.ts';
import { clientOf } from './clientRecords.ts';
import { type Template, templates } from './clientTemplateSeeds.ts';

/**
 * Reduces a template to what a list needs; the fields come with the request for a single one.
 */
const summary = ({ id, name }: Template): TemplateSummary => ({ id, name });

/**
 * Finds a filled insurance form by both ids in the address. A form about a session, or about
 * another of the expert's clients, is refused as if it did not exist.
 */
function insuranceOf(
  world: World,
  me: Person,
  { id, recordId }: { id: string; recordId: string },
): FilledForm {
  const { id: clientId } = clientOf(world, me, id);
  const record = formBy(world, me, recordId);
  if (!('client_id' in record.about) || record.about.client_id !== clientId) {
    throw refuse(404, 'This record does not exist');
  }
  return record;
}

/** Forms that the server defines, and what experts have written on them. */
export function clientTemplates(api: Api): void {
  // Differs from the next route by the final slash alone: this one lists insurance forms by
  // country, the other lists forms by type and service.
  api.on('GET /ehr/template/list/', ({ query }): { data: TemplateSummary[] } => {
    const { country_short_code: country = 'all' } = query;
    // With "DE" this finds the form for Germany and the one without a country. With no country
    // given, "all" matches no form's code, so just the general one remains.
    const offered = templates.filter(
      (one) => one.kind === 'Insurance' && [undefined, country].includes(one.country),
    );
    return { data: offered.map(summary) };
  });
  api.on('GET /ehr/template/list', ({ query }): { data: TemplateSummary[] } => {
    const offered = templates.filter(
      ({ kind, services }) =>
        kind === query.template_type && services.includes(Number(query.service_id)),
    );
    return { data: offered.map(summary) };
  });
  api.on('GET /ehr/template/:id', ({ params }) => ({ template: templateOf(params.id) }));

  api.on('GET /ehr/template/presigned-url', ({ query, request }) => {
    // Covers a missing url as well, since the optional call then yields undefined.
    if (!query.url?.startsWith(`${STORAGE}/uploads/`))
      throw refuse(404, 'This file does not exist');
    const { pathname } = new URL(query.url);
    // Keeps the path of the stored file but takes the host from the request, so the link leads
    // back to this server.
    return { presignedUrl: new URL(`${pathname}?signature=brief`, request.url).href };
  });

  api.on('POST /ehr/template', async ({ me, world, request }) => {
    const { texts, ...form } = await readForm(world, request);
    // The session has to match in id, type and expert. The form sends its type in capitals, hence
    // the conversion before comparing.
    const session = meetings(world).sessions.find(
      ({ id, type, provider_id }) =>
        id === Number(texts.session_id) &&
        type.toUpperCase() === texts.session_type &&
        provider_id === me.id,
    );
    if (!session) throw refuse(404, 'This session does not exist');
    add(world, me, { session_id: session.id }, texts, form);
    return done;
  });

  api.on('GET /ehr/template/submitted', ({ me, world, query }): SessionNotesPage => {
    // The filter makes a new array, so sorting it does not disturb the order of the store.
    const notes = forms(world)
      .filled.filter(
        ({ about, provider_id }) =>
          provider_id === me.id &&
          'session_id' in about &&
          about.session_id === Number(query.session_id),
      )
      .sort((a, b) => b.submitted.localeCompare(a.submitted));
    // Pages count from 1 here. Page 2 with a limit of 10 ends at 20 and shows the notes from index
    // 10 to 19; the total still counts all notes of the session.
    const end = Number(query.page ?? 1) * Number(query.limit ?? 10);
    return {
      templates: notes.slice(end - Number(query.limit ?? 10), end).map((note) => ({
        entryId: note.id,
        submittedAt: note.submitted,
        description: [...note.answers.values()].find((one) => typeof one === 'string') ?? '',
      })),
      totalRecords: notes.length,
    };
  });
  api.on('GET /ehr/template/submitted/:id', ({ me, world, params }) =>
    noteOf(formBy(world, me, params.id)),
  );
  api.on('POST /ehr/template/submitted/:id', async ({ me, world, params, request }) => {
    const note = formBy(world, me, params.id);
    const { answers } = await readForm(world, request, note.template, note);
    // Replaces the answers alone: id, template and time of submission stay, and so does the note's
    // place in the list.
    note.answers = answers;
    return done;
  });

  api.on('GET /ehr/client/:id/insurance', ({ me, world, params }) => {
    const { id } = clientOf(world, me, params.id);
    const records = forms(world).filled.filter(
      ({ about }) => 'client_id' in about && about.client_id === id,
    );
    return {
      data: records.map(
        (record): InsuranceRecordSummary => ({
          id: record.id,
          template_name: record.template.name,
          submitted_at: record.submitted,
        }),
      ),
    };
  });
  api.on('GET /ehr/client/:id/insurance/:recordId', ({ me, world, params }) => ({
    data: recordOf(insuranceOf(world, me, params)),
  }));
  api.on('POST /ehr/client/:id/insurance/save', async ({ me, world, params, request }) => {
    const { id } = clientOf(world, me, params.id);
    const { texts, ...form } = await readForm(world, request);
    // The client is named in the address and again in the form; both must agree before anything is
    // added.
    if (Number(texts.client_id) !== id) throw refuse(400, 'This form is about another client');
    add(world, me, { client_id: id }, texts, form);
    return done;
  });
  api.on(
    'POST /ehr/client/:id/insurance/:recordId/update',
    async ({ me, world, params, request }) => {
      // The existing record goes into readForm with its own template, so an update is read against
      // the form that was first filled in.
      const record = insuranceOf(world, me, params);
      const { texts, answers } = await readForm(world, request, record.template, record);
      if (texts.client_id !== params.id) throw refuse(400, 'This form is about another client');
      record.answers = answers;
      return done;
    },
  );

  // Both values must be present in the body, though the handler picks the file by its address and
  // does not use the name.
  const file = { download_url: filled, file_name: filled };
  api.on(
    'DELETE /ehr/client/:id/insurance/:recordId/file/:fieldId',
    file,
    ({ me, world, params, body }) => {
      const { answers } = insuranceOf(world, me, params);
      // Answers are stored under numeric field ids, whereas the address gives text, hence Number.
      // A field without an answer counts as having no files and ends in the 404 below.
      const files = (answers.get(Number(params.fieldId)) ?? []) as KeptFile[];
      const left = files.filter(({ downloadUrl }) => downloadUrl !== body.download_url);
      // Equal lengths mean that the filter removed nothing, so the address belongs to no file of
      // this field.
      if (left.length === files.length) throw refuse(404, 'This file does not exist');
      answers.set(Number(params.fieldId), left);
      return done;
    },
  );
}
