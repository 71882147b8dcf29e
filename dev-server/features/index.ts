import type { Server } from 'node:http';
import type { Api } from '../api.ts';
import type { Faults } from '../faults.ts';
import type { World } from '../world.ts';
import { account } from './account.ts';
import { auth } from './auth.ts';
import { chat } from './chat.ts';
import { chatDesk } from './chatDesk.ts';
import { chatSocket } from './chatSocket.ts';
import { corporate } from './corporate.ts';
import { groups } from './groups.ts';
import { homes } from './homes.ts';
import { languages } from './languages.ts';
import { pictures } from './pictures.ts';
import { secondFactor } from './secondFactor.ts';
import { signOn } from './signOn.ts';
import { siteCookies } from './siteCookies.ts';
import { uploadedFiles } from './uploads.ts';

/** For what is more than requests, such as a socket. Gives what closes it. */
export type Attach = (server: { http: Server; world: World; faults: Faults }) => () => unknown;

/** Every feature's endpoints. */
export function addFeatures(api: Api, attach: (attach: Attach) => void): void {
  account(api);
  auth(api);
  chat(api);
  attach(chatSocket);
  chatDesk(api);
  corporate(api);
  groups(api);
  homes(api);
  languages(api);
  pictures(api);
  secondFactor(api);
  signOn(api);
  siteCookies(api);
  uploadedFiles(api);
}
