import { arrive } from '../../../core/http/arrive';
import { ConnectivityError } from '../../../core/http/errors';
import type { PickedFile } from '../../../ui/filePickers';
import { type FieldValues, type FileInfo, formOf, type TemplateFormState } from './form';

/** Where a form's records lie. */
export interface Shelf {
  /** Those that are there, at least the newest. Ids rise. */
  ids: () => Promise<number[]>;
  read: (id: number) => Promise<FieldValues>;
  create: (form: TemplateFormState) => Promise<unknown>;
  update: (id: number, form: TemplateFormState) => Promise<unknown>;
}

const isAlike = (file: Pick<FileInfo, 'name' | 'size'>) => (picked: PickedFile) =>
  picked.name === file.name && picked.blob.size === file.size;

/** One field's files: those that the server has by now, and those that still have to be sent. */
function settledFiles(
  stored: FileInfo[],
  before: FileInfo[] = [],
  own: FileInfo[] = [],
  waiting: readonly PickedFile[] = [],
  sent: readonly PickedFile[] = [],
) {
  const among = (files: FileInfo[], { downloadUrl }: FileInfo) =>
    files.some((file) => file.downloadUrl === downloadUrl);
  const isArrived = (file: FileInfo) => !among(before, file) && sent.some(isAlike(file));
  return {
    fileInfo: stored.filter((file) => {
      if (among(before, file)) return among(own, file);
      return !isArrived(file) || waiting.some(isAlike(file));
    }),
    missing: waiting.filter(
      (file) => !sent.includes(file) || !stored.some((one) => isArrived(one) && isAlike(one)(file)),
    ),
  };
}

/**
 * The form on top of what the server holds by now. A record may have been changed elsewhere since it
 * was opened: only what was changed here, too, is replaced. Files that have arrived, though the answer
 * got lost, are not sent again.
 */
export function caughtUp(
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
    const [before, own] = [opened, form].map(({ fieldValues }) => fieldValues[id]?.fileInfo);
    const files = settledFiles(answer.fileInfo, before, own, form.uploadedFiles[id], sent);
    fieldValues[id] = { ...answer, fileInfo: files.fileInfo };
    if (files.missing.length > 0) uploadedFiles[id] = files.missing;
    else delete uploadedFiles[id];
  }
  return { fieldValues, uploadedFiles };
}

/**
 * Stores one opening of a form, as often as it is asked to: once as a new record, from then on over it.
 * The first answer may have got lost, or the user may have gone on writing.
 */
export function saverOf(shelf: Shelf, opened: TemplateFormState = formOf(), record?: number) {
  let id = record;
  let newest: number | undefined;
  const sent: PickedFile[] = [];

  const findNew = async () => {
    const latest = Math.max(0, ...(await shelf.ids()));
    if (newest !== undefined && latest > newest) id = latest;
    return id !== undefined;
  };

  return async (form: TemplateFormState): Promise<void> => {
    const files = Object.values(form.uploadedFiles).flat();
    if (id === undefined && newest !== undefined) await findNew();
    if (id !== undefined) {
      const next = caughtUp(form, opened, await shelf.read(id), sent);
      sent.push(...files);
      await shelf.update(id, next);
      return;
    }
    // Who cannot even read would not learn whether the record has arrived.
    newest = await shelf.ids().then(
      (ids) => Math.max(0, ...ids),
      (error) => {
        if (error instanceof ConnectivityError) throw error;
        return undefined;
      },
    );
    sent.push(...files);
    await arrive(() => shelf.create(form), findNew);
  };
}
