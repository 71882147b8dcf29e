import { safeParse } from '../../core/flow/json';
import type { Id } from '../../core/store';

/** A screen that an answer offers. */
export interface AssistantResource {
  label: string;
  screen_name: string;
  screen_params?: Record<string, unknown> | null;
}

/** What an assistant says. It travels and is kept as JSON text. */
export interface AssistantContent {
  /** "reply" for an answer in Markdown, "shimmer" for a line that passes. */
  event?: string;
  message: string;
  resources: AssistantResource[];
  /** The assistant could not answer. */
  error: boolean;
}

/** One row of the conversation. */
export interface AssistantListItem {
  id: Id;
  /** The user's words, or an `AssistantContent` as JSON text. */
  message: string;
  author: Id;
  createdAt: Date;
  /** More of it is to come. */
  loading?: boolean;
}

/** The author of answers that the server has not numbered yet. */
export const ASSISTANT = -1;

/** The question with which a conversation by voice begins; nobody has typed it. */
export const VOICE_START = 'voice_session_start';

/** Stands for an answer until its first words are here. */
export const PLACEHOLDER = JSON.stringify({ message: '...', resources: [], error: false });
export const THINKING_CONTENT = JSON.stringify({
  event: 'shimmer',
  message: 'Thinking...',
  resources: [],
  error: false,
});

function recordOf(text: string): Record<string, unknown> | undefined {
  const value = safeParse(text);
  return typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : undefined;
}

const textOf = (value: unknown) => (value == null ? '' : String(value));

const isResource = (one: Partial<AssistantResource> | null) =>
  typeof one?.screen_name === 'string' && typeof one.label === 'string';

/** Whatever the server or an older version has written. What is no record counts as a failed answer. */
export function contentOf(text: string): AssistantContent {
  const record = recordOf(text);
  if (!record) return { message: text, resources: [], error: true };
  const { event, message, resources, error } = record;
  return {
    event: typeof event === 'string' ? event : undefined,
    message: textOf(message),
    resources: Array.isArray(resources) ? resources.filter(isResource) : [],
    error: error === true,
  };
}

/** In place of an answer that failed. */
export const FAILED_TEXT = 'Error occurred! Please try again.';

/** A formatted text without the signs of its format, in one line. */
export const plainText = (markdown: string) =>
  markdown
    .replace(/\[([^\]]*)\]\([^)]*\)/g, '$1')
    .replace(/^#+ /gm, '')
    .replace(/(?<!\w)(\*{1,3}|_{1,3}|`+)(\S(?:.*?\S)?)\1(?!\w)/g, '$2')
    .replace(/\s+/g, ' ')
    .trim();

/** Adds a piece to an answer. The first one takes the place of what stood there while it was awaited. */
export function withPiece(text: string, piece: string): string {
  const record = recordOf(text);
  if (!record) return text + piece;
  const before = record.event === 'reply' ? textOf(record.message) : '';
  return JSON.stringify({ ...record, message: before + piece, event: 'reply', error: false });
}

/** Whether it says something that is worth keeping. */
export function isAnswer(text: string): boolean {
  const { event, message, resources, error } = contentOf(text);
  return error || (event === 'reply' && (message.trim() !== '' || resources.length > 0));
}

/** What the user has said aloud. */
export function spokenText(data: string): string {
  const message = recordOf(data)?.message;
  return typeof message === 'string' ? message : data;
}

/** The params of an offered screen, with who asks and whom in the places left for them. */
export function populateScreenParams(
  params: AssistantResource['screen_params'],
  known: { user_id?: Id; service_id?: Id },
): Record<string, unknown> {
  const places = new Map<unknown, unknown>([
    ['{{user_id}}', known.user_id],
    ['{{service_id}}', known.service_id],
  ]);
  return Object.fromEntries(
    Object.entries(params ?? {}).map(([key, value]) => [
      key.replace('?', ''),
      places.has(value) ? places.get(value) : value,
    ]),
  );
}
