import deployment from '../deployment.json' with { type: 'json' };
import { startServer } from './server.ts';

const port = Number(process.env.PORT ?? 8080);
const server = await startServer({ port, scene: process.env.SCENE }).catch((error) => {
  const taken = error.code === 'EADDRINUSE';
  console.error(taken ? `Port ${port} is taken. Choose another: PORT=8081 npm start` : error);
  process.exit(1);
});

console.log(`
The app is open at  ${server.url}

Demo accounts (password Welcome1):`);
for (const { email, about, mfa } of server.world.people) {
  console.log(`  ${email?.padEnd(22)} ${about}${mfa ? `, code ${mfa.code}` : ''}`);
}
console.log('\nEditions:');
for (const [id, { name }] of Object.entries(deployment.editions)) {
  console.log(`  ${name.padEnd(18)} ${server.url}/?app=${id}`);
}
console.log('\nWhat the app asks of the server follows. Ctrl+C ends it.\n');
