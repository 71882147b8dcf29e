import { AccessibilityInfo } from 'react-native';
import { emitter } from '../../core/flow/emitter';
import { isMissing } from '../../core/http/errors';
import { appState } from '../../core/platform/appState';
import { onSessionEnd } from '../../core/session/endSession';
import { type Id, sameId, store } from '../../core/store';
import { showFailure } from '../../ui/snackbar';
import { createAssistantSession, getAssistantMessages } from './api';
import { adoptDraft, assistantDrafts, forgetSent, markSent, takeBackSent } from './drafts';
import { finished, followAnswer, type Rows } from './followAnswer';
import { addPage, type History, holdsAnswer } from './history';
import {
  ASSISTANT,
  type AssistantListItem,
  contentOf,
  FAILED_TEXT,
  PLACEHOLDER,
  plainText,
  THINKING_CONTENT,
  VOICE_START,
} from './records';

/** Of a question, without the blanks around it. */
export const LONGEST_QUESTION = 1024;

/** Pauses before an answer that was cut off is looked for. By the first one most are whole. */
const PAUSES_MS = [3000, 7000, 20_000];

interface ChatState {
  /** Newest first: what was said since the history was read, then the history. */
  messages: AssistantListItem[];
  /** An answer is being written. */
  isStreaming: boolean;
  /** The user speaks, or has just done so: the server still stores the last words. */
  isVoice: boolean;
  /** What of the history is on its way. */
  loading?: 'newest' | 'older';
  /** Why the last of these did not come. */
  failure?: { of: 'newest' | 'older'; error: unknown };
  isComplete: boolean;
}

/**
 * The history is read, and questions are sent, only while nothing else is being said. Who comes back to a
 * conversation need not wait until it was read again, which takes a minute on a dying line.
 */
export const canAsk = ({ isStreaming, isVoice, loading, messages: [newest] }: ChatState) =>
  !isStreaming && !isVoice && (loading !== 'newest' || (newest !== undefined && !newest.loading));

const userId = () => Number(store.getState().user?.id);

/** Whoever comes back finds their conversation as it stands, and an answer that still comes. */
const chats = new Map<number, AssistantChat>();
onSessionEnd(() => {
  for (const chat of chats.values()) chat.end();
  chats.clear();
});

export function assistantChat(serviceId: number): AssistantChat {
  const chat = chats.get(serviceId) ?? new AssistantChat(serviceId);
  chats.set(serviceId, chat);
  return chat;
}

/**
 * The conversation with one assistant. What is said here shows at once, in rows of the phone's own. The
 * server stores both sides, but tells no ids; so its rows take the place of the phone's as a whole, and
 * only while nothing is being said: at the opening, after a conversation by voice, and after a broken
 * answer, which the server may hold to its end.
 */
export class AssistantChat implements Rows {
  readonly serviceId: number;
  private state: ChatState = {
    messages: [],
    isStreaming: false,
    isVoice: false,
    isComplete: false,
  };
  private said: AssistantListItem[] = [];
  private history: History | undefined;
  private readonly changes = emitter();
  private voiceTurn = 0;
  private lastLoad = 0;
  private screens = 0;
  /** Ends what a question has begun. */
  private closeStream = () => {};

  constructor(serviceId: number) {
    this.serviceId = serviceId;
  }

  readonly subscribe = this.changes.on;
  readonly read = () => this.state;

  private show(change: Partial<ChatState> = {}) {
    this.state = {
      ...this.state,
      messages: [...this.said, ...(this.history?.rows ?? [])],
      isComplete: this.history?.isComplete ?? false,
      ...change,
    };
    this.changes.tell();
  }
  private setSaid(said: AssistantListItem[]) {
    this.said = said;
    this.show();
  }

  /** On a screen. Gives what tells that it is closed. */
  open(): () => void {
    this.screens += 1;
    createAssistantSession(this.serviceId).catch(() => {});
    void this.loadNewest();
    return () => {
      this.screens -= 1;
    };
  }
  /** Its user has signed out. */
  end(): void {
    this.lastLoad += 1;
    this.voiceTurn += 1;
    this.closeStream();
  }

  addMessage(text: string): void {
    const row = { id: newId(), message: text, author: userId(), createdAt: new Date() };
    this.setSaid([row, ...this.said]);
  }
  streamMessage(content: string, id?: Id): Id {
    const row =
      id === undefined
        ? { id: newId(), author: ASSISTANT, createdAt: new Date(), loading: true }
        : this.said.find((one) => one.id === id);
    if (!row) return id as Id;
    const others = this.said.filter((one) => one !== row);
    this.setSaid([{ ...row, message: content }, ...others]);
    return row.id;
  }
  updateMessage(id: Id, change: (row: AssistantListItem) => AssistantListItem): void {
    this.setSaid(this.said.map((row) => (row.id === id ? change(row) : row)));
  }
  removeMessage(id: Id): void {
    this.setSaid(this.said.filter((row) => row.id !== id));
  }

  readonly send = (question: string): void => {
    const length = question.trim().length;
    if (!canAsk(this.state) || length < 1 || length > LONGEST_QUESTION) return;
    if (this.state.loading === 'newest') {
      // It would take the place of what is said now.
      this.lastLoad += 1;
      this.show({ loading: undefined });
    }
    this.closeStream();
    markSent(this.serviceId, question);
    this.addMessage(question);
    const asked = this.said[0]?.id as Id;
    this.show({ isStreaming: true });
    this.closeStream = followAnswer(this, {
      serviceId: this.serviceId,
      question,
      placeholder: PLACEHOLDER,
      onOpen: () => forgetSent(this.serviceId),
      onEnd: (how, message) => {
        if (how === 'broken') {
          return this.lookForAnswer(question, message ? PAUSES_MS : [0, ...PAUSES_MS]);
        }
        this.show({ isStreaming: false });
        if (how === 'closed') return this.announce();
        this.removeMessage(asked);
        takeBackSent(this.serviceId);
        showFailure(message);
      },
    });
  };

  /** The connection is gone, though the server goes on answering. */
  private lookForAnswer(question: string, [pause, ...others]: number[]) {
    if (pause === undefined) return this.announce();
    const look = async () => {
      this.show({ isStreaming: false });
      const isThere = await this.loadNewest(question);
      if (isThere) this.announce();
      else if (isThere === false) this.lookForAnswer(question, others);
    };
    const timer = setTimeout(() => {
      if (appState.isActive()) return void look();
      const stop = appState.onChange((state) => {
        if (state !== 'active') return;
        stop();
        void look();
      });
      this.closeStream = stop;
    }, pause);
    this.closeStream = () => clearTimeout(timer);
  }

  /** While the user speaks, the rows follow what both say. Gives what ends that. */
  listen(): () => void {
    return followAnswer(this, {
      serviceId: this.serviceId,
      question: VOICE_START,
      placeholder: THINKING_CONTENT,
      isVoice: true,
    });
  }
  /** The user speaks from now on. Gives what tells that the server has stored the last words. */
  beginVoice(): () => void {
    this.voiceTurn += 1;
    const turn = this.voiceTurn;
    this.closeStream();
    this.show({ isStreaming: false, isVoice: true });
    return () => {
      // They may speak again by then.
      if (turn !== this.voiceTurn) return;
      this.show({ isVoice: false });
      void this.loadNewest();
    };
  }

  /**
   * Reads the newest page, which then takes the place of all rows; after a broken answer to a question
   * only if it holds both. Tells whether it did, unless something else was begun meanwhile.
   */
  readonly loadNewest = async (question?: string): Promise<boolean | undefined> => {
    if (!canAsk(this.state)) return undefined;
    this.lastLoad += 1;
    const load = this.lastLoad;
    this.show({ loading: 'newest', failure: undefined });
    await assistantDrafts.restore();
    adoptDraft(this.serviceId);
    let failure: ChatState['failure'];
    let isThere = false;
    try {
      const history = addPage(undefined, await getAssistantMessages(this.serviceId, 0));
      isThere = question === undefined || holdsAnswer(history, question, userId());
      if (isThere && load === this.lastLoad) Object.assign(this, { said: [], history });
    } catch (error) {
      // Who has not spoken with it yet has no history. What was said stays on show.
      if (!isMissing(error)) failure = { of: 'newest', error };
    }
    if (load !== this.lastLoad) return undefined;
    this.finishRows();
    this.show({ loading: undefined, failure });
    this.settleSent();
    return isThere;
  };

  /** Screen readers hear the finished answer once, not each of its pieces. */
  private announce() {
    const [newest] = this.state.messages;
    if (this.screens === 0 || !newest || sameId(newest.author, userId())) return;
    const { message, error } = contentOf(newest.message);
    AccessibilityInfo.announceForAccessibility(error ? FAILED_TEXT : plainText(message));
  }

  private finishRows() {
    this.said = this.said.map((row) => (row.loading ? finished(row) : row));
  }

  /** A question that was on its way when the screen or the app was closed. */
  private settleSent() {
    const { sent } = assistantDrafts.of(this.serviceId) ?? {};
    if (!sent) return;
    const isLast = (rows: AssistantListItem[] = []) =>
      rows.find(({ author }) => sameId(author, userId()))?.message.trim() === sent.trim();
    if (isLast(this.history?.rows)) forgetSent(this.serviceId);
    // While it shows, it need not be written again.
    else if (!isLast(this.said)) takeBackSent(this.serviceId);
  }

  readonly fetchPreviousMessages = async (): Promise<void> => {
    let { history } = this;
    if (this.state.loading || !history || history.isComplete) return;
    const load = this.lastLoad;
    this.show({ loading: 'older', failure: undefined });
    try {
      const count = history.rows.length;
      // A page can hold nothing new; the list would not ask again by itself.
      while (!history.isComplete && history.rows.length === count) {
        history = addPage(history, await getAssistantMessages(this.serviceId, history.pages));
        if (load !== this.lastLoad) return;
      }
      this.history = history;
      this.show({ loading: undefined });
    } catch (error) {
      if (load === this.lastLoad)
        this.show({ loading: undefined, failure: { of: 'older', error } });
    }
  };
}

const newId = () => String(Date.now() + Math.random());
