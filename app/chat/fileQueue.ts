import { MINUTE } from '../core/dates/dates';
import { inTurn } from '../core/http/inTurn';

const queue = inTurn(2 * MINUTE);

/**
 * Uploads one file after the other, whoever they are for: on a slow line several at once would all run out
 * of time. One that hangs holds up the others for a while only.
 */
export const uploadInTurn = <Answer>(upload: () => Promise<Answer>): Promise<Answer> =>
  queue('', upload);
