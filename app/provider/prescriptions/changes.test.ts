import * as api from './api';
import { prescribe } from './changes';
import { type DosageRow, prescribedMedicine, wholePrescription } from './records';

jest.mock('./api');
const known = jest.mocked(api);

const [MORNING, NIGHT] = [1, 2];
const sent = { product_name: 'Sertalin', strength: 50 };
const { medicine: name } = prescribedMedicine({ medicine: sent });

beforeEach(() => {
  /** What is prescribed, by id. */
  const stored = new Map<number, DosageRow[]>();
  known.get_medicine_params.mockResolvedValue({
    times: [
      { id: MORNING, name: 'morning' },
      { id: NIGHT, name: 'night' },
    ],
    events: [{ id: 1, name: 'before food' }],
  });
  known.get_prescription.mockImplementation(async () => {
    const medicine = [...stored.keys()].map((id) => ({ id, medicine: name }));
    return wholePrescription({ medicine });
  });
  known.get_prescription_medicine.mockImplementation(async (id) => {
    const dosage = (stored.get(id) ?? []).map(({ amount, time_id }) => ({
      amount,
      time: { name: time_id === NIGHT ? 'night' : 'morning' },
      event: { name: 'before food' },
    }));
    return prescribedMedicine({ medicine: name, dosage, duration: 5, duration_type: 'day' });
  });
  known.delete_prescription_medicine.mockImplementation(async (id) => void stored.delete(id));
  known.add_prescription_medicine.mockImplementation(async (_, { dosage }) => {
    stored.set(stored.size + 1, dosage);
    // Only the first answer gets lost, and with it the next look.
    if (known.add_prescription_medicine.mock.calls.length > 1) return null;
    known.get_prescription.mockRejectedValueOnce(new Error('No network'));
    throw new Error('No network');
  });
});

test.each([
  ['the same', MORNING],
  ['another dose', NIGHT],
])('who prescribes %s after a lost answer has prescribed that alone', async (_, time) => {
  const press = (time_id: number) => {
    const dosage = [{ amount: 1, time_id, event_id: 1 }];
    const medicine = { medicine_id: 3, dosage, duration: 5, duration_type: 'day' } as const;
    return prescribe({ prescription: 7, medicine, name, opened: time });
  };
  known.add_prescription_medicine.mockClear();
  await expect(press(MORNING)).rejects.toThrow('No network');
  await press(time);
  const { medicine } = await api.get_prescription(7);
  expect(medicine).toHaveLength(1);
  const [only] = medicine;
  const { dosage } = await api.get_prescription_medicine(only?.id ?? 0);
  expect(dosage.map((row) => row.time.name)).toEqual([time === NIGHT ? 'night' : 'morning']);
});
