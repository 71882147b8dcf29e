import type { Api } from '../api.ts';

/**
 * What a phone's store of web cookies does, on every host of this server. The app's page cannot do it
 * by itself: it sees neither the cookies of other hosts nor those that are hidden from scripts.
 */
export function siteCookies(api: Api): void {
  /** Only the app may ask, not the sites that it shows. */
  const answer = (request: Request, body: object, headers: Record<string, string> = {}) =>
    Response.json(body, {
      headers: {
        ...headers,
        'access-control-allow-origin': `http://zevanor.localhost:${new URL(request.url).port}`,
        'access-control-allow-credentials': 'true',
      },
    });

  api.open('GET /cookies', ({ request, cookies }) => answer(request, cookies));
  api.open('POST /cookies', async ({ request }) =>
    answer(request, {}, { 'set-cookie': await request.text() }),
  );
  // Takes the cookies of all hosts below the app's, and what the pages of a site have stored.
  api.open('POST /cookies/clear', ({ request }) => {
    const isSite = new URL(request.url).hostname.endsWith('.zevanor.localhost');
    return answer(
      request,
      {},
      { 'clear-site-data': isSite ? '"cookies", "storage"' : '"cookies"' },
    );
  });
}
