/** The band at the top of every home. */
export const NAVY = '#0d1b3f';

/** Between the edge of the screen and what stands on it. */
export const GUTTER = 18;
