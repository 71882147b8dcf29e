import { retry } from '../../core/flow/retry';
import { appState } from '../../core/platform/appState';
import { showSnackbar } from '../../ui/snackbar';
import { portal } from './api';
import { getWSMessages, type Push } from './push';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;
const WATCH_MS = 60_000;

interface Uses {
  hash: string;
  onPush: (push: Push) => void;
  /** Reads what the phone may lack. */
  catchUp: () => Promise<void>;
}

/**
 * What the portal pushes while a chat is open. Sockets die unseen, and phones cut them in the background,
 * so each return to the app opens a new one. The phone catches up once it stands: nothing can fall
 * between the two.
 */
export class Connection {
  private readonly uses: Uses;
  private socket?: WebSocket;
  /** Changes with each try and each end, so that a late answer for an older one opens nothing. */
  private attempt = 0;
  private hasTold = false;
  private watch?: ReturnType<typeof setInterval>;
  private live = false;
  private readonly reconnect = retry(
    () => appState.isActive() && this.connect(),
    FIRST_PAUSE_MS,
    LONGEST_PAUSE_MS,
  );

  constructor(uses: Uses) {
    this.uses = uses;
  }

  /** Whether the phone lacks nothing, and hears of everything new. */
  get isLive(): boolean {
    return this.live;
  }

  /** Gives what closes it. */
  open(): () => void {
    void this.connect();
    const stopListening = appState.onChange((state) => {
      if (state !== 'active') return;
      this.reconnect.stop();
      void this.connect();
    });
    return () => {
      stopListening();
      this.reconnect.stop();
      this.drop();
    };
  }

  private drop(): void {
    const { socket } = this;
    this.attempt += 1;
    this.live = false;
    this.socket = undefined;
    clearInterval(this.watch);
    socket?.close();
  }

  private async connect(): Promise<void> {
    this.drop();
    const { attempt } = this;
    const isWanted = () => this.attempt === attempt;
    try {
      const { ws_url } = await portal.pullConfig(this.uses.hash);
      if (isWanted()) this.listen(ws_url, isWanted);
    } catch {
      if (!isWanted()) return;
      if (!this.hasTold) showSnackbar('Connection to the server failed');
      this.hasTold = true;
      this.askNow();
    }
  }

  private listen(address: string, isWanted: () => boolean): void {
    const socket = new WebSocket(address);
    this.socket = socket;
    let hasOpened = false;

    socket.onopen = async () => {
      hasOpened = true;
      try {
        await this.uses.catchUp();
        if (!isWanted() || socket.readyState !== WebSocket.OPEN) return;
        this.live = true;
        this.hasTold = false;
        this.reconnect.stop();
        // Some networks drop a silent socket without a word to either side.
        this.watch = setInterval(() => {
          if (appState.isActive()) this.uses.catchUp().catch(() => {});
        }, WATCH_MS);
      } catch {
        if (isWanted()) this.reconnect.later();
      }
    };
    socket.onmessage = ({ data }) => {
      if (isWanted()) getWSMessages(String(data)).forEach(this.uses.onPush);
    };
    socket.onclose = () => {
      if (!isWanted()) return;
      this.live = false;
      // Some networks let no socket through.
      if (hasOpened) this.reconnect.later();
      else this.askNow();
    };
  }

  /** Where nothing can be pushed, asking now and then has to do. */
  private askNow(): void {
    this.uses.catchUp().catch(() => {});
    this.reconnect.later();
  }
}
