import { formatDate } from '../../core/dates/dates';

const PATTERNS: Record<string, string> = {
  date: 'D MMM YYYY',
  time: 'hh:mm A',
  datetime: 'Do MMMM YYYY, hh:mm A',
};

/** What a date field shows: "5 Mar 2024", "09:05 PM" or "5th March 2024, 09:05 PM". */
export const pickedTimeText = (date: Date, mode: keyof typeof PATTERNS = 'date') =>
  formatDate(date, PATTERNS[mode] ?? '');
