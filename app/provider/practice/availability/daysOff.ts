import { formatDate, readableDate } from '../../../core/dates/dates';
import { addDays, type Day } from '../../../core/dates/day';
import { inZone, momentIn } from '../../../core/dates/zones';
import type { DayOffEntry } from '../../../sessions';
import type { EntryGroup } from './entries';

type Moment = ReturnType<typeof inZone>;
type Period = { start: Moment; end: Moment };

/** Not always midnight: in some zones the clocks skip it once a year. */
const isFirstOfDay = (moment: Moment) => moment.equals(moment.startOfDay());

/** The same day and time on the clocks of a later year. A holiday keeps its length in days. */
function yearsLater({ start, end }: Period, years: number): Period {
  const first = start.toPlainDate();
  const move = (moment: Moment) =>
    first
      .add({ years })
      .add(first.until(moment.toPlainDate()))
      .toZonedDateTime({
        timeZone: moment.timeZoneId,
        plainTime: isFirstOfDay(moment) ? undefined : moment.toPlainTime(),
      });
  return { start: move(start), end: move(end) };
}

/** The time of a yearly one that is under way or comes next. */
function nextTime(period: Period, now: Moment): Period {
  const isOver = ({ end }: Period) => end.epochMilliseconds < now.epochMilliseconds;
  if (!isOver(period)) return period;
  const years = now.year - period.end.year;
  const thisYear = yearsLater(period, years);
  return isOver(thisYear) ? yearsLater(period, years + 1) : thisYear;
}

interface Part {
  /** The first and the last day that it takes, which differ where it takes several as a whole. */
  from: Day;
  to: Day;
  /** Nothing when the days are off as a whole. */
  hours?: string;
}

function partsOf({ start, end }: Period): Part[] {
  const first = formatDate(start, 'YYYY-MM-DD') as Day;
  const last = formatDate(end, 'YYYY-MM-DD') as Day;
  const on = (day: Day, from: string, to: string) => ({
    from: day,
    to: day,
    hours: `${from} - ${to}`,
  });
  const [begins, ends] = [formatDate(start, 'h:mm A'), formatDate(end, 'h:mm A')];
  if (first === last) return [on(first, begins, ends)];
  const whole = {
    from: isFirstOfDay(start) ? first : addDays(first, 1),
    to: addDays(last, -1),
  };
  return [
    ...(isFirstOfDay(start) ? [] : [on(first, begins, '12:00 AM')]),
    ...(whole.from <= whole.to ? [whole] : []),
    ...(isFirstOfDay(end) ? [] : [on(last, '12:00 AM', ends)]),
  ];
}

/** An expert's days off by date, on the calendar of a zone; yearly ones where they come next. */
export function daysOffIn(
  zone: string,
  entries: DayOffEntry[],
  now: Date | number = Date.now(),
): EntryGroup[] {
  const parts = entries
    // One that cannot be read must not hide the others.
    .filter(({ start, end }) => Date.parse(start) <= Date.parse(end))
    .map(({ id, repeat, start, end }) => {
      const period = { start: inZone(zone, start), end: inZone(zone, end) };
      return { id, repeat, period: repeat ? nextTime(period, inZone(zone, now)) : period };
    })
    .sort((a, b) => a.period.start.epochMilliseconds - b.period.start.epochMilliseconds)
    .flatMap(({ id, repeat, period }) => partsOf(period).map((part) => ({ id, repeat, ...part })));

  const stretches = [...new Set(parts.map(({ from, to }) => `${from} ${to}`))].sort();
  return stretches.map((stretch) => {
    const all = parts.filter(({ from, to }) => `${from} ${to}` === stretch);
    const whole = all.filter(({ hours }) => !hours);
    const [from, to] = stretch.split(' ');
    return {
      title: [...new Set([from, to])].map(readableDate).join(' - '),
      note: all.some(({ repeat }) => repeat) ? 'Repeated Every Year' : undefined,
      // Hours off say nothing more on a day that is off as a whole.
      rows: (whole.length > 0 ? whole : all).map(({ id, hours = 'Full Day' }) => ({
        id,
        text: hours,
      })),
    };
  });
}

/** The moments between which an expert is away. A time that is not later than the first is the next day's. */
export const dayOffOn = (zone: string, day: Day, from: string, to: string) => ({
  start: momentIn(zone, day, from).toISOString(),
  end: momentIn(zone, to > from ? day : addDays(day, 1), to).toISOString(),
});
