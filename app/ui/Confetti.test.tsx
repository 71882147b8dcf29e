/*
 * Follows one fall to its end, then checks what starts another.
 */
import { act, render } from '@testing-library/react-native';
import { Confetti } from './Confetti';

test('it falls once each time it becomes visible, and tells its owner when it is over', async () => {
  jest.useFakeTimers();
  const onEnd = jest.fn();
  const confetti = (isVisible: boolean) => <Confetti isVisible={isVisible} onEnd={onEnd} />;
  const view = await render(confetti(true));
  expect(view.toJSON()).not.toBeNull();
  // Longer than any fall: a piece waits less than 1200 ms and falls for less than 3400.
  await act(async () => jest.advanceTimersByTime(10_000));
  expect(view.toJSON()).toBeNull();
  await view.rerender(confetti(true));
  expect(onEnd).toHaveBeenCalledTimes(1);

  // Staying visible does not repeat it; it must be hidden first.
  await view.rerender(confetti(false));
  await view.rerender(confetti(true));
  expect(view.toJSON()).not.toBeNull();
});
