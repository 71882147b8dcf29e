import type { HealthKind } from './healthStore';

/** What an app or a watch has written. Energy is in kilocalories. */
export interface StoredRecord {
  id: string;
  kind: HealthKind;
  start: number;
  end: number;
  value?: number;
  origin: string;
  manual?: boolean;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAYS = 40;

/** The phone's own counter, and a watch that counts the same walks a little better. */
const ORIGINS = { 'example.stridely.app': 1, 'example.pulseband.watch': 1.04 };

/** Some weeks of a life: walks in the day, more of them at noon and in the evening, sleep at night. */
function seedRecords(): StoredRecord[] {
  const records: StoredRecord[] = [];
  const midnight = new Date().setHours(0, 0, 0, 0);
  for (let day = 0; day < DAYS; day += 1) {
    const date = new Date(midnight);
    date.setDate(date.getDate() - day);
    for (const [origin, share] of Object.entries(ORIGINS)) {
      const add = (kind: HealthKind, start: number, length: number, value?: number) => {
        const end = start + length;
        const id = `${origin}/${kind}/${start}`;
        if (end <= Date.now()) records.push({ id, kind, start, end, value, origin });
      };
      add('sleep', +date - HOUR, 8 * HOUR);
      for (let hour = 7; hour < 22; hour += 1) {
        const pace = hour === 12 || hour === 18 ? 9 : 2 + ((day * 7 + hour * 5) % 4);
        for (let part = 0; part < 4; part += 1) {
          const start = +date + hour * HOUR + part * 15 * MINUTE;
          const steps = Math.round((pace * 30 + ((day + part) % 5) * 8) * share);
          add('steps', start, 10 * MINUTE, steps);
          add('distance', start, 10 * MINUTE, Math.round(steps * 0.72));
          add('activeEnergy', start, 10 * MINUTE, Math.round(steps * 0.04));
          add('basalEnergy', start, 15 * MINUTE, 17);
          add('totalEnergy', start, 15 * MINUTE, 17 + Math.round(steps * 0.04));
          add('heartRate', start, 0, 62 + pace * 4);
        }
      }
    }
  }
  return records;
}

export class HealthRecords {
  private stored: StoredRecord[] | undefined;
  /** The kinds that the app may read, and on iPhones write. */
  allowed: HealthKind[] = [];
  /** True for a user who refuses when asked. */
  refuses = false;
  /** False for an Android phone without Health Connect. */
  isInstalled = true;
  /** How many records Health Connect gives at a time. */
  pageSize = 1000;

  /** Thousands of records, which nobody waits for who does not read them. */
  get records(): StoredRecord[] {
    this.stored ??= seedRecords();
    return this.stored;
  }
  set records(records: StoredRecord[]) {
    this.stored = records;
  }
}
