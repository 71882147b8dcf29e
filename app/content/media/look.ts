/** The library is dark: people open it in bed. */
export const MEDIA = {
  page: '#01326B',
  card: '#043062',
  border: '#0B4B94',
  /** Behind the tabs. */
  bar: '#02295652',
} as const;
