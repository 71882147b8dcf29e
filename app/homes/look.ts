import { Platform } from 'react-native';
import { SPACE } from '../ui/theme';

/** The band at the top of every home. */
export const NAVY = '#0d1b3f';

/** Between the edge of the screen and what stands on it. */
export const GUTTER = SPACE.lg;

/** The colour of a home's screen, which shows behind the status bar. */
export const BEHIND_STATUS_BAR = Platform.select({ android: 'black', default: NAVY });
