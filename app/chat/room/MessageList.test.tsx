import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { authActions, type ChatMessage, chatActions, store } from '../../core/store';
import { MessageList } from './MessageList';

const room = { room_id: 7, isGroup: true, locked: false, participants: [] };

/** A message that notes each time its row is drawn, since drawing reads its text. */
function watched(id: number, drawn: number[]): ChatMessage {
  return {
    id,
    room_id: 7,
    user_id: 2,
    user_name: 'Amara',
    user_img: '',
    created_at: new Date(Date.UTC(2026, 0, 5, 10, id)).toISOString(),
    visible: 1,
    edited: 0,
    get content() {
      drawn.push(id);
      return `text ${id}`;
    },
  };
}

test('a message that arrives draws no other row again', async () => {
  const drawn: number[] = [];
  const messages = Array.from({ length: 30 }, (_, i) => watched(30 - i, drawn));
  store.dispatch(authActions.login('token', { id: 1 }));
  store.dispatch(chatActions.setChatRoomsMessages([{ room_id: 7, messages }]));
  await render(
    <Provider store={store}>
      <NavigationContext.Provider value={{} as never}>
        <MessageList room={room} isEhr={false} onReply={() => {}} />
      </NavigationContext.Provider>
    </Provider>,
  );
  expect(new Set(drawn).size).toBeGreaterThanOrEqual(20);

  drawn.length = 0;
  await act(async () => void store.dispatch(chatActions.setChatMessage(watched(31, drawn))));
  expect(screen.getByText('text 31')).toBeOnTheScreen();
  expect([...new Set(drawn)]).toEqual([31]);
});
