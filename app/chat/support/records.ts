import type { Id } from '../../core/store';

// What the support team's portal keeps.

/** A message as the portal keeps it. */
export interface PortalMessage {
  id: Id;
  author_id: Id;
  text?: string | null;
  date: string;
  params?: { FILE_ID?: Id[] } | null;
}
export interface PortalFile {
  id: Id;
  /** Addresses, absolute or on the portal. */
  urlShow: string;
  urlPreview?: string;
  urlDownload?: string;
  name: string;
  /** "image" for a picture. */
  type?: string;
}
export interface PortalPage {
  /** Newest first. */
  messages: PortalMessage[];
  /** Those that the messages name. */
  files: PortalFile[];
  users: object[];
}
