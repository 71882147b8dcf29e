/*
 * Draws `Press` with four sets of props and reads what reaches the drawn element: `accessible` is
 * true throughout, while the disabled state is undefined only for plain content.
 */
import { render, screen } from '@testing-library/react-native';
import { Press } from './Press';

test.each([
  ['plain content', {}, undefined],
  ['a card', { onPress: () => {} }, false],
  ['a card that waits', { onPress: () => {}, isBusy: true }, true],
  ['a control that is off', { accessibilityRole: 'checkbox' } as const, true],
])('a screen reader hears whether %s can be pressed', async (_, props, isOff) => {
  await render(<Press testID="it" {...props} />);
  const { accessible, accessibilityState } = screen.getByTestId('it').props;
  expect([accessible, accessibilityState?.disabled]).toEqual([true, isOff]);
});
