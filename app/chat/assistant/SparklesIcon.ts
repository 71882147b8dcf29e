import { icon } from '../../icons/icon';
import { COLORS } from '../../ui/theme';

/** Stands for an assistant at work. */
export const SparklesIcon = icon({
  grid: '0 0 24 24',
  size: 18,
  color: COLORS.blueDark,
  fill: 'tint',
  shapes: [
    'M9 5q1.4 8.1 9 9.5-7.6 1.4-9 9.5-1.4-8.1-9-9.5 7.6-1.4 9-9.5z',
    'M19 0q.8 4.2 5 5-4.2.8-5 5-.8-4.2-5-5 4.2-.8 5-5z',
  ],
});
