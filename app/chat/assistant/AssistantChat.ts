import { AccessibilityInfo } from 'react-native';
import { emitter } from '../../core/flow/emitter';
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

/** By then most answers are whole. */
const ANSWERING_MS = 3000;
/** When to look for an answer that the server was still writing as its screen was left. */
const LOOKS_MS = [0, 3000, 6000, 12_000, 24_000];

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

interface Left {
  said: AssistantListItem[];
  history?: History;
  /** What the server was answering. */
  asked?: string;
}
/** What each assistant's screen showed when it was last open, to show it at once the next time. */
const left = new Map<number, Left>();
onSessionEnd(() => left.clear());

/** The history is read, and questions are sent, only while nothing else is being said. */
export const canAsk = ({ isStreaming, isVoice, loading }: ChatState) =>
  !isStreaming && !isVoice && loading !== 'newest';

const userId = () => Number(store.getState().user?.id);

/**
 * The conversation with one assistant while its screen is open. What is said here shows at once, in rows
 * of the phone's own. The server stores both sides, but tells no ids; so its rows take the place of the
 * phone's as a whole, and only while nothing is being said: at the opening, after a conversation by voice,
 * and after a broken answer, which the server may hold to its end.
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
  private isClosed = false;
  private lastLoad = 0;
  /** The question that the server is answering. */
  private asked: string | undefined;
  /** Ends what a question has begun. */
  private closeStream = () => {};

  constructor(serviceId: number) {
    this.serviceId = serviceId;
    const { said = [], history, asked } = left.get(serviceId) ?? {};
    this.asked = asked;
    this.said = said;
    this.history = history;
    this.show();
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

  /** Gives what closes it. */
  open(): () => void {
    this.isClosed = false;
    createAssistantSession(this.serviceId).catch(() => {});
    if (this.asked === undefined) void this.loadNewest();
    else {
      this.show({ isStreaming: true });
      this.lookForAnswer(this.asked, LOOKS_MS);
    }
    return () => {
      this.isClosed = true;
      this.lastLoad += 1;
      this.closeStream();
      if (this.asked !== undefined) this.keep();
    };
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
    markSent(this.serviceId, question);
    this.addMessage(question);
    const asked = this.said[0]?.id as Id;
    this.show({ isStreaming: true });
    this.closeStream = followAnswer(this, {
      serviceId: this.serviceId,
      question,
      placeholder: PLACEHOLDER,
      onOpen: () => {
        forgetSent(this.serviceId);
        this.asked = question;
      },
      onEnd: (how, message) => {
        if (how === 'broken') return this.lookForAnswer(question, [message ? ANSWERING_MS : 0]);
        this.asked = undefined;
        this.show({ isStreaming: false });
        if (how === 'closed') {
          this.keep();
          return this.announce();
        }
        this.removeMessage(asked);
        takeBackSent(this.serviceId);
        showFailure(message);
      },
    });
  };

  /** The connection is gone, though the server goes on answering. Looks after each of these waits. */
  private lookForAnswer(question: string, [wait = 0, ...later]: number[]) {
    const look = async () => {
      this.show({ isStreaming: false });
      if (await this.loadNewest(question, later.length === 0)) return;
      this.show({ isStreaming: true });
      this.lookForAnswer(question, later);
    };
    const timer = setTimeout(() => {
      if (appState.isActive()) return void look();
      const stop = appState.onChange((state) => {
        if (state !== 'active') return;
        stop();
        void look();
      });
      this.closeStream = stop;
    }, wait);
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
   * only if it holds both. Tells whether that is settled: while it is not the last look, all may still come.
   */
  readonly loadNewest = async (question?: string, isLast = true): Promise<boolean> => {
    if (this.isClosed || !canAsk(this.state)) return true;
    this.lastLoad += 1;
    const load = this.lastLoad;
    this.show({ loading: 'newest', failure: undefined });
    await assistantDrafts.restore();
    adoptDraft(this.serviceId);
    let isThere = false;
    let failure: ChatState['failure'];
    try {
      const history = addPage(undefined, await getAssistantMessages(this.serviceId, 0));
      isThere = question === undefined || holdsAnswer(history, question, userId());
      if (isThere && load === this.lastLoad) Object.assign(this, { said: [], history });
    } catch (error) {
      failure = { of: 'newest', error };
    }
    if (load !== this.lastLoad) return true;
    if (!isThere && !isLast) {
      this.show({ loading: undefined });
      return false;
    }
    this.asked = undefined;
    this.finishRows();
    this.keep();
    this.show({ loading: undefined, failure });
    if (question !== undefined) this.announce();
    this.settleSent();
    return true;
  };

  /** Screen readers hear the finished answer once, not each of its pieces. */
  private announce() {
    const [newest] = this.state.messages;
    if (!newest || sameId(newest.author, userId())) return;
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

  private keep() {
    const { said, history, asked } = this;
    left.set(this.serviceId, { said, history, asked });
  }
}

const newId = () => String(Date.now() + Math.random());
