import { randomInt } from 'node:crypto';
import { refuse } from '../refusal.ts';
import { MINUTE } from '../times.ts';
import { part, type Sent, type World } from '../world.ts';

const LIFE_MS = 10 * MINUTE;

interface Issued {
  purpose: string;
  to: string;
  code: string;
  expires: number;
  used: boolean;
}

interface Message {
  purpose: string;
  to: string;
  by: Sent['by'];
  /** A new one of six digits, when absent. */
  code?: string;
  text: (code: string) => string;
}

/** The one-time codes that the server has sent. Each works once, and for ten minutes. */
class Codes {
  private world: World;
  private issued: Issued[] = [];
  constructor(world: World) {
    this.world = world;
  }

  send({ purpose, to, by, text, code = String(randomInt(100_000, 1_000_000)) }: Message): void {
    this.issued.unshift({ purpose, to, code, expires: Date.now() + LIFE_MS, used: false });
    this.world.send({ to, by, code, text: text(code) });
  }

  /** Uses a code up, and tells to whom it was sent. Without `to` the code alone says it. */
  take(purpose: string, code: string | undefined, to?: string): string {
    const found = this.issued.find(
      (one) => one.purpose === purpose && one.code === code && (to ?? one.to) === one.to,
    );
    if (!found) throw refuse(400, 'This code is not valid');
    if (found.used) throw refuse(400, 'This code has been used already');
    if (found.expires < Date.now()) throw refuse(400, 'This code has expired');
    found.used = true;
    return found.to;
  }

  /** For tests: lets all codes grow too old. */
  expire(): void {
    for (const one of this.issued) one.expires = 0;
  }
}
export const codes = part((world) => new Codes(world));
