import { render, screen } from '@testing-library/react-native';

const path = 'react-native/Libraries/Components/ScrollView/ScrollView';

test('a tap beside the field in use does more than close the keyboard', async () => {
  // The library's own, since tests run on a stand-in.
  const { default: ScrollView } = jest.requireActual(path);
  await render(<ScrollView />);
  expect(screen.root?.props.keyboardShouldPersistTaps).toBe('handled');
});
