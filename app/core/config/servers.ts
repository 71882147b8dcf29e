import { addressOf, type Server } from './addresses';
import { isProviderEdition } from './bundle';

export { contentDomain, googleIssuer, introVideo, signOnReturn } from './addresses';

// Every address that the app knows, by its role. None ends in "/".

const isStaging = process.env.EXPO_PUBLIC_STAGING === '1';
const staged = (server: Server, staging: Server) => addressOf(isStaging ? staging : server);

/** The API server; every API path, the chat socket and the server's pictures hang off it. */
export const api = staged('api', 'stagingApi');

/** Where the built-in pictures lie, and those of the articles. */
export const assetBucket = addressOf('assets');
/** The server gives it to everybody who has no picture of their own. */
export const defaultUserImg = `${assetBucket}/static/defaultUser`;
export const contentPictures = addressOf('contentPictures');

/** The makers' web sites. */
export const sites = {
  programs: addressOf('programs'),
  events: addressOf('events'),
  /** Tests, calculators and self-help pages that the user is signed in to. */
  appContent: addressOf('appContent'),
  community: addressOf('community'),
  /** The public site: guides, assessments, terms. */
  content: addressOf('content'),
  /** Articles and self-help pages of the therapy editions. */
  therapy: addressOf('therapy'),
  guidedSeries: addressOf('guidedSeries'),
  selfCare: addressOf('selfCare'),
  pride: addressOf('pride'),
  /** Pages of single editions that need no sign-in: coaching, couples, physiotherapy. */
  editionPages: addressOf('editionPages'),
  forms: addressOf('forms'),
};
export const wpRoot = sites.programs;

/** Takes donations. It is not the makers' own, and steers nothing. */
export const foundationSite = addressOf('foundation');

/** The sites that a one-time token signs the user in to. */
export const signedInSites = [sites.programs, sites.events, sites.appContent, sites.community];

/** The client web app in production. What the app shares leads to it, and links to it open the app. */
export const webApp = addressOf('webApp');

const clientWebApp = staged('webApp', 'stagingWebApp');
const providerWebApp = staged('providerWebApp', 'stagingProviderWebApp');
/** Both web apps, of which this edition shows its own. */
export const webApps = [clientWebApp, providerWebApp];
export const ownWebApp = isProviderEdition ? providerWebApp : clientWebApp;

/** The interactive tools. */
export const platformSite = staged('platform', 'stagingPlatform');

/** The partner's health services. */
export const partnerSite = addressOf('partner');

/** Where the support team writes. It knows a visitor by credentials of its own, not by our session. */
export const supportPortal = addressOf('supportPortal');
/** Passes files on to it. */
export const uploadRelay = `${addressOf('webApi')}/upload-proxy`;

/** Links to these hosts may open the app, so a phone can hand it back what should leave it. */
export const linkedServers = [addressOf('api'), webApp];
export const productionApiHost = new URL(addressOf('api')).host;
