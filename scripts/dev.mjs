// Like `npm start`, but what you save shows at once in the open page.
import { createServer } from 'node:net';
import { installPackages, run, stop } from './tasks.mjs';

/** The first port from here on that nobody has. */
const freePort = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(freePort(port + 1)));
    probe.listen(port, () => probe.close(() => resolve(port)));
  });

await installPackages();
const PORT = await freePort(8200);
console.log('The first page takes ten seconds, later changes show as you save.');
const bundler = run('expo', ['start', '--port', String(PORT)], {
  quiet: true,
  more: { BROWSER: 'none' },
});
const METRO = `http://localhost:${PORT}`;
const isListening = () =>
  fetch(`${METRO}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
/** An address that is printed earlier would open an empty page. */
async function serve() {
  while (!(await isListening())) await new Promise((resolve) => setTimeout(resolve, 200));
  // It begins anew, with a fresh world, when its code is saved.
  return run('--watch', ['dev-server/main.ts'], { more: { METRO } });
}
const { output } = await Promise.race([bundler, serve()]);
stop(output || 'The local server has ended.');
