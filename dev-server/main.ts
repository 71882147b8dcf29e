/*
 * Starts the local server and prints what one needs to use it: its address, the demo accounts, the
 * invite codes and a link for each edition. The accounts come from the running server's world, so
 * the start has to succeed first; if it fails, the process ends with code 1.
 */
import deployment from '../deployment.json' with { type: 'json' };
import { inviteCodes } from './features/employers.ts';
import { type LocalServer, startServer } from './server.ts';

const { PORT, SCENE } = process.env;

/** Takes the port that was asked for, otherwise the first free one from 8080 on. */
async function open(port = Number(PORT || 8080)): Promise<LocalServer> {
  try {
    return await startServer({ port, scene: SCENE });
  } catch (error) {
    const { code } = error as { code?: string };
    // Only without PORT does it move on, and 8100 is the last port it tries.
    if (code === 'EADDRINUSE' && !PORT && port < 8100) return open(port + 1);
    console.error(code ? `Port ${PORT || port} cannot be had (${code}). Choose another.` : error);
    process.exit(1);
  }
}
const server = await open();

console.log(`
The app is open at  ${server.url}

Demo accounts (password Welcome1):`);
for (const { email, about, mfa, role } of server.world.people) {
  // People without a description are left out of the list.
  if (!about) continue;
  const edition = role === 'provider' ? ' (signs in with the edition for experts)' : '';
  console.log(`  ${email?.padEnd(22)} ${about}${mfa ? `, code ${mfa.code}` : ''}${edition}`);
}
console.log(`\nInvite codes of employers: ${inviteCodes.join(', ')}`);
console.log('\nEditions:');
for (const [id, { name }] of Object.entries(deployment.editions)) {
  console.log(`  ${name.padEnd(18)} ${server.url}/?app=${id}`);
}
console.log('\nWhat the app asks of the server follows. Ctrl+C ends it.\n');
