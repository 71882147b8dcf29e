import { readableTime } from '../../../core/dates/dates';
import { openAddress } from '../../../core/links/openAddress';
import type { ChatMessage } from '../../../core/store';
import { attachmentOf, isReadByAll } from '../../messageRules';
import { nameOf, openAttachment } from './AttachmentTile';
import { splitLinks, withScheme } from './LinkifiedText';
import type { BubbleRoom } from './MessageBubble';
import { summaryOf } from './QuoteStrip';

// A bubble that can be held is one thing to a screen reader, and an iPhone's then reaches nothing inside.

/** What it says of a message: who speaks comes first. */
export function spokenText(message: ChatMessage, room: BubbleRoom, isOwn: boolean): string {
  const { user_name, content, parent, created_at, edited } = message;
  const attachment = attachmentOf(message);
  return [
    `${isOwn ? 'You' : user_name}: ${content || summaryOf(message)}`,
    content && attachment && nameOf(attachment),
    parent && `in answer to ${parent.user_name}: ${summaryOf(parent)}`,
    readableTime(created_at),
    edited && 'edited',
    isOwn && !room.isGroup && (isReadByAll(message, room) ? 'read' : 'sent'),
  ]
    .filter(Boolean)
    .join(', ');
}

/** What it can open of a message. */
export function openingsOf(message: ChatMessage, openQuote: () => void) {
  const attachment = attachmentOf(message);
  const links = splitLinks(message.content ?? '').filter(({ isLink }) => isLink);
  const openings = [
    ...(message.parent ? [{ label: 'Show the quoted message', act: openQuote }] : []),
    ...(attachment
      ? [{ label: `Open ${nameOf(attachment)}`, act: () => openAttachment(attachment) }]
      : []),
    ...links.map(({ text }) => ({
      label: `Open ${text}`,
      act: () => openAddress(withScheme(text)),
    })),
  ];
  return openings.map((opening) => ({ ...opening, name: opening.label }));
}
