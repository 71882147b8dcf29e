import type { PickedFile } from '../../../core/files/filePickers';
import { TemplateFieldType } from '../api';
import type { TemplateField } from '../ehrRecords';

/** A file that the server has. */
export interface FileInfo {
  name: string;
  type: string;
  /** In bytes. */
  size: number;
  downloadUrl: string;
}
export type OptionId = number | string;

/** What was entered in one field, in the shape in which the server takes it. */
export interface FieldValue {
  id: number;
  type: string;
  value?: unknown;
  /** Of a choice, in the order chosen. */
  optionId?: OptionId[];
  /** Only what is stored. What was picked since waits among the `uploadedFiles`. */
  fileInfo?: FileInfo[];
}
/** By the field's id. Engines list such keys in ascending order, which is the order of sending. */
export type FieldValues = Readonly<Record<string, FieldValue>>;

/** What an open form holds. A field that nobody has touched is in neither. */
export interface TemplateFormState {
  readonly fieldValues: FieldValues;
  readonly uploadedFiles: Readonly<Record<string, readonly PickedFile[]>>;
}
export type Field = Pick<TemplateField, 'id' | 'type'>;
type Payload = Pick<FieldValue, 'value' | 'optionId' | 'fileInfo'>;

export const formOf = (fieldValues: FieldValues = {}): TemplateFormState => ({
  fieldValues,
  uploadedFiles: {},
});

export const answered = (
  form: TemplateFormState,
  { id, type }: Field,
  payload: Payload,
): TemplateFormState => ({
  ...form,
  fieldValues: { ...form.fieldValues, [id]: { id, type, ...payload } },
});

/** The choice with this option put at its end, or taken out. */
export const toggled = (chosen: OptionId[], option: OptionId): OptionId[] => {
  const others = chosen.filter((id) => String(id) !== String(option));
  return others.length < chosen.length ? others : [...chosen, option];
};

function withFiles(
  form: TemplateFormState,
  { id }: Field,
  files: readonly PickedFile[],
): TemplateFormState {
  const { [id]: _, ...others } = form.uploadedFiles;
  return { ...form, uploadedFiles: files.length > 0 ? { ...others, [id]: files } : others };
}

const waiting = (form: TemplateFormState, { id }: Pick<Field, 'id'>) =>
  form.uploadedFiles[id] ?? [];

export const addFiles = (form: TemplateFormState, field: Field, files: PickedFile[]) =>
  withFiles(form, field, [...waiting(form, field), ...files]);

export const removeNewFile = (form: TemplateFormState, field: Field, file: PickedFile) =>
  withFiles(
    form,
    field,
    waiting(form, field).filter((one) => one !== file),
  );

/** The field's other files stay, also a new one that is a copy of it. */
export function removeStoredFile(
  form: TemplateFormState,
  field: Field,
  file: FileInfo,
): TemplateFormState {
  const files = form.fieldValues[field.id]?.fileInfo ?? [];
  return answered(form, field, { fileInfo: files.filter((one) => one !== file) });
}

/** All that is sent. A field with nothing but new files is among it, too. */
export function answersOf({ fieldValues, uploadedFiles }: TemplateFormState): FieldValue[] {
  const answers = { ...fieldValues };
  for (const id of Object.keys(uploadedFiles)) {
    answers[id] = {
      id: Number(id),
      type: TemplateFieldType.FileUpload,
      fileInfo: [],
      ...answers[id],
    };
  }
  return Object.values(answers);
}

/** The form as the server takes it: the facts, the answers, and each field's new files. */
export function uploadOf(
  form: TemplateFormState,
  facts: Record<string, string | number> = {},
): FormData {
  const upload = new FormData();
  for (const [name, fact] of Object.entries(facts)) upload.append(name, String(fact));
  upload.append('fields', JSON.stringify(answersOf(form)));
  for (const [id, files] of Object.entries(form.uploadedFiles)) {
    for (const { blob, name } of files) upload.append(`files_${id}`, blob, name);
  }
  return upload;
}
