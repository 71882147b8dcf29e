/*
 * Checks that a mood note is stored once, and that the words in the field survive failed and slow
 * saves. A fake `fetch` plays the server: it collects the notes and behaves as `fate` says. The
 * clock is faked too, so that a test can move on to the next day.
 */
import { DAY } from '../../core/dates/dates';
import { NOTE, noteDrafts, storeDraft, writeDraft } from './noteDraft';

const draftText = () => noteDrafts.of(NOTE)?.text;

let notes: { note: string; created_at: string }[];
/** What becomes of the next requests. */
let fate: 'answered' | 'lost' | 'cut' | 'refused';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 4, 10, 12), advanceTimers: true });
  notes = [];
  fate = 'answered';
  // A request without a body reads the notes. A lost one is stored before it fails, and then turns
  // into 'cut', so that reading back fails as well; a refused one is answered but not stored.
  global.fetch = jest.fn(async (_, request) => {
    if (fate === 'cut') throw new TypeError('Network request failed');
    if (!request?.body) return Response.json({ notes });
    if (fate === 'refused') return Response.json({}, { status: 400 });
    const { note } = JSON.parse(String(request.body));
    notes.push({ note, created_at: new Date().toISOString() });
    if (fate !== 'lost') return Response.json({});
    fate = 'cut';
    throw new TypeError('Network request failed');
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Gives the text left in the field, which is empty after a success, and marks it with "kept: "
 * after a failure.
 */
const save = async (text: string) => {
  writeDraft(text);
  return storeDraft(text).then(
    () => draftText(),
    () => `kept: ${draftText()}`,
  );
};

test.each(['lost', 'cut', 'refused'] as const)(
  'a note that was %s stays in its field, and is stored once',
  async (mishap) => {
    fate = mishap;
    expect(await save('Tired')).toBe('kept: Tired');
    fate = 'answered';
    await storeDraft('Tired');
    expect(draftText()).toBe('');
    expect(notes).toHaveLength(1);

    // The same words on another day are another note.
    jest.setSystemTime(Date.now() + DAY);
    expect(await save('Tired')).toBe('');
    expect(notes).toHaveLength(2);
  },
);

test.each(['answered', 'cut'] as const)(
  'words that are typed while a note is saved stay, also when it was %s before',
  async (before) => {
    fate = before;
    await save('Tired');
    fate = 'answered';
    if (before === 'answered') writeDraft('Tired');
    // Not awaited until the next words are written, so the draft changes while the save is under
    // way.
    const saving = storeDraft('Tired');
    writeDraft('Tired, but happy');
    await saving;
    expect(draftText()).toBe('Tired, but happy');
  },
);
