/*
 * Builds the complete HTML response for a page of a site, and derives readable titles from
 * addresses. A handler passes its look, the page's own details and a body already made with
 * `html`; `page` sets these into one template and wraps the result in a `Response`. Nothing is
 * shared between calls but constant tables.
 */
import type { Person } from '../people.ts';
import { type Html, html } from './html.ts';

/**
 * Shaped like `Html` so that the template inserts it as it stands. As a plain string its `<`, `>`
 * and quotes would be escaped, and the styles would show as text.
 */
const STYLE = {
  html: `<style>
*{box-sizing:border-box}
body{margin:0;font:16px/1.5 system-ui,sans-serif;color:#1f2937;background:#f4f6f9}
header{display:flex;align-items:center;gap:10px;padding:14px 20px;background:white;font-weight:600}
header b{flex:1;color:var(--accent)}
header img{width:32px;height:32px;border-radius:50%}
header small{font-weight:400;color:#6b7280}
main{max-width:640px;margin:auto;padding:0 20px 96px}
.hero{display:flex;align-items:center;gap:16px;margin:0 -20px 20px;padding:24px 20px;color:white;background:var(--accent)}
.hero div{flex:1}
.hero img{width:96px;height:96px;border-radius:24px}
h1{margin:0;font-size:26px;line-height:1.2;overflow-wrap:anywhere}
h2{margin:28px 0 10px;font-size:18px}
p{margin:0 0 14px}
section{overflow:hidden;border-radius:16px;background:white}
section>*{display:block;width:100%;margin:0;padding:14px 18px;border:0;border-bottom:1px solid #eef1f5;font:inherit;text-align:left;color:inherit;text-decoration:none;background:none}
section>:last-child{border:0}
section>a::after,section>button::after{content:"›";float:right;color:#9ca3af}
.button{display:inline-block;padding:12px 22px;border:0;border-radius:99px;font:600 16px system-ui;color:white;text-decoration:none;background:var(--accent)}
textarea,input{width:100%;padding:12px;border:1px solid #d1d5db;border-radius:12px;font:inherit}
nav{position:fixed;inset:auto 0 0;display:flex;border-top:1px solid #e5e7eb;background:white}
nav>*{flex:1;padding:14px 0;border:0;font:inherit;font-size:14px;text-align:center;color:#4b5563;text-decoration:none;background:none}
figure{margin:0 0 14px}figure img{width:100%;border-radius:16px}
</style>`,
};

export interface Look {
  /** The site's name, as its pages show it. */
  name: string;
  /**
   * A CSS colour. It becomes `--accent` on the body, which the header, the hero and the buttons
   * read.
   */
  accent: string;
  /** One of the pictures in dev-server/pictures/tiles. */
  picture?: string;
}
interface Page extends Look {
  title: string;
  lead?: string;
  /** Who is signed in. */
  person?: Person;
  /**
   * When absent, `Response` takes 200.
   */
  status?: number;
}

/** A whole page of a site. */
export function page(
  { name, accent, picture, title, lead, person, status }: Page,
  body: Html,
): Response {
  // The doctype must stay the very first characters: `forFrame` puts its script right behind it,
  // and anything before it would leave the script ahead of the doctype. Attributes need double
  // quotes, since `written` does not escape single ones. An absent `lead` or `picture` leaves
  // nothing.
  const whole = html`<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">
<title>${title}</title>${STYLE}
<body style="--accent:${accent}">
<header><b>${name}</b>${
    person
      ? html`<small>${person.name}</small><img alt="" src="${person.image}">`
      : html`<small>Not signed in</small>`
  }</header>
<main><div class="hero"><div><h1>${title}</h1>${lead}</div>${picture && html`<img alt="" src="/static/tiles/${picture}.png">`}</div>
${body}</main>`;
  return new Response(whole.html, {
    status,
    headers: { 'content-type': 'text/html; charset=utf-8' },
  });
}

/** Words of addresses that read otherwise. */
const WORDS: Record<string, string | undefined> = {
  angr: 'anger',
  bmi: 'BMI',
  i: 'I',
  lgbtq: 'LGBTQ+',
  ocd: 'OCD',
  pmr: 'PMR',
  ptsd: 'PTSD',
};

/** "/21-days/sleep-better/" is about "Sleep better". */
export function titleOf(path: string, otherwise: string): string {
  // The last part with a character that is no digit, so "/sleep-better/42" still gives
  // "sleep-better". Empty parts from slashes never match.
  const name = path.split('/').findLast((part) => /\D/.test(part)) ?? '';
  // The lookup is by lower-case word: "ptsd-and-sleep" becomes "PTSD and sleep".
  const words = name.split(/[-_]/).map((word) => WORDS[word] ?? word);
  const title = words.join(' ');
  // A path such as "/" or "/42" leaves no words and gives `otherwise`.
  return title ? title.charAt(0).toUpperCase() + title.slice(1) : otherwise;
}
