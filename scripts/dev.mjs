// Like `npm start`, but what you save shows at once in the open page.
import { installPackages, run, stop } from './tasks.mjs';

const PORT = 8200;

await installPackages();
console.log('The first page takes ten seconds, later changes show as you save.');
const bundler = run('expo', ['start', '--port', String(PORT)], {
  quiet: true,
  more: { BROWSER: 'none' },
});
const server = run('dev-server/main.ts', [], { more: { METRO: `http://localhost:${PORT}` } });
const { output } = await Promise.race([bundler, server]);
stop(output || 'The local server has ended.');
