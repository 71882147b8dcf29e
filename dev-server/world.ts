import { randomUUID } from 'node:crypto';
import { type Person, seedPeople } from './people.ts';
import { refuse } from './refusal.ts';
import { MINUTE } from './times.ts';

const ACCESS_TOKEN_MS = 15 * MINUTE;

export interface Session {
  /** Stays the same while its tokens are renewed. */
  id: string;
  person: Person;
  application: string;
  /** What the app calls the phone. */
  device: string;
  lastActive: number;
  expires: number;
  /** Absent once it has been used. */
  refreshToken?: string;
}

/** Something that the server would have sent: an e-mail, a text message. Shown in its log. */
export interface Sent {
  to: string;
  by: 'email' | 'sms' | 'whatsapp';
  text: string;
  /** The code or link in it, for tests. */
  code: string;
}

/** Everything the server knows while it runs. Each server, so each test, has a world of its own. */
export class World {
  scene: string;
  people: Person[] = seedPeople();
  sent: Sent[] = [];
  private sessions = new Map<string, Session>();
  private lastId = 10_000;

  constructor(scene = 'everyday') {
    this.scene = scene;
  }

  nextId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  person(identifier: string | undefined): Person | undefined {
    const wanted = identifier?.toLowerCase();
    return this.people.find(
      ({ email, phone }) =>
        wanted !== undefined && (email?.toLowerCase() === wanted || phone === wanted),
    );
  }

  byId(id: number | string): Person {
    const person = this.people.find((one) => one.id === Number(id));
    if (!person) throw refuse(404, 'This person does not exist');
    return person;
  }

  /** A new token pair. */
  signIn(
    person: Person,
    application: string,
    known: Partial<Session> = {},
  ): { token: string; refresh_token: string } {
    const token = `access-${randomUUID()}`;
    const refreshToken = `refresh-${randomUUID()}`;
    this.sessions.set(token, {
      id: randomUUID(),
      device: '',
      lastActive: Date.now(),
      ...known,
      person,
      application,
      expires: Date.now() + ACCESS_TOKEN_MS,
      refreshToken,
    });
    return { token, refresh_token: refreshToken };
  }

  /** Each refresh token works once. */
  refresh(refreshToken: string): { token: string; refresh_token: string } {
    const found = [...this.sessions.values()].find((one) => one.refreshToken === refreshToken);
    if (!found) throw refuse(401, 'Your session is over');
    // Whoever still asks with the old access token learns that it has expired.
    Object.assign(found, { expires: 0, refreshToken: undefined });
    const { id, device } = found;
    return this.signIn(found.person, found.application, { id, device });
  }

  signOut(token: string): void {
    this.sessions.delete(token);
  }

  /** The sessions of a person on all phones, the last used first. */
  sessionsOf(person: Person): Session[] {
    const all = [...this.sessions.values()].filter((one) => one.person === person);
    return all
      .filter(({ refreshToken }) => refreshToken)
      .sort((a, b) => b.lastActive - a.lastActive);
  }

  /** Signs one phone out. */
  endSession(id: string): void {
    for (const [token, session] of this.sessions) {
      if (session.id === id) this.sessions.delete(token);
    }
  }

  /** Ends all sessions of a person: the next request is refused, and so is a refresh. */
  signOutEverywhere(person: Person): void {
    for (const [token, session] of this.sessions) {
      if (session.person === person) this.sessions.delete(token);
    }
  }

  /** Others go on seeing what they had together, but nobody signs in here any more. */
  closeAccount(person: Person): void {
    this.signOutEverywhere(person);
    Object.assign(person, { email: undefined, phone: undefined });
  }

  /** Lets every access token expire; refresh tokens still work. */
  expireTokens(): void {
    for (const session of this.sessions.values()) session.expires = 0;
  }

  whoHas(token: string): Session {
    const session = this.sessions.get(token);
    if (!session) throw refuse(401, 'Please sign in', { code: 'AUTH401' });
    if (session.expires < Date.now())
      throw refuse(401, 'The token has expired', { error: 'EXPIRED' });
    return session;
  }

  /** "Sends" a message; the log and the tests read it. */
  send(message: Sent): void {
    this.sent.push(message);
    console.log(`  ✉ ${message.by} to ${message.to}: ${message.text}`);
  }
}

/**
 * A feature's own part of the world, made from its seeds when it is first asked for:
 * `const journal = part((world) => ({ entries: [] }))`, then `journal(world).entries`.
 */
export function part<T extends object>(seed: (world: World) => T): (world: World) => T {
  const parts = new WeakMap<World, T>();
  return (world) => {
    const existing = parts.get(world);
    if (existing) return existing;
    const made = seed(world);
    parts.set(world, made);
    return made;
  };
}
