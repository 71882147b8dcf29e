import { dateToTimeStr } from '../../core/dates/dates';
import type { Day } from '../../core/dates/day';
import { dayIn, inZone, momentIn } from '../../core/dates/zones';
import type { AvailableSlots } from '../records';

/** A free time as its button shows it, with the instant that the server offers. */
export interface Slot {
  /** What is booked. Nobody reckons it back from the words on the button. */
  instant: string;
  /** On the clocks of the chosen zone: "09:30". */
  time: string;
  /** Where the clocks are set back, one time comes twice a night: "UTC+02:00" tells which it is. */
  offset?: string;
}

/** The free times of a day in a zone, in their order. */
export function slotsOf(timeslots: string[], day: Day, zone: string): Slot[] {
  const given = timeslots.map((text) => Date.parse(text)).filter((moment) => !Number.isNaN(moment));
  // The server counts 24 hours from the day's first moment, whatever the clocks do that day.
  const dated = given.filter((moment) => dayIn(zone, moment) === day);
  const onDay = (moment: number) =>
    momentIn(zone, day, dateToTimeStr(inZone(zone, moment))).getTime();
  // Where none bears the day, their dates mean nothing: each is an hour of any day.
  const moments = [...new Set(dated.length > 0 ? dated : given.map(onDay))]
    .sort((a, b) => a - b)
    .map((moment) => inZone(zone, moment));
  const times = moments.map(dateToTimeStr);
  return moments.map((moment, i) => {
    const time = times[i] as string;
    const isRepeated = times.indexOf(time) !== times.lastIndexOf(time);
    return {
      instant: new Date(moment.epochMilliseconds).toISOString(),
      time,
      ...(isRepeated && { offset: `UTC${moment.offset}` }),
    };
  });
}

/** The same time on another day or in another zone is the same choice. */
export const nameOf = ({ time, offset }: Slot) => (offset ? `${time} ${offset}` : time);

export const hasBegun = ({ instant }: Slot, now: number) => Date.parse(instant) < now;

export type Kind = 'chat' | 'video';

export const isOffered = (
  kind: Kind,
  { chatSessionAvailable, videoSessionAvailable }: AvailableSlots,
) => (kind === 'chat' ? chatSessionAvailable : videoSessionAvailable);

/**
 * The kind of appointment that shows as chosen: chat where there is nothing else, and otherwise video,
 * unless the user wants to chat. That wish stays on a day that cannot fulfil it.
 */
export function kindFor(wish: Kind | undefined, offer: AvailableSlots): Kind | undefined {
  if (wish === 'chat' || (isOffered('chat', offer) && !isOffered('video', offer))) return 'chat';
  return isOffered('video', offer) ? 'video' : wish;
}
