import { storedDay } from '../../../core/dates/day';
import type { PickedFile } from '../../../core/files/filePickers';
import { arrive } from '../../../core/http/arrive';
import { fileName } from '../../../core/links/fileName';
import { TemplateFieldType } from '../api';
import {
  type FieldValue,
  type FieldValues,
  type FileInfo,
  formOf,
  type TemplateFormState,
} from './form';

/** Where a form's records lie. */
export interface Shelf {
  /** Those that are there, at least the newest. Ids rise. */
  ids: () => Promise<number[]>;
  read: (id: number) => Promise<FieldValues>;
  create: (form: TemplateFormState) => Promise<unknown>;
  update: (id: number, form: TemplateFormState) => Promise<unknown>;
}

const isAlike = (file: Pick<FileInfo, 'name' | 'size'>) => (picked: PickedFile) =>
  fileName(picked.name) === fileName(file.name) && picked.blob.size === file.size;

interface FieldFiles {
  /** What the server has now. */
  stored: FileInfo[];
  /** What it had when the form was opened. */
  opened?: FileInfo[];
  /** What the user has left of that. */
  kept?: FileInfo[];
  /** What the user has picked, and not taken out again. */
  picked?: readonly PickedFile[];
  /** What has been sent before, of any field, with or without an answer. */
  sent?: readonly PickedFile[];
}

/** One field's files: those that the server is to keep, and those that still have to be sent. */
function settledFiles({ stored, opened = [], kept = [], picked = [], sent = [] }: FieldFiles) {
  const among = (files: FileInfo[], { downloadUrl }: FileInfo) =>
    files.some((file) => file.downloadUrl === downloadUrl);
  const isArrived = (file: FileInfo) => !among(opened, file) && sent.some(isAlike(file));
  return {
    fileInfo: stored.filter((file) => {
      if (among(opened, file)) return among(kept, file);
      return !isArrived(file) || picked.some(isAlike(file));
    }),
    missing: picked.filter(
      (file) => !sent.includes(file) || !stored.some((one) => isArrived(one) && isAlike(one)(file)),
    ),
  };
}

/**
 * The form on top of what the server holds by now. A record may have been changed elsewhere since it
 * was opened: only what was changed here, too, is replaced. Files that have arrived, though the answer
 * got lost, are not sent again.
 */
function caughtUp(
  form: TemplateFormState,
  opened: TemplateFormState,
  stored: FieldValues,
  sent?: readonly PickedFile[],
): TemplateFormState {
  const fieldValues = { ...stored };
  const uploadedFiles = { ...form.uploadedFiles };
  for (const [id, own] of Object.entries(form.fieldValues)) {
    if (own !== opened.fieldValues[id]) fieldValues[id] = own;
  }
  for (const [id, answer] of Object.entries(stored)) {
    if (!answer.fileInfo) continue;
    const files = settledFiles({
      stored: answer.fileInfo,
      opened: opened.fieldValues[id]?.fileInfo,
      kept: form.fieldValues[id]?.fileInfo,
      picked: form.uploadedFiles[id],
      sent,
    });
    fieldValues[id] = { ...answer, fileInfo: files.fileInfo };
    if (files.missing.length > 0) uploadedFiles[id] = files.missing;
    else delete uploadedFiles[id];
  }
  return { fieldValues, uploadedFiles };
}

/** However the server writes it back: options in another order, a date without its milliseconds. */
function gist({ type, value, optionId }: Partial<FieldValue> = {}): string {
  if (type === TemplateFieldType.DateField) return storedDay(String(value)) ?? '';
  return optionId ? optionId.map(String).sort().join() : String(value || '').trim();
}

/** Whether a record holds all that the form does, files too, and nothing else. */
const isCopy = (stored: FieldValues, { fieldValues, uploadedFiles }: TemplateFormState) =>
  Object.keys({ ...stored, ...fieldValues, ...uploadedFiles }).every(
    (id) =>
      gist(fieldValues[id]) === gist(stored[id]) &&
      (uploadedFiles[id] ?? []).every((picked) =>
        stored[id]?.fileInfo?.some((file) => isAlike(file)(picked)),
      ),
  );

/**
 * Stores one opening of a form, as often as it is asked to: once as a new record, from then on over it.
 * The first answer may have got lost, or the user may have gone on writing.
 */
export function saverOf(shelf: Shelf, opened: TemplateFormState = formOf(), record?: number) {
  let id = record;
  let attempt: { form: TemplateFormState; newest: number } | undefined;
  const sent: PickedFile[] = [];

  /** A newer record may also have been written elsewhere, and must not be written over. */
  const hasArrived = async () => {
    const { form, newest } = attempt ?? { form: opened, newest: Number.POSITIVE_INFINITY };
    for (const one of (await shelf.ids()).filter((one) => one > newest)) {
      if (isCopy(await shelf.read(one), form)) id = one;
    }
    return id !== undefined;
  };

  return async (form: TemplateFormState): Promise<void> => {
    const files = Object.values(form.uploadedFiles).flat();
    if (id === undefined && attempt) await hasArrived();
    if (id !== undefined) {
      const next = caughtUp(form, opened, await shelf.read(id), sent);
      sent.push(...files);
      await shelf.update(id, next);
      return;
    }
    // Who cannot even read would not learn whether the record has arrived.
    attempt = { form, newest: Math.max(0, ...(await shelf.ids())) };
    sent.push(...files);
    await arrive(() => shelf.create(form), hasArrived);
  };
}
