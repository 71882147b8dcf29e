import type { Person } from '../../dev-server/people.ts';
import type { ChatServer } from './ChatServer';
import type { Clock } from './Clock';
import { modulesFor } from './modules';
import { WAY_MS, Wire } from './Wire';

interface Surroundings {
  application: string;
  clock: Clock;
  server: ChatServer;
  random: () => number;
}

/** The app as it runs: its modules, and the `window` of the browser halves among them. */
export type App = typeof import('./app') & { window: Window };

/** What can become of a request. */
export type Fault = 'cut' | 'hang' | 'lose' | 'refuse' | 'slow';
/** As long as a file can take on a slow line. */
const SLOW_MS = 50_000;

/** A phone with the app's own chat on it, and somebody who uses it. */
export class Phone {
  /** Nothing while it is closed. */
  app?: App;
  wires = new Set<Wire>();
  isOffline = false;
  /** The server falls over the next message, and the connection lives on. */
  losesNext = false;
  /** What happens to the next requests whose path begins so. */
  faults: { path: string; fault: Fault }[] = [];
  /** Files that were sent while they were on their way already. */
  sentTwice: string[] = [];
  /** Told of the room that its user looks at. */
  onSeen: (app: App, roomId: number) => void = () => {};
  readonly at: Surroundings;
  private disk = Object.create(Object.getPrototypeOf(localStorage));
  private session?: { token: string; user: Person };
  /** Whether the app shows the chats, and not a sign-in or a loader. */
  private isIn = false;
  private isReading = false;
  private uploading = new Set<unknown>();

  constructor(at: Surroundings) {
    this.at = at;
  }

  private load(): App {
    const { clock, application, random } = this.at;
    const dial = () => new Wire(this);
    const window = {
      ...clock.globals(() => this.app === app),
      location: new URL(`http://localhost/?app=${application}`),
      localStorage: this.disk,
      WebSocket: function Dialled() {
        return dial();
      },
    } as unknown as Window;
    const load = modulesFor(
      {
        ...{ ...window, window, self: window, globalThis: window },
        Math: Object.assign(Object.create(Math), { random }),
        fetch: (url: string, init: RequestInit) => this.fetch(url, init),
      },
      {
        '@react-navigation/native': {},
        'app/ui/snackbar': { showFailure() {}, showSnackbar() {} },
        'app/core/files/filePickers': {
          fileAt: async (file: object) => ({ ...file, blob: new Blob(['.']) }),
        },
      },
    );
    const app: App = { ...load<typeof import('./app')>('jest/phones/app'), window };
    return app;
  }

  private async fetch(url: string, init: RequestInit): Promise<Response> {
    const file = init.body instanceof FormData && (init.body.get('file') as File).name;
    if (!file) return this.carry(url, init);
    if (this.uploading.has(file)) this.sentTwice.push(file);
    this.uploading.add(file);
    return this.carry(url, init).finally(() => this.uploading.delete(file));
  }

  private async carry(url: string, { signal, ...init }: RequestInit): Promise<Response> {
    const { clock, server } = this.at;
    const index = this.faults.findIndex(({ path }) => new URL(url).pathname.startsWith(path));
    const fault = index < 0 ? undefined : this.faults.splice(index, 1)[0]?.fault;
    const onWay = (ms = WAY_MS) => new Promise<void>((resolve) => clock.after(ms, resolve));
    const aborted = new Promise((resolve) => signal?.addEventListener('abort', resolve));
    if (fault === 'hang') await aborted;
    else await Promise.race([aborted, onWay(fault === 'slow' ? SLOW_MS : WAY_MS)]);
    const isLost = () => this.isOffline || signal?.aborted || fault === 'cut' || fault === 'hang';
    const answer = isLost() ? undefined : await server.answer(url, init);
    await onWay();
    if (!answer || isLost() || fault === 'lose') throw new TypeError('Network request failed');
    return fault === 'refuse' ? Response.json({}, { status: 503 }) : answer;
  }

  // ---- The app's life

  open(): void {
    if (this.app) {
      this.app.window.phone.foreground();
      this.read();
    } else {
      this.app = this.load();
      this.begin();
    }
  }

  /** The system or the user ends it, or it crashes. */
  end(): void {
    this.app = undefined;
    this.isIn = false;
    this.uploading.clear();
    for (const wire of [...this.wires]) wire.close();
  }

  /** Whether it is possible now. */
  signIn(user: Person): boolean {
    const { app } = this;
    const { server, application } = this.at;
    if (!app || this.session) return false;
    const { token } = server.world.signIn(user, application);
    server.world.whoHas(token).expires = Number.POSITIVE_INFINITY;
    this.session = { token, user };
    void app.clearTraces(user.id).then(() => this.app === app && this.begin());
    return true;
  }

  /** With a reason it is the server that ends the session. */
  signOut(reason?: string): void {
    this.session = undefined;
    void this.app?.endSession(reason);
  }

  /** As the app does it with a session. */
  private begin(): void {
    const { app, session } = this;
    if (!app || !session) return;
    const goesOn = () => this.app === app && app.store.getState().session === session.token;
    let disconnect = () => {};
    app.store.dispatch(app.authActions.login(session.token, session.user));
    const unsubscribe = app.store.subscribe(() => {
      if (goesOn()) return this.read();
      // A late answer may still reach an app that has ended.
      if (this.app === app) this.isIn = false;
      app.chatFocus.focusedRoom = null;
      unsubscribe();
      disconnect();
    });
    const start = async () => {
      try {
        await app.setChats();
        if (!goesOn()) return;
        this.isIn = true;
        disconnect = app.keepConnected();
      } catch {
        this.at.clock.after(4000, () => goesOn() && void start());
      }
    };
    void start();
  }

  // ---- Its user

  /** The app while somebody can use its chats. */
  get inUse(): App | undefined {
    return this.isIn && this.app?.window.phone.state === 'active' ? this.app : undefined;
  }

  /** Opens a room, or closes the one that is open. */
  look(roomId: number | null): void {
    if (this.inUse) this.inUse.chatFocus.focusedRoom = roomId;
    this.read();
  }

  /** As an open room does whenever something in it changes. */
  private read(): void {
    const { inUse } = this;
    const roomId = inUse?.chatFocus.focusedRoom;
    if (!inUse || !roomId || this.isReading) return;
    this.isReading = true;
    this.at.clock.after(1, () => {
      this.isReading = false;
      const room = this.inUse === inUse && inUse.roomOf(roomId);
      if (!room) return;
      this.onSeen(inUse, roomId);
      inUse.readRoom(room);
    });
  }
}
