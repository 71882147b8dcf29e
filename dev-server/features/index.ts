/*
 * Puts the server's features together. Each module brings a function that registers its endpoints
 * on the Api it is given, and addFeatures calls these one after the other. A new module has to be
 * imported and called here as well, or its endpoints do not exist for the server.
 */
import type { Server } from 'node:http';
import type { Api } from '../api.ts';
import type { Faults } from '../faults.ts';
import type { World } from '../world.ts';
import { account } from './account.ts';
import { appointments } from './appointments.ts';
import { appScreens } from './appScreens.ts';
import { articles } from './articles.ts';
import { auth } from './auth.ts';
import { chat } from './chat.ts';
import { chatDesk } from './chatDesk.ts';
import { chatSocket } from './chatSocket.ts';
import { contentSites } from './contentSites.ts';
import { corporate } from './corporate.ts';
import { dependents } from './dependents.ts';
import { groups } from './groups.ts';
import { homes } from './homes.ts';
import { languages } from './languages.ts';
import { outsideSite } from './outsideSite.ts';
import { partnerSite } from './partnerSite.ts';
import { pathways } from './pathways.ts';
import { pictures } from './pictures.ts';
import { platformSite } from './platformSite.ts';
import { profile } from './profile.ts';
import { secondFactor } from './secondFactor.ts';
import { sessions } from './sessions.ts';
import { settings } from './settings.ts';
import { signOn } from './signOn.ts';
import { siteCookies } from './siteCookies.ts';
import { uploadedFiles } from './uploads.ts';
import { webAppSite } from './webAppSite.ts';

/** For what is more than requests, such as a socket. Gives what closes it. */
export type Attach = (server: { http: Server; world: World; faults: Faults }) => () => unknown;

/** Every feature's endpoints. */
export function addFeatures(api: Api, attach: (attach: Attach) => void): void {
  account(api);
  appointments(api);
  appScreens(api);
  articles(api);
  auth(api);
  chat(api);
  // Handed over uncalled, unlike its neighbours: chatSocket needs the HTTP server, the world and
  // the faults, which addFeatures does not have. Whoever passed in attach can run it once these
  // exist, and gets back the function that closes it.
  attach(chatSocket);
  chatDesk(api);
  contentSites(api);
  corporate(api);
  dependents(api);
  groups(api);
  homes(api);
  languages(api);
  outsideSite(api);
  partnerSite(api);
  pathways(api);
  pictures(api);
  platformSite(api);
  profile(api);
  secondFactor(api);
  sessions(api);
  settings(api);
  siteCookies(api);
  signOn(api);
  uploadedFiles(api);
  webAppSite(api);
}
