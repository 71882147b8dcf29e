/*
 * Connects token refresh and push messages to their handlers, then registers the root component:
 * kitPage if there is one, else StartApp.
 */
import { registerRootComponent } from 'expo';
import { refreshAccessToken } from '../../auth/api';
import { kitPage } from '../../kit';
import { followAppointment } from '../../sessions';
import { setRefresh } from '../http/client';
import { createNotificationChannels, messageHandler } from '../links/messageHandler';
import { push } from '../platform/notices/push';
import { StartApp } from './StartApp';

setRefresh(refreshAccessToken);

createNotificationChannels().catch(() => {});
// Set outside any component, so handling doesn't depend on a mounted screen. Messages without data
// are passed over.
push.onBackgroundMessage((message) => void (message.data && messageHandler(message, true)));
push.onMessage((message) => void (message.data && messageHandler(message)));
push.onMessage(followAppointment);

registerRootComponent(kitPage ?? StartApp);
