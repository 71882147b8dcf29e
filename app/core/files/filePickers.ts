import { alert } from '../platform/alert';
import { type ChosenFile, filePicker, type MediaOptions } from '../platform/filePicker';
import { files } from '../platform/files';
import { overCamera } from './cameraPlace';

/** A chosen file, ready to be sent. */
export interface PickedFile {
  name: string;
  type: string;
  uri: string;
  blob: Blob;
}

const MEGABYTE = 1024 * 1024;

/** The file's own name, or one of the time; `offset` tells apart what came at the same moment. */
const nameOf = (prefix: string, extension: string, offset = 0) =>
  `${prefix}_${new Date(Date.now() + offset).toISOString()}.${extension}`;

const extensionOf = ({ type }: ChosenFile) => type.split('/')[1] ?? '';

const told = (value: string) => ({ value, configurable: true });

/**
 * A phone's form asks the file itself for its name and type, and the system hands out a copy with a
 * random name.
 */
const picked = ({ type, uri, blob }: ChosenFile, name: string): PickedFile => ({
  name,
  type,
  uri,
  blob: Object.defineProperties(blob, { name: told(name), type: told(type) }),
});

/**
 * One document of the user's. Answers nothing when the user leaves without a choice, and fails with
 * a message for the user when the file is larger than `limit` megabytes.
 */
export async function openExplorer({ limit = 5 } = {}): Promise<PickedFile | undefined> {
  const file = await filePicker.pickDocument();
  if (!file) return undefined;
  if (file.size !== undefined && file.size > limit * MEGABYTE) {
    throw new Error(`File size should be less than ${limit} MB`);
  }
  return picked(file, file.name || nameOf('doc', extensionOf(file)));
}

/** Any number of documents, of any size; none when the user leaves without a choice. */
export async function openDocuments(): Promise<PickedFile[]> {
  const files = (await filePicker.pickDocuments()) ?? [];
  return files.map((file) => picked(file, file.name || 'file'));
}

/** Pictures of the user's library, in the order chosen; nothing when refused or left. */
export async function openGallery({
  quality = 1,
  mediaType = 'photo',
  selectionLimit = 5,
}: Partial<MediaOptions> & { selectionLimit?: number } = {}): Promise<PickedFile[] | undefined> {
  if (!(await filePicker.askForPictures())) {
    alert('Permission Denied');
    return undefined;
  }
  const files = await filePicker.pickPictures({ quality, mediaType, limit: selectionLimit });
  return files?.map((file, index) => picked(file, nameOf('img', extensionOf(file), index)));
}

/** A new photo; nothing when refused or left. */
export async function openCamera({
  quality = 1,
  mediaType = 'photo',
}: Partial<MediaOptions> = {}): Promise<PickedFile | undefined> {
  if (!(await filePicker.askForCamera())) {
    alert('Permission Denied');
    return undefined;
  }
  const file = await overCamera(() => filePicker.takePicture({ quality, mediaType }));
  return file && photoOf(file);
}

/** A picture from anywhere, with the name of a photo that was taken now. */
export const photoOf = (file: ChosenFile) => picked(file, nameOf('image', 'jpg'));

/** A file that was chosen earlier, and of which only the address was kept. */
export const fileAt = async ({ uri, type, name }: Omit<PickedFile, 'blob'>): Promise<PickedFile> =>
  picked({ type, uri, blob: await files.open(uri) }, name);

/** A photo of which another screen has handed on the address alone. */
export const photoAt = (uri: string, name: string) => fileAt({ uri, type: 'image/jpeg', name });

/** The photo that the camera has taken since then, without an app to give it to. */
export async function photoSince(time: number): Promise<PickedFile | undefined> {
  const file = await filePicker.pictureSince(time);
  return file && photoOf(file);
}
