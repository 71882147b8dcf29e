import { call, post } from '../core/http/call';
import { path } from '../core/http/path';
import type { ChatMessage, SupportAgent, SupportChannel } from '../core/store';
import type { PickedFile } from '../ui/filePickers';

/** Stands for "the newest page" where a page is asked for by the message that it ends before. */
export const NEWEST = Number.MAX_SAFE_INTEGER;

/** The page of a room's history before a message, newest first. An empty one is the last. */
export const getOldChat = ({ roomId, messageId }: { roomId: number; messageId: number }) =>
  call<{ roomId: number; messages: ChatMessage[] }>(path`/chat/${roomId}/${messageId}`);

/** What the server has received since the connection was lost, oldest first and of all rooms. */
export const updateMessages = (last_disconnect?: Date) =>
  post<{ messages: ChatMessage[] } | null>('/chat/update/message', { last_disconnect });

/** The server's word for an uploaded file: {type, url}, or the same as JSON text. Passed on as it is. */
export type StoredAttachment = string | object;

export async function uploadFile(file: PickedFile): Promise<StoredAttachment> {
  const form = new FormData();
  form.append('file', file.blob, file.name);
  const answer = await post<StoredAttachment | null>('/chat/upload', form, 'something went wrong');
  if (!answer) throw new Error('something went wrong');
  return answer;
}

/** Query key: "SupportData". */
export const fetchSupport = () =>
  call<{ chats: SupportChannel[]; users: SupportAgent[] }>('/chat/support-channel', {
    failure: 'something went wrong',
  });
