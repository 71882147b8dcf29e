/** A kind of data that can be read from the phone's health store, as the server names it. */
export type HealthDataType =
  'steps' | 'heart_rate' | 'distance' | 'total_calories' | 'active_calories' | 'sleep';
