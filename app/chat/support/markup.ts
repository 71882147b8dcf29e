// The support team's texts are marked up with tags in brackets.

export interface MarkupNode {
  /** Absent for a tag that we do not know. */
  type?: 'view' | 'text' | 'bold' | 'italic' | 'link' | 'br' | 'button';
  data?: { text?: string; link?: string };
  children?: MarkupNode[];
}

const TAGS: Record<string, MarkupNode['type']> = { b: 'bold', i: 'italic', url: 'link', br: 'br' };

const SYSTEM = /\[#!system\].*?\[system!#\]/g;
const PAIR = /\[([^\]=]+)(?:=([^\]]+))?\](.*?)\[\/\1\]/g;

/** A message's lines, and whether it tells of the chat itself rather than being said by somebody. */
export function parseBitrixMessage(text: string): { nodes: MarkupNode[]; isSystem: boolean } {
  const said = text.replace(SYSTEM, '');
  const lines = said.trim().split('[BR]');
  return {
    nodes: lines
      .map((line) => line.trim())
      .filter(Boolean)
      .map((line) => ({ type: 'view', children: parseBitrixMessagePart(line) })),
    isSystem: said !== text,
  };
}

/** The tags of one line, and the texts between them. */
export function parseBitrixMessagePart(text: string): MarkupNode[] {
  const nodes: MarkupNode[] = [];
  const plain = (piece: string) => nodes.push({ type: 'text', data: { text: piece } });
  let end = 0;
  for (const { 0: pair, 1: name = '', 2: link, 3: content = '', index } of text.matchAll(PAIR)) {
    if (index > end) plain(text.slice(end, index));
    const tag = name.toLowerCase();
    nodes.push({
      type: Object.hasOwn(TAGS, tag) ? TAGS[tag] : undefined,
      data: tag === 'url' ? { link } : {},
      children: parseBitrixMessagePart(content),
    });
    end = index + pair.length;
  }
  plain(text.slice(end));
  return nodes;
}

/** What a node says, without its marks. */
export const wordsOf = ({ data, children = [] }: MarkupNode): string =>
  (data?.text ?? '') + children.map(wordsOf).join('');
