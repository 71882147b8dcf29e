import { act, renderHook } from '@testing-library/react-native';
import { useRecordForm } from './useRecordForm';

const asha = { name: 'Asha', city: 'Pune', tags: ['yoga'] };

/** A form whose record the server can answer anew. */
async function openForm(first = asha) {
  const { result, rerender } = await renderHook(useRecordForm<typeof asha>, {
    initialProps: first,
  });
  return {
    // Screens often shape a new record each time they are drawn.
    answer: (record: typeof asha) => rerender(structuredClone(record)),
    type: (part: Partial<typeof asha>) => act(() => result.current.change(part)),
    save: (sent: Partial<typeof asha>) => act(() => result.current.saved(sent)),
    now: () => result.current,
  };
}

test('an answer that comes while the user types fills only the other fields', async () => {
  const form = await openForm({ name: '', city: '', tags: [] });
  await form.type({ name: 'Ash' });
  await form.answer(asha);
  expect(form.now().values).toEqual({ ...asha, name: 'Ash' });
  expect(form.now().changes).toEqual({ name: 'Ash' });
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
  await form.save(form.now().changes);
  expect(form.now().hasChanges).toBe(false);
  await form.answer(asha);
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
  const sent = form.now().changes;
  await form.type({ name: 'Asha', city: 'Goa, India' });
  await form.save(sent);
  await form.answer({ ...asha, ...sent });
  expect(form.now().values).toMatchObject({ name: 'Asha', city: 'Goa, India' });
  expect(form.now().changes).toEqual({ name: 'Asha', city: 'Goa, India' });
});
