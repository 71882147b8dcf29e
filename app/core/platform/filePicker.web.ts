/*
 * Puts the browser's file input in place of the phone's choosers. Documents, pictures and camera
 * all go through `choose`, which makes a new input for each request and answers undefined when
 * nothing was chosen.
 */
import type { ChosenFile, FilePicker, MediaOptions } from './filePicker';
import { phone } from './phone.web';

const kinds: Record<MediaOptions['mediaType'], string> = {
  photo: 'image/*',
  video: 'video/*',
  mixed: 'image/*,video/*',
};

/** The browser's file dialog. */
function choose(
  settings: Partial<Pick<HTMLInputElement, 'accept' | 'multiple' | 'capture'>> = {},
): Promise<ChosenFile[] | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', ...settings });
  return new Promise((resolve) => {
    input.oncancel = () => resolve(undefined);
    input.onchange = () => {
      const files = Array.from(input.files ?? [], (file) => ({
        name: file.name,
        type: file.type || 'application/octet-stream',
        uri: URL.createObjectURL(file),
        size: file.size,
        blob: file,
      }));
      resolve(files.length > 0 ? files : undefined);
    };
    input.click();
  });
}

export const filePicker: FilePicker = {
  // The file dialog needs no permission: it shows only what the user gives.
  askForPictures: async () => true,
  askForCamera: async () => true,
  pickDocument: async () => (await choose())?.[0],
  pickDocuments: () => choose({ multiple: true }),
  // The input can allow several files but not cap them, so the rest is cut off here: with a limit
  // of 3, five files become the first three. A limit of 0 turns into undefined and keeps them all.
  pickPictures: async ({ mediaType, limit }) =>
    (await choose({ accept: kinds[mediaType], multiple: limit !== 1 }))?.slice(
      0,
      limit || undefined,
    ),
  takePicture: async ({ mediaType }) =>
    (await choose({ accept: kinds[mediaType], capture: 'environment' }))?.[0],
  pictureSince: async () => phone.leftPicture,
};
