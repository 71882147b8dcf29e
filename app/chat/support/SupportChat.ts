import type { PickedFile } from '../../core/files/filePickers';
import { emitter } from '../../core/flow/emitter';
import { mayHaveArrived, messageOf } from '../../core/http/errors';
import { onSessionEnd } from '../../core/session/endSession';
import { sameId } from '../../core/store';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { uploadInTurn } from '../api';
import { portal } from './api';
import { Connection } from './Connection';
import {
  addStored,
  addUnsent,
  catchUp,
  changeUnsent,
  confirm,
  isSameLine,
  type Line,
  type Messages,
  messagesOf,
  newestId,
  oldestId,
  replaceFile,
  type SupportMessage,
  toMessage,
  usableFile,
} from './conversation';
import type { Push } from './push';
import { clearField, fillField, interrupted, keepUnsent, restoreUnsent } from './unsent';

/** A conversation shorter than a page has no older ones. */
const PAGE = 20;

interface State {
  messages: Messages;
  history: 'loading' | 'loaded' | 'failed';
  older: 'idle' | 'loading' | 'failed' | 'complete';
  /** The text on its way, which holds up the next one. */
  busy?: number;
}

/** One chat with the support team. What has been sent goes on when its screen closes. */
export class SupportChat {
  readonly line: Line;
  private state: State = { messages: [], history: 'loading', older: 'idle' };
  private readonly changes = emitter();
  private lastTemporaryId = 0;

  private restored?: Promise<void>;
  /** Up to this message the phone lacks none. */
  private heard = 0;
  /** Files that were chosen while the history loads, such as a photo that the app did not live to see. */
  private early: PickedFile[] = [];
  private isOpen = false;
  private isOver = false;
  private readonly connection: Connection;

  /** The same chat under new credentials takes over what the old one has not sent. */
  constructor(line: Line, old?: SupportChat) {
    this.line = line;
    this.connection = new Connection({
      hash: line.hash,
      onPush: (push) => this.receive(push),
      catchUp: () => this.read(),
    });
    if (!old) return;
    old.end();
    this.restored = old.restored;
    this.lastTemporaryId = old.lastTemporaryId;
    this.state = { ...this.state, messages: interrupted(old.state.messages) };
  }

  readonly get = () => this.state;
  readonly on = this.changes.on;

  private set(change: Partial<State>): void {
    if (this.isOver) return;
    const { messages } = this.state;
    this.state = { ...this.state, ...change };
    keepUnsent(this.line.livechat_id, messages, this.state.messages);
    this.changes.tell();
  }

  /** For a screen: stays connected until what this gives is called. */
  open(): () => void {
    this.isOpen = true;
    if (this.state.history !== 'loaded') void this.load();
    const close = this.connection.open();
    return () => {
      this.isOpen = false;
      close();
      // The next opening tries again.
      if (this.state.history === 'failed') this.set({ history: 'loading' });
    };
  }

  /** Late answers must not reach the next user of the phone. */
  end(): void {
    this.isOver = true;
  }

  private async load(): Promise<void> {
    this.set({ history: 'loading' });
    await this.read().catch(() => {
      if (this.state.history === 'loading') this.set({ history: 'failed' });
    });
  }

  /** Brings back what an earlier run of the app has not sent. */
  private async restore(): Promise<void> {
    const left = await restoreUnsent(this.line.livechat_id);
    if (left.length === 0) return;
    this.lastTemporaryId = Math.min(...left.map(({ id }) => id));
    this.set({ messages: [...left, ...this.state.messages] });
  }

  /** Takes in the newest page. */
  private async read(): Promise<void> {
    this.restored ??= this.restore();
    await this.restored;
    const { livechat_id, livechat_user_id, hash } = this.line;
    const page = messagesOf(await portal.readMessages(hash, livechat_id), this.line);
    const { messages, hasGap } = catchUp(this.state.messages, page, this.heard, livechat_user_id);
    const arrived = this.state.messages.filter(
      (message) => message.unsent?.state === 'failed' && !messages.includes(message),
    );
    this.heard = Math.max(this.heard, newestId(page));
    this.set({ messages, history: 'loaded', ...(hasGap && { older: 'idle' }) });
    for (const { text } of arrived) clearField(livechat_id, text);
    for (const file of this.early.splice(0)) this.sendFile(file);
  }

  private receive({ command, params }: Push): void {
    const { line } = this;
    if (command === 'fileAdd') {
      const file = Array.isArray(params.files) ? usableFile(params.files[0], line) : undefined;
      if (file) this.set({ messages: replaceFile(this.state.messages, file) });
    } else if (command === 'messageChat') {
      const { message, files } = params;
      // The answer to the own send shows it.
      if (message?.id == null || sameId(message.senderId, line.livechat_user_id)) return;
      const stored = toMessage(
        { ...message, author_id: message.senderId },
        Object.values(files ?? {}),
        line,
      );
      if (this.connection.isLive) this.heard = Math.max(this.heard, stored.id);
      const messages = addStored(this.state.messages, [stored], line.livechat_user_id);
      this.set({ messages, busy: undefined });
    }
  }

  async loadOlder(): Promise<void> {
    const { messages, older } = this.state;
    if (messages.length < PAGE || older === 'loading') return;
    if (older === 'complete') return showSnackbar('No more chats to load');
    this.set({ older: 'loading' });
    const { livechat_id, livechat_user_id, hash } = this.line;
    const before = oldestId(messages);
    try {
      const answer = await portal.loadPrevMessages(hash, livechat_id, before);
      const page = messagesOf(answer, this.line);
      // A gap may have taken away what it joins on to.
      if (oldestId(this.state.messages) !== before) return this.set({ older: 'idle' });
      const joined = addStored(this.state.messages, page, livechat_user_id);
      const isEnd = joined === this.state.messages;
      this.set({ messages: joined, older: isEnd ? 'complete' : 'idle' });
    } catch (error) {
      this.set({ older: 'failed' });
      showFailure(`Failed. ${messageOf(error)}`);
    }
  }

  /** Sends a text. The same words after a failure are the same message once more. */
  sendText(text: string): void {
    // A trembling hand presses twice.
    if (this.state.busy !== undefined) return;
    const isTriedAgain = (message: SupportMessage) =>
      message.unsent?.state === 'failed' && !message.file && message.text === text;
    this.send({ text }, this.state.messages.find(isTriedAgain));
  }

  sendFile(picked: PickedFile): void {
    if (this.state.history !== 'loaded') return void this.early.push(picked);
    const { name, type, uri } = picked;
    this.send({ text: '', file: { name, type, preview: uri }, picked });
  }

  tryAgain(message: SupportMessage): void {
    if (message.unsent?.state !== 'failed' || !this.state.messages.includes(message)) return;
    const { text, file, unsent } = message;
    this.send({ text, file, picked: unsent.picked }, message);
  }

  /** The user gives up a message that could not be sent. */
  discard({ id }: SupportMessage): void {
    this.set({ messages: this.state.messages.filter((message) => message.id !== id) });
  }

  private send(
    { picked, ...contents }: Pick<SupportMessage, 'text' | 'file'> & { picked?: PickedFile },
    earlier?: SupportMessage,
  ): void {
    const { messages } = this.state;
    this.lastTemporaryId -= 1;
    const message: SupportMessage = {
      ...contents,
      id: this.lastTemporaryId,
      author_id: this.line.livechat_user_id,
      date: new Date().toISOString(),
      unsent: { after: newestId(messages), ...earlier?.unsent, state: 'sending', picked },
    };
    this.set({
      messages: addUnsent(messages, message, earlier),
      ...(!picked && { busy: message.id }),
    });
    clearField(this.line.livechat_id, contents.text);
    void this.deliver(message);
  }

  private async deliver(message: SupportMessage): Promise<void> {
    const { id, unsent } = message;
    try {
      if (unsent?.isInDoubt && (await this.hasArrived(id))) return;
      const stored = await this.post(message);
      this.set({ messages: confirm(this.state.messages, id, stored) });
    } catch (error) {
      this.release(id);
      // Whether it has arrived is looked up now, and if that fails, before it is sent again.
      if (mayHaveArrived(error)) {
        this.set({ messages: changeUnsent(this.state.messages, id, { isInDoubt: true }) });
        if (await this.hasArrived(id).catch(() => false)) return;
      }
      this.fail(message);
    } finally {
      this.release(id);
    }
  }

  /** Gives the message as the portal has stored it. */
  private async post({ unsent, ...message }: SupportMessage): Promise<SupportMessage> {
    const { livechat_id, hash } = this.line;
    if (!unsent?.picked) {
      const id = await portal.sendMessage(hash, livechat_id, message.text);
      return { ...message, id: Number(id) };
    }
    const { picked } = unsent;
    const { file, message_id } = await uploadInTurn(async () => {
      const { folderId } = await portal.getFolderId(hash, livechat_id);
      return portal.sendFileIOS(hash, `chat${livechat_id}`, livechat_id, folderId, picked);
    });
    return { ...message, id: Number(message_id), file: usableFile(file, this.line) };
  }

  /** Looks into the history, which puts the stored copy in the message's place. */
  private async hasArrived(id: number): Promise<boolean> {
    await this.read();
    return !this.state.messages.some((message) => message.id === id);
  }

  private fail({ id, text }: SupportMessage): void {
    if (this.isOver) return;
    this.set({ messages: changeUnsent(this.state.messages, id, { state: 'failed' }) });
    fillField(this.line.livechat_id, text);
    if (!this.isOpen) showFailure('Your message to support was not sent');
  }

  private release(id: number): void {
    if (this.state.busy === id) this.set({ busy: undefined });
  }
}

/** Those of this session. Each stays as it was left, for the next time that it is opened. */
let chats: SupportChat[] = [];

onSessionEnd(() => {
  for (const chat of chats) chat.end();
  chats = [];
});

export function chatOf(line: Line): SupportChat {
  const known = chats.find((chat) => sameId(chat.line.livechat_id, line.livechat_id));
  if (known && isSameLine(known.line, line)) return known;
  const chat = new SupportChat(line, known);
  chats = [...chats.filter((one) => one !== known), chat];
  return chat;
}
