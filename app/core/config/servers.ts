import deployment from '../../../deployment.json';

const { servers } = deployment;
const isStaging = process.env.EXPO_PUBLIC_STAGING === '1';

/** The API server; every API path, the chat socket and the server's pictures hang off it. */
export const api = isStaging ? servers.stagingApi : servers.api;

/** Root of the programs content site. */
export const wpRoot = servers.programs;

/** The makers' public site: guides, assessments, terms. */
export const contentSite = servers.content;

/** Where the built-in pictures lie. */
export const assetBucket = servers.assets;

/** The client web app. Links to it and to the production API server open the app. */
export const webApp = servers.webApp;
export const productionApiHost = new URL(servers.api).host;

/** Whose discovery document names the pages of the Google sign-in. */
export const googleIssuer = 'https://accounts.google.com';
