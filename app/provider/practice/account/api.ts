/*
 * Fetches the intro video and passes the answer through `introVideo`.
 */
import { call } from '../../../core/http/call';
import { record, text } from '../../../core/kinds';

const introVideo = record({ video: text });
export const fetchVideo = async () => introVideo(await call('/provider/intro-video'));
