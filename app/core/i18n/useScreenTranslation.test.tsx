/*
 * Draws the translation hooks with the real store, query cache and database, and fakes only
 * `fetch`. The first test counts requests over two rounds of screens, the second records what a
 * page shows at each drawing. Both put 'Weiter' for the token `next` into the database beforehand
 * and empty the query cache before each round.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { queryClient } from '../http/queryClient';
import { appActions, store } from '../store';
import { translationDb } from './translationDb';
import { useScreenTranslation } from './useScreenTranslation';
import { type PageTexts, pageTexts, usePageTexts } from './useTranslate';

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
);

/**
 * `code` has different English on two pages, and SignUp comes twice with different tokens, so
 * texts kept by token or by page name alone would get mixed up. `next` must come out as the stored
 * 'Weiter', without the prefix that the faked server adds.
 */
const screens: [PageTexts, Record<string, string>][] = [
  [
    pageTexts('Login', { code: 'Enter the 6-digit code', next: 'Next' }),
    { code: 'auf Deutsch: Enter the 6-digit code', next: 'Weiter' },
  ],
  [pageTexts('SignUp', { code: 'Enter our code' }), { code: 'auf Deutsch: Enter our code' }],
  [pageTexts('SignUp', { back: 'Back' }), { back: 'auf Deutsch: Back' }],
];

test('screens with the same token, or the same key, have their own texts translated once', async () => {
  await translationDb.replace([{ id: 1, token: 'next', value: 'Weiter', language: 'de' }]);
  global.fetch = jest.fn(async (_, init) => {
    const texts: { token: string; value: string }[] = JSON.parse(String(init?.body));
    const german = texts.map(({ token, value }) => [token, `auf Deutsch: ${value}`]);
    return Response.json(Object.fromEntries(german));
  });

  for (const _run of ['first', 'next']) {
    // The second round can't live on cached queries; it needs what the first one left elsewhere.
    queryClient.clear();
    for (const [screen, texts] of screens) {
      const { result } = await renderHook(() => useScreenTranslation(screen, 'de'), { wrapper });
      await waitFor(() => expect(result.current.translation).toEqual(texts));
    }
  }
  // Three screens in two rounds make three requests, not six.
  expect(fetch).toHaveBeenCalledTimes(screens.length);
});

test('a page is drawn again only when the phone has other texts than the English ones', async () => {
  await translationDb.replace([{ id: 1, token: 'next', value: 'Weiter', language: 'de' }]);
  const page = pageTexts('Tour', { next: 'Next' });
  for (const [language, seen] of [
    ['en', ['Next']],
    ['de', ['Next', 'Weiter']],
  ] as const) {
    queryClient.clear();
    store.dispatch(appActions.setlanguage({ display: '', prefix: language }));
    const drawn: string[] = [];
    // The callback runs at each drawing, so `drawn` gets one entry for each: a needless drawing in
    // English would show as a second 'Next'.
    const { unmount } = await renderHook(() => drawn.push(usePageTexts(page).next), { wrapper });
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    // The answer is told a moment after it has come.
    await act(async () => void (await new Promise((resolve) => setTimeout(resolve))));
    expect(drawn).toEqual(seen);
    await unmount();
  }
});
