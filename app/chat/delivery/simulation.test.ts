/*
 * Plays one day for each seed: simulated phones and a simulated server share a clock, and dice
 * choose which phone meets which event. What users do goes through the app's own functions and is
 * noted in `written` or `done`, together with the phone and the user. `rest` then ends the
 * troubles and lets time pass, and only after that do `lost` and `wrongOn` hold the notes and the
 * phones' rooms against what the server has stored. The phones draw from the same dice, so a
 * change in the number or order of draws makes another day of the same seed.
 */
import { ChatServer, messageRecord, roomOf } from '../../../jest/phones/ChatServer';
import { Clock } from '../../../jest/phones/Clock';
import { type App, type Fault, Phone } from '../../../jest/phones/Phone';
import type { ChatMessage } from '../../core/store';

// Random days of three phones: their users write, react, read, take back, leave and return, while
// connections break, hang and swallow things. In the end all is well again, and nothing may be missing.
// `RUNS=10000 npm test -- simulation` plays more days, `SEED=39 npm test -- simulation` tells of one.

const { RUNS = '100', SEED } = process.env;
const STEPS = 40;
/**
 * Maya and Noah take turns on the first two phones; Amara is the only one to sign in on the
 * expert's.
 */
const [MAYA, NOAH, AMARA] = [1, 2, 11];
const [THERAPY, GROUP] = [101, 104];
const CLIENTS = 'org.zevanor.quelmo.app';
const EXPERTS = 'org.zevanor.partner.app';
const PATHS = ['/chat/update', '/chat/user', '/chat/provider', '/chat/upload'];
const FAULTS: Fault[] = ['cut', 'hang', 'lose', 'refuse', 'slow'];

/** Random numbers that come again with the same seed. */
function diceOf(seed: number) {
  // Adding an odd constant modulo 2^32 passes through every 32-bit state before one comes again;
  // the lines after it only mix the bits.
  let state = seed;
  const random = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    // `>>> 0` reads the bits as an unsigned number, so the result is at least 0 and below 1, and
    // `below(end)` stays under `end`.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (end: number) => Math.floor(random() * end);
  const of = <T>(list: T[]) => list[below(list.length)] as T;
  return { random, below, of, coin: () => random() < 0.5 };
}

/** What somebody did, and will not find undone. */
interface Deed {
  /**
   * Phones change hands, so a deed keeps both the phone and the user of that moment.
   */
  phone: Phone;
  userId: number;
  /** It may be gone: its user signed out before it had left. */
  isGivenUp?: boolean;
}
interface Written extends Deed {
  roomId: number;
  /**
   * The words of the message or, for a picture, the name of its file.
   */
  text: string;
  hasFile: boolean;
}

/**
 * NaN while nobody is signed in, which equals no id.
 */
const me = (app: App) => Number(app.store.getState().user?.id);
const shown = (app: App, roomId: number) => app.messagesOf(roomId).filter(({ id }) => id > 0);
/**
 * One message as text, such as `12 heart of 1,2`. Users and reactions are sorted, since their
 * order may differ between phone and server; no list and an empty one read the same.
 */
const lineOf = ({ id, visible, reactions }: ChatMessage) => {
  const given = reactions?.map(
    (one) => `${one.reaction_type} of ${one.users.map((user) => user.id).sort()}`,
  );
  return `${id}${visible ? '' : ', taken back'} ${given?.sort() ?? ''}`;
};

class Day {
  /**
   * Fields are set in their order, so the clock must stand before the server that takes it.
   */
  clock = new Clock();
  server = new ChatServer(this.clock);
  dice: ReturnType<typeof diceOf>;
  /** Two of one client, whom others borrow them from, and an expert's. */
  phones: Phone[];
  written: Written[] = [];
  /** What users have done to messages, and whether the server knows. */
  done = new Map<string, Deed & { isKnown: () => boolean }>();
  /** These may give up the order of writing, since they could not catch up or were refused. */
  troubled = new Set<Phone>();
  story: string[] = [];

  constructor(seed: number) {
    const { clock, server } = this;
    this.dice = diceOf(seed);
    this.phones = [CLIENTS, CLIENTS, EXPERTS].map(
      (application) => new Phone({ application, clock, server, random: this.dice.random }),
    );
    for (const phone of this.phones) phone.onSeen = (app, roomId) => this.see(phone, app, roomId);
  }

  stored(roomId: number): ChatMessage[] {
    const room = roomOf(this.server.world, roomId);
    return room.messages.map((message) => messageRecord(this.server.world, room, message));
  }
  find = (id: number) =>
    [...this.stored(THERAPY), ...this.stored(GROUP)].find((message) => message.id === id);

  // ---- What users do

  /** Only one phone of one user says it. */
  alwaysSame = (phone: Phone, app: App) => `ok-${this.phones.indexOf(phone)}-${me(app)}.`;

  /**
   * The number makes the text unique, and the full stop keeps `text-1.` from being found in
   * `text-12.`, as `lost` searches by `includes`. A message is noted only if the app let its user
   * send it.
   */
  write(phone: Phone, app: App, text = `text-${this.written.length}.`, hasFile = false) {
    const roomId = this.dice.of([THERAPY, THERAPY, GROUP]);
    if (!app.roomOf(roomId) || !app.canSend()) return;
    const blob = new Blob(['.'], { type: 'image/png' });
    const file = { name: text, type: 'image/png', uri: `file:${text}`, blob };
    app.sendMessage(roomId, hasFile ? { text: '', file } : { text });
    this.written.push({ phone, userId: me(app), roomId, text, hasFile });
  }

  react(phone: Phone, app: App) {
    // With fewer than three messages the index may point past the end; then nothing happens.
    const message = shown(app, THERAPY)[this.dice.below(3)];
    const room = app.roomOf(THERAPY);
    if (!message || !room || !app.canReact(message, room) || !app.canSend()) return;
    const userId = me(app);
    const kind = this.dice.of(['heart', 'laugh']);
    const isGiven = (one?: ChatMessage) =>
      one !== undefined && app.reactionsOf(one, userId).includes(kind);
    const isWanted = !isGiven(message);
    app.react(message, room, isWanted ? 'add' : 'remove', kind);
    // Called only at the end of the day, in `lost`. A later change of the same reaction by the
    // same user replaces the entry, so that only the last wish has to be known.
    const isKnown = () => isGiven(this.find(message.id)) === isWanted;
    this.done.set(`${userId} gives ${kind} to ${message.id}`, { phone, userId, isKnown });
  }

  takeBack(phone: Phone, app: App) {
    const userId = me(app);
    const message = shown(app, THERAPY).find(
      (one) => one.user_id === userId && app.canDeleteMessage(one.created_at, one.visible),
    );
    if (!message || !app.canSend()) return;
    app.askToDelete(message);
    // Presses the last button of the question that `askToDelete` has put up. The deed is noted
    // either way, so a question that never came would be reported by `lost`.
    app.window.phone.alerts.pop()?.buttons.at(-1)?.onPress?.();
    const isKnown = () => !this.find(message.id)?.visible;
    this.done.set(`${userId} takes ${message.id} back`, { phone, userId, isKnown });
  }

  see(phone: Phone, app: App, roomId: number) {
    const userId = me(app);
    for (const { id } of shown(app, roomId).filter(({ user_id }) => user_id !== userId)) {
      const isKnown = () => {
        const { visible, read } = this.find(id) ?? {};
        // Nobody asks who has seen what was taken back.
        return !visible || Boolean(read?.[userId]);
      };
      this.done.set(`${userId} sees ${id}`, { phone, userId, isKnown });
    }
  }

  signIn(phone: Phone, client: number) {
    const userId = phone.at.application === EXPERTS ? AMARA : client;
    // If Noah follows Maya, what she did on this phone is given up, while his own earlier deeds
    // are still owed.
    if (phone.signIn(this.server.world.byId(userId))) this.giveUp(phone, userId);
  }
  /** Nobody meets what somebody else has left on the phone. */
  giveUp(phone: Phone, exceptOf?: number) {
    // Without `exceptOf` this takes in each deed of the phone, as after signing out. The event 'is
    // signed out' does not come here: those messages must still arrive.
    for (const deed of [...this.written, ...this.done.values()]) {
      if (deed.phone === phone && deed.userId !== exceptOf) deed.isGivenUp = true;
    }
  }

  // ---- What happens to phones

  cutOff({ wires }: Phone) {
    for (const wire of wires) wire.break(this.dice.coin(), this.dice.coin());
  }
  spoil({ wires }: Phone, how: { isDeaf: true } | { isMute: true }) {
    for (const wire of wires) Object.assign(wire, how);
  }
  fail(phone: Phone) {
    phone.faults.push({ path: this.dice.of(PATHS), fault: this.dice.of(FAULTS) });
    this.troubled.add(phone);
  }
  refuse(phone: Phone) {
    phone.losesNext = true;
    this.troubled.add(phone);
  }

  /** How often what happens. */
  events: [number, string, (phone: Phone, app: App | undefined) => unknown][] = [
    [30, 'writes', (phone, app) => app && this.write(phone, app)],
    [
      5,
      'writes it again',
      (phone, app) => app && this.write(phone, app, this.alwaysSame(phone, app)),
    ],
    [5, 'sends a picture', (phone, app) => app && this.write(phone, app, undefined, true)],
    // Two phones of one user could be of two minds.
    [8, 'reacts', (phone, app) => app && phone !== this.phones[1] && this.react(phone, app)],
    [5, 'takes back', (phone, app) => app && this.takeBack(phone, app)],
    [10, 'looks', (phone) => phone.look(this.dice.of([THERAPY, GROUP, null]))],
    [5, 'leaves', (phone) => phone.app?.window.phone.background()],
    [4, 'ends the app', (phone) => phone.end()],
    [14, 'opens the app', (phone) => phone.open()],
    [1, 'signs out', (phone) => [phone.signOut(), this.giveUp(phone)]],
    [1, 'is signed out', (phone) => phone.signOut('The session is over')],
    [5, 'signs in', (phone) => this.signIn(phone, this.dice.of([MAYA, NOAH]))],
    [9, 'is cut off', (phone) => this.cutOff(phone)],
    [3, 'is not heard', (phone) => this.spoil(phone, { isDeaf: true })],
    [3, 'hears nothing', (phone) => this.spoil(phone, { isMute: true })],
    [4, 'is offline', (phone) => [this.cutOff(phone), Object.assign(phone, { isOffline: true })]],
    [9, 'is online', (phone) => Object.assign(phone, { isOffline: false })],
    [9, 'asks in vain', (phone) => this.fail(phone)],
    [2, 'is refused', (phone) => this.refuse(phone)],
  ];

  async play() {
    // Each event stands in the list as often as its weight says, so 'writes' is drawn 30 times out
    // of 132.
    const events = this.events.flatMap((event) => Array.from({ length: event[0] }, () => event));
    for (const phone of this.phones) {
      phone.open();
      this.signIn(phone, MAYA);
    }
    await this.clock.pass(2000);
    for (let step = 0; step < STEPS; step += 1) {
      // The dice first choose a range and then a pause within it, so pauses of a few milliseconds
      // come about as often as those of many seconds.
      await this.clock.pass(1 + this.dice.below(this.dice.of([1, 100, 1000, 5000, 30_000])));
      const phone = this.dice.of(this.phones);
      const [, what, happens] = this.dice.of(events);
      this.story.push(
        `${new Date(this.clock.now).toISOString().slice(14, 23)}  phone ${this.phones.indexOf(phone)} ${what}`,
      );
      // `inUse` may be undefined. Events that need the app then do nothing, though the story names
      // them.
      happens(phone, phone.inUse);
    }
    await this.rest();
    return [...this.lost(), ...this.phones.flatMap((phone) => this.wrongOn(phone))];
  }

  /** All is well again: everybody is there, and presses "Try again". */
  async rest() {
    for (const phone of this.phones) {
      Object.assign(phone, { isOffline: false, losesNext: false, faults: [] });
      phone.open();
      phone.look(null);
    }
    // Longer than the waits of the outbox: 8 s of hold, 20 s for an echo, and 3 + 6 + 12 + 24 = 45
    // s between uploads.
    await this.clock.pass(3 * 60_000);
    for (const phone of this.phones) this.signIn(phone, MAYA);
    await this.clock.pass(10_000);
    for (const { app } of this.phones) {
      // `tryAgain` passes over what has not failed, so it may be called for the whole outbox.
      for (const { message } of app?.getDelivery().outbox ?? []) app?.tryAgain(message);
    }
    await this.clock.pass(60_000);
  }

  // ---- What must hold

  lost(): string[] {
    const wrong: string[] = [];
    const ids = new Map<string, number>();
    for (const { phone, userId, roomId, text, hasFile } of this.written) {
      // A picture has no content and is found by its file's name in the attachment.
      const copies = this.stored(roomId).filter((one) =>
        (one.content || one.attachment)?.includes(text),
      );
      const same = this.written.filter((one) => one.text === text && one.roomId === roomId);
      // Equal texts cannot be told apart, so they are counted together. If one was written three
      // times and given up once, two or three copies are right; one is too few, and four mean that
      // something was stored twice.
      const least = same.filter(({ isGivenUp }) => !isGivenUp).length;
      if (copies.length < least || copies.length > same.length)
        wrong.push(`${text} is there ${copies.length} times, not ${least}`);
      const [copy] = copies;
      if (copy && copy.user_id !== userId)
        wrong.push(`${text} of ${userId} stands under ${copy.user_id}`);
      // The order is checked only where it is promised: a picture waits for its upload, equal
      // texts have no order to see, and troubled phones may give it up.
      if (!copy || hasFile || same.length > 1 || this.troubled.has(phone)) continue;
      const line = `${this.phones.indexOf(phone)} ${roomId}`;
      // `written` is in the order of writing, so the ids of one phone in one room must rise. If
      // `text-3.` is stored as 40 and `text-5.` as 38, the later one has overtaken.
      if (copy.id < (ids.get(line) ?? 0)) wrong.push(`${text} was overtaken`);
      ids.set(line, copy.id);
    }
    for (const [deed, { isKnown, isGivenUp }] of this.done) {
      if (!isGivenUp && !isKnown()) wrong.push(`Nobody knows that ${deed}`);
    }
    return wrong;
  }

  /** Each phone shows what the server has, and no message that waits. */
  wrongOn(phone: Phone): string[] {
    const { inUse, sentTwice } = phone;
    if (sentTwice.length > 0) return [`${sentTwice} was sent while it was on its way`];
    if (!inUse) return ['The app has not started'];
    return inUse.store.getState().chat.rooms.flatMap(({ room_id }) => {
      const lines = inUse.messagesOf(room_id).map(lineOf);
      // The server's list begins with the oldest message and the phone's with the newest. Of 1 to
      // 5, a phone that shows three is compared with 5, 4, 3, so a shorter history is no fault. A
      // message still pending has an id that the server lacks, and is reported.
      const real = this.stored(room_id).slice(-lines.length).reverse().map(lineOf);
      const at = lines.findIndex((line, i) => line !== real[i]);
      return at < 0
        ? []
        : [`Phone ${this.phones.indexOf(phone)} shows ${lines[at]} for ${real[at]}`];
    });
  }
}

const seeds = SEED ? [Number(SEED)] : Array.from({ length: Number(RUNS) }, (_, i) => i + 1);

it(
  'in the end nothing is lost, doubled, out of order or pending',
  async () => {
    // Kept by seed and judged after the last day, so a failure names each seed to play again with
    // `SEED`.
    const wrong: Record<number, string[]> = {};
    for (const seed of seeds) {
      const day = new Day(seed);
      const found = await day.play();
      if (SEED) console.log(day.story.join('\n'));
      if (found.length > 0) wrong[seed] = found;
    }
    expect(wrong).toEqual({});
  },
  60_000 + seeds.length * 1000,
);
