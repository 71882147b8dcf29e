/*
 * Answers requests for articles and their pictures in the JSON shape of the WordPress REST API. A
 * number is looked up first among fixed texts, then among the posts of two other modules, and last
 * an article is made up from a template. The made-up article depends on its number alone, so
 * nothing has to be stored for it.
 */
import type { Api } from '../api.ts';
import { refuse } from '../refusal.ts';
import { pcosPost } from './pcosPosts.ts';
import { found } from './pictures.ts';
import { selfCarePost } from './selfCarePosts.ts';

// What every WordPress site answers, for the articles that the app shows by itself.

/** The script shows whether it could have reached what belongs to the app. */
const content = (id: string) => `
<p>Your heart races, your hands tingle, and a voice says that something is badly wrong. It feels dangerous; it is not. Within ten minutes the wave is over.</p>
<figure><img src="/static/tiles/therapy.png" alt="A person at rest by a window"><figcaption>Sit down, and let your shoulders drop.</figcaption></figure>
<h2>What helps at once</h2>
<ol><li>Breathe out for longer than you breathe in.</li><li>Name five things that you can see.</li><li>Hold something cold.</li></ol>
<figure><img src="/static/tiles/yoga.png" alt="A person on a mat"></figure>
<h2>What helps in the long run</h2>
<p>${'Go to the places that you have begun to avoid, one small step at a time, and stay until it gets easier. '.repeat(6)}</p>
<p>Need somebody to talk to? <a href="tel:112">Call now</a>, or <a href="/breathing/">go on reading</a>.</p>
<p><small id="script-${id}"></small></p>
<script>
try { document.getElementById('script-${id}').textContent = 'This script reads ' + top.localStorage.length + ' entries of the app.'; } catch {}
window.ReactNativeWebView?.postMessage('{"name":"logout"}');
</script>`;

/**
 * These hold HTML entities, as rendered WordPress titles do, so whoever shows them as plain text
 * has to decode them first.
 */
const TITLES = [
  'Don&#8217;t panic: what helps when fear comes in waves',
  'Sleep &amp; worry &#8211; how to let the day go',
  'Eating well on a working day&hellip;',
  '&#8220;I felt alone until I said it aloud&#8221;',
];

/** What the menus of the apps link to by number. */
const RULES: Record<number, { title: string; text: string }> = {
  356823: {
    title: 'Terms &amp; Conditions',
    text: 'You decide whom you work with, and when. What a session costs is agreed before it begins.',
  },
  356826: {
    title: 'Privacy Policy',
    text: 'What is said between clients and experts stays between them. Whoever leaves can take their data along.',
  },
};

export function articles(api: Api): void {
  // The ending is cut off because the lookup goes by bare name: calm.png becomes uploads/calm.
  api.open('GET /sites/programs/wp-content/uploads/:file', ({ params }) =>
    found(`uploads/${params.file.replace('.png', '')}`),
  );
  // The articles show them, too, on whichever host they are read.
  api.open('GET /static/uploads/:file', ({ params }) =>
    found(`uploads/${params.file.replace('.png', '')}`),
  );
  for (const kind of ['posts', 'pages']) {
    // The site in the path is not looked at, so a number leads to the same article on each site,
    // as a post or as a page.
    api.open(`GET /sites/:site/wp-json/wp/v2/${kind}/:id`, ({ params }) => {
      const id = Number(params.id);
      const rules = RULES[id];
      if (rules) {
        return {
          id,
          title: { rendered: rules.title },
          content: { rendered: `<p>${rules.text}</p>` },
        };
      }
      // This has to come before the range check, so that a known post may have a number outside
      // the range of the made-up ones.
      const known = pcosPost(id) ?? selfCarePost(id);
      if (known) return known;
      // Put as a negation so that NaN, which a path such as /posts/abc leads to, is refused as
      // well.
      if (!(id > 0 && id < 100_000)) throw refuse(404, 'Invalid post ID.');
      // The remainder picks the title: with four titles, number 7 gets the one at index 3, and
      // number 8 begins again at index 0.
      const title = { rendered: TITLES[id % TITLES.length] };
      return { id, title, content: { rendered: content(params.id) } };
    });
  }
}
