/*
 * Runs useEntryChange against a fake server that keeps its entries in an array, to show that
 * presses store an entry at most once and tell the right messages. The variable fate decides how a
 * request ends, after travel has made it wait 100 ms of fake time. The tests move that time on and
 * change fate in between, so that a sending and the reading after it can end differently.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LOOK_MS } from '../core/http/arrive';
import { ConnectivityError, ServerError } from '../core/http/errors';
import { queryClient } from '../core/http/queryClient';
import { appActions, store } from '../core/store';
import { FormButton } from '../ui/FormButton';
import { useEntryChange } from './useEntryChange';

const lost = new ConnectivityError('Unable to reach services');
let stored: string[];
/** What becomes of the next requests. */
let fate: string;
const told = jest.fn();
const offered = jest.fn();

/**
 * fate is looked at after the wait, so a change made meanwhile still counts. In "lost press
 * answered cut" the sending fails at 100 ms and sets off a reading; fate turns to cut at 150, and
 * that reading fails at 200.
 */
const travel = async () => {
  await new Promise((resolve) => setTimeout(resolve, 100));
  if (fate === 'cut') throw lost;
  if (fate === 'dead') await new Promise(() => {});
};
const query = {
  queryKey: ['diary'],
  queryFn: async () => {
    await travel();
    // A copy, since send pushes to the same array and would otherwise alter the entries in the
    // cache.
    return [...stored];
  },
};
async function send(entry: string) {
  await travel();
  if (fate === 'refused') throw new ServerError('Not this one', 400);
  stored.push(entry);
  // The entry is in by now and only the answer fails, whereas cut and refused throw before the
  // push.
  if (fate === 'lost') throw lost;
}

function Diary() {
  const { data } = useQuery(query);
  const { mutate, isRunning } = useEntryChange({
    query,
    send,
    holds: (entries, entry: string) => entries.includes(entry),
    onSuccess: () => told('stored'),
    onRead: offered,
    onError: ({ message }) => told(message),
  });
  return <FormButton label="Store" isBusy={!data || isRunning} onPress={() => mutate('today')} />;
}
/**
 * The new key on each call mounts the screen anew, while the query client keeps its cache and what
 * is running.
 */
const diary = () => (
  <QueryClientProvider client={queryClient}>
    <Diary key={Math.random()} />
  </QueryClientProvider>
);

beforeEach(() => {
  jest.useFakeTimers();
  stored = [];
  told.mockClear();
  offered.mockClear();
});
afterEach(() => queryClient.clear());

const unreachable = lost.message;
test.each([
  ['a second press, while the entries are read again', 'press answered press', ['stored']],
  ['the screen is left and opened anew meanwhile', 'press reopened press', ['stored']],
  ['only the answer is lost', 'lost press done', ['stored']],
  [
    'the connection is lost with it',
    'lost press answered cut done + press done',
    [unreachable, 'stored'],
  ],
  [
    'another screen reads the entries before the next press',
    'lost press answered cut done + read press done',
    [unreachable, 'stored'],
  ],
  ['nothing arrives', 'cut press done + press done', [unreachable, 'stored']],
  ['still no connection', 'cut press done press done', [unreachable, unreachable]],
  ['the server refuses', 'refused press done + press done', ['Not this one', 'stored']],
])('stored at most once: %s', async (_, history, messages) => {
  // A word that neither travel nor send asks for lets requests through.
  fate = '+';
  const { rerender } = await render(diary());
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await pass(1000);
  for (const step of history.split(' ')) {
    if (step === 'press') await fireEvent.press(screen.getByLabelText('Store'));
    else if (step === 'reopened') await rerender(diary());
    else if (step === 'answered') await pass(150);
    else if (step === 'done') await pass(20_000);
    else if (step === 'read') {
      void queryClient.refetchQueries(query);
      await pass(150);
    } else fate = step;
  }
  await pass(20_000);
  expect(told.mock.calls.flat()).toEqual(messages);
  expect(stored).toEqual(messages.includes('stored') ? ['today'] : []);
});

test.each([
  ['a dead connection', 1],
  ['the end of the session', 0],
])(
  'what follows from a change is offered soon, and only to its user: after %s',
  async (end, times) => {
    fate = '+';
    store.dispatch(appActions.setInitial({ token: 'first' }));
    await render(diary());
    const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
    await pass(1000);
    await fireEvent.press(screen.getByLabelText('Store'));
    await pass(150);
    // The press was answered at 100 ms and the entries are being read again until 200. That
    // reading now never ends, so only the limit of LOOK_MS gets the hook as far as onRead.
    fate = 'dead';
    if (end === 'the end of the session') {
      queryClient.clear();
      await act(() => store.dispatch(appActions.resetStore()));
    }
    await pass(LOOK_MS);
    expect(offered).toHaveBeenCalledTimes(times);
  },
);
