/*
 * Judges a pair of readings and reports at most one problem, the first found, so the order of the
 * checks decides which text is shown.
 */
import type { Problem } from '../../ui/useCheck';
import type { BloodPressureReadings } from '../records';

/** What is wrong with a reading in mmHg; nothing when it can be. */
export function pressureProblem({
  systolic,
  diastolic,
}: BloodPressureReadings): Problem<keyof BloodPressureReadings> | undefined {
  // The limits themselves are allowed: 70 and 250 pass.
  if (systolic < 70 || systolic > 250) {
    return { field: 'systolic', text: 'Systolic pressure must be between 70-250 mmHg' };
  }
  if (diastolic < 40 || diastolic > 150) {
    return { field: 'diastolic', text: 'Diastolic pressure must be between 40-150 mmHg' };
  }
  // Reached only with both in range; 80 over 90 passes the checks above and is refused here, as
  // are equal values.
  if (systolic <= diastolic) {
    return {
      field: 'systolic',
      text: 'Systolic pressure must be greater than diastolic pressure',
    };
  }
  return undefined;
}
