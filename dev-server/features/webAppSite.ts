/*
 * Serves two web apps, one for clients and one for experts, with the same routes and a session
 * cookie. A person gets that cookie either by handing over a token at /session or by opening a
 * /magic link. showPage then finds the person through it and wraps what webAppPage returns.
 * Without a person it sends the browser to /login, with the wanted address as callbackUrl. The
 * route on the API itself hands out the magic links.
 */
import type { get_magic_link } from '../../app/core/links/magicLink';
import type { AnswerTo, Api, Call } from '../api.ts';
import { filled } from '../shape.ts';
import { siteAddress } from '../sites/hosts.ts';
import { html } from '../sites/html.ts';
import { page, titleOf } from '../sites/page.ts';
import { passFor, takePass, visitor } from '../sites/visitors.ts';
import { waysOutside } from './outsideSite.ts';
import { webAppPage } from './webAppPages.ts';

// The web apps of clients and experts. The phone app hands them its access token by events of the page.

const SESSION = 'next-auth.session-token';
/**
 * The keys are also the site names in the routes and in siteAddress, so a new look needs its place
 * in the loop of webAppSite as well.
 */
const LOOKS = {
  app: { name: 'Zevanor', accent: '#2954a1' },
  providerwebapp: { name: 'Zevanor for experts', accent: '#0f7c8f' },
};
type Site = keyof typeof LOOKS;

/**
 * The page says auth-ready 200 ms after it has loaded and waits for a load-params event with token
 * and redirect. The token goes to /session first, because the cookie must be there before the
 * redirect is opened. location.replace keeps this page out of the browser's history. A refused
 * token ends at /login.
 */
const handOff = html`<p>One moment …</p><img alt="" src="/static/tiles/therapy.png" width="1" height="1">
<script>
document.addEventListener('load-params', async ({ detail }) => {
  const headers = { 'content-type': 'application/json' };
  const answer = await fetch('/session', { method: 'POST', headers, body: JSON.stringify({ token: detail.token }) });
  location.replace(answer.ok ? detail.redirect : '/login?callbackUrl=' + encodeURIComponent(detail.redirect));
});
addEventListener('load', () => setTimeout(() => dispatchEvent(new Event('auth-ready')), 200));
</script>`;

function showPage(site: Site, path: string, call: Omit<Call, 'params'>): Response {
  const { world, request, cookies } = call;
  const person = visitor(world, cookies[SESSION]);
  if (!person) {
    const here = siteAddress(request, site, path + new URL(request.url).search);
    const query = new URLSearchParams({ callbackUrl: here });
    return Response.redirect(siteAddress(request, site, `/login?${query}`));
  }
  const body = webAppPage(world, person, path, new URL(request.url).searchParams);
  // A string is a path to go on to. undefined is no error here: the page still comes, with the
  // links below.
  if (typeof body === 'string') return Response.redirect(siteAddress(request, site, body));
  const title = path === '/plans/all' ? 'All plans' : titleOf(path, 'Your account');
  return page(
    { ...LOOKS[site], title, person },
    html`${body}<h2>Your account</h2>
<section>
<a href="/insights">Insights</a>
<a href="/billing">Billing</a>
<a href="/plans/all">Plans</a>
<a href="/corporate-invite">Invite code</a>
<a href="/refer-earn">Refer a friend</a>
<a href="/support">Support</a>
</section>
<h2>Other places</h2>
<section>
<a href="${siteAddress(request, 'outside')}">A page of somebody else</a>
<a href="/leave/">A page that leads to somebody else</a>
<a href="/embed/">A page that holds a page of somebody else</a>
</section>
<h2>This page</h2>
<section><button id="home-btn">Back to the app’s home</button><button id="close-btn">Close</button></section>`,
  );
}

export function webAppSite(api: Api): void {
  for (const site of ['app', 'providerwebapp'] as const) {
    const look = LOOKS[site];
    api.open(`GET /sites/${site}/:path*`, (call) => showPage(site, `/${call.params.path}`, call));

    api.open(`GET /sites/${site}/login`, () =>
      page({ ...look, title: 'Sign in' }, html`<input placeholder="E-mail address">`),
    );
    api.open(`GET /sites/${site}/login/auth-redirect`, () =>
      page({ ...look, title: 'Signing you in' }, handOff),
    );
    api.open(`POST /sites/${site}/session`, { token: filled }, ({ world, body, setCookie }) => {
      // The cookie holds what passFor gives, and visitor looks the person up by it on later
      // requests.
      setCookie(SESSION, passFor(world, world.whoHas(body.token).person));
      return {};
    });

    waysOutside(api, site, look);

    // For the system's browser, where nobody hands over a token.
    api.open(`GET /sites/${site}/magic`, ({ world, request, query, setCookie }) => {
      // A pass that yields no person sets no cookie, so showPage would then ask for a sign-in.
      const person = takePass(world, query.pass);
      if (person) setCookie(SESSION, passFor(world, person));
      return Response.redirect(new URL(query.to || '/', siteAddress(request, site)));
    });
  }

  api.on(
    'GET /auth/magic-link',
    ({ me, world, request, query }): AnswerTo<typeof get_magic_link> => {
      const to = new URLSearchParams({ pass: passFor(world, me), to: query.redirect_url ?? '/' });
      const site = me.role === 'provider' ? 'providerwebapp' : 'app';
      return { magic_link: siteAddress(request, site, `/magic?${to}`) };
    },
  );
}
