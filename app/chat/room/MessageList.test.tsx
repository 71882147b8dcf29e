/*
 * Renders the message list over the app's own store and checks which rows are drawn, what becomes
 * of a malformed record, and what a screen reader is offered. Drawing is observed through a getter
 * on the message text. The store is shared by the tests, and each uses message ids of its own.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { links } from '../../core/platform/links';
import { authActions, type ChatMessage, chatActions, store } from '../../core/store';
import { MessageList } from './MessageList';

/**
 * Has the id under which `show` stores the messages; the list would find none under another.
 */
const room = { room_id: 7, isGroup: true, locked: false, participants: [] };

/** A message that notes each time its row is drawn, since drawing reads its text. */
function watched(id: number, drawn: number[]): ChatMessage {
  // The id doubles as the minute, so a higher id is a newer message: 30 is sent at 10:30 UTC.
  return {
    id,
    room_id: 7,
    user_id: 2,
    user_name: 'Amara',
    user_img: '',
    created_at: new Date(Date.UTC(2026, 0, 5, 10, id)).toISOString(),
    visible: 1,
    edited: 0,
    // Spreading such a message reads the getter once and leaves a plain string, so messages whose
    // drawing is counted go to the store unspread.
    get content() {
      drawn.push(id);
      return `text ${id}`;
    },
  };
}

/**
 * Logs in as user 1, while the messages come from user 2, so they are somebody else's.
 */
const show = (messages: ChatMessage[]) => {
  store.dispatch(authActions.login('token', { id: 1 }));
  store.dispatch(chatActions.setChatRoomsMessages([{ room_id: 7, messages }]));
  return render(
    <Provider store={store}>
      <NavigationContext.Provider value={{} as never}>
        <MessageList room={room} isEhr={false} onReply={() => {}} />
      </NavigationContext.Provider>
    </Provider>,
  );
};

test('a room opens with one screen of rows, and a message that arrives draws none of them again', async () => {
  const drawn: number[] = [];
  // Newest first, as the list expects: ids 30 down to 1.
  const messages = Array.from({ length: 30 }, (_, i) => watched(30 - i, drawn));
  await show(messages);
  // A set, because one drawing may read the text more than once. The 14 is `initialNumToRender` of
  // `ConversationList` and has to change with it.
  expect(new Set(drawn).size).toBe(14);

  // Emptied in place, since the getters hold on to this very array.
  drawn.length = 0;
  await act(async () => void store.dispatch(chatActions.setChatMessage(watched(31, drawn))));
  expect(screen.getByText('text 31')).toBeOnTheScreen();
  expect([...new Set(drawn)]).toEqual([31]);
});

test('an odd record costs no more than its own row', async () => {
  // React reports errors that a boundary catches, which would fill the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Several fields have a wrong form at once; the rows on either side must still appear.
  const odd = { content: 5, attachment: '{', reactions: [{ count: 1 }], created_at: 'soon' };
  await show([watched(52, []), { ...watched(51, []), ...(odd as object) }, watched(50, [])]);
  expect(screen.getByText('text 52')).toBeOnTheScreen();
  expect(screen.getByText('This message cannot be shown')).toBeOnTheScreen();
  expect(screen.getByText('text 50')).toBeOnTheScreen();
});

test('a screen reader hears who speaks, and opens what a bubble holds', async () => {
  const parent = { id: 1, content: 'Did you sleep?', attachment: null, user_name: 'Maya' };
  const content = 'Yes, see www.example.com/sleep';
  await show([{ ...watched(61, []), parent, content }]);
  const bubble = screen.getByLabelText(/^Amara: Yes, see .*, in answer to Maya: Did you sleep\?/);
  const open = jest.spyOn(links, 'open').mockResolvedValue(undefined);
  await fireEvent(bubble, 'accessibilityAction', {
    nativeEvent: { actionName: 'Open www.example.com/sleep' },
  });
  expect(open).toHaveBeenCalledWith('https://www.example.com/sleep');
});
