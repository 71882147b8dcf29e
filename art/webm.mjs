// Packs encoded pictures into a WebM file that knows its length and can be entered anywhere.
const number = (value) => {
  const bytes = Buffer.alloc(8);
  bytes.writeBigUInt64BE(BigInt(value));
  return bytes;
};
const decimal = (value) => {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(value);
  return bytes;
};
/** An element: its id, its size in eight bytes, and what it holds. */
const element = (id, ...contents) => {
  const data = Buffer.concat(contents);
  const size = number(data.length);
  size[0] = 1;
  return Buffer.concat([Buffer.from(id, 'hex'), size, data]);
};

/** `frames`: time in milliseconds, data, and whether it stands alone. The first has to. */
export function webm({ width, height, duration, codec, frames }) {
  const head = element(
    '1a45dfa3',
    element('4286', number(1)),
    element('42f7', number(1)),
    element('42f2', number(4)),
    element('42f3', number(8)),
    element('4282', Buffer.from('webm')),
    element('4287', number(4)),
    element('4285', number(2)),
  );
  const info = element(
    '1549a966',
    element('2ad7b1', number(1_000_000)),
    element('4489', decimal(duration)),
    element('4d80', Buffer.from('art')),
    element('5741', Buffer.from('art')),
  );
  const tracks = element(
    '1654ae6b',
    element(
      'ae',
      element('d7', number(1)),
      element('73c5', number(1)),
      element('83', number(1)),
      element('86', Buffer.from(codec)),
      element('e0', element('b0', number(width)), element('ba', number(height))),
    ),
  );

  const groups = [];
  for (const frame of frames) {
    if (frame.isKey) groups.push({ time: frame.time, blocks: [] });
    const group = groups.at(-1);
    const start = Buffer.from([0x81, 0, 0, frame.isKey ? 0x80 : 0]);
    start.writeInt16BE(frame.time - group.time, 1);
    group.blocks.push(element('a3', start, frame.data));
  }
  const clusters = groups.map(({ time, blocks }) =>
    element('1f43b675', element('e7', number(time)), ...blocks),
  );
  const index = (from) => {
    let place = from;
    const points = clusters.map((cluster, i) => {
      const at = number(place);
      place += cluster.length;
      const where = element('b7', element('f7', number(1)), element('f1', at));
      return element('bb', element('b3', number(groups[i].time)), where);
    });
    return element('1c53bb6b', ...points);
  };
  // Its own length is the same whatever it says.
  const before = info.length + tracks.length + index(0).length;
  return Buffer.concat([head, element('18538067', info, tracks, index(before), ...clusters)]);
}
