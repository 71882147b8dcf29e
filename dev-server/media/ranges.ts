/** A file of which any part can be read. */
export interface RangedFile {
  size: number;
  type: string;
  /** The bytes from the first to the last, that one included. */
  read: (first: number, last: number) => Buffer;
}

/** Players go on asking, so one answer need not hold all that is left. */
const MOST = 1 << 19;

/** Answers for a part of a file, without which a player could neither seek nor know the length. */
export function partOf({ size, type, read }: RangedFile, { headers }: Request): Response {
  const [, from = '0', to] = /^bytes=(\d+)-(\d*)$/.exec(headers.get('range') ?? 'bytes=0-') ?? [];
  const first = Number(from);
  if (first >= size) {
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${size}` } });
  }
  const last = Math.min(to ? Number(to) : size - 1, first + MOST - 1, size - 1);
  return new Response(new Uint8Array(read(first, last)), {
    status: 206,
    headers: {
      'content-type': type,
      'content-length': String(last + 1 - first),
      'content-range': `bytes ${first}-${last}/${size}`,
      'accept-ranges': 'bytes',
    },
  });
}
