import type { ChatServer } from './ChatServer';
import type { Phone } from './Phone';

/** How long anything takes from one side to the other. */
export const WAY_MS = 20;

/** A connection of the phone's, as its `WebSocket`. What is lost on the way is lost without a word. */
export class Wire {
  readyState = 0;
  onopen?: () => void;
  onclose?: (event: object) => void;
  onmessage?: (event: object) => void;
  /** The server hears nothing of the phone. */
  isDeaf = false;
  /** The phone hears nothing of the server. */
  isMute = false;
  private phone: Phone;
  private server?: ReturnType<ChatServer['connect']>;

  constructor(phone: Phone) {
    this.phone = phone;
    phone.wires.add(this);
    phone.at.clock.after(WAY_MS, () => {
      if (phone.isOffline) return this.fail();
      const down = (arrive: () => void) =>
        phone.at.clock.after(WAY_MS, () => this.readyState < 2 && !this.isMute && arrive());
      down(() => {
        this.readyState = 1;
        this.onopen?.();
      });
      this.server = phone.at.server.connect(
        (data) => down(() => this.onmessage?.({ data })),
        () => down(() => this.fail()),
      );
    });
  }
  private up(arrive: () => void) {
    this.phone.at.clock.after(WAY_MS, () => this.isDeaf || arrive());
  }
  send(data: string) {
    const isLost = this.phone.losesNext && data.startsWith('42["message"');
    if (isLost) this.phone.losesNext = false;
    else this.up(() => this.server?.receive(data));
  }
  close() {
    this.up(() => this.server?.end());
    this.phone.at.clock.after(0, () => this.fail());
  }
  /** It breaks. What has just left may still arrive, and the phone may take its time to notice. */
  break(arrives: boolean, isNoticed: boolean) {
    this.isMute = true;
    this.phone.at.clock.after(arrives ? WAY_MS : 0, () => {
      this.isDeaf = true;
    });
    if (isNoticed) this.phone.at.clock.after(WAY_MS, () => this.fail());
  }
  /** The phone notices that it is gone. */
  fail() {
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.phone.wires.delete(this);
    this.onclose?.({});
  }
}
