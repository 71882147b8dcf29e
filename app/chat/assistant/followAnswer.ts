import { MINUTE } from '../../core/dates/dates';
import type { Id } from '../../core/store';
import { ask } from './api';
import {
  type AssistantListItem,
  isAnswer,
  spokenText,
  THINKING_CONTENT,
  withPiece,
} from './records';

/** The rows that a stream fills. */
export interface Rows {
  addMessage(text: string): void;
  streamMessage(content: string, id?: Id): Id;
  updateMessage(id: Id, change: (row: AssistantListItem) => AssistantListItem): void;
  removeMessage(id: Id): void;
}

interface Options {
  serviceId: number;
  question: string;
  /** Shows until the first word of the answer. */
  placeholder: string;
  /** The user speaks, and each answer begins a row of its own. */
  isVoice?: boolean;
  /** The server has the question. */
  onOpen?: () => void;
  onEnd?: (how: 'closed' | 'broken' | 'unsent', message: string) => void;
}

/** Quicker than anybody reads, and rare enough that a cheap phone keeps up with drawing it. */
const DRAW_MS = 50;

/** Gives up a stream that has brought nothing for so long. */
const PATIENCE_MS = MINUTE;

/** Asks, and writes into the rows what comes back. Gives what ends it early. */
export function followAnswer(rows: Rows, options: Options): () => void {
  const { serviceId, question, placeholder, isVoice = false, onOpen, onEnd } = options;
  const stream = ask(question, serviceId);
  let reply: Id | undefined = rows.streamMessage(placeholder);
  let isOpen = false;
  let pieces = '';
  let drawing: ReturnType<typeof setTimeout> | undefined;
  let patience: ReturnType<typeof setTimeout> | undefined;

  function draw() {
    clearTimeout(drawing);
    drawing = undefined;
    const added = pieces;
    pieces = '';
    if (!reply || !added) return;
    rows.updateMessage(reply, (row) => ({ ...row, message: withPiece(row.message, added) }));
  }
  function detach() {
    draw();
    const id = reply;
    reply = undefined;
    if (id === undefined) return;
    // What has arrived stays. A spoken conversation goes on without an answer that never began.
    let isEmpty = false;
    rows.updateMessage(id, (row) => {
      isEmpty = !isAnswer(row.message);
      return finished(row);
    });
    if (isEmpty && (isVoice || !isOpen)) rows.removeMessage(id);
  }
  function close() {
    clearTimeout(drawing);
    clearTimeout(patience);
    stream.close();
  }
  function end(how: 'closed' | 'broken', message = '') {
    close();
    // A broken answer may still be found; until then nobody is told that there is none.
    if (how === 'broken' && isOpen && !isVoice) draw();
    else detach();
    onEnd?.(isOpen ? how : 'unsent', message);
  }
  function wait() {
    clearTimeout(patience);
    // A spoken conversation may pause for as long as its user likes.
    if (isVoice) return;
    patience = setTimeout(() => end('broken', 'Unable to reach services'), PATIENCE_MS);
  }
  function on(name: string, act: (data: string) => void) {
    stream.addEventListener(name, ({ data }) => {
      wait();
      act(data ?? '');
    });
  }

  wait();
  on('open', () => {
    isOpen = true;
    onOpen?.();
  });
  on('reply', (data) => {
    draw();
    reply ??= rows.streamMessage(THINKING_CONTENT);
    rows.streamMessage(data, reply);
  });
  on('message-update', (data) => {
    if (reply === undefined) return;
    pieces += data;
    drawing ??= setTimeout(draw, DRAW_MS);
  });
  on('shimmer', (data) => {
    draw();
    if (reply) rows.updateMessage(reply, (row) => ({ ...row, message: data }));
  });
  if (isVoice) {
    on('voice-user-reply', (data) => {
      detach();
      rows.addMessage(spokenText(data));
    });
  }
  on('close', () => end('closed'));
  on('error', (message) => end('broken', message));
  return () => {
    close();
    if (isVoice) detach();
  };
}

/** No more of it will come. An answer that never began has failed. */
export const finished = (row: AssistantListItem): AssistantListItem => ({
  ...row,
  loading: false,
  message: isAnswer(row.message) ? row.message : FAILED,
});
const FAILED = JSON.stringify({ event: 'reply', message: '', resources: [], error: true });
