/** Whether the address lies on one of the sites ("https://app.zevanor.example"). */
export function isOn(sites: readonly string[], url: string): boolean {
  try {
    return sites.includes(new URL(url).origin);
  } catch {
    return false;
  }
}

/**
 * The script, for pages of these sites only; in all others it does nothing. Strict, and calling
 * nothing before the test, so that no other page can read it.
 */
export function onlyOn(sites: readonly string[], script: string): string {
  const test = sites.map((site) => `location.origin===${JSON.stringify(site)}`).join('||');
  return `'use strict';if(${test || false}){${script}}true;`;
}

/** The script, once in each document: phones may put it in before the page's content, after it, or both. */
export const once = (script: string) => `if(!window.__app){window.__app=1;${script}}`;
