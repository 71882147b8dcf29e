/*
 * Plays the AI assistants: it lists them, keeps a talk for each person and assistant, and streams
 * answers as server-sent events. A question is stored before its stream begins, and the answer
 * once it has been told in full. Voice runs beside this: the offer opens a line, the question
 * VOICE_START starts a scripted talk on an event stream, and the talk lasts as long as the line is
 * in the map.
 */
import type { AssistantHistoryItem } from '../../app/chat/assistant/api';
import type { AiService } from '../../app/core/store';
import { type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, number, oneOf } from '../shape.ts';
import { HOUR, MINUTE } from '../times.ts';
import { part, type World } from '../world.ts';
import { ASKED, answerTo, content, SPOKEN } from './assistantTalk.ts';
import { openVoiceLine, type VoiceLine } from './voiceLine.ts';

/** What the app asks when the user begins to speak. */
const VOICE_START = 'voice_session_start';

const ASSISTANTS = [
  {
    id: 61,
    service_name: 'Sleep companion',
    display_name: 'Quelmo AI',
    default_img: '',
    tagline: 'Ask me anything about your sleep',
  },
  {
    id: 62,
    service_name: 'Calm companion for difficult days and nights',
    display_name: 'Quelmo AI for emotional wellbeing',
    default_img: '/static/images/calm',
    tagline: 'Somebody to turn to at any hour',
  },
];

const key = (personId: number, serviceId: number) => `${personId}/${serviceId}`;

/**
 * Only person 1 begins with a history, and only with assistant 61. Other talks are made empty by
 * talkOf on first use.
 */
const assistants = part((world) => ({
  /** Oldest first. */
  talks: new Map([[key(1, 61), seeds(world)]]),
  lines: new Map<string, VoiceLine>(),
}));

function seeds(world: World): AssistantHistoryItem[] {
  // Answers lie 9 hours apart and the last is 26 hours old. With 16 questions the start is 26 +
  // 144 = 170 hours ago, so the first answer is 161 hours old.
  const begun = Date.now() - 26 * HOUR - ASKED.length * 9 * HOUR;
  return ASKED.flatMap(([question, words], index) => {
    const at = begun + (index + 1) * 9 * HOUR;
    return [
      item(world, 1, question, at - MINUTE),
      ...(index % 5 === 4 ? [item(world, 1, VOICE_START, at - MINUTE)] : []),
      item(world, 0, words ? content('reply', words) : answered(question), at),
    ];
  });
}

/**
 * An author of 0 is the assistant; otherwise it is the number of the person.
 */
const item = (world: World, author: number, message: string, at = Date.now()) => ({
  id: world.nextId(),
  author,
  created_at: new Date(at).toISOString(),
  message,
});

function answered(question: string): string {
  const { words, offers } = answerTo(question);
  return content('reply', words, offers);
}

function talkOf(world: World, me: Person, serviceId: number): AssistantHistoryItem[] {
  if (!ASSISTANTS.some(({ id }) => id === serviceId)) throw refuse(404, 'No such assistant');
  const { talks } = assistants(world);
  const talk = talks.get(key(me.id, serviceId)) ?? [];
  // Storing the list even when it is new lets callers push to what they get. Without this, the
  // first messages of a talk would be lost.
  talks.set(key(me.id, serviceId), talk);
  return talk;
}

function listed(assistant: AiService, talk: AssistantHistoryItem[]): AiService {
  // Only the assistant's own messages count for the preview. A talk without one leaves both fields
  // out.
  const last = talk.findLast(({ author }) => author === 0);
  return { ...assistant, ...(last && { created_at: last.created_at, last_message: last.message }) };
}

/** A number in a query. */
function count(text = ''): number {
  // The empty default fails the pattern, so a missing number is refused. Number('') would quietly
  // give 0.
  if (!/^\d+$/.test(text)) throw refuse(400, 'A number is missing');
  return Number(text);
}

/**
 * The timer is unreferenced, so a pending wait does not keep the process alive.
 */
const rest = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms).unref());

/** A stream of events. It goes on when nobody listens any more, as the real assistants do. */
function streaming(run: (tell: (event: string, data?: string) => void) => Promise<void>): Response {
  const encoder = new TextEncoder();
  const body = new ReadableStream<Uint8Array>({
    start(stream) {
      let isOpen = true;
      const tell = (event: string, data = '') => {
        // Each line of the text needs its own data prefix, since a blank line ends an event. The
        // reader joins the lines again with line breaks.
        const lines = data.split('\n').map((line) => `data: ${line}\n`);
        try {
          // Once the reader has gone, enqueue throws. From then on telling does nothing, while run
          // goes on to its end and still stores the answer.
          if (isOpen) stream.enqueue(encoder.encode(`event: ${event}\n${lines.join('')}\n`));
        } catch {
          isOpen = false;
        }
      };
      // Not awaited, so the response can go out while the events are still being made. The
      // listener learns of the end from the close event.
      void run(tell).then(() => tell('close'));
    },
  });
  return new Response(body, { headers: { 'content-type': 'text/event-stream' } });
}

export function assistant(api: Api): void {
  api.on('GET /ai-assistant/get-app-services', ({ me, world }): { services: AiService[] } => ({
    services: ASSISTANTS.map((one) => listed(one, talkOf(world, me, one.id))),
  }));

  api.on('GET /ai-assistant/get-messages', ({ me, world, query }): AssistantHistoryItem[] => {
    const talk = talkOf(world, me, count(query.serviceId));
    const offset = count(query.offset);
    // toReversed copies, so the stored talk stays oldest first. The offset counts back from the
    // newest: offset 20 with limit 10 gives the 21st to the 30th newest.
    return talk.toReversed().slice(offset, offset + count(query.limit));
  });

  api.on('POST /ai-assistant/prepare-session', { serviceId: number }, ({ me, world, body }) => {
    // Called for its check alone: an unknown assistant is refused here, before any question is
    // asked.
    talkOf(world, me, body.serviceId);
    return done;
  });

  api.on('GET /ai-assistant/chat/sse', ({ me, world, query }) => {
    const serviceId = count(query.serviceId);
    const question = query.query ?? '';
    if (!question.trim()) throw refuse(400, 'There is no question');
    const talk = talkOf(world, me, serviceId);
    talk.push(item(world, me.id, question));
    if (question === VOICE_START) {
      const { lines } = assistants(world);
      // The script knows only 0 and 1 as authors; "author && me.id" keeps the 0 and turns the 1
      // into the person's number.
      return streaming((tell) =>
        converse(
          tell,
          () => lines.has(key(me.id, serviceId)),
          (author, message) => talk.push(item(world, author && me.id, message)),
        ),
      );
    }
    return streaming(async (tell) => {
      await answer(tell, question);
      talk.push(item(world, 0, answered(question)));
    });
  });

  api.on(
    'POST /ai-assistant/voice/offer',
    { sdp: filled, type: oneOf('offer'), serviceId: number },
    async ({ me, world, body }) => {
      talkOf(world, me, body.serviceId);
      const { lines } = assistants(world);
      const name = key(me.id, body.serviceId);
      // One line for each person and assistant: an earlier one is closed before the new one takes
      // its place.
      lines.get(name)?.close();
      const line = await openVoiceLine(body.sdp);
      lines.set(name, line);
      return { sdp: line.sdp, type: 'answer' };
    },
  );

  api.on('DELETE /ai-assistant/voice/session', { serviceId: number }, ({ me, world, body }) => {
    const { lines } = assistants(world);
    const name = key(me.id, body.serviceId);
    lines.get(name)?.close();
    // The script looks only at whether the map has the line, so removing it here is what ends the
    // talk.
    lines.delete(name);
    return done;
  });
}

type Tell = (event: string, data?: string) => void;

/** Word by word, and whole at the end, when it also has its buttons. */
async function answer(tell: Tell, question: string): Promise<void> {
  const { step, words } = answerTo(question);
  tell('shimmer', content('shimmer', 'Thinking...'));
  await rest(300);
  if (step) {
    tell('shimmer', content('shimmer', step));
    await rest(400);
  }
  // Each piece keeps the whitespace after it, so the pieces put together give the text again, line
  // breaks included.
  for (const piece of words.match(/\S+\s*/g) ?? []) {
    tell('message-update', piece);
    await rest(25);
  }
  tell('reply', answered(question));
}

/** Nobody hears what is said here, so both sides follow a script for as long as the line is open. */
async function converse(
  tell: Tell,
  isOpen: () => boolean,
  keep: (author: 0 | 1, message: string) => void,
): Promise<void> {
  const greeting = content('reply', 'Hello, I am listening. What is on your mind?');
  tell('reply', greeting);
  keep(0, greeting);
  for (const words of SPOKEN) {
    await rest(2500);
    // Looked at after the pause, since the user may have hung up meanwhile. An answer once begun
    // is told and kept in full.
    if (!isOpen()) return;
    tell('voice-user-reply', JSON.stringify({ message: words }));
    keep(1, words);
    await rest(600);
    tell('reply', content('shimmer', 'Thinking...'));
    await answer(tell, words);
    keep(0, answered(words));
  }
  // Returning would send the close event while the line is still open, so it waits, and notices
  // the end within half a second.
  while (isOpen()) await rest(500);
}
