import { fileAt, type PickedFile } from '../../core/files/filePickers';
import { showFailure } from '../../core/platform/snackbar';
import { keptWords } from '../../core/session/keptWords';
import type { Action, ChatMessage, QuotedMessage } from '../../core/store';
import type { StoredAttachment } from '../api';

/** What stands in the composer of a room. */
export interface Draft {
  text?: string;
  replyTo?: QuotedMessage;
}

/** A message of the user's on its way to the server. `outbox.ts` tells the way. */
export interface Outgoing {
  /** As its room shows it, with a temporary id. */
  message: ChatMessage;
  file?: PickedFile;
  /** The server's word for the file, once it is uploaded. */
  attachment?: StoredAttachment;
  state: 'uploading' | 'waiting' | 'sent' | 'failed';
  /** The connection that it left by last. */
  connection?: string;
  /** By how many connections it has left. */
  tries: number;
  /** The newest message that the room had when it first left: its stored copy is newer. */
  newest: number;
  /** When it first left, as `serverTime` tells it. */
  leftAt: number;
  /** Stored messages that look like its copy and belong to another one. */
  taken?: number[];
}

/** What the user has done to stored messages, until the server shows it. `deeds.ts` tells the way. */
export interface Deed {
  /** A later deed about the same takes its place. */
  about: string;
  /** What the server is told. */
  event: 'read' | 'delete' | 'message_reaction';
  payload: object;
  /** What it changes in the store. */
  change: Action;
  /** Where the server's list shows it. What is unread is listed with the room itself. */
  message?: { room_id: number; message_id: number };
  /** How often the server has been told. */
  tellings: number;
}

/** What the user wrote or did, and the server does not have yet. */
interface Written<Waiting = Outgoing> {
  /** By room. */
  drafts: Record<string, Draft>;
  /** Those that have left, in the order in which they left; then the others, in the order of writing. */
  outbox: Waiting[];
  /** In the order of doing. */
  deeds: Deed[];
}
/** As it lies on the disk. Of a file only the address is kept. */
type Kept = Omit<Outgoing, 'file'> & { file?: Omit<PickedFile, 'blob'> };

/** All that the delivery of messages remembers. It ends with the session. */
interface Delivery extends Written {
  /** Since when the phone may lack messages; absent once it has caught up. */
  missedSince?: Date;
  /** Whether it may lack more: receipts, reactions, who is online, what became of rooms and plans. */
  isBehind: boolean;
  /** When the phone has last read all of that. */
  loadedAt?: number;
  /** While the phone catches up, new messages wait behind those that may have been lost. */
  isHeld: boolean;
}

const nothing: Delivery = { drafts: {}, outbox: [], deeds: [], isBehind: false, isHeld: false };
let delivery = nothing;
/** From the start of a session to its end. */
let isOpen = false;

export const getDelivery = () => delivery;

export function setDelivery(change: Partial<Delivery>): void {
  delivery = { ...delivery, ...change };
}

/** The system may have cleared away a file that was not uploaded before the app ended. */
const reopen = ({ file }: Kept) => file && fileAt(file).catch(() => undefined);

/** The app may have ended right after a message left, and before that was written down. */
const afterEnd = (hasFile: boolean): Partial<Outgoing> =>
  hasFile ? { state: 'waiting' } : { state: 'sent', connection: undefined };

const kept = keptWords<Written<Kept>>('chat', {
  content: () => ({
    hasWords: delivery.outbox.length > 0 || Object.values(delivery.drafts).some(({ text }) => text),
    drafts: delivery.drafts,
    deeds: delivery.deeds,
    outbox: delivery.outbox.map(({ file, ...outgoing }) => ({
      ...outgoing,
      file: file && { uri: file.uri, type: file.type, name: file.name },
    })),
  }),
  async onRead(earlier) {
    if (!earlier?.outbox) return;
    const drafts = { ...earlier.drafts };
    const outbox: Outgoing[] = [];
    for (const outgoing of earlier.outbox) {
      const { message, attachment, state } = outgoing;
      const isUploaded = !message.attachment || attachment;
      const file = isUploaded ? undefined : await reopen(outgoing);
      if (isUploaded || file) {
        outbox.push({ ...outgoing, file, ...(state !== 'failed' && afterEnd(Boolean(file))) });
        continue;
      }
      showFailure('Message fail to send');
      if (message.content) {
        // The words go back to where they were written.
        const { room_id, content, parent } = message;
        const { text, replyTo = parent ?? undefined } = drafts[room_id] ?? {};
        drafts[room_id] = { text: text ? `${content}\n${text}` : content, replyTo };
      }
    }
    if (isOpen) setDelivery({ drafts, outbox, deeds: earlier.deeds ?? [] });
  },
  forget() {
    isOpen = false;
    delivery = nothing;
  },
});

/** Keeps it on the phone's disk as well: the app may be closed or killed at any moment. */
export function setWritten(change: Partial<Written>): void {
  if (!isOpen) return;
  setDelivery(change);
  // A press changes several things at once, and shows before they are written.
  setTimeout(() => void (isOpen && kept.save()));
}

/** Brings back what an earlier run of the same session left. */
export function restoreWritten(): Promise<void> {
  isOpen = true;
  return kept.restore();
}
