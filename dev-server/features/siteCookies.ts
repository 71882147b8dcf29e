import type { Api } from '../api.ts';
import { siteOf } from '../sites/hosts.ts';

/**
 * What a phone's store of web cookies does, on every host of this server. The app's page cannot do it
 * by itself: it sees neither the cookies of other hosts nor those that are hidden from scripts.
 */
export function siteCookies(api: Api): void {
  function answer(request: Request, body: object, more: Record<string, string> = {}) {
    const headers = new Headers({ ...more, 'access-control-allow-credentials': 'true' });
    const asking = request.headers.get('origin');
    // Only the app may ask, not the sites that it shows.
    const isApp = asking && !siteOf(new URL(asking).host);
    if (isApp) headers.set('access-control-allow-origin', asking);
    return Response.json(body, { headers });
  }

  api.open('GET /cookies', ({ request, cookies }) => answer(request, cookies));
  api.open('POST /cookies', async ({ request }) =>
    answer(request, {}, { 'set-cookie': await request.text() }),
  );
  // Takes the cookies of all hosts below the app's, and what the pages of a site have stored.
  api.open('POST /cookies/clear', ({ request }) => {
    const isSite = siteOf(new URL(request.url).host);
    return answer(
      request,
      {},
      { 'clear-site-data': isSite ? '"cookies", "storage"' : '"cookies"' },
    );
  });
}
