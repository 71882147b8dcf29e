// The browser build is served by the local server, which also plays every other site.
const { host, origin } = window.location;

export const api = origin;
export const wpRoot = `${origin}/sites/programs`;
export const contentSite = `${origin}/sites/content`;
export const assetBucket = `${origin}/sites/assets`;
export const webApp = `${origin}/sites/app`;
export const productionApiHost = host;
export const googleIssuer = `${origin}/google`;
