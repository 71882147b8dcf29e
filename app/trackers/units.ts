import { rounded } from '../core/numbers';

// Screens hold kilograms and mmol/L, and only show the others. Nothing is rounded before it is shown.

const POUNDS = 2.20462;
const MG = 18.018;

export const convertToPounds = (kilograms: number) => kilograms * POUNDS;
export const convertPoundsToKg = (pounds: number) => pounds / POUNDS;

/** Blood glucose from mmol/L to mg/dL. */
export const convertToMg = (mmol: number) => mmol * MG;
export const convertToMmol = (mg: number) => mg / MG;

/** The mean arterial pressure; nothing without both readings. */
export const calculateAvgBloodPressure = (diastolic?: number, systolic?: number) =>
  diastolic && systolic ? rounded((systolic + 2 * diastolic) / 3, 1) : undefined;
