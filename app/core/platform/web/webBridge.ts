/**
 * Whether the address lies on one of the sites: "https://app.zevanor.example", or
 * "https://*.zevanor.example" for every host below a domain.
 */
export function isOn(sites: readonly string[], url: string): boolean {
  try {
    const { origin } = new URL(url);
    return sites.some((site) => {
      const [start = '', end] = site.split('*');
      return end ? origin.startsWith(start) && origin.endsWith(end) : origin === site;
    });
  } catch {
    return false;
  }
}

/** The same test for the page itself. Only that for whole domains has to call what a page can replace. */
function testFor(site: string): string {
  const [start, end] = site.split('*').map((part) => JSON.stringify(part));
  return end
    ? `location.origin.startsWith(${start})&&location.origin.endsWith(${end})`
    : `location.origin===${start}`;
}

/**
 * The script, for pages of these sites only; in all others it does nothing. Strict, and calling
 * nothing before the test of a single site, so that no other page can read it.
 */
export const onlyOn = (sites: readonly string[], script: string): string =>
  `'use strict';if(${sites.map(testFor).join('||') || false}){${script}}true;`;

/** The script, once in each document: phones may put it in before the page's content, after it, or both. */
export const once = (script: string) => `if(!window.__app){window.__app=1;${script}}`;

/** Whether the address is a page. What is none is for another app: a phone number, a payment. */
export const isPage = (url: string): boolean => /^(https?|about):/i.test(url);

/** Whether two addresses are the same but for a "/" at the end. */
export function URLEquals(a: unknown = '', b: unknown = ''): boolean {
  const bare = (address: unknown) =>
    typeof address === 'string' ? address.replace(/\/$/, '') : address;
  return bare(a) === bare(b);
}
