import { number, optional, record, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

export const contentRoutes = [
  {
    name: 'WebView',
    params: { url: optional(text) },
    screen: () => require('./site/WPWebview').WPWebview,
  },
  {
    name: 'WebViewError',
    params: { url: text },
    screen: () => require('./pages/WebViewError').WebViewError,
  },
  {
    name: 'WebViewHeader',
    params: { url: text, headers: optional(record<Record<string, string>>()) },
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
      { domain: text, postID: number, pageID: optional(number) },
      { domain: text, pageID: number },
    ],
    screen: () => require('./reader/WPPost').WPPost,
  },
  { name: 'WebApp', params: { path: text }, screen: () => require('./webApp/WebApp').WebApp },
  { name: 'Hotline', screen: () => require('./hotline/Hotline').Hotline },
  {
    name: 'ExternalApp',
    params: { slugPath: text, url: optional(text) },
    screen: () => require('./platform/ExternalApp').ExternalApp,
  },
  {
    name: 'ListenerSubscribe',
    app: 'client',
    as: 'sheet',
    screen: () => require('./listener/ListenerConfirm').ListenerConfirm,
  },
  { name: 'SelfCare', app: 'client' },
  { name: 'FitnessSelfCare', app: 'client' },
  { name: 'OCDSelfCare', app: 'client' },
  { name: 'LGBTQSelfCare', app: 'client' },
  { name: 'PTSD', app: 'client' },
  { name: 'Anger', app: 'client' },
  { name: 'Meditation', app: 'client' },
  { name: 'MediaCategory', params: { categoryId: number }, app: 'client' },
  { name: 'MediaPlayer', params: { mediaId: number, url: optional(text) }, app: 'client' },
  { name: 'AllMediaCategory', app: 'client' },
  { name: 'AllLikedMedia', app: 'client' },
  { name: 'DiscoverMedia', app: 'client' },
  { name: 'MediaByTime', params: { time: number }, app: 'client' },
  { name: 'FeaturedMedia', app: 'client' },
  {
    name: 'Journal',
    app: 'client',
    screen: () => require('./journal/JournalScreen').JournalScreen,
  },
  {
    name: 'JournalAdd',
    app: 'client',
    screen: () => require('./journal/AddJournalScreen').AddJournalScreen,
  },
  {
    name: 'JournalView',
    params: { id: number },
    app: 'client',
    screen: () => require('./journal/JournalViewScreen').JournalViewScreen,
  },
  { name: 'AHC', app: 'client', screen: () => require('./platform/AHC').AHC },
] as const satisfies readonly Route[];
