/*
 * Decides which entries the options menu of a chat has, and where each leads. Everything it needs
 * comes in as facts, and the entries come out in the order in which they are shown. The sessions
 * and the report are there for both sides, even in a closed room.
 */
import type { RouteName, Target, To } from '../../core/navigation/route';
import type { ActiveService, ChatRoom, ChatUser } from '../../core/store';
import type { Allotment } from './api';

export type Option = Target & { label: string };

interface Facts {
  room: ChatRoom;
  /** The other person of the room. */
  member: ChatUser;
  /** Of the client's services, the one that the room belongs to. */
  service?: ActiveService;
  /**
   * Missing while the plan is unknown or there is none.
   */
  allotment?: Allotment;
  isProvider: boolean;
}

/** The entries of the three dots. What changes something needs an open room. */
export function chatOptions({ room, member, service, allotment, isProvider }: Facts): Option[] {
  const { service_id = 0, locked } = room;
  const { user_id, user_name } = member;
  // Not every client has given one.
  const firstName = (user_name ?? '').split(' ')[0];
  const isOpen = !locked;
  // False as well where the client's service was not found.
  const isRunning = service !== undefined && service.expiresIn > 0;
  // Without a plan to look at, the entry is offered. With one, a missing count is 0: chat 3 and no
  // video count show 'Chat Session' but not 'Video Session'.
  const has = (sessions: number | undefined) => !allotment || (sessions ?? 0) > 0;
  // Gives a list of one entry or none, so that the spreads below leave no gaps. `To` ties the
  // parameters to the screen's name.
  const option = <Name extends RouteName>(
    isShown: unknown,
    label: string,
    ...[screen, params]: To<Name>
  ) => (isShown ? [{ label, screen, params } as Option] : []);
  const client = { service_id, user_id };

  // Parameters and labels are worked out for hidden entries too, so they must cope with a missing
  // service or name.
  return [
    ...option(!isProvider && isOpen && isRunning, 'Schedule Appointment', 'ScheduleAppointment', {
      serviceID: service_id,
      providerID: user_id,
    }),
    ...option(true, 'Sessions', 'Sessions', isProvider ? client : { service_id }),
    ...option(
      isOpen && isRunning && allotment?.allowSwitch,
      `Switch ${service?.service_display_name}`,
      'SwitchFeedback',
      { service_id, provider_id: user_id },
    ),
    ...option(isProvider && isOpen, 'Insights', 'UserInsights', { userId: user_id }),
    ...option(
      isProvider && isOpen && has(allotment?.videoSession),
      'Video Session',
      'NewSession',
      client,
    ),
    ...option(
      isProvider && isOpen && (has(allotment?.chatSession) || has(allotment?.videoSession)),
      'Chat Session',
      'NewChatSession',
      client,
    ),
    ...option(!isProvider && isOpen, 'View Preferences', 'ViewPreference', { service_id }),
    ...option(room.prescription_allowed, 'Prescription', 'PrescriptionList', client),
    ...option(
      isProvider && isOpen && room.service_name === 'Diet',
      `Track ${firstName}'s Meals`,
      'ProviderMealTracker',
      { user_id, name: user_name },
    ),
    ...option(true, isProvider ? 'Report user' : 'Report provider', 'Complaint', {
      complaint_against: user_id,
    }),
  ];
}
