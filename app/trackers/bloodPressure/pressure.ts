import type { BloodPressureReadings } from '../records';

/** What is wrong with a reading in mmHg; nothing when it can be. */
export function pressureError({ systolic, diastolic }: BloodPressureReadings): string {
  if (systolic < 70 || systolic > 250) return 'Systolic pressure must be between 70-250 mmHg';
  if (diastolic < 40 || diastolic > 150) return 'Diastolic pressure must be between 40-150 mmHg';
  if (systolic <= diastolic) return 'Systolic pressure must be greater than diastolic pressure';
  return '';
}
