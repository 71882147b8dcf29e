import type { Server } from 'node:http';
import type { Api } from '../api.ts';
import type { Faults } from '../faults.ts';
import type { World } from '../world.ts';
import { account } from './account.ts';
import { auth } from './auth.ts';
import { chat } from './chat.ts';
import { languages } from './languages.ts';
import { pictures } from './pictures.ts';

/** For what is more than requests, such as a socket. Gives what closes it. */
export type Attach = (server: { http: Server; world: World; faults: Faults }) => () => unknown;

/** Every feature's endpoints. */
export function addFeatures(api: Api, _attach: (attach: Attach) => void): void {
  account(api);
  auth(api);
  chat(api);
  languages(api);
  pictures(api);
}
