/*
 * Defines the forms that experts can fill in, for sessions and for insurance. The forms are
 * written as short tuples, and template expands them into complete fields with ids, defaults and
 * an order. Ids are computed from the form's id and the position of a question, so they are the
 * same after each start.
 */
import type { EhrTemplate, TemplateField } from '../../app/provider/clients/ehrRecords';
import { COACHING, FITNESS, NUTRITION, THERAPY } from '../care/services.ts';

/**
 * Extends what the app sees of a form with the values that the list routes filter by: kind, then
 * services for a session's form or country for an insurance form.
 */
export interface Template extends EhrTemplate {
  kind: 'Session' | 'Insurance';
  /** Of a session's form. */
  services: number[];
  /** Of an insurance form; none for all countries. */
  country?: string;
}

/**
 * One question in short: the field's type, its label and, if needed, whether it is required, a
 * hint for the placeholder and the choices of a select.
 */
type Asked = [
  type: string,
  label: string,
  more?: { required?: true; hint?: string; of?: string[] },
];

/**
 * The defaults stand around the spread on purpose: services may be replaced by about, while fields
 * come last and are always built from the questions.
 */
const template = (
  about: Pick<Template, 'id' | 'name' | 'kind'> & Partial<Template>,
  ...asked: Asked[]
): Template => ({
  services: [],
  ...about,
  fields: asked.map(([type, label, more], i): TemplateField => {
    // Form 41 gives its first field 4101 and its second 4102. Answers are stored under these ids,
    // so a question put in between shifts the ids of those after it. More than 99 questions would
    // run into the ids of the next form.
    const id = about.id * 100 + i + 1;
    // Options go one level deeper: the first choice of field 4103 has id 410301, and its value is
    // the label in lower case with underscores, so "Very low" becomes "very_low". Two labels that
    // differ just in case would share a value.
    return {
      id,
      label,
      type,
      required: more?.required ?? false,
      placeholder: more?.hint ?? '',
      options: (more?.of ?? []).map((name, n) => ({
        id: id * 100 + n + 1,
        label: name,
        value: name.toLowerCase().replaceAll(' ', '_'),
      })),
      display_order: i + 1,
    };
  }),
});

const ALL = [THERAPY, NUTRITION, FITNESS, COACHING];

/**
 * Insurance forms give no services and thus keep the empty list. One without a country is offered
 * everywhere, one with a country just there.
 */
export const templates: Template[] = [
  template(
    { id: 41, name: 'Progress note', kind: 'Session', services: ALL },
    ['TextField', 'Summary', { required: true }],
    ['TextArea', 'What we talked about', { required: true }],
    ['Select', 'Mood', { of: ['Very low', 'Low', 'Even', 'Good', 'Very good'] }],
    [
      'MultiSelect',
      'Topics',
      { of: ['Sleep', 'Worry', 'Work', 'Family and partnership', 'Grief', 'Body', 'Money'] },
    ],
    ['Checkbox', 'A task was agreed until the next session'],
    ['DateField', 'To be looked at again on'],
    ['FileUpload', 'Worksheets and letters'],
  ),
  template(
    { id: 42, name: 'First conversation', kind: 'Session', services: [THERAPY, COACHING] },
    ['TextArea', 'Reason for coming', { required: true }],
    ['TextArea', 'Earlier help'],
    ['Select', 'Referred by', { of: ['Nobody', 'A physician', 'An employer', 'Family'] }],
    ['DateField', 'Since when'],
    ['Checkbox', 'Has been told how notes are kept', { required: true }],
  ),
  template(
    { id: 43, name: 'Meal plan review', kind: 'Session', services: [NUTRITION] },
    ['TextField', 'Weight'],
    ['MultiSelect', 'Went well', { of: ['Breakfast', 'Lunch', 'Dinner', 'Snacks', 'Water'] }],
    ['TextArea', 'Changes for the coming week', { required: true }],
  ),
  template(
    { id: 61, name: 'Private health insurance', kind: 'Insurance' },
    ['TextField', 'Insurance company', { required: true, hint: 'As on the card' }],
    ['TextField', 'Policy number', { required: true, hint: 'For example 204-118-77' }],
    ['DateField', 'Valid until'],
    ['Select', 'Insured person', { of: ['Client', 'Spouse', 'Parent'] }],
    ['MultiSelect', 'Covers', { of: ['Video sessions', 'Chat sessions', 'Medication', 'Tests'] }],
    ['Checkbox', 'Sends bills to the client first'],
    ['FileUpload', 'Picture of the card'],
    ['TextArea', 'Remarks', { hint: 'What the billing office should know' }],
  ),
  template(
    { id: 62, name: 'Gesetzliche Krankenversicherung', kind: 'Insurance', country: 'DE' },
    ['TextField', 'Krankenkasse', { required: true }],
    ['TextField', 'Versichertennummer', { required: true, hint: 'A123456789' }],
    ['Select', 'Status', { of: ['Mitglied', 'Familienversichert', 'Rentner'] }],
    ['FileUpload', 'Überweisung'],
  ),
  template(
    { id: 63, name: 'Employer health plan', kind: 'Insurance', country: 'US' },
    ['TextField', 'Member ID', { required: true }],
    ['TextField', 'Group number'],
    ['Select', 'Plan type', { of: ['HMO', 'PPO', 'EPO', 'POS'] }],
    ['DateField', 'Effective from'],
    ['FileUpload', 'Card, front and back'],
  ),
];
