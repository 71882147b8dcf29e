import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const script = `<script>${readFileSync(join(import.meta.dirname, 'pageScript.js'), 'utf8')}</script>`;
const CORS = 'access-control-allow-origin';
const html = { 'content-type': 'text/html; charset=utf-8' };

/** Runs in the frame. Unlike a page, what redirects is not told of and not gone back to. */
const redirect = `(url) => {
  if (parent !== top) return location.replace(url);
  const tell = (news) => top.postMessage({ ...news, url }, '*');
  tell({ type: 'redirect' });
  // Only now is the frame done with this answer.
  addEventListener('load', () => setTimeout(tell, 0, { type: 'ask', isRedirect: true }));
}`;

/**
 * Makes the answer of a site fit the frame in which the app shows it. Handlers answer, redirect and set
 * cookies as any server would.
 */
export async function forFrame(request: Request, response: Response): Promise<Response> {
  const headers = new Headers(response.headers);
  // Articles and pictures are there for everybody.
  if (!headers.has(CORS)) headers.set(CORS, '*');
  const cookies = headers.getSetCookie();
  headers.delete('set-cookie');
  for (const cookie of cookies) {
    // Otherwise a browser drops what a frame of another host sets.
    headers.append('set-cookie', `${cookie}; SameSite=None; Secure; Partitioned`);
  }

  const isFrame = request.headers.get('sec-fetch-dest') === 'iframe';
  const to = headers.get('location');
  if (isFrame && to) {
    // The app is asked about each load, which a browser does not allow for its own redirects.
    headers.delete('location');
    headers.set('content-type', html['content-type']);
    const url = JSON.stringify(to).replaceAll('<', '\\u003c');
    return new Response(`<script>(${redirect})(${url})</script>`, { headers });
  }
  if (!headers.get('content-type')?.startsWith('text/html')) {
    return new Response(response.body, { status: response.status, headers });
  }
  const page = await response.text();
  return new Response(page.replace(/^(<!doctype html>)?/i, `$1${script.replaceAll('$', '$$$$')}`), {
    status: response.status,
    headers,
  });
}
