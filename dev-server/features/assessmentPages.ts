/*
 * Serves the web pages on which assessments are chosen and filled in, and takes the filled form.
 * The form posts to its own address; the handler there turns the fields into a list of answers,
 * stores it through take and sends the browser on to the result page.
 */
import type { Api } from '../api.ts';
import { ANSWERS, assessments } from '../care/assessmentCatalogue.ts';
import { siteAddress } from '../sites/hosts.ts';
import { type Html, html } from '../sites/html.ts';
import { page } from '../sites/page.ts';
import { visitor } from '../sites/visitors.ts';
import { assessmentBySlug, take } from './assessmentWorld.ts';
import { formOf } from './uploads.ts';

// Assessments are taken on a web page, whose result the app shows by itself.

const LOOK = { name: 'Tools', accent: '#2f7fe8', picture: 'therapy' };

/**
 * The field is named after the position of the question and its value is the position of the
 * answer, which is how the POST handler reads them back. Changing one side alone would mix up the
 * scores.
 */
const scale = (question: string, n: number): Html => html`<h2>${question}</h2>
<section>${ANSWERS.map(
  ([answer], value) =>
    html`<label><input type="radio" required name="${n}" value="${value}" style="width:auto;margin:0 12px 0 0">${answer}</label>`,
)}</section>`;

export function assessmentPages(api: Api): void {
  // Three addresses share this list, but its links all lead to the appcontent host, where the
  // forms are.
  const list = ({ request }: { request: Request }) =>
    page(
      { ...LOOK, title: 'Assessments', lead: 'A few questions, and what your answers say' },
      html`<h2>Choose one</h2><section>${assessments.map(
        ({ slug, name: [name] }) =>
          html`<a href="${siteAddress(request, 'appcontent', `/assessments/${slug}/`)}">${name}</a>`,
      )}</section>`,
    );
  api.open('GET /sites/appcontent/assessments/', list);
  api.open('GET /sites/appcontent/coachapp/assessments/', list);
  api.open('GET /sites/content/en/therapyapp/assessments/', list);

  api.open('GET /sites/appcontent/assessments/:slug/', ({ world, params, cookies }) => {
    const { name, questions } = assessmentBySlug(params.slug);
    return page(
      {
        ...LOOK,
        title: name[0],
        lead: 'In the last two weeks …',
        person: visitor(world, cookies.site_session),
      },
      html`<form method="post">${questions.map(({ text: [text] }, n) => scale(text, n))}
<p><br><button class="button">See what it says</button></p></form>`,
    );
  });

  api.open(
    'POST /sites/appcontent/assessments/:slug/',
    async ({ world, request, params, cookies }) => {
      const person = visitor(world, cookies.site_session);
      // The status 303 makes the browser follow with a GET, so the form is not posted a second
      // time.
      if (!person) return Response.redirect(siteAddress(request, 'appcontent', '/login/'), 303);
      const form = await formOf(request);
      const answers = assessmentBySlug(params.slug).questions.map((_, n) => {
        const answer = form.get(String(n));
        // Number(null) would be 0, which is a valid answer. A question left out becomes -1
        // instead, for which there is no answer, so take refuses the whole form. A chosen "0" is a
        // non-empty string and passes.
        return answer ? Number(answer) : -1;
      });
      const { id } = take(world, person, params.slug, answers);
      const result = `/result/?quantitative=1&entry_id=${id}`;
      return Response.redirect(siteAddress(request, 'appcontent', result), 303);
    },
  );
}
