import { getChatRouteForRoom } from './chatRoute';
import type { RouteTarget } from './parseUrl';

/** The data of a push message or of a notification that the app showed; all values are text. */
export type PushData = Partial<
  Record<
    | 'type'
    | 'action'
    | 'message'
    | 'room'
    | 'room_id'
    | 'notificationType'
    | 'clientDetails'
    | 'uuid'
    | 'appointmentId'
    | 'pathway_user_type',
    string
  >
>;

/** The screen that a tapped notification opens, if any. Fails when its room cannot be read. */
export async function parseMessage(data: PushData): Promise<RouteTarget | null> {
  switch (data.type) {
    case 'bulletin':
      return data.notificationType === 'invite' ? parseInvitation(data) : null;
    case 'chat':
      return parseChat(data);
    case 'live-session':
      return { route: 'InitiateSession', params: { uuid: data.uuid } };
    case 'client-request':
      return { route: 'ClientRequests' };
    case 'appointment': {
      const appointmentID = Number.parseInt(data.appointmentId ?? '', 10);
      return { route: 'AppointmentView', params: { appointmentID } };
    }
    case 'pathway': {
      const isProvider = data.pathway_user_type === 'PROVIDER';
      return { route: isProvider ? 'ProviderPathwayActivity' : 'PathwayActivity' };
    }
    default:
      return null;
  }
}

/** A client looks for an expert. The phone keeps no news, so the screen takes what the push tells. */
const parseInvitation = ({ clientDetails }: PushData): RouteTarget =>
  clientDetails
    ? { route: 'AcceptSession', params: { item: { message_data: clientDetails } } }
    : // A list of all news, which web pages name as well. No edition has one.
      { route: 'Notification' };

function parseChat({ action, room: text }: PushData): RouteTarget | null {
  if (action === 'update') return { route: 'Chat' };
  if (action !== 'new-message' && action !== 'new-room') return null;
  const { id: room_id, isGroup, room_type: type } = JSON.parse(text ?? '');
  const { name: route, params } = getChatRouteForRoom({ room_id, isGroup, type });
  return { route, params };
}
