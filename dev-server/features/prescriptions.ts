import type { Sent } from '../../app/core/kinds';
import type {
  PatientParams,
  Prescription,
  PrescriptionParams,
  PrescriptionPatient,
  PrescriptionSummary,
  SignatureInfo,
} from '../../app/provider/prescriptions/records';
import { type Api, done } from '../api.ts';
import { serviceOf } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, id, listOf, nullable, optional, text } from '../shape.ts';
import type { World } from '../world.ts';
import { bloodGroups, countries, fields } from './prescriptionCatalogue.ts';
import { documentOf } from './prescriptionDocument.ts';
import { prescriptionEntries } from './prescriptionEntries.ts';
import { inLanguage, languages, texts } from './prescriptionTexts.ts';
import {
  begin,
  type KeptPrescription,
  medicineOf,
  open,
  prescribing,
  written,
} from './prescriptionWorld.ts';

function patientOf(
  world: World,
  { client_id, patient }: KeptPrescription,
): Sent<PrescriptionPatient> {
  const { name, image } = world.byId(client_id);
  const country = countries.find(({ short_code }) => short_code === patient.country_code);
  return { user: { name, img: image }, ...patient, ...(country && { country }) };
}

function summary(
  world: World,
  prescription: KeptPrescription,
  request: Request,
): Sent<PrescriptionSummary> {
  const { completed, key, complaint, client_id, provider_id, service_id } = prescription;
  const { dob, gender, weight, weight_unit } = prescription.patient;
  const { name, image } = world.byId(client_id);
  return {
    id: prescription.id,
    completed,
    link: completed ? new URL(`/prescription/document/${key}`, request.url).href : null,
    complaint,
    patient: { user_name: name, user_img: image, dob, gender, weight, weight_unit },
    provider: { name: world.byId(provider_id).name },
    service: { service_name: serviceOf(service_id).name },
  };
}

function whole(world: World, prescription: KeptPrescription): Sent<Prescription> {
  const { language_code, service_id, complaint, medical_history, allergies } = prescription;
  const names = new Map(prescribing(world).values.map((one) => [one.id, one.names]));
  const valuesOf = (fieldId: number) =>
    prescription.values
      .filter(({ field_id }) => field_id === fieldId)
      .map(({ id, notes }) => {
        const words = names.get(id);
        return { id, notes, name: words ? inLanguage(words, language_code) : '' };
      });
  return {
    id: prescription.id,
    language_code,
    service_id,
    complaint,
    medical_history,
    allergies,
    field: fields
      .map(({ id }) => ({ id, values: valuesOf(id) }))
      .filter(({ values }) => values.length > 0),
    medicine: prescription.medicines.map(({ id, medicine_id }) => ({
      id,
      medicine: medicineOf(world, medicine_id),
    })),
    patient: patientOf(world, prescription),
  };
}

/** A page of what somebody may see, the newest first. */
function listed(world: World, me: Person, query: Record<string, string | undefined>) {
  const size = Number(query.size ?? 10);
  const end = Number(query.page ?? 1) * size;
  const isAsked = (name: 'service_id' | 'provider_id', one: KeptPrescription) =>
    query[name] === undefined || Number(query[name]) === one[name];
  return prescribing(world)
    .prescriptions.filter(
      (one) =>
        me.id === (me.role === 'provider' ? one.provider_id : one.client_id) &&
        (query.user_id === undefined || Number(query.user_id) === one.client_id) &&
        isAsked('service_id', one) &&
        isAsked('provider_id', one),
    )
    .reverse()
    .slice(end - size, end);
}

/** What experts prescribe, and what their clients find of it. */
export function prescriptions(api: Api): void {
  prescriptionEntries(api);

  api.on('GET /prescription/user-prescription', ({ me, world, query, request }) =>
    listed(world, me, query).map((one) => summary(world, one, request)),
  );
  api.on(
    'POST /prescription/user-prescription',
    { user_id: id, service_id: id },
    ({ me, world, body }) => {
      if (me.role !== 'provider') throw refuse(403, 'Only experts write prescriptions');
      const client = world.byId(body.user_id);
      return whole(world, begin(world, me, client, Number(body.service_id)));
    },
  );
  api.on('GET /prescription/user-prescription/:id', ({ me, world, params }) =>
    whole(world, written(world, me, params.id)),
  );
  api.on(
    'PATCH /prescription/user-prescription/:id',
    {
      complaint: optional(nullable(filled)),
      medical_history: optional(nullable(filled)),
      allergies: optional(nullable(filled)),
      language_code: optional(filled),
    },
    ({ me, world, params, body }) => {
      const prescription = open(world, me, params.id);
      if (body.language_code && !languages.some(({ code }) => code === body.language_code)) {
        throw refuse(400, 'Prescriptions are not written in this language');
      }
      Object.assign(prescription, body);
      return done;
    },
  );
  api.on('POST /prescription/user-prescription/:id/submit', ({ me, world, params }) => {
    const prescription = open(world, me, params.id);
    if (!prescription.complaint) throw refuse(400, 'A chief complaint is missing');
    if (prescription.medicines.length === 0) throw refuse(400, 'There is no medicine yet');
    if (!prescribing(world).signatures.has(me.id)) throw refuse(400, 'Please sign first');
    prescription.completed = true;
    return done;
  });

  api.on(
    'GET /prescription/user-prescription/params',
    ({ query: { language_code = 'en' } }): Sent<PrescriptionParams> => ({
      fields: fields.map(({ id, names }) => ({
        id,
        name: inLanguage(names, language_code),
        original_name: names[0],
      })),
      languages,
    }),
  );
  api.on('GET /prescription/:id/language-code', ({ me, world, params }) => ({
    language_code: written(world, me, params.id).language_code,
  }));
  api.on(
    'POST /prescription/translation',
    { tokens: listOf(filled), language_code: filled },
    ({ body }) =>
      Object.fromEntries(
        body.tokens.flatMap((token) => {
          const words = texts[token];
          return words ? [[token, inLanguage(words, body.language_code)]] : [];
        }),
      ),
  );

  api.on('GET /prescription/user-prescription/:id/patient', ({ me, world, params }) =>
    patientOf(world, written(world, me, params.id)),
  );
  api.on(
    'GET /prescription/patient/params',
    (): Sent<PatientParams> => ({
      blood_groups: bloodGroups,
      countries,
    }),
  );

  api.on('GET /prescription/signature', ({ me, world, request }): Sent<SignatureInfo> => {
    const key = prescribing(world).signatures.get(me.id)?.key;
    return key ? { url: new URL(`/prescription/signature/${key}`, request.url).href } : {};
  });
  api.on('POST /prescription/signature/upload', { signature: text }, ({ me, world, body }) => {
    if (me.role !== 'provider') throw refuse(403, 'Only experts sign prescriptions');
    if (!/^data:image\/png;base64,[\w+/]{100,}=*$/.test(body.signature)) {
      throw refuse(400, 'This is no drawing');
    }
    const { signatures } = prescribing(world);
    const key = signatures.get(me.id)?.key ?? crypto.randomUUID();
    signatures.set(me.id, { key, image: body.signature });
    return done;
  });
  api.open('GET /prescription/signature/:key', ({ world, params }) => {
    const all = [...prescribing(world).signatures.values()];
    const [type, data] = all.find(({ key }) => key === params.key)?.image.split(';base64,') ?? [];
    if (!type || !data) throw refuse(404, 'There is no such signature');
    return new Response(Buffer.from(data, 'base64'), {
      headers: { 'content-type': type.slice('data:'.length), 'cache-control': 'no-store' },
    });
  });
  api.open('GET /prescription/document/:key', ({ world, params }) => {
    const issued = prescribing(world).prescriptions.find(
      ({ key, completed }) => completed && key === params.key,
    );
    if (!issued) throw refuse(404, 'This prescription does not exist');
    return new Response(documentOf(world, issued), { headers: { 'content-type': 'text/html' } });
  });
}
