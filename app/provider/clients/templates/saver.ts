import type { QueryKey } from '@tanstack/react-query';
import { storedDay } from '../../../core/dates/day';
import type { PickedFile } from '../../../core/files/filePickers';
import { mayHaveArrived } from '../../../core/http/errors';
import { lookIfAllowed } from '../../../core/http/look';
import { saveOver } from '../../../core/http/saveOver';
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
export interface RecordStore {
  /** Names a record among all that are saved. */
  keyOf: (id: number) => QueryKey;
  /** Those that are there, at least the newest, whose ids are the highest. */
  ids: () => Promise<number[]>;
  /** Those that are on show, without asking the server. */
  shown: () => number[];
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
export function saverOf(
  records: RecordStore,
  opened: TemplateFormState = formOf(),
  record?: number,
) {
  let id = record;
  /** What was sent as a new record. The server does not tell its id, and perhaps nothing at all. */
  let created: TemplateFormState | undefined;
  const sent: PickedFile[] = [];
  /** An older record with the same words is none of it. */
  const newestBefore = Math.max(0, ...records.shown());

  const find = async (form: TemplateFormState) => {
    const added = (await records.ids()).filter((one) => one > newestBefore);
    for (const one of added.sort((a, b) => b - a)) {
      if (isCopy(await records.read(one), form)) return one;
    }
  };

  return async (form: TemplateFormState): Promise<void> => {
    if (id === undefined && created) id = await lookIfAllowed(find(created));
    const files = Object.values(form.uploadedFiles).flat();
    const known = id;
    if (known !== undefined) {
      await saveOver(
        { key: records.keyOf(known), read: async () => formOf(await records.read(known)) },
        ({ fieldValues }) => caughtUp(form, opened, fieldValues, sent),
        (newest) => {
          sent.push(...files);
          return records.update(known, newest);
        },
      );
      return;
    }
    created = form;
    sent.push(...files);
    try {
      await records.create(form);
    } catch (error) {
      if (!mayHaveArrived(error)) created = undefined;
      throw error;
    }
  };
}
