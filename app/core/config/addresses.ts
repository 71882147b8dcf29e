import deployment from '../../../deployment.json';

export type Server = keyof typeof deployment.servers;

export const addressOf = (server: Server): string => deployment.servers[server];

/** Sites that the makers open later lie below it, too. */
export const { contentDomain } = deployment;

/** Welcomes experts where the server names no other video. */
export const { introVideo } = deployment;

/** Tells phones how their network looks from outside, so that an assistant's voice finds them. */
export const { stunServer } = deployment;

/** Whose discovery document names the pages of the Google sign-in. */
export const googleIssuer = 'https://accounts.google.com';

/** Where a single sign-on ends, unless the server names another address. */
export const signOnReturn = `${deployment.servers.webApp}/saml/sso`;
