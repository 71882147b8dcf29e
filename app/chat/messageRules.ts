import { HOUR } from '../core/dates/dates';
import { safeParse } from '../core/flow/json';
import type { RichNode } from '../core/links/richText';
import { type ChatMessage, type ChatRoom, sameId } from '../core/store';

export const MESSAGE_DELETE_LIMIT_MS = 2 * HOUR;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Without what cannot be drawn: one such message would take the whole app with it. */
const toNode = ({ text, style, child, ...node }: Record<string, unknown>): RichNode =>
  ({
    ...node,
    text: typeof text === 'string' || typeof text === 'number' ? String(text) : undefined,
    style: isRecord(style) ? style : undefined,
    child: isRecord(child) ? toNode(child) : undefined,
  }) as RichNode;

/** The nodes of a system message. What is no list of them is shown as it is. */
export function safeRichParse(content: string): RichNode[] {
  const nodes = safeParse(content);
  return Array.isArray(nodes) && nodes.every(isRecord)
    ? nodes.map(toNode)
    : [{ type: 'text', text: content }];
}

/** A file that hangs on a message. */
export interface Attachment {
  /** Its media type. */
  type?: string;
  url?: string;
  /** Of a file on its way, whose address on the phone says nothing. */
  name?: string;
}

/** Others may send an address that starts a call or another app; as a file it counts as none. */
const isFileAddress = (url: string) => /^(https?|file|content|blob):|^[^:]*$/i.test(url);

/** Of a message or a quoted one. */
export function attachmentOf({
  attachment,
}: Pick<ChatMessage, 'attachment'>): Attachment | undefined {
  const parsed = safeParse(attachment);
  if (!isRecord(parsed)) return undefined;
  const { type, url, name } = parsed;
  return {
    type: typeof type === 'string' ? type : undefined,
    url: typeof url === 'string' && isFileAddress(url) ? url : undefined,
    name: typeof name === 'string' ? name : undefined,
  };
}

export const isPicture = ({ type }: Attachment) => type?.includes('image') === true;

/** Whether everybody else who is still in the room has read the message. */
export const isReadByAll = (
  { read, user_id }: Pick<ChatMessage, 'read' | 'user_id'>,
  { participants }: Pick<ChatRoom, 'participants'>,
) => participants.every(({ id, active }) => !active || sameId(id, user_id) || read?.[id]);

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
/** A closing bracket belongs to an address only with the one that opens it. */
const pair = '\\([^\\s()]*\\)';
const rest = `\\.(?:${pair}|[^\\s()])+(?:${pair}|[^\\s().,;:!?…'"’”»\\]}>*])`;

/** Every web address in a text, up to the next white space or the punctuation before it. */
export const URLregex = new RegExp(
  [scheme + host, `www\\.${host}`, scheme + shortHost, `www\\.${shortHost}`]
    .map((start) => start + rest)
    .join('|'),
  'gi',
);
