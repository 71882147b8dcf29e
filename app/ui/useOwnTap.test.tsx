import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { BoxFrame } from './BoxFrame';
import { Press } from './Press';
import { noteAnswer } from './useOwnTap';

jest.useFakeTimers();

const tap = (label: string, [pageX, pageY]: [number, number]) =>
  fireEvent.press(screen.getByLabelText(label), { nativeEvent: { pageX, pageY } });

test.each<[string, [number, number], number, boolean]>([
  ['in the same place at once', [100, 510], 300, false],
  ['in the same place, once it could be read', [100, 510], 800, true],
  ['elsewhere', [100, 300], 300, true],
  ['by a keyboard', [0, 0], 300, true],
])('what opens under the finger: pressed %s', async (_, place, after, isTaken) => {
  const book = jest.fn();
  await render(
    <>
      <Press accessibilityLabel="Continue" onPress={noteAnswer} />
      <Press accessibilityLabel="Confirm" onPress={book} />
    </>,
  );
  await tap('Continue', [100, 500]);
  jest.advanceTimersByTime(after);
  await tap('Confirm', place);
  expect(book).toHaveBeenCalledTimes(isTaken ? 1 : 0);
});

function Account({ remove }: { remove: () => void }) {
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <Press accessibilityLabel="Delete" onPress={() => setAsking(true)} />
      {isAsking && (
        <BoxFrame>
          <Press accessibilityLabel="Delete Account" onPress={remove} />
        </BoxFrame>
      )}
    </>
  );
}

test('a question that opens under the finger is not answered by a second tap', async () => {
  const remove = jest.fn();
  await render(<Account remove={remove} />);
  await tap('Delete', [100, 500]);
  jest.advanceTimersByTime(300);
  await tap('Delete Account', [100, 510]);
  expect(remove).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  await tap('Delete Account', [100, 510]);
  expect(remove).toHaveBeenCalledTimes(1);
});
