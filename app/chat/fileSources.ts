import { openCamera, openExplorer, openGallery } from '../ui/filePickers';

/** Where the user takes a picture from. */
export const pictureSources = [
  { icon: 'camera', label: 'Camera', color: '#7a9bca', pick: openCamera },
  {
    icon: 'image',
    label: 'Gallery',
    color: '#c059d2',
    pick: async () => (await openGallery({ selectionLimit: 1 }))?.[0],
  },
] as const;

export const fileSources = [
  { icon: 'document-text', label: 'Document', color: '#5e66cd', pick: openExplorer },
  ...pictureSources,
] as const;
