import { post } from '../core/http/call';
import { ServerError } from '../core/http/errors';
import { takeAway } from '../core/http/takeAway';

interface With {
  /** The client. */
  user_id: number;
  service_id: number;
}

/** An expert's chat session with a client. It is refused with 409 while one is running. */
export const startChatSession = (client: With) =>
  post('/session/chat/start', client, 'Something bugged');

/** One that has ended already is refused with 409, too. */
export const stopChatSession = (client: With) =>
  takeAway(() =>
    post('/session/chat/end', client, 'Something bugged').catch((error) => {
      if (!(error instanceof ServerError && error.statusCode === 409)) throw error;
    }),
  );
