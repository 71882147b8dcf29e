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
const server = run('dev-server/main.ts', [], { more: { METRO: `http://localhost:${PORT}` } });
const { output } = await Promise.race([bundler, server]);
stop(output || 'The local server has ended.');
