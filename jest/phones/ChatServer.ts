import type { World } from '../../dev-server/world.ts';
import type { Clock } from './Clock';
import { modulesFor } from './modules';

type Listener = (payload?: unknown) => void;

/** As much of the socket library's server as the local server asks for. */
class Sockets {
  static newest: Sockets;
  sockets = new Map<string, object>();
  introduce: (socket: object, next: (error?: Error) => void) => void = () => {};
  welcome: Listener = () => {};
  constructor() {
    Sockets.newest = this;
  }
  use(introduce: Sockets['introduce']) {
    this.introduce = introduce;
  }
  on(_: string, welcome: Listener) {
    this.welcome = welcome;
  }
  of() {
    return this;
  }
}

let now = () => Date.UTC(2026, 0, 5, 10);
const load = modulesFor(
  {
    Date: class extends Date {
      constructor(...parts: []) {
        super(...((parts.length > 0 ? parts : [now()]) as []));
      }
      static now = () => now();
    },
    console: { log() {}, error() {} },
  },
  {
    'socket.io': { Server: Sockets },
    'dev-server/features/callChannels': { callChannels: () => () => {} },
  },
);
const { Api } = load<typeof import('../../dev-server/api.ts')>('dev-server/api');
const { Faults } = load<typeof import('../../dev-server/faults.ts')>('dev-server/faults');
const worlds = load<typeof import('../../dev-server/world.ts')>('dev-server/world');
const chats = load<typeof import('../../dev-server/features/chat.ts')>('dev-server/features/chat');
const { chatSocket } = load<typeof import('../../dev-server/features/chatSocket.ts')>(
  'dev-server/features/chatSocket',
);
const { chatWorld, messageRecord, roomOf } = load<
  typeof import('../../dev-server/features/chatWorld.ts')
>('dev-server/features/chatWorld');

export { messageRecord, roomOf };

const api = new Api();
chats.chat(api);

const PING_EVERY = 25_000;
const PING_PATIENCE = 20_000;

/** The local server's chat. Only what carries its requests and packets is played. */
export class ChatServer {
  world: World;
  private io: Sockets;
  private clock: Clock;
  private lastId = 0;

  constructor(clock: Clock) {
    this.clock = clock;
    now = () => clock.now;
    this.world = new worlds.World();
    chatWorld(this.world).present.clear();
    chatSocket({ http: {}, world: this.world, faults: new Faults() } as never);
    this.io = Sockets.newest;
  }

  async answer(url: string, { method = 'GET', headers, body }: RequestInit) {
    const request = {
      ...{ url, method, headers: new Headers(headers), clone: () => request },
      text: async () => body ?? '',
      json: async () => JSON.parse(String(body)),
      formData: async () => body,
    };
    return api.answer(request as unknown as Request, this.world);
  }

  /** A phone has dialled. Gives what takes its packets, and what hears that it has hung up. */
  connect(send: (packet: string) => void, close: () => void) {
    const { io, clock } = this;
    const listeners = new Map<string, Listener>();
    const id = `socket-${++this.lastId}`;
    let isOpen = true;
    let stopWaiting = () => {};
    const end = () => {
      isOpen = false;
      stopWaiting();
      if (io.sockets.delete(id)) listeners.get('disconnect')?.();
    };
    const drop = () => {
      end();
      close();
    };
    const ping = () => {
      stopWaiting = clock.after(PING_EVERY, () => {
        send('2');
        stopWaiting = clock.after(PING_PATIENCE, drop);
      });
    };
    const socket = {
      ...{ id, data: {}, handshake: { auth: {} }, conn: { close: drop } },
      on: (event: string, listener: Listener) => listeners.set(event, listener),
      emit: (event: string, payload: object) =>
        isOpen && send(`42${JSON.stringify([event, payload])}`),
    };
    const introduce = (auth: string) => {
      // As the library does.
      if (io.sockets.has(id)) return drop();
      socket.handshake.auth = JSON.parse(auth);
      io.introduce(socket, (error) => {
        if (error) return send(`44${JSON.stringify({ message: error.message })}`);
        io.sockets.set(id, socket);
        send(`40${JSON.stringify({ sid: id })}`);
        io.welcome(socket);
      });
    };
    send(
      `0${JSON.stringify({ sid: id, upgrades: [], pingInterval: PING_EVERY, pingTimeout: PING_PATIENCE })}`,
    );
    ping();
    const receive = (packet: string) => {
      if (!isOpen) return;
      if (packet === '3') {
        stopWaiting();
        ping();
      } else if (packet.startsWith('40')) introduce(packet.slice(2));
      else if (packet.startsWith('41')) end();
      else if (packet.startsWith('42') && io.sockets.has(id)) {
        const [event, payload] = JSON.parse(packet.slice(2));
        listeners.get(event)?.(payload);
      }
    };
    return { receive, end };
  }
}
