import { createHmac, randomUUID } from 'node:crypto';
import { createSocket } from 'node:dgram';
import { crc32 } from 'node:zlib';

export interface VoiceLine {
  sdp: string;
  close(): void;
}

/**
 * Answers a browser's offer of one microphone without any sound library: it answers the questions by
 * which the browser looks for a way, so that this one reports "connected". The line stays silent.
 */
export async function openVoiceLine(offer: string): Promise<VoiceLine> {
  const password = randomUUID();
  const udp = createSocket('udp4').on('message', (request, from) => {
    const isQuestion = request.length >= 20 && request.readUInt16BE(0) === 1;
    if (!isQuestion) return;
    const address = Buffer.alloc(12);
    address.set([0, 0x20, 0, 8, 0, 1]);
    address.writeUInt16BE(from.port ^ 0x2112, 6);
    from.address.split('.').forEach((part, i) => {
      address[8 + i] = Number(part) ^ (request[4 + i] ?? 0);
    });
    const withLength = (length: number) =>
      Buffer.concat([Buffer.from([1, 1, 0, length]), request.subarray(4, 20), address]);
    // The length counts what follows the 20 bytes of the header, here up to the end of the
    // signature: address 12 + signature 24 = 36. Afterwards it becomes 44, for the 8 bytes of the
    // checksum.
    const hmac = createHmac('sha1', password).update(withLength(36)).digest();
    const signed = Buffer.concat([withLength(44), Buffer.from([0, 8, 0, 20]), hmac]);
    const print = Buffer.from([0x80, 0x28, 0, 4, 0, 0, 0, 0]);
    // XOR gives a signed number; >>> 0 makes it unsigned, since writeUInt32BE throws on a negative
    // one.
    print.writeUInt32BE((crc32(signed) ^ 0x5354554e) >>> 0, 4);
    udp.send(Buffer.concat([signed, print]), from.port, from.address);
  });
  // The port is known only once the socket is bound, and the answer below names it.
  await new Promise<void>((ready) => {
    udp.bind(0, '127.0.0.1', ready);
  });
  udp.unref();
  const mid = /a=mid:(\S+)/.exec(offer)?.[1];
  const opus = /a=rtpmap:(\d+) opus/.exec(offer)?.[1];
  const lines = [
    'v=0',
    'o=- 1 1 IN IP4 127.0.0.1',
    's=-',
    't=0 0',
    'a=ice-lite',
    `a=group:BUNDLE ${mid}`,
    `m=audio 9 UDP/TLS/RTP/SAVPF ${opus}`,
    'c=IN IP4 0.0.0.0',
    'a=rtcp-mux',
    `a=mid:${mid}`,
    'a=sendrecv',
    'a=msid:voice audio',
    `a=rtpmap:${opus} opus/48000/2`,
    'a=ice-ufrag:lite',
    `a=ice-pwd:${password}`,
    `a=fingerprint:sha-256 ${Array(32).fill('00').join(':')}`,
    'a=setup:passive',
    `a=candidate:1 1 udp 1 127.0.0.1 ${udp.address().port} typ host`,
    'a=end-of-candidates',
    '',
  ];
  return { sdp: lines.join('\r\n'), close: () => udp.close() };
}
