/*
 * Plays a family of content sites that the app shows in a web view. The app asks for a token and a
 * home address, the verify route of the programmes site exchanges the token for a cookie, and
 * showPage reads that cookie to know the visitor. The sites share the same pages and differ in
 * name, colour and picture. Their front page gathers the buttons and links to which the app has to
 * react.
 */
import type { Api, Call } from '../api.ts';
import { siteAddress } from '../sites/hosts.ts';
import { type Html, html } from '../sites/html.ts';
import { type Look, page, titleOf } from '../sites/page.ts';
import { passFor, takePass, visitor } from '../sites/visitors.ts';
import { waysOutside } from './outsideSite.ts';

// The makers' content sites. A one-time token signs the user in to four of them at once.

const SESSION = 'site_session';

/**
 * The key is the name of the site in both its route and its address, so a new entry here is enough
 * to get a further site with its pages.
 */
const LOOKS: Record<string, Look | undefined> = {
  programs: { name: 'Programmes', accent: '#0f9f86', picture: 'therapy' },
  events: { name: 'Events', accent: '#7c5cf0', picture: 'yoga' },
  appcontent: { name: 'Tools', accent: '#2f7fe8', picture: 'diabetes' },
  community: { name: 'Community', accent: '#e0457b', picture: 'fitness' },
  content: { name: 'Zevanor', accent: '#2954a1', picture: 'therapy' },
  therapy: { name: 'Therapy reading', accent: '#0f9f86', picture: 'therapy' },
  guidedseries: { name: 'Guided series', accent: '#d9782d', picture: 'yoga' },
  selfcare: { name: 'Self-care', accent: '#0e97bd', picture: 'challenge' },
  pride: { name: 'Pride', accent: '#a34fd0', picture: 'challenge' },
  editionpages: { name: 'Guides', accent: '#2f7fe8', picture: 'fitness' },
  forms: { name: 'Forms', accent: '#4b5563' },
  foundation: { name: 'Foundation', accent: '#b0592a' },
};

/**
 * The id is what tells these buttons apart, so renaming one changes what the page asks of the app,
 * while the text is free.
 */
const button = (id: string, text: string) => html`<button id="${id}">${text}</button>`;
/** Opens a screen that the server has a name for. */
const screen = (name: string, text: string) =>
  html`<button class="navigate" data-app_screen="${name}">${text}</button>`;
/**
 * An address that starts with a slash stays on the site being shown; links to another site need
 * siteAddress.
 */
const link = (href: string, text: string) => html`<a href="${href}">${text}</a>`;

/** The elements by which pages steer the app, and links of every kind that a view has to judge. */
const contents = (request: Request): Html => html`
<h2>Made for today</h2>
<section>
${link('/21-days/sleep-better/', '21 days to better sleep')}
${link('/breathing/box-breathing/', 'Box breathing, four minutes')}
${link('/members/reading-list/', 'Your reading list')}
${link('/feedback/', 'Tell us what you think')}
</section>
<h2>How are you?</h2>
<section>
${link(siteAddress(request, 'appcontent', '/assessments/'), 'Take an assessment')}
${screen('insights', 'What your assessments say')}
</section>
<h2>Track and talk</h2>
<section>
${button('water-tracker', 'Add a glass of water')}
${button('sleep-tracker', 'How did you sleep?')}
${button('weight-tracker', 'Weight')}
${button('calorietracker', 'Food diary')}
${button('connect-acc', 'Your steps from Google Fit')}
${button('chat-btn', 'Write to your expert')}
${button('my_session_client', 'Your sessions')}
<button class="navigate" data-screen="MediaPlayer" data-param_media-id="357">Deep breathing</button>
<button class="navigate" data-app_screen="journal" data-param_from="site">Your journal</button>
</section>
<h2>Your plans</h2>
<section>
${screen('orders', 'What you have bought')}
${screen('subscriptions', 'Your subscriptions')}
${screen('company', 'Your company’s plans')}
${screen('partner', 'Lab tests, pharmacy and more')}
</section>
<h2>Other places</h2>
<section>
${link(siteAddress(request, 'events', '/calendar/'), 'Events this month')}
${link(siteAddress(request, 'appcontent', '/calories-burned/'), 'Calories burned')}
${link(siteAddress(request, 'appcontent', '/water/'), 'The old water page')}
${link('/plans/', 'Plans')}
${link('/checkout/', 'Checkout')}
${link('/mood-check/submitted/', 'Send the mood check')}
${link('/result/?quantitative=1&entry_id=42', 'Your last result')}
${link(siteAddress(request, 'outside'), 'A page of somebody else')}
${link('/leave/', 'A page that leads to somebody else')}
${link('/embed/', 'A page that holds a page of somebody else')}
${link('/broken/', 'A page that does not load')}
${link('tel:112', 'Call for help')}
${link('mailto:support@zevanor.example', 'Write an e-mail')}
</section>
<h2>This page</h2>
<section>
${button('back_button', 'Back')}
<button id="close-btn" data-event="page_closed">Close</button>
${link('/end-session/', 'Let the site forget me')}
${button('logout', 'Log out')}
</section>`;

/**
 * Stands in for every path but the front page, so links such as the one to box breathing lead to
 * the same text under a title of their own.
 */
const article = html`
<p>Small steps hold longer than great resolutions. Choose one, keep it for a week, and see what it does.</p>
<p>You can stop at any time and go on where you were: what you have done is kept.</p>
<p><a class="button" href="/">More like this</a></p>`;

/**
 * Follows the body on each page that showPage builds; the sign-in page does without it.
 */
const bottomBar = html`<nav><button id="home-btn">Home</button><button id="chat-btn">Experts</button><button id="more-btn">Profile</button></nav>`;

/**
 * Expects the path with its leading slash, since it is compared with "/" and "/members/". Somebody
 * unknown may read the other pages but is sent to the sign-in page for the members' part.
 */
function showPage(site: string, look: Look, path: string, call: Omit<Call, 'params'>): Response {
  const { world, request, cookies } = call;
  const person = visitor(world, cookies[SESSION]);
  if (path.startsWith('/members/') && !person) {
    return Response.redirect(siteAddress(request, site, '/login/'));
  }
  // Greets a known visitor with the first word of the name. What titleOf gets here is the wording
  // for a signed-in or an unknown person.
  const title = titleOf(path, person ? `Good to see you, ${person.name.split(' ')[0]}` : 'Welcome');
  const body = path === '/' ? contents(request) : article;
  return page({ ...look, title, person }, html`${body}${bottomBar}`);
}

export function contentSites(api: Api): void {
  // The first step of signing in: the app gets a pass for the current user together with the
  // address where its web view should start.
  api.on('GET /user/home', ({ me, world, request }) => ({
    token: passFor(world, me),
    home: siteAddress(request, 'programs'),
  }));

  api.open('GET /sites/programs/verify/', ({ world, request, query, setCookie }) => {
    // Without a person for the token no cookie is set, and the visitor ends on the sign-in page.
    const person = takePass(world, query.token);
    if (!person) return Response.redirect(siteAddress(request, 'programs', '/login/'));
    // The pass in the address has done its work, so the cookie gets a new one. The Domain
    // attribute makes the browser send it to the subdomains too, which is why one sign-in counts
    // on the sibling sites.
    setCookie(SESSION, passFor(world, person), '; Domain=zevanor.localhost');
    // A path such as "/members/reading-list/" is resolved against the programmes site; without a
    // redirect the visitor gets the front page.
    return Response.redirect(new URL(query.redirect || '/', siteAddress(request, 'programs')));
  });

  for (const [site, look] of Object.entries(LOOKS)) {
    // The record's type allows undefined, so this check is needed before look can be spread or
    // passed on.
    if (!look) continue;
    // Puts the slash back in front of the matched path, as showPage needs it to recognise the
    // front page.
    api.open(`GET /sites/${site}/:path*`, (call) =>
      showPage(site, look, `/${call.params.path}`, call),
    );
    api.open(`GET /sites/${site}/login/`, () =>
      page(
        { ...look, title: 'Sign in' },
        html`<p>Inside the app nobody should see this page: it signs the user in by itself.</p><input placeholder="E-mail address">`,
      ),
    );
    api.open(`GET /sites/${site}/end-session/`, ({ request, setCookie }) => {
      // A browser removes a cookie just when name and domain match those it was set with, so the
      // Domain here has to stay the same as in the verify route. Max-Age=0 makes it expire at
      // once, on the sibling sites as well.
      setCookie(SESSION, '', '; Domain=zevanor.localhost; Max-Age=0');
      return Response.redirect(siteAddress(request, site));
    });
    waysOutside(api, site, look);
    // Gives a network error in place of a page, so the link "/broken/" shows how the app copes
    // with a failed load.
    api.open(`GET /sites/${site}/broken/`, () => Response.error());
  }
}
