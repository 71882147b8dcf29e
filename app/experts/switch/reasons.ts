/** Picks the own words in place of a ready reason. */
export const OTHER = 5;

/** Why clients leave an expert, in the word that the service has for its experts. Counted from 1. */
export const reasonsFor = (role: string) => [
  'Unavailable time slots',
  `Ineffective ${role} / compatibility issues`,
  'Language barrier',
  `Unresponsive ${role}`,
  'Other (Please specify)',
];
