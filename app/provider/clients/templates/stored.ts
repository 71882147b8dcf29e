import { safeParse } from '../../../core/flow/json';
import { id, list, text } from '../../../core/kinds';
import { TemplateFieldType } from '../api';
import { type InsuranceRecord, type SubmittedNote, storedFile } from '../ehrRecords';
import type { FieldValue, FieldValues, FileInfo, OptionId } from './form';

/** Several or one, as they are or as JSON text. */
function several(stored: unknown): unknown[] {
  const value = typeof stored === 'string' && /^\s*[[{]/.test(stored) ? safeParse(stored) : stored;
  return (Array.isArray(value) ? value : [value]).filter((one) => one != null && one !== '');
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Two endpoints name a file's facts differently. */
export const storedFiles = (stored: unknown, unnamed = 'File'): FileInfo[] =>
  list(storedFile)(several(stored)).map((file) => ({
    name: file.fileName || file.name || unnamed,
    type: file.fileType || file.type || 'application/octet-stream',
    size: file.fileSize || file.size,
    downloadUrl: file.downloadUrl || file.download_url,
  }));

/** Options come as themselves or by their ids, and numbers as digits in a text. */
const optionIds = (stored: unknown): OptionId[] =>
  list(id)(several(stored).map((option) => (isRecord(option) ? option.id : option)));

export const isTicked = (value: unknown): boolean =>
  value === true || (typeof value === 'string' && value.toLowerCase() === 'true');

const byId = (answers: (FieldValue | undefined)[]): FieldValues =>
  Object.fromEntries(answers.flatMap((answer) => (answer ? [[answer.id, answer]] : [])));

const answered = <Given extends { value?: unknown }>(fields: Given[] = []): Given[] =>
  fields.filter(({ value }) => value !== undefined);

/** An insurance record's answers. One that is given both as a value and as an option is the option. */
export function processInsuranceRecord(record?: InsuranceRecord): FieldValues {
  const values = answered(record?.extras).map(({ id, fieldType: type, value }) => {
    switch (type) {
      case TemplateFieldType.FileUpload:
        return { id, type, fileInfo: storedFiles(value, 'file') };
      case TemplateFieldType.Select:
      case TemplateFieldType.MultiSelect:
        return { id, type, optionId: optionIds(value) };
      case TemplateFieldType.Checkbox:
        return { id, type, value: isTicked(value) };
      default:
        return { id, type, value: text(value) };
    }
  });
  const options = answered(record?.fields).map(({ id, type, value }) => {
    const optionId = optionIds(value);
    // An empty list says that nothing is chosen; an empty text says nothing.
    return optionId.length > 0 || Array.isArray(value) ? { id, type, optionId } : undefined;
  });
  return byId([...values, ...options]);
}

/** A saved note's answers. */
export const answersOfNote = (note: SubmittedNote): FieldValues =>
  byId(
    answered(note.fields).map(({ id, type, value }) => {
      switch (type) {
        case TemplateFieldType.FileUpload:
          // The server keeps those whose address it is told again.
          return { id, type, fileInfo: storedFiles(value).filter((file) => file.downloadUrl) };
        case TemplateFieldType.Select:
        case TemplateFieldType.MultiSelect:
          return { id, type, optionId: optionIds(value) };
        case TemplateFieldType.Checkbox: {
          const isKnown = typeof value === 'boolean' || typeof value === 'string';
          return isKnown ? { id, type, value: isTicked(value) } : undefined;
        }
        default:
          return { id, type, value };
      }
    }),
  );
