/*
 * Checks how the card of tools folds and unfolds, by counting its buttons. The card gets the app's
 * own query client and store around it.
 */
import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { queryClient } from '../../core/http/queryClient';
import { store } from '../../core/store';
import { KeyServicesHomeCard } from './KeyServicesHomeCard';
import type { QuickToolSection } from './quickTools';

// TanStack Query otherwise passes on its updates in a later timer task, which could change the
// card outside the steps that the test awaits.
notifyManager.setScheduler((tell) => tell());
afterAll(() => queryClient.clear());

const Icon = () => null;
const section = (count: number): QuickToolSection => ({
  title: 'Tools',
  content: Array.from({ length: count }, (_, i) => ({
    title: `Tool ${i + 1}`,
    content: { iconComponent: Icon },
  })),
});
const card = (data: QuickToolSection) => (
  <QueryClientProvider client={queryClient}>
    <Provider store={store}>
      <KeyServicesHomeCard data={data} type="more" />
    </Provider>
  </QueryClientProvider>
);
const tools = () => screen.getAllByRole('button').length;

test('a folded card opens on request, and stays open until it is given other tools', async () => {
  const data = section(7);
  const { rerender } = await render(card(data));
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  // Five tools and the "More" cell.
  expect(tools()).toBe(6);
  await userEvent.press(screen.getByText('More'));
  expect(tools()).toBe(7);
  expect(screen.queryByText('More')).toBeNull();
  // The same object again, so the card stays open.
  await rerender(card(data));
  expect(tools()).toBe(7);
  // A new object folds it: of eight tools five remain, and "More" makes six.
  await rerender(card(section(8)));
  expect(tools()).toBe(6);
});
