/*
 * Drives creator through lost answers, using a server that stores names in an array and can be
 * told to fail. Each test builds its own server, flips flags in its state object, and checks which
 * ids come back.
 */
import { creator } from './creator';

/** A server that keeps names, and whose answers may not come back. */
function server() {
  const names: string[] = [];
  const state = { isBroken: false, breaksAfterNext: false, isSilent: false };
  const reach = () => {
    if (state.isBroken) throw new Error('Unable to reach services');
  };
  const store = creator<string>(
    async (name) => {
      reach();
      names.push(name);
      // The name is stored before the connection breaks, so the second reach throws for a creation
      // that did happen.
      state.isBroken = state.breaksAfterNext;
      reach();
      return state.isSilent ? undefined : names.length;
    },
    async (name) => {
      reach();
      // An absent name gives -1, which becomes 0 and then undefined; the first name gets the id 1.
      return names.indexOf(name) + 1 || undefined;
    },
  );
  return { names, state, store };
}

test('who presses again after the connection broke does not create the same twice', async () => {
  const { names, state, store } = server();
  state.breaksAfterNext = true;
  await expect(store('Ducks')).rejects.toThrow('Unable to reach services');
  // Nobody can look yet, so nothing is sent.
  await expect(store('Ducks')).rejects.toThrow('Unable to reach services');
  Object.assign(state, { isBroken: false, breaksAfterNext: false });
  expect(await store('Ducks')).toBe(1);
  expect(await store('Geese')).toBe(2);
  expect(names).toEqual(['Ducks', 'Geese']);
});

test('an answer without the id leads to what was created all the same', async () => {
  const { state, store } = server();
  state.isSilent = true;
  expect(await store('Ducks')).toBe(1);
});
