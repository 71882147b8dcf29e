import { type IncomingMessage, request, type Server, type ServerResponse } from 'node:http';
import type { Socket } from 'node:net';

/** The address of the bundler while somebody develops; the finished build is served otherwise. */
const METRO = process.env.METRO;

const ask = (incoming: IncomingMessage) =>
  request(new URL(incoming.url ?? '/', METRO), {
    method: incoming.method,
    // The bundler refuses pages of other origins.
    headers: { ...incoming.headers, host: new URL(METRO ?? '').host, origin: METRO },
  });

/** Lets the bundler answer what no endpoint knows. Gives whether there is one. */
export function askMetro(incoming: IncomingMessage, outgoing: ServerResponse): boolean {
  if (!METRO) return false;
  const asked = ask(incoming);
  asked.on('error', () => outgoing.destroy());
  asked.on('response', (answer) => {
    outgoing.writeHead(answer.statusCode ?? 502, answer.headers);
    answer.pipe(outgoing);
  });
  incoming.pipe(asked);
  return true;
}

/** The bundler tells the open page over a socket what has changed. */
export function connectMetro(http: Server): void {
  if (!METRO) return;
  http.on('upgrade', (incoming: IncomingMessage, page: Socket, head: Buffer) => {
    if (/^\/(socket\.io|sites)\//.test(incoming.url ?? '')) return;
    const asked = ask(incoming);
    asked.on('error', () => page.destroy());
    asked.on('upgrade', ({ rawHeaders }, metro) => {
      const lines = rawHeaders.map((text, i) => (i % 2 === 0 ? `${text}: ` : `${text}\r\n`));
      page.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('')}\r\n`);
      metro.write(head);
      metro.pipe(page).pipe(metro);
      metro.on('error', () => page.destroy());
      page.on('error', () => metro.destroy());
    });
    asked.end();
  });
}
