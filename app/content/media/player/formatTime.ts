import { paddedNum } from '../../../core/dates/dates';

/** Minutes and seconds. An hour is sixty minutes more. */
export const formatTime = (seconds: number): string =>
  [seconds / 60, seconds % 60].map((part) => paddedNum(Math.floor(part), 2)).join(':');
