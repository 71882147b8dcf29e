/*
 * Pushes support messages to open apps over a WebSocket whose handshake and frames are written by
 * hand. The app first asks for the configuration, which names the address and a channel made from
 * the visitor's hash, and then connects with that channel. An accepted socket puts one push
 * function into the phones of all the visitor's chats, where sayInSupport finds it, and takes it
 * out again on closing. The faults can refuse, cut or silence a connection by its owner.
 */
import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Socket } from 'node:net';
import type { Api } from '../api.ts';
import type { Faults } from '../faults.ts';
import { filled } from '../shape.ts';
import type { World } from '../world.ts';
import type { Attach } from './index.ts';
import { chatsOf } from './supportWorld.ts';

// The portal pushes over a plain socket, not over that of the app's own chat.

const PATH = '/sites/portal/subws/';

export function supportPushConfig(api: Api): void {
  api.open(
    'POST /sites/portal/rest/pull.config.get',
    { livechat_auth_id: filled },
    ({ world, body: { livechat_auth_id }, request }) => {
      chatsOf(world, livechat_auth_id);
      return {
        result: {
          server: { websocket_secure: `ws://${new URL(request.url).host}${PATH}` },
          channels: { private: { id: `${livechat_auth_id}/=` } },
          api: { revision_web: 19 },
        },
      };
    },
  );
}

export const supportPush: Attach = ({ http, world, faults }) => {
  const sockets = new Map<Socket, number>();
  const onUpgrade = (request: IncomingMessage, socket: Socket) => {
    const url = new URL(request.url ?? '', 'http://local');
    // Upgrades to other paths are left alone, since other listeners on the same server may want
    // them.
    if (url.pathname === PATH) accept(url, request, socket, world, faults, sockets);
  };
  http.on('upgrade', onUpgrade);
  // A cut without a person destroys every socket, one with a person only those of that owner.
  const stopCutting = faults.onCut((personId) => {
    for (const [socket, owner] of sockets) {
      if (personId === undefined || owner === personId) socket.destroy();
    }
  });
  return () => {
    stopCutting();
    for (const socket of sockets.keys()) socket.destroy();
  };
};

function accept(
  url: URL,
  request: IncomingMessage,
  socket: Socket,
  world: World,
  faults: Faults,
  sockets: Map<Socket, number>,
): void {
  // The configuration appended "/=" to the hash, so "visitor-1-4f1d/=" becomes "visitor-1-4f1d"
  // again.
  const hash = url.searchParams.get('CHANNEL_ID')?.replace(/\/=$/, '') ?? '';
  const chats = chatsOf(world, hash);
  // The person's id is the middle part of the hash: "visitor-1-4f1d" gives 1. The faults are kept
  // by this id.
  const owner = Number(hash.split('-')[1]);
  const isCut = faults.sockets.get(owner) === 'cut';
  if (chats.length === 0 || isCut || url.searchParams.get('jsonRpc') !== 'true') {
    return void socket.destroy();
  }
  // The handshake of RFC 6455: the client's key and this fixed text, hashed with SHA-1 and written
  // in base64. With any other value the client drops the connection.
  const key = `${request.headers['sec-websocket-key']}258EAFA5-E914-47DA-95CA-C5AB0DC85B11`;
  const accepted = createHash('sha1').update(key).digest('base64');
  socket.write(
    `HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: ${accepted}\r\n\r\n`,
  );
  const push = (text: object) => {
    // Asked anew for each push, so a connection can fall silent and speak again without being
    // closed. What is pushed in between is lost to it.
    if (faults.sockets.get(owner) === 'mute') return;
    socket.write(frameOf(`#!NGINXNMS!#${JSON.stringify({ text })}#!NGINXNME!#`));
  };
  sockets.set(socket, owner);
  // The chats share one function, so the handler for closing can remove the very same one from
  // each of them.
  for (const { phones } of chats) phones.add(push);
  // The app sends nothing but its goodbye.
  socket.on('data', () => socket.end());
  // An error event without a listener would be thrown and end the process. Destroying the socket
  // leads to its close event, which does the tidying.
  socket.on('error', () => socket.destroy());
  socket.on('close', () => {
    sockets.delete(socket);
    for (const { phones } of chats) phones.delete(push);
  });
}

/** A whole text as one frame. */
function frameOf(text: string): Buffer {
  const content = Buffer.from(text);
  // 0x81 marks a final frame of text. A length below 126 fits into the second byte, while the
  // value 126 there says that the length follows in two bytes.
  const head = Buffer.from([0x81, 126, 0, 0]);
  if (content.length > 0xffff) throw new Error('Too much for one frame');
  if (content.length < 126) return Buffer.concat([Buffer.from([0x81, content.length]), content]);
  // 300 bytes give the head 0x81, 126, 0x01, 0x2C. Lengths are counted in bytes after encoding,
  // not in characters.
  head.writeUInt16BE(content.length, 2);
  return Buffer.concat([head, content]);
}
