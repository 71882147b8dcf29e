import { QueryClient } from '@tanstack/react-query';

/**
 * The one cache of server data. A browser would also reload on focus and on reconnection and pause
 * while offline; a phone does none of this, and reloading the start-up data rebuilds the app.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { refetchOnWindowFocus: false, refetchOnReconnect: false, networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});
