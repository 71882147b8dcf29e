import * as Documents from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';
import * as Images from 'expo-image-picker';

/** A file that the user chose, as the system tells of it. */
export interface ChosenFile {
  name?: string;
  /** Media type, for example "image/jpeg". */
  type: string;
  uri: string;
  size?: number;
  blob: Blob;
}

export interface MediaOptions {
  /** From 0 to 1. */
  quality: number;
  mediaType: 'photo' | 'video' | 'mixed';
}

/** The system's own choosers. They answer undefined when the user leaves without a choice. */
export interface FilePicker {
  askForPictures(): Promise<boolean>;
  askForCamera(): Promise<boolean>;
  pickDocument(): Promise<ChosenFile | undefined>;
  pickDocuments(): Promise<ChosenFile[] | undefined>;
  pickPictures(options: MediaOptions & { limit: number }): Promise<ChosenFile[] | undefined>;
  takePicture(options: MediaOptions): Promise<ChosenFile | undefined>;
  /** What Android's camera has taken since that time, in case it ended the app meanwhile. */
  pictureSince(time: number): Promise<ChosenFile | undefined>;
}

const kinds = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
} satisfies Record<MediaOptions['mediaType'], Images.MediaType[]>;

function fromMedia({ mimeType, uri, type }: Images.ImagePickerAsset): ChosenFile {
  const blob = new File(uri);
  // Android would tell the size from before the picture was made smaller.
  const { size } = blob;
  return { type: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'), uri, size, blob };
}

async function documents(multiple: boolean): Promise<ChosenFile[] | undefined> {
  const { assets } = await Documents.getDocumentAsync({ multiple });
  return assets?.map(({ name, mimeType, uri, size }) => {
    const blob = new File(uri);
    return { name, type: mimeType || blob.type || 'application/octet-stream', uri, size, blob };
  });
}

export const filePicker: FilePicker = {
  askForPictures: async () => (await Images.requestMediaLibraryPermissionsAsync()).granted,
  askForCamera: async () => (await Images.requestCameraPermissionsAsync()).granted,

  pickDocument: async () => (await documents(false))?.[0],
  pickDocuments: () => documents(true),

  async pickPictures({ quality, mediaType, limit }) {
    const { assets } = await Images.launchImageLibraryAsync({
      quality,
      mediaTypes: kinds[mediaType],
      allowsMultipleSelection: limit !== 1,
      selectionLimit: limit,
      orderedSelection: true,
      // iPhones keep pictures in a format that others cannot show.
      preferredAssetRepresentationMode:
        Images.UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    return assets?.map(fromMedia);
  },

  async takePicture({ quality, mediaType }) {
    const { assets } = await Images.launchCameraAsync({ quality, mediaTypes: kinds[mediaType] });
    return assets?.[0] && fromMedia(assets[0]);
  },

  // The library can bring such a picture back only if the app's window had time to say goodbye.
  async pictureSince(time) {
    // Where the library has the camera write. It takes the file away when all goes well.
    const folder = new Directory(Paths.cache, 'ImagePicker');
    const blob = (folder.exists ? folder.list() : []).find(
      (entry): entry is File =>
        entry instanceof File && entry.size > 0 && (entry.modificationTime ?? 0) >= time,
    );
    if (!blob) return undefined;
    const type = blob.extension === '.mp4' ? 'video/mp4' : 'image/jpeg';
    return { type, uri: blob.uri, size: blob.size, blob };
  },
};
