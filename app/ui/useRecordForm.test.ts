/*
 * Drives a form through typing, saving and fresh answers for its record, and checks what it shows
 * and what it would still send. An answer is written to the query cache and given to the hook as a
 * new record, because the form goes by both: the count of reads ends what is known of a save, and
 * the record fills the fields. A save is held open until the test settles it, so typing can fall
 * in between.
 */
import { act, renderHook } from '@testing-library/react-native';
import { queryClient } from '../core/http/queryClient';
import { useRecordForm } from './useRecordForm';

const asha = { name: 'Asha', city: 'Pune', tags: ['yoga'] };
type Record = typeof asha;

// The client is shared, and the record and its count of reads would else go on into the next test.
afterEach(() => queryClient.clear());

/** A form whose record the server can answer anew. */
async function openForm(first = asha) {
  // Writing to the cache raises `dataUpdateCount`, by which the form knows that the record was
  // read again.
  const read = (record: Record) => queryClient.setQueryData(['asha'], record);
  read(first);
  const { result, rerender } = await renderHook(
    (record: Record) => useRecordForm(record, ['asha']),
    { initialProps: first },
  );
  return {
    answer: (record: Record) =>
      act(async () => {
        read(record);
        // Screens often shape a new record each time they are drawn.
        await rerender(structuredClone(record));
      }),
    type: (part: Partial<Record>) => act(() => result.current.change(part)),
    /** Sends what was changed. Gives the way to end it. */
    async send() {
      let end = { well: () => {}, badly: () => {} };
      // The executor runs at once, so `end` holds the real functions before anyone can call them.
      const answer = new Promise<void>((resolve, reject) => {
        end = { well: resolve, badly: () => reject(new Error('Unable to reach services')) };
      });
      let done: Promise<unknown> | undefined;
      // The promise is kept but not awaited here, or `act` would wait for an answer that only
      // `settle` gives. The catch is needed because `saving` throws a failure on.
      await act(async () => {
        done = result.current
          .saving(() => answer)()
          .catch(() => {});
      });
      const settle = (how: keyof typeof end) =>
        act(async () => {
          end[how]();
          // Waits inside `act`, so that what the form notes after the answer is drawn before the
          // test looks.
          await done;
        });
      return settle;
    },
    now: () => result.current,
  };
}

test('an answer that comes while the user types fills only the other fields', async () => {
  const form = await openForm({ name: '', city: '', tags: [] });
  await form.type({ name: 'Ash' });
  await form.answer(asha);
  expect(form.now().values).toEqual({ ...asha, name: 'Ash' });
  expect(form.now().changes).toEqual({ name: 'Ash' });
  // Without fields everything typed is dropped; with them, only those.
  await act(() => form.now().discard());
  expect(form.now().values).toEqual(asha);
});

test('single fields go back to the record while the others stay as typed', async () => {
  const form = await openForm();
  await form.type({ name: 'Usha', city: 'Goa' });
  await act(() => form.now().discard('city'));
  expect(form.now().values).toEqual({ ...asha, name: 'Usha' });
});

test('what was saved stays on show until the fresh record is there, then gives way to it', async () => {
  const form = await openForm();
  await form.type({ name: 'asha rao', tags: ['yoga', 'sleep'] });
  await (await form.send())('well');
  expect(form.now().hasChanges).toBe(false);
  // The record still says "Asha". The typed name stays because no read has followed the save,
  // though it is no longer a change.
  expect(form.now().values.name).toBe('asha rao');
  // The server writes names its own way.
  await form.answer({ ...asha, name: 'Asha Rao', tags: ['yoga', 'sleep'] });
  expect(form.now().values.name).toBe('Asha Rao');
  await form.answer(asha);
  expect(form.now().values).toEqual(asha);
});

test('what is typed while a save runs outlives it, also the old value typed again', async () => {
  const form = await openForm();
  await form.type({ name: 'Usha', city: 'Goa' });
  const settle = await form.send();
  // "Asha" equals the old record, but "Usha" is on its way to the server, so the name has to count
  // as a change again.
  await form.type({ name: 'Asha', city: 'Goa, India' });
  await settle('well');
  expect(form.now().changes).toEqual({ name: 'Asha', city: 'Goa, India' });
  await form.answer({ ...asha, name: 'Usha', city: 'Goa' });
  expect(form.now().values).toMatchObject({ name: 'Asha', city: 'Goa, India' });
  expect(form.now().changes).toEqual({ name: 'Asha', city: 'Goa, India' });
});

test('a value that is put back after a lost answer is sent, until the record was read', async () => {
  const form = await openForm();
  await form.type({ name: 'Usha' });
  await (await form.send())('badly');
  await form.type({ name: 'Asha' });
  // After a failure nothing counts as taken, so even a value equal to the record is sent: the
  // server may hold "Usha".
  expect(form.now().changes).toEqual({ name: 'Asha' });
  // It had never arrived.
  await form.answer(asha);
  expect(form.now().hasChanges).toBe(false);
});

test('a value that was typed and put back is no change when the record changes elsewhere', async () => {
  const form = await openForm();
  await form.type({ name: 'Usha' });
  // Nothing was sent, so a value equal to the record is forgotten at once. If it were kept, it
  // would differ from "Asha Rao" below and pass for a change.
  await form.type({ name: 'Asha' });
  await form.answer({ ...asha, name: 'Asha Rao' });
  expect(form.now().values.name).toBe('Asha Rao');
  expect(form.now().hasChanges).toBe(false);
});
