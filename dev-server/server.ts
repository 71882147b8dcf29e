import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { Readable } from 'node:stream';
import { setTimeout } from 'node:timers/promises';
import { Api } from './api.ts';
import { Faults } from './faults.ts';
import { type Attach, addFeatures } from './features/index.ts';
import { askMetro, connectMetro } from './metro.ts';
import { forFrame } from './sites/forFrame.ts';
import { pathOn, siteOf } from './sites/hosts.ts';
import { World } from './world.ts';

const WEB = process.env.WEB_DIR ?? join(import.meta.dirname, '..', 'dist', 'web');
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wav': 'audio/wav',
  '.wasm': 'application/wasm',
};

export interface LocalServer {
  url: string;
  world: World;
  faults: Faults;
  /** Every request that the app sent: "POST /auth/login 200". */
  log: string[];
  close(): Promise<void>;
}

interface Options {
  /** A free one when absent. */
  port?: number;
  /** Which seeds the world begins with. */
  scene?: string;
  quiet?: boolean;
  /** Makes each answer 100 to 500 ms late. The same number begins the same row of delays. */
  lateness?: number;
}

/** Starts a server with a world of its own. It plays every server the app talks to, and serves the app. */
export async function startServer({
  port = 0,
  scene,
  quiet = false,
  lateness,
}: Options = {}): Promise<LocalServer> {
  const world = new World(scene);
  const faults = new Faults();
  const api = new Api();
  const attached: Attach[] = [];
  addFeatures(api, (attach) => attached.push(attach));
  const log: string[] = [];
  const travel = network(lateness);

  const http = createServer((incoming, outgoing) => {
    handle(incoming, outgoing).catch((error) => {
      console.error(error);
      outgoing.destroy();
    });
  });

  async function handle(incoming: IncomingMessage, outgoing: ServerResponse): Promise<void> {
    const { host } = incoming.headers;
    const isSite = siteOf(host) !== undefined;
    incoming.url = pathOn(host, incoming.url ?? '/');
    const { pathname } = new URL(incoming.url, 'http://local');
    const isPage = pathname === '/' || pathname === '/kit';
    if (isPage && askMetro(incoming, outgoing)) return;
    const file = incoming.method === 'GET' && (await webFile(isPage ? '/index.html' : pathname));
    if (file) return void outgoing.writeHead(200, file.headers).end(file.content);

    const request = toRequest(incoming);
    const asked = `${incoming.method} ${pathname}`;
    await travel();
    const answer = (await faults.meet(asked)) ?? (await api.answer(request, world));
    // What the app asks of the API names its edition: without an endpoint it must be noticed.
    const isAsset = !isSite && incoming.method === 'GET' && !incoming.headers.application;
    if (!answer && isAsset && askMetro(incoming, outgoing)) return;
    const plain = answer ?? unknownPath(request);
    if (plain.type === 'error') return void outgoing.destroy();
    const response = isSite
      ? await forFrame(request, plain)
      : faults.alter
        ? await altered(plain, (answer) => faults.alter?.(asked, answer))
        : plain;
    const line = `${asked} ${response.status}`;
    log.push(line);
    if (!quiet) await report(line, response);
    await travel();
    if (faults.loses(asked)) {
      // Without any answer a browser would send the request again by itself.
      outgoing.writeHead(200, { 'content-length': 9 });
      return void outgoing.write(' ', () => outgoing.destroy());
    }
    outgoing.writeHead(response.status, [...response.headers].flat());
    if (!response.body) return void outgoing.end();
    Readable.fromWeb(response.body as never)
      .on('error', () => outgoing.destroy())
      .pipe(outgoing);
  }

  // Only this machine may reach it.
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject).listen(port, '127.0.0.1', resolve);
  });
  const url = `http://localhost:${(http.address() as AddressInfo).port}`;
  connectMetro(http);
  const closers = attached.map((attach) => attach({ http, world, faults }));

  return {
    url,
    world,
    faults,
    log,
    async close() {
      // First nobody can come in, then all must go: a browser holds connections ready that it has not
      // used yet, and opens a dropped one again at once.
      const closed = new Promise((resolve) => http.close(resolve));
      http.closeAllConnections();
      for (const close of closers) await close();
      await closed;
    },
  };
}

/** Says what the app has asked, and why it was refused. Pictures that were found say nothing. */
async function report(line: string, response: Response): Promise<void> {
  if (response.ok && response.headers.get('content-type')?.startsWith('image/')) return;
  const why = response.ok
    ? undefined
    : await response
        .clone()
        .json()
        .catch(() => undefined);
  console.log(`  ${line}${why?.message ? `: ${why.message}` : ''}`);
}

/** One way between the app and the server: half of what a late answer takes. */
function network(lateness?: number): () => Promise<void> {
  let last = lateness;
  return async () => {
    if (last === undefined) return;
    // A generator of Lehmer's: a story meets the same delays again.
    last = ((last + 1) * 48_271) % 2_147_483_647;
    await setTimeout(50 + (last % 200));
  };
}

async function altered(response: Response, alter: (answer: unknown) => unknown): Promise<Response> {
  if (!response.ok || !response.headers.get('content-type')?.startsWith('application/json')) {
    return response;
  }
  const { headers } = response;
  headers.delete('content-length');
  const answer = alter(await response.json());
  return answer instanceof Response ? answer : new Response(JSON.stringify(answer), { headers });
}

function toRequest(incoming: IncomingMessage): Request {
  const hasBody = !['GET', 'HEAD'].includes(incoming.method ?? 'GET');
  return new Request(`http://${incoming.headers.host}${incoming.url}`, {
    method: incoming.method,
    headers: Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]),
    body: hasBody ? (Readable.toWeb(incoming) as never) : undefined,
    duplex: 'half',
  } as RequestInit);
}

/** An endpoint that is not there yet must be noticed, never pass for an empty success. */
function unknownPath({ method, url }: Request): Response {
  const { pathname } = new URL(url);
  console.error(`\x1b[31m  No handler: ${method} ${pathname}\x1b[0m`);
  return Response.json({ message: `No handler for ${method} ${pathname}` }, { status: 404 });
}

async function webFile(pathname: string) {
  const name = normalize(pathname);
  const content = await readFile(join(WEB, name)).catch(() => undefined);
  if (!content) return undefined;
  // Bundles and assets carry a digest in their names.
  const cache = name === '/index.html' ? 'no-cache' : 'max-age=31536000';
  const type = TYPES[extname(name)] ?? 'application/octet-stream';
  return { content, headers: { 'content-type': type, 'cache-control': cache } };
}
