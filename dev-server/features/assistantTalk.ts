/*
 * Holds what the assistants say, with no state of its own. answerTo picks a ready answer by the
 * words in a question, and content wraps a message into the JSON text that is both streamed and
 * stored. The past questions and spoken lines are data for the same path: where a past question
 * has no reply beside it, answerTo supplies one, so a change to the answers also changes the
 * seeded history.
 */
import type { AssistantContent, AssistantResource } from '../../app/chat/assistant/records';

/** What the assistants know to say. */
interface Answer {
  /**
   * Leave out the g flag: such a pattern remembers where it stopped, and the next test could miss
   * a match.
   */
  about: RegExp;
  /** What it tells that it does before it answers. */
  step?: string;
  /**
   * Markdown, streamed in pieces cut at whitespace. A mark can therefore arrive before its
   * partner: "**Dim " comes first and "lights** " two pieces later.
   */
  words: string;
  /**
   * These come only with the whole reply at the end, not with the single words.
   */
  offers?: AssistantResource[];
}

/**
 * Without parameters the field is undefined, and JSON.stringify leaves it out.
 */
const offer = (label: string, screen_name: string, screen_params?: Record<string, unknown>) => ({
  label,
  screen_name,
  screen_params,
});

const ANSWERS: Answer[] = [
  {
    about: /sleep|awake|tired|night/i,
    step: 'Looking at your evenings...',
    words: `A restless night often begins in the evening. Three things help many people:

1. **Dim the lights** an hour before bed.
2. Put the phone out of reach.
3. If you lie awake for twenty minutes, *get up* and read something quiet.

Would you like to keep an eye on how you sleep?`,
    offers: [offer('Sleep tracker', 'SleepTracker'), offer('Sounds for the night', 'Meditation')],
  },
  {
    about: /panic|anxi|afraid|breath|stress/i,
    words: `I am here. Let us slow down together:

- breathe in while you count to **four**,
- hold for four,
- breathe out while you count to **six**.

Do this five times. If you feel in danger, please call somebody now: the helpline answers day and night.`,
    offers: [offer('Call a helpline', 'Hotline'), offer('Guided breathing', 'Meditation')],
  },
  {
    about: /write|journal|diary|thought/i,
    words:
      'Writing things down takes them off your mind for a while. A few lines are enough: *what happened, what you felt, what you need now*.',
    offers: [offer('Open journal', 'JournalAdd')],
  },
  {
    about: /expert|doctor|person|human|talk to/i,
    words:
      'Of course. Your experts are a message away, and you can also [read how a first session goes](https://www.example.com/first-session).',
    offers: [
      offer('My experts', 'Chat'),
      offer('Book a session', 'SwitchList', { '?service_id': 1 }),
    ],
  },
  {
    about: /./s,
    words:
      'Thank you for telling me. What would make today a little easier: something for your sleep, a short exercise, or a talk with one of your experts?',
  },
];

/**
 * An empty question matches not even the last pattern, so the fallback names that answer outright.
 */
export const answerTo = (question: string): Answer =>
  ANSWERS.find(({ about }) => about.test(question)) ?? (ANSWERS.at(-1) as Answer);

/**
 * Answers without offers pass undefined here, and the default turns it into an empty list, so the
 * reader finds a list in either case. The event inside the JSON is separate from the name of the
 * streamed event around it.
 */
export const content = (
  event: 'reply' | 'shimmer',
  message: string,
  resources: AssistantResource[] = [],
) => JSON.stringify({ event, message, resources, error: false } satisfies AssistantContent);

/** What a client has asked so far, oldest first. Where there is no answer, it is that of today. */
export const ASKED: [question: string, words?: string][] = [
  [
    'Hello! Somebody told me that I can ask you anything?',
    'Hello Maya! Yes, at any hour. I know most about sleep, and I remember what we talk about.',
  ],
  ['I wake up at three every night and then my head starts running'],
  ['ok I will try that', 'Good. Small steps count. Tell me tomorrow how it went, if you like.'],
  [
    'How do I tell my manager that I need a break?',
    'Keep it short and plain: *what you need, from when, and what is taken care of*. You owe nobody a diagnosis.',
  ],
  ['I feel so stressed before meetings'],
  ['That helped a little, thank you', 'I am glad. It gets easier with practice.'],
  ['Is it normal to be tired all the time?'],
  ['What could I write in a journal? I never know how to begin'],
  ['Can I talk to a person about this?'],
  ['It was a good day today', 'That is lovely to hear! What made it good?'],
  [
    'My neighbour is loud again',
    'That is hard late in the evening. Earplugs or a quiet, even sound can cover a lot of it.',
  ],
  [
    'Do you remember what we said about the evening?',
    'I do: lights down at ten, phone in the kitchen, and a book that is not about work.',
  ],
  [
    'I had a panic attack on the train this morning. I got out two stops early and walked the rest of the way, and now I am afraid of going home.',
  ],
  [
    'I am home now',
    'Well done. That took courage. Have something warm to drink, and rest a little.',
  ],
  ['Slept six hours!', 'Six hours in a row: the best night of this month!'],
  [
    'What else can I do before bed?',
    'Try to write down **three things** for tomorrow, then close the notebook. Shall we go through your evening together?',
  ],
];

/** What somebody seems to say aloud: the local server hears nothing. */
export const SPOKEN = ['I still cannot fall asleep', 'Thank you, I will try that'];
