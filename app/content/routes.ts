/*
 * Lists the content screens as data: the name by which the app navigates, the parameters the
 * screen takes and a function that gives its component. Each component is required inside its
 * function, so its module loads when the function is first called and not when this list is
 * imported. The closing "as const satisfies" checks each entry against Route and still keeps the
 * exact names and parameter kinds for the types.
 */
import { believed, maybe, number, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

export const contentRoutes = [
  {
    name: 'WebView',
    params: { url: maybe(text) },
    // The address is wrapped in maybe here, while the error page requires one, since it needs it
    // for a retry.
    screen: () => require('./site/WPWebview').WPWebview,
  },
  {
    name: 'WebViewError',
    params: { url: text },
    // The property name after require must match the module's export. TypeScript does not see a
    // mistake where require is untyped, and the component would then be undefined.
    screen: () => require('./pages/WebViewError').WebViewError,
  },
  {
    name: 'WebViewHeader',
    params: { url: text, headers: maybe(believed<Record<string, string>>()) },
    // The headers go with the address to the page under the bar.
    screen: () => require('./pages/WebViewHeader').WebViewHeader,
  },
  {
    name: 'Incognito',
    params: { url: text },
    screen: () => require('./pages/Incognito').Incognito,
  },
  {
    name: 'WPPost',
    params: [
      { domain: text, postID: number, pageID: maybe(number) },
      { domain: text, pageID: number },
    ],
    // Two shapes, in step with PostPlace in the reader: a post number with a possible page number,
    // or a page number alone. Change them together, since the screen passes its parameters on to
    // the query.
    screen: () => require('./reader/WPPost').WPPost,
  },
  { name: 'WebApp', params: { path: text }, screen: () => require('./webApp/WebApp').WebApp },
  { name: 'Hotline', screen: () => require('./hotline/Hotline').Hotline },
  {
    name: 'ExternalApp',
    params: { slugPath: text, url: maybe(text) },
    screen: () => require('./tools/ExternalApp').ExternalApp,
  },
  {
    name: 'ListenerSubscribe',
    app: 'client',
    as: 'sheet',
    // Route and component have different names here. Navigation goes by the route's name, so the
    // component can be renamed without touching the callers.
    screen: () => require('./listener/ListenerConfirm').ListenerConfirm,
  },
  { name: 'SelfCare', app: 'client', screen: () => require('./selfCare/SelfCare').SelfCare },
  {
    name: 'FitnessSelfCare',
    app: 'client',
    screen: () => require('./fitness/FitnessSelfCare').FitnessSelfCare,
  },
  { name: 'OCDSelfCare', app: 'client', screen: () => require('./series/OCDSelfCare').OCDSelfCare },
  {
    name: 'LGBTQSelfCare',
    app: 'client',
    screen: () => require('./series/LGBTQSelfCare').LGBTQSelfCare,
  },
  { name: 'PTSD', app: 'client', screen: () => require('./series/PTSD').PTSD },
  { name: 'Anger', app: 'client', screen: () => require('./series/Anger').Anger },
  {
    name: 'Meditation',
    app: 'client',
    screen: () => require('./media/MeditationPage').MeditationPage,
  },
  {
    name: 'MediaCategory',
    params: { categoryId: number },
    app: 'client',
    screen: () => require('./media/lists/MediaCategory').MediaCategory,
  },
  {
    name: 'MediaPlayer',
    params: { mediaId: number, url: maybe(text) },
    app: 'client',
    // The cards in the media sections open this with the medium's id as mediaId and leave the
    // address out.
    screen: () => require('./media/player/MediaPlayer').MediaPlayer,
  },
  {
    name: 'AllMediaCategory',
    app: 'client',
    screen: () => require('./media/lists/AllMediaCategory').AllMediaCategory,
  },
  {
    name: 'AllLikedMedia',
    app: 'client',
    // Shares its module with MediaByTime and FeaturedMedia, so the first of the three to open
    // loads the code for the others too.
    screen: () => require('./media/lists/plainLists').AllLikedMedia,
  },
  {
    name: 'DiscoverMedia',
    app: 'client',
    screen: () => require('./media/DiscoverMedia').DiscoverMedia,
  },
  {
    name: 'MediaByTime',
    params: { time: number },
    app: 'client',
    // The time is a number, so a caller that holds it as text has to convert it first.
    screen: () => require('./media/lists/plainLists').MediaByTime,
  },
  {
    name: 'FeaturedMedia',
    app: 'client',
    screen: () => require('./media/lists/plainLists').FeaturedMedia,
  },
  {
    name: 'Journal',
    app: 'client',
    screen: () => require('./journal/JournalScreen').JournalScreen,
  },
  {
    name: 'JournalAdd',
    params: { page: maybe(text) },
    app: 'client',
    // The page is text and wrapped in maybe, unlike the id of JournalView below, which is a number
    // and required.
    screen: () => require('./journal/AddJournalScreen').AddJournalScreen,
  },
  {
    name: 'JournalView',
    params: { id: number },
    app: 'client',
    screen: () => require('./journal/JournalViewScreen').JournalViewScreen,
  },
  { name: 'AHC', app: 'client', screen: () => require('./tools/AHC').AHC },
] as const satisfies readonly Route[];
