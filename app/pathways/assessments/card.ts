import { PALETTE } from '../../core/config/constants/colors';
import { RADIUS, SPACE } from '../../ui/theme';

/** The white card of all screens with results. */
export const card = {
  padding: SPACE.md,
  borderWidth: 1,
  borderColor: PALETTE.gray[200],
  borderRadius: RADIUS.md,
  backgroundColor: 'white',
} as const;

/** Over what waits for the server. */
export const veil = { backgroundColor: '#ffffffb3' } as const;
