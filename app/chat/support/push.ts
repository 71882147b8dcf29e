import { safeParse } from '../../core/flow/json';
import type { Id } from '../../core/store';
import type { PortalFile } from './records';

/** What the portal tells while the chat is open. Other commands are for its own pages. */
export type Push =
  | { command: 'fileAdd'; params: { files?: PortalFile[] } }
  | {
      command: 'messageChat';
      params: {
        message?: {
          id: Id;
          senderId: Id;
          text?: string | null;
          date: string;
          params?: { FILE_ID?: Id[] } | null;
        };
        /** By their ids; an empty list when there are none. */
        files?: Record<string, PortalFile>;
      };
    };

/** One frame may hold several messages, each between two marks. What is none is left out. */
export const getWSMessages = (frame: string): Push[] =>
  frame
    .replaceAll('#!NGINXNMS!#', '')
    .split('#!NGINXNME!#')
    .map((piece) => (safeParse(piece) as { text?: Push } | null)?.text)
    .filter((push): push is Push => Boolean(push?.command && push.params));
