import { call } from '../../../core/http/call';

export const fetchVideo = () => call<{ video?: string | null }>('/provider/intro-video');
