import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { supportPortal } from '../../core/config/servers';
import { fileName } from '../../core/links/fileName';
import type { PortalFile } from './records';

/** A file with addresses that open as they are. */
export interface UsableFile {
  id: number | string;
  src: string;
  preview: string;
  download: string;
  name: string;
  type: string;
}

/** Whether phones can show a picture whose name ends so. */
export const isSupportedImage = (extension: string): boolean =>
  ['png', 'jpg', 'jpeg', 'bmp', 'gif', 'webp'].includes(extension);

/** The portal gives a file only to whom the chat belongs, and asks for the proof in its address. */
export function getUsableFile(
  file: PortalFile,
  userId: number | string,
  hash: string,
  base = supportPortal,
): UsableFile {
  const proof = bytesToHex(md5(utf8ToBytes(`${userId}|${file.id}|${hash}`)));
  const login = `livechat_auth_id=${proof}&livechat_user_id=${userId}`;
  const prefix = file.urlShow.startsWith('http') ? '' : base;
  const usable = (link: string) => {
    // Some come encoded as a whole. In all others the signs of a name must stay encoded.
    const address = link.includes('/') ? link : decodeURIComponent(link);
    const [page = '', ...fragment] = address.split('#');
    const query = `${page}${page.includes('?') ? '&' : '?'}${login}`;
    return prefix + [query, ...fragment].join('#');
  };
  const { id, urlShow, urlPreview, urlDownload } = file;
  const name = fileName(file.name);
  const extension = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
  return {
    id,
    src: usable(urlShow),
    preview: usable(urlPreview || urlShow),
    download: usable(urlDownload || urlShow),
    name,
    type: file.type || (isSupportedImage(extension) ? 'image' : 'file'),
  };
}
