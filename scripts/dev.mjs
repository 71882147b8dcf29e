// Like `npm start`, but what you save shows at once in the open page.
import { installPackages, run } from './tasks.mjs';

const PORT = 8200;

await installPackages();
console.log('The first page takes ten seconds, later changes show as you save.');
const bundler = run('expo', ['start', '--port', String(PORT)], {
  quiet: true,
  more: { BROWSER: 'none' },
});
bundler.then(({ output }) => {
  console.error(`The bundler has ended:\n${output}`);
  process.exit(1);
});
await run('dev-server/main.ts', [], { more: { METRO: `http://localhost:${PORT}` } });
process.exit();
