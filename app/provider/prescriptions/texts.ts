/*
 * Holds the English texts of the prescription screens and fetches their translations. `getTexts`
 * sends the keys of one table as tokens, together with the language code, and lays the answer over
 * the English. A key is thus part of the request as well as the name by which a screen reads its
 * text.
 */
import { overlay } from '../../core/i18n/useTranslate';
import { get_translation } from './api';

// The tokens of each screen with their English texts. They come in the language of the prescription,
// not in that of the app.

export const EDITOR = {
  prescription: 'Prescription',
  male: 'MALE',
  female: 'FEMALE',
  'select-language': 'Select Language',
  add: 'Add',
  search: 'Search',
  medicine: 'Medicine',
  submit: 'Submit',
  'cant-add-fields': "Can't add more than 10 fields",
  by: 'by',
};
/**
 * Derived from the table, so that a token added above is at once part of the type.
 */
export type EditorTexts = typeof EDITOR;

/**
 * Some tokens are written with hyphens and others with underscores, such as `dosage-frequency` and
 * `duration_type`. They are sent exactly as they stand here, so making them uniform would ask the
 * server for other tokens.
 */
export const ADD_MEDICINE = {
  'add-medicine': 'Add medicine',
  'dosage-frequency': 'Dosage & frequency',
  duration: 'Duration',
  duration_type: 'Duration type',
  notes: 'Notes',
  'write-here': 'Write here',
  submit: 'Submit',
  'add-dosage': 'Add Dosage',
  dosage: 'Dosage',
  time: 'Time',
  'select-time': 'Select time',
  event: 'Event',
  add: 'Add',
  please_add_dosage: 'Please add dosage',
  day: 'Day(s)',
  week: 'Week(s)',
  month: 'Month(s)',
  please_enter_amount: 'Please enter amount',
  please_select_time: 'Please select time',
  please_select_event: 'Please select event',
  select_duration_type: 'Select duration type',
  please_enter_duration: 'Please enter duration',
  please_select_duration_type: 'Please select duration type',
  'enter-amount': 'Enter amount',
  'select-event': 'Select event',
  'notes-character-limit': "notes character can't be more than 200",
};
export type AddMedicineTexts = typeof ADD_MEDICINE;

/**
 * Most tokens are also in `ADD_MEDICINE`. They are repeated because `getTexts` asks for the keys
 * of one table at a time.
 */
export const PRESCRIBED_MEDICINE = {
  medicine: 'Medicine',
  'dosage-frequency': 'Dosage & frequency',
  duration: 'Duration',
  duration_type: 'Duration type',
  notes: 'Notes',
  'write-here': 'Write here',
  dosage: 'Dosage',
  time: 'Time',
  event: 'Event',
  day: 'Day(s)',
  week: 'Week(s)',
  month: 'Month(s)',
  'remove-prescription-medicine': 'Remove from prescription',
};

/**
 * `male` and `female` are the same tokens as in `EDITOR`, where the English is in capitals. Only
 * the keys are sent, so that difference exists in the English texts alone.
 */
export const PATIENT = {
  'edit-patient': 'Edit patient',
  name: 'Name',
  'date-of-birth': 'Date of birth',
  gender: 'Gender',
  male: 'Male',
  female: 'Female',
  'select-gender': 'Select Gender',
  weight: 'Weight',
  height: 'Height',
  'blood-group': 'Blood Group',
  submit: 'Submit',
  country: 'Country',
};

/** A screen's texts; English stands for what the server leaves out. */
export const getTexts = async <Token extends string>(
  english: Record<Token, string>,
  language_code: string,
): Promise<Record<Token, string>> =>
  overlay(english, await get_translation(Object.keys(english), language_code));
