/*
 * Keeps the support chats of a world, with their messages, files and open apps. Channels are
 * worked out from a person's id whenever they are needed, while a chat is made on first access,
 * stored by its number and sometimes filled with a past. supportChat is the gate to a single chat
 * and checks the hash each time. addMessage only stores, whereas sayInSupport stores and then
 * pushes, so new messages go through the latter and seeds through the former.
 */
import { createHash } from 'node:crypto';
import type { PortalFile, PortalMessage } from '../../app/chat/support/records';
import type { SupportAgent, SupportChannel } from '../../app/core/store';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { HOUR, MINUTE } from '../times.ts';
import { part, type World } from '../world.ts';

// The support team's portal knows nobody by our sessions: a visitor has a number and a hash of its own.

export const AGENTS: SupportAgent[] = [
  { id: 801, name: 'Lena Hofmann', image: '/static/people/lena.svg' },
  { id: 802, name: 'Jonas Weber', image: '/static/people/jonas.svg' },
];

type Channel = SupportChannel & { livechat_id: number; livechat_user_id: number };

export interface SupportChat {
  channel: Channel;
  /** Oldest first. */
  messages: PortalMessage[];
  files: PortalFile[];
  /** Whether nobody of the team answers by themselves, for stories that tell exactly who writes. */
  isQuiet: boolean;
  /** How often somebody has. */
  answered: number;
  /** The open apps. */
  phones: Set<(push: object) => void>;
}

/**
 * By the chat's number. A chat is missing here until somebody first asks for it.
 */
const seeds = part(() => new Map<number, SupportChat>());
/** The contents of the files by their ids. Those of the seeds are pictures of the server. */
const contents = part(() => new Map<number, File | string>());
/**
 * Gives undefined for an id that no file has.
 */
export const contentOf = (world: World, fileId: number) => contents(world).get(fileId);

/**
 * The numbers follow from the id: person 1 is visitor 7001 with chat 9001, and a provider 2 has
 * chats 9002 and 9502. Both channels share one hash. The two ranges of chats stay apart only while
 * ids are below 500, since 9000 + 501 would equal 9500 + 1.
 */
export function channelsOf({ id, role }: Person): Channel[] {
  const common = { image: '', livechat_user_id: 7000 + id, hash: `visitor-${id}-4f1d` };
  const general: Channel = {
    ...common,
    app_specific: true,
    service_name: 'Support',
    livechat_id: 9000 + id,
    selectedUser: 801,
  };
  if (role === 'client') return [general];
  const service = { service_id: 1, service_name: 'Therapy', livechat_id: 9500 + id };
  return [general, { ...common, ...service, selectedUser: 802 }];
}

/** The chat of a visitor who proves to be the one. */
export function supportChat(world: World, chatId: number, hash: string): SupportChat {
  // Number and hash have to fit the same channel, so a valid hash does not open somebody else's
  // chat.
  const owner = world.people.find((person) =>
    channelsOf(person).some((one) => one.livechat_id === chatId && one.hash === hash),
  );
  const channel = owner && channelsOf(owner).find((one) => one.livechat_id === chatId);
  if (!channel) {
    const error_description = 'You do not have access to this chat';
    throw refuse(403, error_description, { error: 'ACCESS_ERROR', error_description });
  }
  // Looked up only after the check above, so a chat that exists already is no easier to reach than
  // a new one.
  const known = seeds(world).get(chatId);
  if (known) return known;
  const chat: SupportChat = {
    channel,
    messages: [],
    files: [],
    isQuiet: false,
    answered: 0,
    phones: new Set(),
  };
  // Has to be stored, or each request would start with an empty chat, and pushes would miss the
  // phones that joined another copy.
  seeds(world).set(chatId, chat);
  // Person 1 and the providers find a past conversation, the others an empty chat.
  if (owner?.id === 1 || owner?.role === 'provider') fill(world, chat);
  return chat;
}

/** The visitor's chats on all lines. */
export const chatsOf = (world: World, hash: string): SupportChat[] =>
  world.people
    .flatMap(channelsOf)
    .filter((channel) => channel.hash === hash)
    .map((channel) => supportChat(world, channel.livechat_id, hash));

/**
 * Stores the content for the world and the description for the chat. It creates no message, so the
 * caller has to pass the returned file to one for it to be seen.
 */
export function addFile(world: World, chat: SupportChat, content: File | string, name: string) {
  const id = world.nextId();
  contents(world).set(id, content);
  const isPicture = /\.(png|jpe?g|gif|webp)$/i.test(name);
  // Encoding matters for names such as "Evening notes #2.pdf", which becomes
  // "Evening%20notes%20%232.pdf". A bare # would begin the fragment, and the action behind it
  // would never reach the server.
  const address = (action: string) =>
    `/disk/${id}/${encodeURIComponent(name)}?action=${action}&ncc=1`;
  const file: PortalFile = {
    id,
    name,
    type: isPicture ? 'image' : 'file',
    urlShow: address('show'),
    urlPreview: isPicture ? address('preview') : '',
    urlDownload: address('download'),
  };
  chat.files.push(file);
  return file;
}

/** What the address of a file must carry. */
export const fileProof = ({ channel }: SupportChat, fileId: number | string) =>
  createHash('md5').update(`${channel.livechat_user_id}|${fileId}|${channel.hash}`).digest('hex');

/**
 * Adds at the end without telling the open apps. The list has to stay oldest first, because the
 * paging cuts its slices by position, so seeds are to be added in the order of their dates.
 */
export function addMessage(
  world: World,
  chat: SupportChat,
  { author, text, file, date = Date.now() }: Said,
): PortalMessage {
  const message: PortalMessage = {
    id: world.nextId(),
    author_id: author,
    text: text.replaceAll('\n', '[BR]'),
    date: new Date(date).toISOString(),
    params: file ? { FILE_ID: [file.id] } : {},
  };
  chat.messages.push(message);
  return message;
}
/**
 * What a caller gives for a new message. The date is in milliseconds and defaults to now, and the
 * text may be empty where a file speaks for itself.
 */
interface Said {
  author: number;
  text: string;
  file?: PortalFile;
  date?: number;
}

/** Adds a message and tells the visitor's open apps, its author's included. */
export function sayInSupport(world: World, chat: SupportChat, said: Said): PortalMessage {
  // Stored before it is pushed, so an app that reacts by loading messages finds it already there.
  const message = addMessage(world, chat, said);
  const { id, author_id: senderId, text, date, params } = message;
  // Files go out keyed by their id, or as an empty list if there is none.
  const files = said.file ? { [said.file.id]: said.file } : [];
  for (const push of chat.phones) {
    push({
      command: 'messageChat',
      params: { message: { id, senderId, text, date, params }, files },
    });
  }
  return message;
}

/**
 * "me" stands for whichever visitor the chat belongs to, and the third item is the name under
 * which a file appears.
 */
const PAST: [author: 'me' | 801 | 802, text: string, file?: string][] = [
  [801, '[#!system]joined[system!#]Lena Hofmann has joined the chat'],
  ['me', 'Hello, my last session does not show in my orders.'],
  [801, 'Hello, and thank you for writing.'],
  [801, 'I can see it here. It was booked on the old plan.'],
  [801, 'I have moved it to your current one. Could you look again?'],
  ['me', 'Yes, there it is. Thank you!'],
  ['me', 'One more thing: can I change the reminder to the evening?'],
  [801, 'You can, under [b]Profile[/b], [b]Notifications[/b].[BR]It takes effect the next day.'],
  ['me', 'Found it.'],
  [801, 'Lovely. Have a calm evening.'],
  [802, '[#!system]joined[system!#]Jonas Weber has joined the chat'],
  ['me', 'Good morning, is there a list of breathing exercises to print?'],
  [802, 'Good morning! There is, I have put it together for you:'],
  [802, '', 'Evening notes #2.pdf'],
  [802, 'More of them are on [url=https://www.example.com/breathe]our page on breathing[/url].'],
  ['me', 'That is just what I was looking for.'],
  ['me', '', 'evening-walk.png'],
  ['me', 'This is where I practise them.'],
  [802, 'What a place. [i]Enjoy every step.[/i]'],
];

/** Enough for more than one page. */
function fill(world: World, chat: SupportChat): void {
  // The 19 lines run twice, which makes 38 messages, or 39 with the welcome: two pages of 20 at
  // most.
  const count = PAST.length * 2;
  const welcome = 'Welcome! Whatever it is, write to us here.';
  // 38 times 6 hours is 228 hours ago, well before the first line below at 38 times 5, or 190
  // hours.
  addMessage(world, chat, { author: 801, text: welcome, date: Date.now() - count * 6 * HOUR });
  for (let index = 0; index < count; index += 1) {
    const [author, text, name] = PAST[index % PAST.length] ?? ['me', ''];
    // The PDF has one name in the chat and another on the server, where it lies as
    // evening-notes.pdf. Pictures use the same name for both.
    const image = name?.endsWith('.pdf') ? 'evening-notes.pdf' : name;
    // Messages lie five hours apart, shifted by 0, 7 or 14 minutes. The shift is far smaller than
    // the step, so the dates still rise, and the last one is 4 hours and 53 minutes old.
    addMessage(world, chat, {
      author: author === 'me' ? chat.channel.livechat_user_id : author,
      text,
      file: name ? addFile(world, chat, `/static/images/${image}`, name) : undefined,
      date: Date.now() - (count - index) * 5 * HOUR + (index % 3) * 7 * MINUTE,
    });
  }
}
