/*
 * Keeps a diary for each person in the world and serves it over routes that list, read, write,
 * change and delete entries. The routes get at the entries through diaryOf, which hands out the
 * live array, and entryOf, which looks up one entry in it or throws a 404. The array holds the
 * last written entry in front, and no route sorts it. The suggestions stand apart: they are a
 * fixed list, the same for everybody.
 */
import type { JournalEntry, JournalSuggestion } from '../../app/content/journal/api';
import type { Sent } from '../../app/core/kinds';
import { type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { type Check, filled, moment } from '../shape.ts';
import { DAY, HOUR } from '../times.ts';
import { part, type World } from '../world.ts';

/** A text of so many signs at most, and not only blanks. */
const upTo =
  (most: number): Check<string> =>
  (value): value is string =>
    filled(value) && value.length <= most;
/**
 * Shared by POST and PUT, so a text that could be written can also be saved again after a change.
 * A title of 100 signs passes, one of 101 does not.
 */
const texts = { title: upTo(100), content: upTo(2000) };

const MAYA = 1;

/**
 * Dates are counted back from the moment of seeding, so the diary looks recent whenever the server
 * starts. An entry that nobody has changed has equal date and updated.
 */
const entry = (id: number, hoursAgo: number, title: string, content: string): JournalEntry => {
  const date = new Date(Date.now() - hoursAgo * HOUR).toISOString();
  return { id, date, title, content, updated: date };
};

/** Everybody's diary, the newest entry first. */
const diaries = part(
  () =>
    new Map<number, JournalEntry[]>([
      [
        MAYA,
        [
          entry(
            904,
            9,
            'A quiet evening',
            'I left the phone in the kitchen and read for an hour. My shoulders came down by themselves. The thought about Friday came back twice, and both times I could let it pass like a bus that is not mine.',
          ),
          entry(
            903,
            33,
            'What went well today?',
            'The meeting was shorter than I had feared. Elsa called. I cooked something green.\n\nTomorrow I want to go out before the rain.',
          ),
          entry(902, (5 * DAY) / HOUR, 'Rain', 'Slept badly. Walked anyway.'),
          entry(
            901,
            (40 * DAY) / HOUR,
            'Something I have never told anybody, and why it weighs less once it is written down',
            'It began in the spring, when everything was supposed to be easy again and was not. I write it here so that it is somewhere other than in my head.',
          ),
        ],
      ],
    ]),
);

/**
 * Returns the stored array itself, since POST and DELETE change it in place. A person without a
 * diary gets an empty one that is stored at once; otherwise the first entry would land in an array
 * that nobody keeps.
 */
const diaryOf = (world: World, { id }: Person): JournalEntry[] => {
  const diary = diaries(world).get(id) ?? [];
  diaries(world).set(id, diary);
  return diary;
};

/**
 * The path gives the id as text, so "904" becomes 904, and "abc" becomes NaN, which equals nothing
 * and ends in the 404. Only the asker's own diary is searched, so somebody else's entry looks as
 * if it did not exist.
 */
function entryOf(world: World, me: Person, id: string): JournalEntry {
  const found = diaryOf(world, me).find((one) => one.id === Number(id));
  if (!found) throw refuse(404, 'This entry does not exist');
  return found;
}

/**
 * Gives every title of a group the same category name: two titles make two suggestions.
 */
const about = (name: string, ...titles: string[]): Sent<JournalSuggestion>[] =>
  titles.map((title) => ({ title, journalCategory: { name } }));

const SUGGESTIONS: Sent<JournalSuggestion>[] = [
  ...about(
    'Gratitude',
    'What went well today?',
    'Whom do I want to thank, and for what?',
    'A small thing that I would miss',
  ),
  ...about(
    'Feelings',
    'What does my body tell me right now?',
    'What am I carrying that is not mine?',
    'If this feeling had a colour, a shape and a voice: how would it look, what would it say, and what would I answer?',
  ),
  ...about('Tomorrow', 'One thing I look forward to', 'What can wait?'),
  { title: 'Just write. Nobody reads this.', journalCategory: null },
];

export function journal(api: Api): void {
  api.on('GET /journal', ({ me, world }) => diaryOf(world, me));
  api.on('GET /journal/suggestions', () => SUGGESTIONS);
  api.on('GET /journal/:id', ({ me, world, params }) => entryOf(world, me, params.id));

  // The date comes from the app, but updated from the server's clock. The place in the list
  // follows the order of writing, not the date that was sent.
  api.on('POST /journal', { date: moment, ...texts }, ({ me, world, body }) => {
    const updated = new Date().toISOString();
    diaryOf(world, me).unshift({ id: world.nextId(), ...body, updated });
    return done;
  });
  api.on('PUT /journal/:id', texts, ({ me, world, params, body }) => {
    // Changes the stored object itself, so the entry keeps its place in the diary.
    Object.assign(entryOf(world, me, params.id), body, { updated: new Date().toISOString() });
    return done;
  });
  api.on('DELETE /journal/:id', ({ me, world, params }) => {
    const diary = diaryOf(world, me);
    // entryOf throws before splice runs if the entry is missing. Without that, indexOf would give
    // -1 and splice would take away the last entry of the diary.
    diary.splice(diary.indexOf(entryOf(world, me, params.id)), 1);
    return done;
  });
}
