/*
 * Lists where an attachment can come from: documents first, then the picture sources.
 */
import { openExplorer } from '../core/files/filePickers';
import { pictureSources } from '../ui/PictureSources';

export const fileSources = [
  { icon: 'document-text', label: 'Document', color: '#5e66cd', pick: openExplorer },
  ...pictureSources,
] as const;
