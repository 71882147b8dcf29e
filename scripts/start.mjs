/*
 * Installs and builds where needed, then runs the server.
 */
import { buildForBrowser, installPackages, run, stop } from './tasks.mjs';

await installPackages();
const { ok, output } = await buildForBrowser();
if (!ok) stop(`The app could not be built:\n${output}`);
const server = await run('dev-server/main.ts');
// A server ended by a signal also gives 1.
process.exit(server.ok ? 0 : 1);
