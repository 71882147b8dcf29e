/*
 * Runs the scripts that the app puts into web pages and checks which message a click sends to the
 * app. Each row of the table names a script, a piece of page and what is expected; click builds
 * the page, plays the app's side of the channel and gives back what was heard.
 */
import { expect, type Page, test } from '@playwright/test';
import { siteClicks, webAppClicks } from '../app/content/bridge/clicks.ts';

/**
 * The code given for yoga comes back in the Chat message of the support-yoga row.
 */
const forClients = siteClicks(false, { yoga: 'yoga0007' });
const forExperts = siteClicks(true, {});

/** Clicks what is marked <b>, or the link. Gives what the app hears, and "stays" when the page's own action is called off. */
async function click(page: Page, script: string, body: string) {
  // Replaces the whole body, so no element of the row before is left.
  await page.setContent(body);
  return page.evaluate((code) => {
    const heard: unknown[] = [];
    const channel = { postMessage: (text: string) => heard.push(JSON.parse(text)) };
    Object.assign(window, { ReactNativeWebView: channel });
    // biome-ignore lint/security/noGlobalEval: as a web view runs it
    eval(`'use strict';{${code}}`);
    // It has to bubble for a listener further up to hear it, and to be cancelable for
    // defaultPrevented to tell anything.
    const event = new MouseEvent('click', { bubbles: true, cancelable: true });
    document.querySelector('b, a')?.dispatchEvent(event);
    // The docload message is no answer to the click, so it is left out.
    const told = heard.filter((message) => (message as { name: string }).name !== 'docload');
    return event.defaultPrevented ? [...told, 'stays'] : told;
  }, script);
}

const open = (navigateTo: string, more?: object) => ({ name: 'navigate', navigateTo, ...more });
const food = { params: { screenName: 'MealTracker' } };
const HOME = '<i class="MuiBottomNavigationAction-root"><b></b></i>';

/**
 * A row that ends after its body expects silence, and the page's own action goes ahead. In the
 * SelfCare row, 0x1A arrives as 26 and 12abc as 12, while 7f3a-11 stays a text; media-id becomes
 * mediaId, but service_id keeps its form.
 */
const clicks = [
  [forClients, '<i id="water-tracker"><b></b></i>', open('WaterTracker')],
  [forClients, '<i id="calorietracker"><b></b></i>', open('MealTracker', food)],
  [forClients, '<i id="support-yoga"><b></b></i>', open('Chat', { code: 'yoga0007' })],
  [forClients, '<i id="butt about-me"><b></b></i>', open('AboutMe')],
  [forClients, '<i id="close-btn" data-event="left"><b></b></i>', { name: 'close', event: 'left' }],
  [forClients, '<i id="chat-btn"></i><b></b>'],
  // The first row that fits is the only one.
  [forClients, '<i id="logout"><i id="chat-btn"><b></b></i></i>', open('Chat')],
  [forClients, '<a href="#">My LOGOUT</a>', { name: 'logout' }],
  [forClients, HOME, open('Home'), 'stays'],
  [forExperts, HOME],
  [forExperts, '<i id="about-me-pa"><b></b></i>', open('ProviderProfile')],
  [
    forClients,
    '<i class="navigate" data-screen="SelfCare" data-param_service_id="12" data-param_title="Calm" data-param_media-id="0x1A" data-param_week="12abc" data-param_uuid="7f3a-11"><i class="navigate"><b></b></i></i>',
    open('SelfCare', {
      params: { service_id: 12, title: 'Calm', mediaId: 26, week: 12, uuid: '7f3a-11' },
    }),
    'stays',
  ],
  [
    forClients,
    '<i class="navigate" data-app_screen="journal" data-param_tab="done"><b></b></i>',
    { name: 'app_navigate', app_screen: 'journal', params: { tab: 'done' } },
    'stays',
  ],
  [webAppClicks, '<i id="home-btn"><b></b></i>', open('Home'), 'stays'],
  [webAppClicks, '<i id="chat-btn"><b></b></i>'],
] as const;

test('a click on the elements of a page tells the app what they stand for', async ({ page }) => {
  for (const [script, body, ...expected] of clicks) {
    // A soft check lets the remaining rows run after a failure, and the body names the row that
    // failed.
    expect.soft(await click(page, script, body), body).toEqual(expected);
  }
});
