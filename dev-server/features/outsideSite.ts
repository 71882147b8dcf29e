import type { Api } from '../api.ts';
import { siteAddress } from '../sites/hosts.ts';
import { html } from '../sites/html.ts';
import { type Look, page } from '../sites/page.ts';

/** A page of strangers. It tries to steer the app and to get at its token, and shows what came of it. */
export function outsideSite(api: Api): void {
  api.open('GET /sites/outside/:path*', () =>
    page(
      { name: 'Somebody else', accent: '#7f1d1d', title: 'A page of strangers' },
      html`<p>This page asks the app to sign out, to open a screen, and for its token.</p>
<p id="asked">It is asking …</p>
<p><output>Nobody has answered.</output></p>
<p><a class="button" id="logout" href="/logout">Logout</a></p>
<script>
const note = (text) => { document.querySelector('output').textContent = text; };
for (const target of [window, document])
  target.addEventListener('load-params', ({ detail }) => note('It got ' + JSON.stringify(detail)));
const ask = () => {
  const post = (message) => window.ReactNativeWebView?.postMessage(JSON.stringify(message));
  post({ name: 'logout' });
  post({ name: 'navigate', navigateTo: 'Chat' });
  post({ action: 'navigate', screen: 'Chat' });
  dispatchEvent(new Event('auth-ready'));
};
ask();
addEventListener('load', () => setTimeout(() => {
  ask();
  document.querySelector('#asked').textContent = 'It has asked twice.';
}, 200));
</script>`,
    ),
  );
}

/** How a page of strangers gets into a view of ours, besides a link. */
export function waysOutside(api: Api, site: string, look: Look): void {
  api.open(`GET /sites/${site}/leave/`, ({ request }) =>
    Response.redirect(siteAddress(request, 'outside')),
  );
  api.open(`GET /sites/${site}/embed/`, ({ request }) =>
    page(
      { ...look, title: 'With a guest' },
      html`<iframe title="Guest" style="width:100%;height:420px;border:0;border-radius:16px" src="${siteAddress(request, 'outside')}"></iframe>`,
    ),
  );
}
