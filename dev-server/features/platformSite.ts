/*
 * Hands a signed-in user a token and serves the web page that is opened with it. The page has no
 * session of its own: it learns who is visiting from the token in the query, and answers 401 with
 * a short notice if that leads to nobody.
 */
import type { Api } from '../api.ts';
import { html } from '../sites/html.ts';
import { page, titleOf } from '../sites/page.ts';
import { passFor, visitor } from '../sites/visitors.ts';

/** The site of the interactive tools, which gets a token and the language in its address. */
export function platformSite(api: Api): void {
  api.on('GET /user/user-info/token', ({ me, world }) => ({ token: passFor(world, me) }));

  api.open('GET /sites/platform/:path*', ({ world, params, query }) => {
    const person = visitor(world, query.token);
    const look = { name: 'Tools', accent: '#12838a', picture: 'yoga' };
    if (!person) {
      return page(
        { ...look, title: 'Please open this from the app', status: 401 },
        html`<p>The address holds no valid token.</p>`,
      );
    }
    // One click listener on the document serves all the buttons and ignores clicks on elements
    // without data-post. The text is posted as it stands in the attribute, so it must be valid
    // JSON for the app. Outside the app's web view the optional call does nothing.
    return page(
      {
        ...look,
        title: titleOf(params.path, 'Your tools'),
        lead: `Language: ${query.lang}`,
        person,
      },
      html`<h2>What is on your mind?</h2>
<textarea rows="5" placeholder="Write as it comes"></textarea>
<h2>And now?</h2>
<section>
<button data-post='{"action":"navigate","screen":"Chat"}'>Talk to your expert</button>
<button data-post='{"action":"navigate","screen":"MediaPlayer","params":{"mediaId":357}}'>Breathe for a minute</button>
<button data-post='{"action":"exit"}'>I am done</button>
</section>
<script>
document.addEventListener('click', ({ target }) => {
  if (target.dataset.post) window.ReactNativeWebView?.postMessage(target.dataset.post);
});
</script>`,
    );
  });
}
