/*
 * Checks how activities are turned into destinations, against two tables of cases. Each row goes
 * through the record reader `activity`, which makes a whole activity of the few fields given, and
 * then through destinationOf or plainDestinationOf. The addresses are put together from the
 * configured servers, so the cases move along with the configuration.
 */
import { contentDomain, platformSite, sites, webApps } from '../../core/config/servers';
import type { Sent } from '../../core/kinds';
import { type Activity, activity as activityOf } from '../records';
import { type Destination, destinationOf, plainDestinationOf } from './destination';

const [clients = '', experts = ''] = webApps;
const elsewhere = 'https://www.example.com/walk';
const external = { navigate_type: 'EXTERNAL' };

/**
 * The first member only names the test; undefined as the last one means that the activity leads
 * nowhere.
 */
type Opening = [what: string, activity: Sent<Activity>, leadsTo: Destination | undefined];
/**
 * Each kind of page keeps a different part of its address: `/plans/all?from=plan#top` on the web
 * app loses `#top`, while the tool keeps `#start`. `tel:112` is a valid URL without being a web
 * page, and `/walk` is no URL at all without a host.
 */
const openings: Opening[] = [
  [
    'its screen before its address',
    { screen: 'Journal', params: { id: 7 }, url: elsewhere },
    { screen: 'Journal', params: { id: 7 } },
  ],
  [
    'a page of the web app, without the fragment',
    { url: `${clients}/plans/all?from=plan#top` },
    { screen: 'WebApp', params: { path: '/plans/all?from=plan' } },
  ],
  [
    'a page of the experts’ web app',
    { url: `${experts}/grow` },
    { screen: 'WebApp', params: { path: '/grow' } },
  ],
  [
    'a tool, whole',
    { url: `${platformSite}/breathe?minutes=4#start` },
    { screen: 'ExternalApp', params: { slugPath: '/breathe?minutes=4#start' } },
  ],
  [
    'a page of ours, though it is marked as external',
    { url: `${sites.selfCare}/rest/`, ...external },
    { screen: 'WebView', params: { url: `${sites.selfCare}/rest/` } },
  ],
  [
    'a page whose host only ends like ours',
    { url: `https://not${contentDomain}/rest` },
    { screen: 'WebViewHeader', params: { url: `https://not${contentDomain}/rest` } },
  ],
  ['the system’s browser', { url: elsewhere, ...external }, { address: elsewhere }],
  ['a call, which no page can show', { url: 'tel:112' }, { address: 'tel:112' }],
  ['a page of others', { url: elsewhere }, { screen: 'WebViewHeader', params: { url: elsewhere } }],
  ['nothing', {}, undefined],
  ['nothing for half an address', { url: '/walk' }, undefined],
];

test.each(openings)('a card leads to %s', (_, activity, leadsTo) => {
  expect(destinationOf(activityOf(activity))).toEqual(leadsTo);
});

/**
 * The order is the reverse of destinationOf: the first row has a screen and an external address,
 * and here the address wins.
 */
const plainOpenings: Opening[] = [
  [
    'the browser first',
    { screen: 'Journal', url: `${clients}/plans`, ...external },
    { address: `${clients}/plans` },
  ],
  [
    'the screen without an address',
    { screen: 'Journal', url: '', ...external },
    { screen: 'Journal' },
  ],
  ['nothing by a plain address', { url: elsewhere }, undefined],
];

test.each(plainOpenings)('a featured or finished activity opens %s', (_, activity, leadsTo) => {
  expect(plainDestinationOf(activityOf(activity))).toEqual(leadsTo);
});
