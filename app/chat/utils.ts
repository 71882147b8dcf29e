import { HOUR } from '../core/dates/dates';
import { type RichNode, safeParse } from '../core/links/richText';
import type { ChatMessage, ChatRoom } from '../core/store';

const MESSAGE_DELETE_LIMIT_MS = 2 * HOUR;

const isNode = (node: unknown) => typeof node === 'object' && node !== null && !Array.isArray(node);

/** The nodes of a system message. What is no list of them is shown as it is. */
export function safeRichParse(content: string): RichNode[] {
  const nodes = safeParse(content);
  return Array.isArray(nodes) && nodes.every(isNode) ? nodes : [{ type: 'text', text: content }];
}

/** A file that hangs on a message. */
export interface Attachment {
  /** Its media type. */
  type?: string;
  url?: string;
}

export function attachmentOf({
  attachment,
}: Pick<ChatMessage, 'attachment'>): Attachment | undefined {
  const parsed = safeParse(attachment);
  return isNode(parsed) ? (parsed as Attachment) : undefined;
}

export const isPicture = ({ type }: Attachment) => type?.includes('image') === true;

/** Whether everybody else who is still in the room has read the message. */
export const isReadByAll = (
  { read, user_id }: Pick<ChatMessage, 'read' | 'user_id'>,
  { participants }: Pick<ChatRoom, 'participants'>,
) =>
  participants.every(({ id, active }) => !active || Number(id) === Number(user_id) || read?.[id]);

/** Whether an own message may still be taken back. */
export function canDeleteMessage(
  created_at: string | Date,
  visible: boolean | number = true,
  id?: number,
): boolean {
  if (!visible || (id !== undefined && id <= 0)) return false;
  return Date.now() - new Date(created_at).getTime() < MESSAGE_DELETE_LIMIT_MS;
}

const host = '[a-z0-9][a-z0-9-]+[a-z0-9]';
const shortHost = '[a-z0-9]+';
const scheme = 'https?://(?:www\\.|(?!www))';
const rest = '\\.\\S{2,}';

/** Every web address in a text, up to the next white space. */
export const URLregex = new RegExp(
  [scheme + host, `www\\.${host}`, scheme + shortHost, `www\\.${shortHost}`]
    .map((start) => start + rest)
    .join('|'),
  'gi',
);
