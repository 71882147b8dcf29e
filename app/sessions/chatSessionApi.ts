import { post } from '../core/http/call';

interface With {
  /** The client. */
  user_id: number;
  service_id: number;
}

/** An expert's chat session with a client. It is refused with 409 while one is running. */
export const startChatSession = (client: With) =>
  post('/session/chat/start', client, 'Something bugged');

export const stopChatSession = (client: With) =>
  post('/session/chat/end', client, 'Something bugged');
