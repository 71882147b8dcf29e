/** A piece of a system message. */
export interface RichNode {
  type: string;
  text?: string;
  style?: object;
  /** The visible label of a link or a button, itself a "text" node. */
  child?: RichNode;
  screenName?: string;
  screenParams?: object;
  url?: string;
  cardType?: string;
  params?: Record<string, unknown>;
}

function preview(node: RichNode): string {
  switch (node.type) {
    case 'text':
      return `${node.text ?? ''} `;
    case 'link':
    case 'button':
      return `${node.child?.text ?? ''} `;
    case 'card':
      return 'Appointment update ';
    default:
      return '';
  }
}

/** A message's content as one line of plain text; only system messages hold a list of nodes. */
export function getRichText(content: string): string {
  if (!content.startsWith('[') || !content.endsWith(']')) return content;
  try {
    return JSON.parse(content).map(preview).join('').trim();
  } catch {
    return content;
  }
}
