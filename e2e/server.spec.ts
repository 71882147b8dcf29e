/*
 * Checks that closing the local server finishes while a bare TCP connection, which has sent no
 * request, is still open.
 */
import { connect } from 'node:net';
import { startServer } from '../dev-server/server.ts';
import { test } from './story.ts';

test('the local server ends though a browser holds a connection ready', async () => {
  const server = await startServer({ quiet: true });
  const unused = connect(Number(new URL(server.url).port), '127.0.0.1');
  await new Promise((resolve) => unused.once('connect', resolve));
  await server.close();
});
