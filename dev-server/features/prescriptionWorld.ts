import { randomUUID } from 'node:crypto';
import type { Id } from '../../app/core/store/sameId';
import type { NewMedicine, PrescriptionPatient } from '../../app/provider/prescriptions/records';
import { NUTRITION, THERAPY } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';
import { seedMedicines, seedValues } from './prescriptionCatalogue.ts';

export interface KeptPrescription {
  id: Id;
  provider_id: number;
  client_id: number;
  service_id: number;
  language_code: string;
  completed: boolean;
  /** Names its document, which opens in a browser without a session. */
  key: string;
  complaint: string | null;
  medical_history: string | null;
  allergies: string | null;
  /** By field, in the order of adding. */
  values: { id: Id; field_id: number; notes: string | null }[];
  medicines: (NewMedicine & { id: Id })[];
  patient: Partial<Omit<PrescriptionPatient, 'user' | 'country'>>;
}

const AMARA = 11;
const JONAS = 12;
const MAYA = 1;

const patients: Record<number, KeptPrescription['patient'] | undefined> = {
  [MAYA]: {
    dob: '1991-04-17T00:00:00.000Z',
    gender: 'female',
    weight: 64,
    weight_unit: 'kilogram',
    height: 171,
    height_unit: 'centimeter',
    blood_group: 'A+',
    country_code: 'DE',
  },
  6: { dob: '1986-11-02T00:00:00.000Z', gender: 'female', weight: 128, weight_unit: 'pound' },
};

/** The medicines, by their places in the catalogue: a morning tablet of the first, and so on. */
const medicine = (id: Id, medicine_id: number, amount = 1, time_id = 1) => ({
  id,
  medicine_id,
  dosage: [{ amount, time_id, event_id: 3 }],
  duration: 4,
  duration_type: 'week' as const,
  notes: 'Please drink a full glass of water with it.',
});

function seed(id: Id, change: Partial<KeptPrescription>): KeptPrescription {
  const client_id = change.client_id ?? MAYA;
  return {
    id,
    provider_id: AMARA,
    client_id,
    service_id: THERAPY,
    language_code: 'en',
    completed: true,
    key: randomUUID(),
    complaint: 'Trouble sleeping',
    medical_history: null,
    allergies: null,
    values: [],
    medicines: [medicine(`${id}0`, 706, 1, 4)],
    patient: { ...patients[client_id] },
    ...change,
  };
}

const COMPLAINTS = [
  'Headache',
  'Low mood,Fatigue',
  'Trouble sleeping,Restlessness,Palpitations,Difficulty concentrating',
  'Fatigue',
  'Trouble sleeping',
  'Headache,Dizziness',
  'Panic attacks',
  'Low mood',
  'Restlessness',
];

const seedPrescriptions = (): KeptPrescription[] => [
  ...COMPLAINTS.map((complaint, n) => seed(481 + n, { complaint })),
  seed(490, { provider_id: JONAS, service_id: NUTRITION, complaint: 'Weight gain,Fatigue' }),
  seed(491, { client_id: 6, complaint: 'Rückenschmerzen', language_code: 'de' }),
  seed(492, { complaint: 'Troubles du sommeil,Humeur basse', language_code: 'fr' }),
  seed(493, {
    completed: false,
    complaint: 'Trouble sleeping,Headache',
    allergies: 'Penicillin',
    values: [
      { id: 400, field_id: 4, notes: 'For about three weeks, worse before working days' },
      { id: 600, field_id: 6, notes: null },
    ],
    medicines: [medicine(4931, 701, 0.5), medicine(4932, 708, 15, 4)],
  }),
];

// A name as somebody writes it, until the expert draws another.
const FIRST_SIGNATURE = `data:image/svg+xml;base64,${Buffer.from(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 120"><rect width="320" height="120" fill="white"/><path d="M30 88C48 60 62 22 70 30s4 48 8 54M44 66q22-8 40-6M92 82q4-24 10-20t2 20q6-24 12-20t2 20q6-22 12-18t4 16q14 4 14-10t-12-4 6 16 18-8 12-10 0 20q16 0 20-22m52-20q-28-8-26 8t22 20-18 20M236 60v22m12-4q6-22 12-18t4 18q6-20 16-18t0 16 2-18-2 42-22-10" fill="none" stroke="black" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></svg>',
).toString('base64')}`;

export const prescribing = part(() => ({
  prescriptions: seedPrescriptions(),
  medicines: seedMedicines(),
  values: seedValues(),
  /** By expert. The address of a signature stays the same when another is drawn. */
  signatures: new Map([[AMARA, { key: randomUUID() as string, image: FIRST_SIGNATURE }]]),
}));

/** What is added has text for its id, and the seeds have numbers: the app must bear both. */
export const newId = (world: World): Id => `rx-${world.nextId()}`;

export const isOf =
  (id: Id) =>
  (one: { id: Id }): boolean =>
    String(one.id) === String(id);

/** A prescription that this expert writes. */
export function written(world: World, me: Person, id: Id): KeptPrescription {
  const found = prescribing(world).prescriptions.find(isOf(id));
  if (found?.provider_id !== me.id) throw refuse(404, 'This prescription does not exist');
  return found;
}

/** The same to change it, which ends when it is issued. */
export function open(world: World, me: Person, id: Id): KeptPrescription {
  const prescription = written(world, me, id);
  if (prescription.completed) throw refuse(409, 'This prescription has been issued already');
  return prescription;
}

export function medicineOf(world: World, id: Id) {
  const found = prescribing(world).medicines.find(isOf(id));
  if (!found) throw refuse(404, 'This medicine does not exist');
  return found;
}

export function begin(world: World, me: Person, client: Person, service_id: number) {
  const { prescriptions } = prescribing(world);
  const last = prescriptions.findLast(({ client_id }) => client_id === client.id);
  const prescription = seed(newId(world), {
    provider_id: me.id,
    client_id: client.id,
    service_id,
    completed: false,
    complaint: null,
    medicines: [],
    patient: { ...(last?.patient ?? patients[client.id]) },
  });
  prescriptions.push(prescription);
  return prescription;
}
